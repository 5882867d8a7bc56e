/**
 * Sample arguments for opening the two icon views, each with a target's key.
 */
export const samples = { ActivityFindIcon: [3701], ActivityAutumnFindIcon: [3701] }
