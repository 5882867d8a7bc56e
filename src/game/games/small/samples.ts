export const samples = { SnakeView: [2], JumpingView: [3] }
