/*
 * Tests `AdModel` against fake controls that write their calls into one list, so a test checks
 * both which calls were made and their order. The setup configures a single ad, sets the server
 * time and creates a new model for each test. The cases cover who may watch, cancelling, claiming
 * again after a lost connection, and the size of the next reward.
 */
import { beforeEach, expect, it } from "vitest"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ADS_TYPE } from "../../../config/contract/ads"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { setUpFeature } from "../../shared/testing/setUpFeature"
import { PrivilegeDataCache } from "../privilege/PrivilegeDataCache"
import { AdModel } from "./AdModel"

const NOW = 1000
const MORE_ADS = 8
/** The calls of the last attempt: ads played, requests, messages. */
let calls: unknown[] = []
let ads: AdModel

beforeEach(() => {
  // Ad 1 may be watched twice. Its reward grows by 0.5 per ad watched, from 10 up to 20.
  setUpFeature({ Ads: [{ id: 1, times: 2, reward: [0, 0, [0.5, 10, 20]], ad_id: "ad-1" }] })
  setPlatform({ ...nodePlatform(), date: () => 0 })
  TimeUtil.serverTime = NOW
  calls = []
  Object.assign(ISInclude, {
    PrivilegeDataCache,
    AdControl: class {
      /**
       * The arguments are spread into the list, so a claim reads "reward", the ad, the extra value
       * and, if passed, the free flag.
       */
      reqAdReward = (...args: unknown[]) => calls.push("reward", ...args)
      reqAdInfo = () => calls.push("info")
    },
    RoleControl: class {
      send_3_30 = (_: number, event: number) => calls.push(event === 1 ? "started" : "cancelled")
    },
    MessageView: class {
      showFlyTip = () => calls.push("refused")
    },
  })
  Object.assign(globalThis, {
    sdkControl: { openewardedVideoAd: (unit: string) => calls.push(unit) },
    NativeToJs: { GetBagTag: () => 1 },
  })
  // This card is for sub-type 9, so ad 1 must keep its limit of 2.
  const effect_list = [{ type: MORE_ADS, sub_type: 9, value: 5 }]
  ISN("PrivilegeDataCache").updateCards({ card_info: [], effect_list })
  // Type 2 leaves the privilege to skip ads off; `noAds` sends type 1 to turn it on.
  ISN("PrivilegeDataCache").updatePrivilegeInfo({ update_privilege: { id: 1, end_time: 0 }, type: 2 })
  ConfigGlobal.ads_icon_is_show = 1
  ads = new AdModel()
})

const watched = (count: number, next_time = 0) => ads.update({ config_id: 1, count, next_time, history_count: count })
const noAds = () => ISN("PrivilegeDataCache").updatePrivilegeInfo({ update_privilege: { id: 1, end_time: 0 }, type: 1 })

it.each([
  ["plays an ad", () => {}, ["started", "ad-1"]],
  ["refuses ads beyond the daily limit", () => watched(2), ["refused"]],
  [
    "plays more ads with a card that raises the limit of all ads",
    () => {
      // Two ads reach the limit of 2. Sub-type 0 covers all ads and raises it to 3, so one more
      // may play.
      watched(2)
      const effect_list = [{ type: MORE_ADS, sub_type: 0, value: 1 }]
      ISN("PrivilegeDataCache").updateCards({ card_info: [], effect_list })
    },
    ["started", "ad-1"],
  ],
  ["refuses an ad before its waiting time is over", () => watched(1, NOW + 1), ["refused"]],
  ["plays an ad once its waiting time is over", () => watched(1, NOW), ["started", "ad-1"]],
  ["claims the reward at once with the privilege to skip ads", noAds, ["reward", 1, 7, 1]],
  [
    "claims the reward at once in games without ads, even with the privilege",
    () => {
      noAds()
      ConfigGlobal.ads_icon_is_show = 0
    },
    ["reward", 1, 7],
  ],
])("%s", (_title, prepare, expected) => {
  prepare()
  ads.tryWatchAd(ADS_TYPE.AD_MINE_PICKAXE, 7)
  expect(calls).toEqual(expected)
})

it("claims no reward for a cancelled ad", () => {
  ads.tryWatchAd(ADS_TYPE.AD_MINE_PICKAXE)
  // The first result ends the attempt, so the second, though a success, finds no ad playing and
  // claims nothing.
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 0)
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 1)
  expect(calls.slice(2)).toEqual(["cancelled"])
})

it.each([
  ["again if the server hasn't counted it", 3, ["info", "reward", 1, 7]],
  ["only once if the server has counted it", 4, ["info"]],
])("after a lost connection, claims a watched ad %s", (_title, history_count, expected) => {
  const list = [{ config_id: 1, count: 0, next_time: 0, history_count }]
  watched(0)
  // Sets the total to 3 before the ad plays. A later list with 3 means the ad wasn't counted, one
  // with 4 that it was.
  ads.updateAll([{ ...list[0]!, history_count: 3 }])
  ads.tryWatchAd(ADS_TYPE.AD_MINE_PICKAXE, 7)
  normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, 1)
  // A list that arrives before the reply, such as at midnight, does not repeat the claim.
  ads.updateAll([{ ...list[0]!, history_count: 3 }])
  // Emptying the list here leaves only the calls after the reconnection for the later checks.
  expect(calls.splice(0)).toEqual(["started", "ad-1", "reward", 1, 7])
  normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
  // The list may arrive twice: as a reply, and after the login.
  ads.updateAll(list)
  ads.updateAll(list)
  expect(calls).toEqual(expected)
  // This update settles the claim, so another reconnection must send nothing more.
  watched(4)
  normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
  expect(calls).toEqual(expected)
})

// 10 + 3 × 0.5 = 11.5 rounds up to 12; 10 + 40 × 0.5 = 30 is capped at 20.
it.each([
  [0, 10],
  [3, 12],
  [40, 20],
])("after %i ads, the next one gives %i", (count, value) => {
  watched(count)
  expect(ads.getAdRewardValue(ADS_TYPE.AD_MINE_PICKAXE)).toBe(value)
})
