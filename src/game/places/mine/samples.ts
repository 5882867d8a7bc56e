export const samples: Record<string, unknown[]> = { MineView: [] }
