import { event } from "../../../base/event"

/** Events on `normalEvent`: the owned or worn cosmetics of a kind have changed. */
export const TitleEventDefine = {
  /** The owned titles or the worn one have changed. */
  Title_INFO_UPDATE: event("Title_INFO_UPDATE"),
  /** The same for frames of the profile picture. */
  Frame_INFO_UPDATE: event("Frame_INFO_UPDATE"),
  /** The same for chat bubbles. */
  Bubble_INFO_UPDATE: event("Bubble_INFO_UPDATE"),
}
