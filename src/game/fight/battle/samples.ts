export { prepare } from "../../hub/main/samples"

export const samples = {
  /** Is open from the start of the game. */
  BattleHubView: () => {},
}
