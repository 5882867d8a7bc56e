/** On `normalEvent`. */
export const ScienceEventDefine = {
  /** With the tree. */
  SCIENCE_TREE_UPDATE: "SCIENCE_TREE_UPDATE",
  /** With the science. */
  SCIENCE_ITEM_UPDATE: "SCIENCE_ITEM_UPDATE",
} as const

/** The tree that players see. */
export const TREE = 1

/** Shown when there is nothing better to do. */
export const FIRST_SCIENCE = 1001
