import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const AdventureTitleEventDefine = {
  /** The rank was received. */
  OnAdventureTitleUpdate: event("OnAdventureTitleUpdate"),
}
