import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ScienceEventDefine = {
  /** A tree of sciences has changed. Follows the events of its sciences. */
  SCIENCE_TREE_UPDATE: event<[tree: number]>("SCIENCE_TREE_UPDATE"),
  /** A science has changed: its level, or its research has begun or ended. */
  SCIENCE_ITEM_UPDATE: event<[science: number]>("SCIENCE_ITEM_UPDATE"),
}

/** Type of the visible tree. */
export const TREE = 1

/** Selected if nothing can be researched. */
export const FIRST_SCIENCE = 1001
