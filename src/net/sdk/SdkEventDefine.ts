import { event } from "../../base/event"
import type { Translation } from "./TranslateMgr"

/** Events of the native app and the publisher's SDK, on `normalEvent`. */
export const SdkEventDefine = {
  /** `result` is 1 if the ad was watched to its end, else 0. */
  AD_WATCH_FINISH: event<[result: number]>("AD_WATCH_FINISH"),
  /** `type` tells what the picture is for. */
  PhotoUpLoadSuccess: event<[url: string, type: number | string]>("PhotoUpLoadSuccess"),
  /** The recording failed, for example because the player denied access to the microphone. */
  RecordingFailed: event("RecordingFailed"),
  /** The upload of the oldest pending recording failed. */
  VoiceUploadFailed: event("VoiceUploadFailed"),
  /** A translation has arrived or failed, or the player has shown or hidden it. */
  UpdateTranslateResult: event<[translation: Translation]>("UpdateTranslateResult"),
  /** The app's dialog for binding the account, sharing or liking has closed. */
  WELFARE_BIND_CALLBACK: event<[code: string]>("WELFARE_BIND_CALLBACK"),
  /** The publisher's dialog for sharing has closed. `text` is its result. */
  WELFARE_SHARE_CALLBACK: event<[text: string]>("WELFARE_SHARE_CALLBACK"),
  /** The publisher's dialog for liking has closed. `text` is its result. */
  WELFARE_LIKE_CALLBACK: event<[text: string]>("WELFARE_LIKE_CALLBACK"),
}
