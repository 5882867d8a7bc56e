/** As many as the frogs ever have. */
export const HEARTS = 5
