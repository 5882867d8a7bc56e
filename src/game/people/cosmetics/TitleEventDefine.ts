import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const TitleEventDefine = {
  /** The owned titles or the worn one have changed. */
  Title_INFO_UPDATE: event("Title_INFO_UPDATE"),
  /** The owned frames of the profile picture or the worn one have changed. */
  Frame_INFO_UPDATE: event("Frame_INFO_UPDATE"),
  /** The owned chat bubbles or the one in use have changed. */
  Bubble_INFO_UPDATE: event("Bubble_INFO_UPDATE"),
}
