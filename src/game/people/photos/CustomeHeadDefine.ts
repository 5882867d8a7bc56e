import { event } from "../../../base/event"

/** On `normalEvent`. */
export const CustomeHeadDefine = {
  /** The player's photos have changed. */
  UpdateHeadInfo: event("UpdateHeadInfo"),
  /** The red dots of the photos were counted again. */
  UpdateHeadRed: event("UpdateHeadRed"),
}
