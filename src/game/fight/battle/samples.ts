export const samples = {
  /** It is open as soon as the game runs. */
  BattleHubView: () => {},
}
