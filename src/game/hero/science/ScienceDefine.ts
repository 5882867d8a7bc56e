import { event } from "../../../base/event"
/** On `normalEvent`. */
export const ScienceEventDefine = {
  /** With the tree. */
  SCIENCE_TREE_UPDATE: event<[tree: number]>("SCIENCE_TREE_UPDATE"),
  /** With the science. */
  SCIENCE_ITEM_UPDATE: event<[science: number]>("SCIENCE_ITEM_UPDATE"),
}

/** The tree that players see. */
export const TREE = 1

/** Shown when there is nothing better to do. */
export const FIRST_SCIENCE = 1001
