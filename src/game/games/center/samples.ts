export const samples = { GameCenterVideoView: [1] }
