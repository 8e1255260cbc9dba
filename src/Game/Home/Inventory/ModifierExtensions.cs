namespace Game;

/// <summary>How much stronger a polish makes a thing.</summary>
public static class ModifierExtensions
{
    extension(ItemModifier modifier)
    {
        /// <summary>1.2 for a fifth more.</summary>
        public double PowerFactor => modifier.PowerDelta.Value * (modifier.PowerDelta.Range!.Up.Value + 1);

        public double PowerUpNormalized => modifier.PowerFactor - 1;
        public double PowerUpPercent => modifier.PowerUpNormalized * 100;
        public string PowerUpPercentString => $"+{Numbers.Write(modifier.PowerUpPercent, "0")}%";
    }
}
