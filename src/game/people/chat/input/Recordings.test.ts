/*
 * Drives the recordings queue through global events and a timer advanced by hand, then compares
 * what reaches `onUploaded` and the tip display. One queue instance serves all cases and
 * `beforeEach` empties just the two result arrays, so a case that leaves a recording waiting would
 * shift the results of the next.
 */
import { beforeEach, expect, test } from "vitest"
import { Texts } from "../../../../../build/generated/texts"
import { Channel } from "../../../../config/contract/chat"
import { setUp } from "../../../../core/setUp"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import { Recordings } from "./Recordings"

setUp()
const tips: string[] = []
// Turns a text id into its own string, so the expected tip below is `String(Texts.VoiceNotSent)`.
Object.assign(globalThis, { GetLanguage: String })
Object.assign(ISInclude, {
  MessageView: class {
    showFlyTip = (text: string) => void tips.push(text)
  },
})

const recordings = new Recordings()
const uploaded: [partner: number, code: string][] = []
recordings.onUploaded = ({ partner }, code) => uploaded.push([partner, code])
beforeEach(() => {
  uploaded.length = tips.length = 0
})

const begin = () => recordings.begin()
const end = (partner: number) => recordings.add({ channel: Channel.Private, partner, seconds: 1 })
const fail = () => normalEvent.emit(SdkEventDefine.RecordingFailed)
/**
 * Ticks in steps of one second; 40 of them pass the 30-second upload timeout.
 */
const wait = (seconds: number) => {
  for (let second = 0; second < seconds; second++) normalTimer.update(1)
}
const answer = (code: string) => normalEvent.emit(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, code, "")

test.each<[string, () => void]>([
  [
    "at its start",
    () => {
      fail()
      end(8)
    },
  ],
  [
    "after its end, with two failure events",
    () => {
      end(8)
      fail()
      // The repeated event finds recording 8 already gone from the queue and must not remove
      // another.
      fail()
    },
  ],
  [
    "without any event",
    () => {
      end(8)
      wait(40)
    },
  ],
])("assigns upload results to the right recordings after one that failed %s", (_, failToRecord) => {
  begin()
  end(7)
  answer("a")
  begin()
  failToRecord()
  begin()
  end(9)
  answer("b")
  expect(uploaded).toEqual([
    [7, "a"],
    [9, "b"],
  ])
})

test("shows a tip if an upload fails, but not for discarded recordings", () => {
  begin()
  end(7)
  wait(40)
  expect(tips).toEqual([String(Texts.VoiceNotSent)])
  end(7)
  normalEvent.emit(SdkEventDefine.VoiceUploadFailed)
  expect(tips).toHaveLength(2)
  end(7)
  recordings.discard()
  // The timeout still removes the recording, but its discarded mark suppresses the tip, so the
  // count stays at 2.
  wait(40)
  expect(tips).toHaveLength(2)
})
