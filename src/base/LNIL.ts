/** The shared empty list that table columns return for empty cells. */
export const LNIL: readonly never[] = Object.freeze([])
