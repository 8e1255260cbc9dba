namespace RPC;

/// <summary>
/// Latin letters that exist with their accent as one character. Some systems type the two apart, which looks the same. The runtime's own
/// normalization does nothing in this program, because it runs without the system's language data.
/// </summary>
static class AccentedLetters
{
    /// <summary>For each accent, letters without it and with it in turn.</summary>
    static readonly Dictionary<int, string> Pairs = new()
    {
        [0x0300] = "AÀEÈIÌOÒUÙaàeèiìoòuùÜǛüǜĒḔēḕŌṐōṑWẀwẁÂẦâầĂẰăằÊỀêềÔỒôồƠỜơờƯỪưừYỲyỳ",
        [0x0301] = "AÁEÉIÍOÓUÚYÝaáeéiíoóuúyýCĆcćLĹlĺNŃnńRŔrŕSŚsśZŹzźÜǗüǘÇḈçḉĒḖēḗÏḮïḯKḰkḱMḾmḿÕṌõṍŌṒōṓPṔpṕŨṸũṹWẂwẃÂẤâấĂẮăắÊẾêếÔỐôốƠỚơớƯỨưứ",
        [0x0302] = "AÂEÊIÎOÔUÛaâeêiîoôuûCĈcĉGĜgĝHĤhĥJĴjĵSŜsŝWŴwŵYŶyŷZẐzẑẠẬạậẸỆẹệỌỘọộ",
        [0x0303] = "AÃNÑOÕaãnñoõIĨiĩUŨuũVṼvṽÂẪâẫĂẴăẵEẼeẽÊỄêễÔỖôỗƠỠơỡƯỮưữYỸyỹ",
        [0x0304] = "AĀaāEĒeēIĪiīOŌoōUŪuūÜǕüǖGḠgḡḶḸḷḹṚṜṛṝ",
        [0x0306] = "AĂaăEĔeĕGĞgğIĬiĭOŎoŏUŬuŭȨḜȩḝẠẶạặ",
        [0x0307] = "CĊcċEĖeėGĠgġIİZŻzżBḂbḃDḊdḋFḞfḟHḢhḣMṀmṁNṄnṅPṖpṗRṘrṙSṠsṡŚṤśṥŠṦšṧṢṨṣṩTṪtṫWẆwẇXẊxẋYẎyẏſẛ",
        [0x0308] = "AÄEËIÏOÖUÜaäeëiïoöuüyÿYŸHḦhḧÕṎõṏŪṺūṻWẄwẅXẌxẍtẗ",
        [0x0309] = "AẢaảÂẨâẩĂẲăẳEẺeẻÊỂêểIỈiỉOỎoỏÔỔôổƠỞơởUỦuủƯỬưửYỶyỷ",
        [0x030A] = "AÅaåUŮuůwẘyẙ",
        [0x030B] = "OŐoőUŰuű",
        [0x030C] = "CČcčDĎdďEĚeěLĽlľNŇnňRŘrřSŠsšTŤtťZŽzžAǍaǎIǏiǐOǑoǒUǓuǔÜǙüǚ",
        [0x031B] = "OƠoơUƯuư",
        [0x0323] = "BḄbḅDḌdḍHḤhḥKḲkḳLḶlḷMṂmṃNṆnṇRṚrṛSṢsṣTṬtṭVṾvṿWẈwẉZẒzẓAẠaạEẸeẹIỊiịOỌoọƠỢơợUỤuụƯỰưựYỴyỵ",
        [0x0327] = "CÇcçGĢgģKĶkķLĻlļNŅnņRŖrŗSŞsşTŢtţDḐdḑHḨhḩ",
        [0x0328] = "AĄaąEĘeęIĮiįUŲuų",
    };

    /// <summary>Null if there is no such letter.</summary>
    public static char? Join(char letter, int accent)
    {
        if (!Pairs.TryGetValue(accent, out var pairs)) return null;
        for (var i = 0; i < pairs.Length; i += 2)
            if (pairs[i] == letter) return pairs[i + 1];
        return null;
    }
}
