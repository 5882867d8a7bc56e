import { event } from "../../../base/event"

/** On `normalEvent`: what is owned or worn of a kind has changed. */
export const TitleEventDefine = {
  Title_INFO_UPDATE: event("Title_INFO_UPDATE"),
  Frame_INFO_UPDATE: event("Frame_INFO_UPDATE"),
  Bubble_INFO_UPDATE: event("Bubble_INFO_UPDATE"),
}
