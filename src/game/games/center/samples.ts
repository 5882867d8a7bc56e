export const samples = { GameCenterVideoView: [8] }
