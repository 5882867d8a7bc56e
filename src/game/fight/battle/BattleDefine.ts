/** What the fight tells its panels, on `normalEvent`. */
export const BattleHubEvent = {
  /** With the model of the boss who enters; 0: nobody does, the field is only covered. */
  BATTLE_MASK_CLOSE: "BATTLE_MASK_CLOSE",
  /** The fight has been taken down; whoever listened on `battleEvent` has been forgotten. */
  FIGHT_LEFT: "FIGHT_LEFT",
  /** The next one stands. */
  FIGHT_STARTED: "FIGHT_STARTED",
  /** The road's next part is fought for. */
  PART_CHANGED: "PART_CHANGED",
  /** The shown hero has other skills. */
  SKILLS_CHANGED: "SKILLS_CHANGED",
  /** A choice of gifts; with their rows. The fight waits. */
  GIFTS_OFFERED: "GIFTS_OFFERED",
  /** The fight is decided; with the result and whether time was up. */
  FIGHT_DECIDED: "FIGHT_DECIDED",
} as const
