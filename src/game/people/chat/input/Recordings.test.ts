import { beforeEach, expect, test } from "vitest"
import { Texts } from "../../../../../build/generated/texts"
import { setUp } from "../../../../core/setUp"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import { Channel } from "../ChatDefine"
import { Recordings } from "./Recordings"

setUp()
const tips: string[] = []
Object.assign(globalThis, { GetLanguage: String })
Object.assign(ISInclude, {
  MessageView: class {
    showFlyTip = (text: string) => void tips.push(text)
  },
})

const recordings = new Recordings()
const heard: [partner: number, code: string][] = []
recordings.onStored = ({ partner }, code) => heard.push([partner, code])
beforeEach(() => {
  heard.length = tips.length = 0
})

const begin = () => recordings.begin()
const end = (partner: number) => recordings.add({ channel: Channel.Private, partner, seconds: 1 })
const fail = () => normalEvent.emit(SdkEventDefine.RecordingFailed)
const wait = (seconds: number) => {
  for (let second = 0; second < seconds; second++) normalTimer.update(1)
}
const answer = (code: string) => normalEvent.emit(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, code, "")

test.each<[string, () => void]>([
  [
    "as it began",
    () => {
      fail()
      end(8)
    },
  ],
  [
    "after its end, told twice",
    () => {
      end(8)
      fail()
      fail()
    },
  ],
  [
    "without a word",
    () => {
      end(8)
      wait(40)
    },
  ],
])("what is said goes where it was said, after a recording that failed %s", (_, speakInVain) => {
  begin()
  end(7)
  answer("a")
  begin()
  speakInVain()
  begin()
  end(9)
  answer("b")
  expect(heard).toEqual([
    [7, "a"],
    [9, "b"],
  ])
})

test("speech that doesn't reach the store isn't lost in silence, unless nobody was to hear it", () => {
  begin()
  end(7)
  wait(40)
  expect(tips).toEqual([String(Texts.VoiceNotSent)])
  end(7)
  answer("")
  expect(tips).toHaveLength(2)
  end(7)
  recordings.drop()
  wait(40)
  expect(tips).toHaveLength(2)
})
