/*
 * Checks choices, prices, chains, pushed offers and the windows after fights against small config
 * tables. Server states go straight into the cache, without PayControl, and results are read from
 * the cache or from the recorded window calls. Where pushed offers matter, the result of
 * updateList is handed to take, as PayControl does.
 */
import { beforeEach, expect, it } from "vitest"
import type { BundleState } from "../../../../build/generated/messages"
import { ChapterType } from "../../../battle/enums"
import { GiftType } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { setUpFeature } from "../../shared/testing/setUpFeature"
import { PayDataCache } from "./PayDataCache"
import { PayEventDefine } from "./PayDefine"
import { PopUpOffers } from "./PopUpOffers"

/**
 * Server time at the start of each test, in seconds.
 */
const NOW = 10_000
/** The arguments of each `addPopView`. */
let popped: unknown[][] = []
let cache: PayDataCache
let offers: PopUpOffers

beforeEach(() => {
  const chain = { type: GiftType.Limit, bundle_group: 7, online: 1, tab_id: 1 }
  const push = { type: GiftType.Push, online: 1, buy_times: 1 }
  const options = [71, 72].map(gtid => [gtid, 1])
  setUpFeature({
    Custom_mall: [{ id: 31, custom_reward: [1, 2].map(slot => [slot, options]) }],
    Cost_level: [{ id: 5, USD: 4.99, EUR: 5.49, RUB: 450 }],
    Pay_mall: [
      { id: 1, ...chain, pre_id: 1, next_id: 2, pop_up: [3, 12] },
      { id: 2, ...chain },
      { id: 11, type: GiftType.Daily, bundle_group: 7 },
      { id: 12, type: GiftType.Daily, bundle_group: 7 },
      { id: 21, ...push, push_level: 2 },
      { id: 22, ...push, push_level: 1 },
      { id: 23, ...push, push_level: 1 },
      { id: 10101, type: GiftType.Limit, bundle_group: 10101, online: 1, buy_times: 1, conditon: ["open_day", 1, 7] },
    ],
  })
  setPlatform({ ...nodePlatform(), date: () => 0 })
  // ViewIsAddPop says that no window is waiting, so a due first-purchase window is added each
  // time.
  Object.assign(globalThis, {
    uiMgr: { addPopView: (...entry: unknown[]) => popped.push(entry), ViewIsAddPop: () => false },
  })
  // Must precede the creation of PopUpOffers, which looks up the cache by this name in a field
  // initializer.
  ISInclude.PayDataCache = PayDataCache
  ISN("RoleDataCache").GetRoleId = () => 1
  TimeUtil.serverTime = TimeUtil.serverOpenTime = NOW
  popped = []
  cache = IS(PayDataCache)
  offers = new PopUpOffers()
  // An empty list deletes all known bundles of its type, and with them the current entries of
  // their chains.
  for (const type of [GiftType.Limit, GiftType.Push, GiftType.Daily]) cache.updateList({ type, pay_mall_list: [] })
})

const state = (bundle_id: number, type: number, more: Partial<BundleState> = {}): BundleState => ({
  bundle_id,
  type,
  bought_times: 0,
  end_time: 0,
  is_reward: 0,
  ...more,
})

it.each([
  ["goods for every slot", [71, 72], true],
  ["goods for one slot of two", [71], false],
  ["goods that are no longer offered", [71, 79], false],
])("knows whether the choice is complete with %s (%j): %s", (_what, chosen, isComplete) => {
  // Slots count from 1, so [71] leaves slot 2 without a choice, and no option matches it.
  cache.setChoice({ id: 31, list: chosen.map((v, i) => ({ k: i + 1, v })) })
  expect(cache.IsCustomFinish(31)).toBe(isComplete)
})

it.each([
  ["EUR", "€5.49"],
  ["PLN", "€5.49"],
  ["RUB", "₽450"],
  // Without an amount in the store's currency, the amount and the sign are in dollars.
  ["GBP", "US$4.99"],
  ["JPY", "US$4.99"],
])("formats a price for a store with the currency %s as %s", (code, price) => {
  cache.CurrencyCode = code
  // GBP has its own column, but row 5 has no amount there; JPY has no entry in the currency map at
  // all. Both end up in dollars.
  expect(cache.GetPriceString(5)).toBe(price)
  expect(cache.GetPriceString(6)).toBe("Error6")
})

it("keeps only the last received bundle of a chain, but all daily gifts", () => {
  const listed = () => cache.GetGiftListByTabType(1).map(({ id }) => id)
  // While the chain has no current bundle, the one with pre_id 1 stands for it.
  expect(listed()).toEqual([1])
  cache.updateList({ type: GiftType.Limit, pay_mall_list: [state(1, GiftType.Limit)] })
  cache.update(state(2, GiftType.Limit))
  cache.updateList({ type: GiftType.Daily, pay_mall_list: [state(11, GiftType.Daily), state(12, GiftType.Daily)] })
  // Bundle 2 replaced 1 as the current one of group 7. Bundles 11 and 12 share that group number
  // too, but daily gifts form no chain, so both stay.
  expect([listed(), [...cache.payGiftInfo.keys()]]).toEqual([[2], [2, 11, 12]])
  const gone: number[] = []
  const onUpdate = (changed: object) => gone.push(...Object.keys(changed).map(Number))
  normalEvent.on(PayEventDefine.PAY_INFO_UPDATE, onUpdate)
  // Bundle 11 is missing from this list, so it is deleted, which emits its id. Updating 12 emits
  // nothing by itself.
  cache.updateList({ type: GiftType.Daily, pay_mall_list: [state(12, GiftType.Daily)] })
  normalEvent.off(PayEventDefine.PAY_INFO_UPDATE, onUpdate)
  expect([gone, cache.GetPayGiftInfo(11)]).toEqual([[11], undefined])
})

it("shows only the most urgent offer at the start, and each later one", () => {
  const end = { end_time: NOW + 100 }
  const list = [
    state(21, GiftType.Push, end),
    state(23, GiftType.Push, { end_time: NOW + 200 }),
    state(22, GiftType.Push, end),
  ]
  offers.take(cache.updateList({ type: GiftType.Push, pay_mall_list: list.slice(0, 2) }))
  // Bundle 23 wins with push_level 1 against 2. The first window shown also empties the queue, so
  // 21 is dropped.
  expect(popped.map(([, info]) => (info as { id: number }).id)).toEqual([23])
  offers.take(cache.updateList({ type: GiftType.Push, pay_mall_list: list }))
  // Bundles 21 and 23 are already known, so updateList returns only 22.
  expect(popped.map(([, info]) => (info as { id: number }).id)).toEqual([23, 22])
  // A lower push_level comes first, then the earlier end: 22 ends 100 seconds after NOW, 23 after
  // 200.
  expect(cache.GetPushGiftList().map(({ id }) => id)).toEqual([22, 23, 21])
  // An offer that has ended is offered again.
  TimeUtil.serverTime = NOW + 100
  // Only 21 counts as back: its old end has passed and its new one is ahead. The end of 22 is
  // unchanged and has passed, and 23 hasn't ended.
  offers.take(
    cache.updateList({
      type: GiftType.Push,
      pay_mall_list: [state(21, GiftType.Push, { end_time: NOW + 300 }), ...list.slice(1)],
    }),
  )
  expect(popped.slice(2).map(([, info]) => (info as { id: number }).id)).toEqual([21])
})

it("opens the first-purchase window after 2, 6, 12, 20 and 30 defeats", () => {
  cache.updateList({ type: GiftType.Limit, pay_mall_list: [state(10101, GiftType.Limit)] })
  const reminded: number[] = []
  // One defeat more than the last threshold shows that 31 opens nothing.
  for (let loss = 1; loss <= 31; loss++) {
    const before = popped.length
    normalEvent.emit(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, 1, ChapterType.Main, 1, 0, false, 0)
    if (popped.length > before) reminded.push(loss)
  }
  expect(reminded).toEqual([2, 6, 12, 20, 30])
  // Result 0 is a victory. Chapter 12 matches pop_up [3, 12] of bundle 1, which is offered because
  // its chain has no current bundle.
  normalEvent.emit(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, 12, ChapterType.Main, 0, 0, false, 0)
  expect(popped.at(-1)).toEqual(["PayPopView", 1])
})
