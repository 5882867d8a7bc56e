/** How many items a request feeds to a feather: one, or those for a whole level. */
export enum FeatherMeal {
  One = 1,
  WholeLevel = 2,
}

/** The number of final talents that a player can learn. */
export const MAX_FINAL_TALENTS = 3
