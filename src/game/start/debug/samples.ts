export const samples = { GMView: [], LogtListView: [] }
