import { beforeEach, expect, test } from "vitest"
import { setUp } from "../../../../core/setUp"
import { nodePlatform } from "../../../../engine/node/nodePlatform"
import { setPlatform } from "../../../../engine/platform"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import { Channel } from "../ChatDefine"
import { Recordings } from "./Recordings"

let now = 0
setUp()
setPlatform({ ...nodePlatform(), now: () => now })

const recordings = new Recordings()
const heard: [partner: number, code: string][] = []
recordings.onStored = ({ partner }, code) => heard.push([partner, code])
beforeEach(() => {
  heard.length = 0
})

const begin = () => recordings.begin()
const end = (partner: number) => recordings.add({ channel: Channel.Private, partner, seconds: 1 })
const fail = () => normalEvent.emit(SdkEventDefine.RecordingFailed)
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
      now += 40_000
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
