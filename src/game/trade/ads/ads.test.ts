import { beforeEach, expect, it } from "vitest"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { playWith } from "../../shared/testing/playWith"
import { PrivilegeDataCache } from "../privilege/PrivilegeDataCache"
import { AdModel } from "./AdModel"

const NOW = 1000
const MORE_FILMS = 8
/** What came of the last try. */
let said: unknown[] = []
let ads: AdModel

beforeEach(() => {
  playWith({ Ads: [{ id: 1, times: 2, reward: [0, 0, [0.5, 10, 20]], ad_id: "ad-1" }] })
  setPlatform({ ...nodePlatform(), date: () => 0 })
  TimeUtil.serverTime = NOW
  said = []
  Object.assign(ISInclude, {
    PrivilegeDataCache,
    AdControl: class {
      reqAdReward = (...asked: unknown[]) => said.push("reward", ...asked)
      reqAdInfo = () => said.push("list")
    },
    RoleControl: class {
      send_3_30 = (_: number, what: number) => said.push(what === 1 ? "begins" : "broken off")
    },
    MessageView: class {
      showFlyTip = () => said.push("no")
    },
  })
  Object.assign(globalThis, {
    sdkControl: { openewardedVideoAd: (unit: string) => said.push(unit) },
    NativeToJs: { GetBagTag: () => 1 },
  })
  const effect_list = [{ type: MORE_FILMS, sub_type: 9, value: 5 }]
  ISN("PrivilegeDataCache").updateCards({ card_info: [], effect_list })
  ISN("PrivilegeDataCache").updatePrivilegeInfo({ update_privilege: { id: 1, end_time: 0 }, type: 2 })
  ConfigGlobal.ads_icon_is_show = 1
  ads = new AdModel()
})

const watched = (count: number, next_time = 0) => ads.update({ config_id: 1, count, next_time, history_count: count })
const noAds = () => ISN("PrivilegeDataCache").updatePrivilegeInfo({ update_privilege: { id: 1, end_time: 0 }, type: 1 })

it.each([
  ["an ad", () => {}, ["begins", "ad-1"]],
  ["nothing beyond the limit", () => watched(2), ["no"]],
  [
    "more with a card for all ads",
    () => {
      watched(2)
      const effect_list = [{ type: MORE_FILMS, sub_type: 0, value: 1 }]
      ISN("PrivilegeDataCache").updateCards({ card_info: [], effect_list })
    },
    ["begins", "ad-1"],
  ],
  ["nothing before its time", () => watched(1, NOW + 1), ["no"]],
  ["an ad when its time has come", () => watched(1, NOW), ["begins", "ad-1"]],
  ["its reward to those who needn't watch", noAds, ["reward", 1, 7, 1]],
  [
    "its reward where there are no ads, whoever asks",
    () => {
      noAds()
      ConfigGlobal.ads_icon_is_show = 0
    },
    ["reward", 1, 7],
  ],
])("gives %s", (_what, prepare, expected) => {
  prepare()
  ads.tryWatchAd(1, 7)
  expect(said).toEqual(expected)
})

it("pays for an ad that was seen to its end, once", () => {
  ads.tryWatchAd(1)
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 0)
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 1)
  expect(said.slice(2)).toEqual(["broken off"])
})

it.each([
  ["anew when the server hasn't heard of it", 3, ["list", "reward", 1, 7]],
  ["no more when it has", 4, ["list"]],
])("claims an ad at whose end the line broke %s", (_what, history_count, expected) => {
  const list = [{ config_id: 1, count: 0, next_time: 0, history_count }]
  watched(0)
  ads.updateAll([{ ...list[0]!, history_count: 3 }])
  ads.tryWatchAd(1, 7)
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 1)
  // A new day's list says nothing of what is under way.
  ads.updateAll([{ ...list[0]!, history_count: 3 }])
  expect(said.splice(0)).toEqual(["begins", "ad-1", "reward", 1, 7])
  normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
  // The list may come twice: asked for, and by itself.
  ads.updateAll(list)
  ads.updateAll(list)
  expect(said).toEqual(expected)
  watched(4)
  normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
  expect(said).toEqual(expected)
})

it.each([
  [0, 10],
  [3, 12],
  [40, 20],
])("after %i ads the next is worth %i", (count, value) => {
  watched(count)
  expect(ads.getAdRewardValue(1)).toBe(value)
})
