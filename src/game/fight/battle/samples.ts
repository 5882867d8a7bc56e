export const samples = {
  /** Always there. */
  BattleHubView: () => {},
}
