import { PlatformUtil } from "../../../core/util/PlatformUtil"
import type { ChatMessage } from "./ChatDefine"

/** Extra fields of a voice message. */
export const VoiceField = { Code: 3, Seconds: 4 } as const

/** The length of a voice message in seconds. */
export function secondsOf({ ext_list }: ChatMessage): number {
  return ext_list.find(({ field }) => field === VoiceField.Seconds)?.num ?? 3
}

/** Downloads a voice message and plays it. */
export function playVoice({ ext_list }: ChatMessage): void {
  const code = ext_list.find(({ field }) => field === VoiceField.Code)?.string ?? ""
  PlatformUtil.GetSoundScope(() => {
    sdkControl.setCallbackPlayVoice()
    sdkControl.downloadVoice(undefined, code)
  })
}
