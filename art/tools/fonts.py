#!/usr/bin/env python3
"""Cuts the fonts for other scripts to what players may write: python3 tools/fonts.py FOLDER

FOLDER holds the whole fonts; their file names are those in fonts/. Needs fontTools.
"""
import os, subprocess, sys

if len(sys.argv) != 2 or not os.path.isdir(sys.argv[1]):
    sys.exit(__doc__)

from fontTools.ttLib import TTFont

FONTS = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "fonts")


def common(encoding, first, last):
    """The characters in these rows of an old national standard: the most common ones come first there."""
    found = set()
    for row in range(first, last + 1):
        for cell in range(0xA1, 0xFF):
            try:
                found.add(ord(bytes([row, cell]).decode(encoding)))
            except UnicodeDecodeError:
                pass
    return found


def letters(font):
    return set(TTFont(font).getBestCmap())


JAPANESE, TAIWANESE, CHINESE = common("euc_jp", 0xB0, 0xCF), common("big5", 0xA4, 0xC5), common("gb2312", 0xB0, 0xD7)
OWN = letters(os.path.join(FONTS, "Nunito_800ExtraBold.ttf")) & letters(os.path.join(FONTS, "ShantellSans_800ExtraBold.ttf"))

# Which letters each font is there for. An earlier one wins.
PARTS = {
    "MPLUSRounded1c_800ExtraBold.ttf": lambda c: c not in OWN and (c < 0x3400 or c in JAPANESE | TAIWANESE or c >= 0xF000),
    "ZCOOLKuaiLe_400Regular.ttf": lambda c: c in CHINESE - JAPANESE,
    "Jua_400Regular.ttf": lambda c: 0x1100 <= c < 0x1200 or 0x3130 <= c < 0x3190 or 0xAC00 <= c < 0xD7B0,
    "BalooBhaijaan2_800ExtraBold.ttf": lambda c: c == 0x20 or 0x600 <= c < 0x780 or 0xFB50 <= c < 0xFE00 or 0xFE70 <= c < 0xFF00,
    "Baloo2_800ExtraBold.ttf": lambda c: c in (0x20, 0x200C, 0x200D, 0x25CC) or 0x900 <= c < 0x980,
    "Mali_700Bold.ttf": lambda c: c == 0x20 or 0xE00 <= c < 0xE80,
    "NotoEmoji_700Bold.ttf": lambda c: True,
}

for name, is_needed in PARTS.items():
    whole = os.path.join(sys.argv[1], name)
    kept = ",".join("%x" % letter for letter in sorted(letters(whole)) if is_needed(letter))
    subprocess.check_call([
        "pyftsubset", whole, "--unicodes=" + kept, "--output-file=" + os.path.join(FONTS, name), "--no-hinting",
        "--layout-features-=vert", "--drop-tables+=DSIG", "--notdef-outline", "--no-glyph-names"])
