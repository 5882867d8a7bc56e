export const samples: Record<string, unknown[]> = { TaskAchievementView: [1] }
