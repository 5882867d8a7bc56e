/*
 * Tests how the activity records, the icons on the main screen and the red dots follow the
 * server's messages. Before each test the config tables are set up, the main screen and the shop
 * are replaced by small fakes that work on `icons` and `packs`, and a cache is created. The tests
 * then pass messages built by `entry` and `task` to the cache and look at its records, at `icons`
 * and at `reds`.
 */
import { beforeEach, expect, it, vi } from "vitest"
import type { Activity } from "../../../../build/generated/messages"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { reds, setUpFeature } from "../../shared/testing/setUpFeature"
import { ActivityDataCache } from "./ActivityDataCache"
import { countActivityRed } from "./activityReds"

const { Null, Preview, Open, EndShow } = ActivityState
const NOW = 1000
const ICON = 70

/** Icons on the main screen. */
const icons = new Map<number, object>()
/** The price and reward state of the opening event's bundles, by bundle id. */
const packs = new Map<number, { price: number; rewardState: number }>()
let cache: ActivityDataCache
beforeEach(() => {
  const shared = { main_icon: ICON, activity_group: 7, countdown: 1 }
  // Ids 1, 2, 3 and 5 share icon 70 and group 7. Id 4 has the type of id 1, but icon 71 and group
  // 8.
  setUpFeature({
    Activity_control: [
      { id: 1, type: 111, ...shared },
      { id: 2, type: 112, ...shared },
      { id: 3, type: 113, ...shared, pre_display: 1 },
      { id: 4, type: 111, main_icon: ICON + 1, activity_group: 8 },
      { id: 5, type: 1, ...shared },
    ],
    Activity_term: [1, 111, 112, 113].map(type => ({ id: type, type, round_range: [1, 2], group_id: 1 })),
  })
  // Both maps outlive a test, so they are emptied for the next one.
  icons.clear()
  packs.clear()
  Object.assign(ISInclude, {
    MainViewModel: class {
      addIcon = (id: number, info: object) => icons.set(id, info)
      removeIcon = (id: number) => icons.delete(id)
    },
    PayDataCache: class {
      /**
       * Only type 1 has packs. The other types get an empty list.
       */
      GetAcivityGift = (_: number, type: number) =>
        type === 1 ? [...packs].map(([id, { price }]) => ({ id, price })) : []
      GetPayGiftInfo = (id: number) => packs.get(id)
    },
  })
  setPlatform({ ...nodePlatform(), date: () => 0 })
  // The fixed time makes the expected `leftTime` exact: entries end at 2000 by default, and 2000 -
  // 1000 = 1000.
  TimeUtil.serverTime = NOW
  ISInclude.ActivityDataCache = ActivityDataCache
  cache = ISN("ActivityDataCache")
})

/**
 * The type follows from the id, so id 1 gives type 111. Ids 4 and 5 don't fit this pattern and
 * need a `type` in `more`. `opens` is the start of the Open period, while the activity itself
 * starts at 0.
 */
const entry = (id: number, state: number, opens: number, more: Partial<Activity> = {}): Activity => ({
  id,
  type: 110 + id,
  round: 1,
  state,
  start_time: 0,
  end_time: 2000,
  state_time: [{ state: Open, start_time: opens, end_time: 2000 }],
  task_list: [],
  ...more,
})
/**
 * With `task_id` 0 it makes a group task, as `task(0, 0, 9)` does for group 9.
 */
const task = (task_id: number, state: number, group_id = 1) => ({ task_id, group_id, count: 1, state })

it("keeps tasks and periods that an update leaves out, until another edition begins", () => {
  cache.UpdateActivityInfoList([entry(1, Open, 100, { task_list: [task(5, 0), task(0, 0, 9)] })])
  // Brings no periods and just task 6, so task 5, group 9 and the one period must survive.
  cache.UpdateActivityInfo(entry(1, Open, 100, { state_time: [], task_list: [task(6, 1)] }))
  const kept = cache.GetActivityInfo(ActivityType.Frog)!
  expect([[...kept.task_list.keys()], [...kept.group_task_list.keys()], kept.state_time.size]).toEqual([[5, 6], [9], 1])
  cache.UpdateActivityInfo(entry(1, Open, 100, { round: 2 }))
  expect(cache.GetActivityInfo(ActivityType.Frog)!.task_list.size).toBe(0)
  // No settings row has id 77, so the record with id 1 must stay.
  cache.UpdateActivityInfo(entry(77, Open, 100, { type: 111 }))
  expect(cache.GetActivityInfo(ActivityType.Frog)!.id).toBe(1)
})

// One activity decides what the icon shows. In the first case id 2 opens at 50 and id 1 at 100, so
// the icon shows the preview of id 2 although id 1 is in the Open state.
it.each([
  ["the activity that opens first", [entry(1, Open, 100), entry(2, Preview, 50)], { leftTime: 1000, isPre: true }],
  [
    "the lower id if two open at the same time",
    [entry(2, Open, 50), entry(1, Preview, 50)],
    { leftTime: 1000, isPre: true },
  ],
  ["no activity that hides its preview", [entry(3, Preview, 50)], undefined],
  ["no activity that has ended", [entry(1, Open, 50, { end_time: NOW })], undefined],
])("shows on the icon of a group: %s", (_who, list, icon) => {
  cache.UpdateActivityInfoList(list)
  expect(icons.get(ICON)).toEqual(icon)
})

it("passes the icon on to the next activity when its activity ends", () => {
  cache.UpdateActivityInfoList([entry(1, Open, 50), entry(2, Preview, 100)])
  cache.UpdateActivityInfo(entry(1, Null, 50))
  expect(icons.get(ICON)).toEqual({ leftTime: 1000, isPre: true })
  // The update that ends an activity can already contain its next round.
  cache.UpdateActivityInfo(entry(2, Null, 100, { round: 2 }))
  expect(icons.size).toBe(0)
})

it("keeps the icon's node while another activity takes over, and removes the icon when the last one ends", () => {
  const removeIcon = vi.spyOn(ISN("MainViewModel"), "removeIcon")
  cache.UpdateActivityInfoList([entry(1, Open, 50)])
  cache.UpdateActivityInfo(entry(2, Open, 60))
  // The main screen would rebuild an icon that is removed and added again.
  expect([[...icons.keys()], removeIcon.mock.calls]).toEqual([[ICON], []])
  cache.UpdateActivityInfo(entry(2, Null, 60))
  // Id 4 has the same type as id 1 and takes the place of its record. Icon 70 must go although no
  // message has ended id 1 itself.
  cache.UpdateActivityInfo(entry(4, Null, 50, { type: 111 }))
  expect(icons.size).toBe(0)
})

it("sums up the red dots of a group, even if one of its events throws an error", () => {
  const tasks = [task(1, 1), task(2, 1), task(3, 2), task(0, 1, 9)]
  countActivityRed(ActivityType.Frog, () => 4)
  countActivityRed(ActivityType.FrogFind, () => {
    throw new Error("no such shop")
  })
  cache.UpdateActivityInfoList([entry(1, Open, 50, { task_list: tasks }), entry(2, Open, 60)])
  // The counter gives 4, and tasks 1 and 2 and group 9 with state 1 give 3. Task 3 has state 2 and
  // doesn't count, and neither does the counter that throws.
  expect(reds[`MainIcon/${ICON}`]).toBe(7)
  cache.UpdateActivityInfoTask({ type: 112, task_list: [task(8, 1)] })
  // The new task belongs to the type whose counter throws, and it must count all the same: 7 + 1 =
  // 8.
  expect(reds[`MainIcon/${ICON}`]).toBe(8)
})

it("shows a red dot for the opening event's free packs until they are claimed or the activity ends", () => {
  const shown = () => reds[`MainIcon/${ICON}`]
  const [paid, free] = [
    { price: 5, rewardState: 0 },
    { price: 0, rewardState: 0 },
  ]
  // Bundles 2 and 3 are the same object, so a change of `free` applies to both.
  packs.set(1, paid).set(2, free).set(3, free)
  cache.UpdateActivityInfoList([entry(5, Open, 50, { type: 1 })])
  // Two free packs still add up to 1.
  expect(shown()).toBe(1)
  free.rewardState = 2
  // No message follows the change, so the count must be right at the moment it is read.
  expect(shown()).toBe(0)
  free.rewardState = 0
  // The packs are unclaimed again, so it is the state EndShow that has to take the dot away.
  cache.UpdateActivityInfo(entry(5, EndShow, 50, { type: 1 }))
  expect(shown()).toBe(0)
})
