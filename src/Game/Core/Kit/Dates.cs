namespace Game;

/// <summary>Writes dates in the player's time zone and by the patterns of the language, which <c>Language.json</c> has.</summary>
public static class Dates
{
    static readonly Term Date = "{0:d}", Moment = "{0:G}", DateInYear = "{0:M}", Time = "{0:t}";

    /// <param name="date">Counts as UTC unless it is marked as local.</param>
    extension(DateTime date)
    {
        /// <summary>"21.12.2026".</summary>
        public Term AsDate => Date.With(date.ToLocalTime());

        /// <summary>"21.12.2026 14:05:33".</summary>
        public Term AsMoment => Moment.With(date.ToLocalTime());

        /// <summary>"21.12.", in English "21.12".</summary>
        public Term AsDateInYear => DateInYear.With(date.ToLocalTime());

        /// <summary>"14:05".</summary>
        public Term AsTime => Time.With(date.ToLocalTime());
    }
}
