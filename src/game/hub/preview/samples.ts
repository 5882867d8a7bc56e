import type { Player } from "../../../../world/Player"

export const samples = { PreviewView: [], PreviewNewFuncView: [7] }

/** Several unclaimed rewards and a claimed one. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  player.data("previews").thanked.push(11)
}
