/** The `type` of the only tree that players can see and research. */
export const RESEARCH_TREE = 1
