export const samples: Record<string, unknown[]> = { IdleRewardView: [1] }
