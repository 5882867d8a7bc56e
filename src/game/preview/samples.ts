export const samples = { PreviewView: [], PreviewNewFuncView: [7] }

/** Some rewards wait, one is taken. */
export function prepare(player: {
  saved: { goods: Record<number, number> }
  data(feature: "previews"): { taken: number[] }
}): void {
  player.saved.goods[3] = 20_000
  player.data("previews").taken.push(1)
}
