import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ScienceEventDefine = {
  SCIENCE_TREE_UPDATE: event<[tree: number]>("SCIENCE_TREE_UPDATE"),
  SCIENCE_ITEM_UPDATE: event<[science: number]>("SCIENCE_ITEM_UPDATE"),
}

/** Type of the visible tree. */
export const TREE = 1

/** Selected if nothing can be researched. */
export const FIRST_SCIENCE = 1001
