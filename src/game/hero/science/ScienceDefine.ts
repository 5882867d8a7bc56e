import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ScienceEventDefine = {
  /** A tree of sciences was received or has changed. In the second case, follows SCIENCE_ITEM_UPDATE. */
  SCIENCE_TREE_UPDATE: event<[tree: number]>("SCIENCE_TREE_UPDATE"),
  /** An update of a tree contains this science. Its level may be the same as before. */
  SCIENCE_ITEM_UPDATE: event<[science: number]>("SCIENCE_ITEM_UPDATE"),
}

/** Selected if nothing can be researched. */
export const FIRST_SCIENCE = 1001
