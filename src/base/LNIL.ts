/** The one empty list that absent lists read as. */
export const LNIL: readonly never[] = Object.freeze([])
