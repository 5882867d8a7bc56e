import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivitySevenEventDefine = {
  /** The server has told which chapters of the slingshot are open. */
  OnSevenChapterBack: event("OnSevenChapterBack"),
  OnSevenChapterResult: event<[result: number, chapter: number, step: number]>("OnSevenChapterResult"),
  OnSevenShotSwitch: event<[bullet: number]>("OnSevenShotSwitch"),
}
