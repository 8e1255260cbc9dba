namespace Tests;

static class RosterGestures
{
    extension(Playtester player)
    {
        /// <summary>
        /// Chooses a monster on the open roster for which the button is there, and does so again when news from the server have taken the choice
        /// back. The button can be pressed at once.
        /// </summary>
        public Monster Choose<TButton>(Predicate<Monster> isWanted) where TButton : Component
        {
            while (true)
            {
                player.WaitUntil(() => Find() is not null);
                var entry = Find()!;
                player.PressInList(entry.Owner);
                if (player.The<TButton>().Owner.IsShown && entry.trackableItem.monster is { } chosen && isWanted(chosen)) return chosen;
            }

            TeamBattleEntry? Find() =>
                player.The<TeamMonstersScrollView>().entityButtonList.FirstOrDefault(entry => isWanted(entry.trackableItem.monster!));
        }
    }
}
