import { event } from "../../../base/event"

/** On `normalEvent`. */
export const CustomeHeadDefine = {
  /** The player's photos have changed. */
  UpdateHeadInfo: event("UpdateHeadInfo"),
  /** The red dot of the photos has changed. */
  UpdateHeadRed: event("UpdateHeadRed"),
}
