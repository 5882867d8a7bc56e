import { event } from "../../../base/event"

/** On `normalEvent`. */
export const CustomeHeadDefine = {
  UpdateHeadInfo: event("UpdateHeadInfo"),
  UpdateHeadRed: event("UpdateHeadRed"),
}
