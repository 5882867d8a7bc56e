export const samples = {
  MysteryMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(4),
}

/** Gives the hero so much experience that everything is unlocked. */
export function prepare({ saved }: { saved: { goods: Record<number, number> } }): void {
  saved.goods[3] = 10_000_000
}
