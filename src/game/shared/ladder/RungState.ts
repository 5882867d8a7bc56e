/** What can be done about a level's reward. */
export enum RungState {
  Ahead = 0,
  Claimable = 1,
  Claimed = 2,
}
