import { event } from "../../../base/event"

/** Events on `normalEvent`: the owned or worn cosmetics of a kind have changed. */
export const TitleEventDefine = {
  Title_INFO_UPDATE: event("Title_INFO_UPDATE"),
  Frame_INFO_UPDATE: event("Frame_INFO_UPDATE"),
  Bubble_INFO_UPDATE: event("Bubble_INFO_UPDATE"),
}
