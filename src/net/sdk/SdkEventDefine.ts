import { event } from "../../base/event"
import type { Translation } from "./TranslateMgr"

/** What the app shell and the publisher answer, on `normalEvent`. */
export const SdkEventDefine = {
  /** With 1 when the film was watched to its end, else 0. */
  AD_WATCH_FINISH: event<[result: number]>("AD_WATCH_FINISH"),
  /** With the picture's address and what it is for. */
  PhotoUpLoadSuccess: event<[url: string, type: number | string]>("PhotoUpLoadSuccess"),
  /** Nothing was recorded, and nothing will come of it: the player may have refused the microphone. */
  RecordingFailed: event("RecordingFailed"),
  UpdateTranslateResult: event<[translation: Translation]>("UpdateTranslateResult"),
  /** The app's window for binding, sharing or liking has closed; each event with what it told. */
  WELFARE_BIND_CALLBACK: event<[code: string]>("WELFARE_BIND_CALLBACK"),
  WELFARE_SHARE_CALLBACK: event<[text: string]>("WELFARE_SHARE_CALLBACK"),
  WELFARE_LIKE_CALLBACK: event<[text: string]>("WELFARE_LIKE_CALLBACK"),
}
