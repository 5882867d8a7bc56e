/*
 * Checks the price of a draw, the chances by level, and how lock replies find their tab.
 * `setUpFeature` supplies small tables, and the last test replaces `netManager` with a stub and
 * calls the registered listener itself.
 */
import { expect, test } from "vitest"
import { StatueRowState } from "../../../config/contract/statue"
import { setUpFeature } from "../../shared/testing/setUpFeature"
import { chancesAt } from "./chancesAt"
import { drawPrice } from "./drawPrice"
import { StatueControl } from "./StatueControl"
import { StatueDataCache } from "./StatueDataCache"

const { BuffUnlock, BuffLock, LevelUnlockable } = StatueRowState

// `drawPrice` reads the second number of `spend`: 10, 15 and 20 for 0, 1 and 2 locked attributes.
setUpFeature({
  Statue_spend: [0, 1, 2].map(lock_quantity => ({ lock_quantity, spend: [9, 10 + 5 * lock_quantity] })),
  Statue_level: [
    {
      level: 1,
      pro_quality: [
        [1, 70000],
        [2, 30000],
      ],
    },
    {
      level: 2,
      pro_quality: [
        [1, 60000],
        [2, 40000],
        [3, 0],
      ],
    },
  ],
})

const line = (pos: number, is_lock: number) => ({ pos, is_lock, quality: 1, attr_id: 1001, value: 5 })

test.each([
  [[BuffUnlock, BuffUnlock], 10],
  [[BuffLock, BuffUnlock], 15],
  [[BuffLock, BuffLock], 0],
  [[BuffLock, LevelUnlockable], 0],
  [[], 0],
])("raises the price with each locked attribute, and returns 0 if nothing can be drawn: %j", (states, price) => {
  // The undefined entry at the end is an empty slot, which must not count as an attribute.
  expect(drawPrice([...states.map((state, i) => line(i + 1, state)), undefined])).toBe(price)
})

test("lists the chances at the current and the next level, and at the top only the current ones", () => {
  // Level 1 gives six rows; the four after these are filled up with zeros.
  expect(chancesAt(1, false).slice(0, 2)).toEqual([
    [1, 70000, 60000],
    [2, 30000, 40000],
  ])
  expect(chancesAt(2, true)).toEqual([
    [1, 60000],
    [2, 40000],
    [3, 0],
  ])
})

test("locks an attribute in the tab of the request, even if another tab is shown by then", () => {
  const listeners = new Map<string, (message: object) => void>()
  const addEventListener = (name: string, listener: (message: object) => void) => listeners.set(name, listener)
  // The stub has to be in place before the control is created and registers its listeners.
  Object.assign(globalThis, { netManager: { send: () => {}, addEventListener } })
  const cache = IS(StatueDataCache)
  const tabInfo = (tab: number) => ({ tab, name: "", attr_list: [line(1, LevelUnlockable), line(2, BuffUnlock)] })
  cache.statueInfo = { exp: 0, level: 1, tab: 1, show_tab: 1, tab_list: [tabInfo(1), tabInfo(2)] }
  const control = new StatueControl()
  // The replies name no tab, so the control has to remember it for each request. The first request
  // is for tab 2 while tab 1 is shown.
  control.reqStatueSetBuffLockState(2, 2)
  control.reqStatueSetBuffLockState(1, 1)
  const reply = listeners.get("home.home_farm_statue_attr_lock_s2c")!
  reply({ attr: line(2, BuffLock) })
  reply({ attr: line(1, BuffUnlock) })
  const states = [1, 2].map(tab => cache.getTabInfo(tab)!.attr_list.map(({ is_lock }) => is_lock))
  expect(states).toEqual([
    [BuffUnlock, BuffUnlock],
    [LevelUnlockable, BuffLock],
  ])
})
