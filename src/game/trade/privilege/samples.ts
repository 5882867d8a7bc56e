export const samples = { PrivilegeCardView: [1] }
