/** The `type` of the research tree. */
export const TREE = 1
