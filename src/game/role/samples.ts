export const samples = { RoleAttrDetailView: [] }

/** A hero who has come far enough for every screen. */
export function prepare({ saved }: { saved: { goods: Record<number, number> } }): void {
  saved.goods[3] = 10_000_000
}
