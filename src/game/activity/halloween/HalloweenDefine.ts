import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivityHalloweenEventDefine = {
  /** The server has told which chapters are open. */
  OnHolloweenChapterBack: event("OnHolloweenChapterBack"),
  OnHolloweenChapterResult: event<[result: number, chapter: number, step: number]>("OnHolloweenChapterResult"),
}
