namespace Game;

/// <summary>How much a modifier increases an item's power.</summary>
public static class ModifierExtensions
{
    extension(ItemModifier modifier)
    {
        /// <summary>The multiplier of the item's power: 1.2 means +20%.</summary>
        public double PowerFactor => modifier.PowerDelta.Value * (modifier.PowerDelta.Range!.Up.Value + 1);

        public double PowerUpNormalized => modifier.PowerFactor - 1;
        public double PowerUpPercent => modifier.PowerUpNormalized * 100;
        public string PowerUpPercentString => $"+{Numbers.Percent(modifier.PowerUpNormalized)}";
    }
}
