import { event } from "../../../base/event"
/** On `normalEvent`. */
export const AdventureTitleEventDefine = {
  /** The rank has been told. */
  OnAdventureTitleUpdate: event("OnAdventureTitleUpdate"),
}
