export const samples = { ProtocolView: [], ProtocolDescView: [1], ServerListView: [] }
