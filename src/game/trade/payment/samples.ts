export const samples = { CashTipView: () => [10202] }
