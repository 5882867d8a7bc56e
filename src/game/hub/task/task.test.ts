import { beforeEach, expect, test } from "vitest"
import type { TaskInfo } from "../../../../build/generated/messages"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import { reds, setUpFeature } from "../../shared/testing/setUpFeature"
import { TaskDataCache } from "./TaskDataCache"

const { Normal, Complete, Received } = TaskState
const task = (task_id: number, state: TaskState, type = TaskType.Main): TaskInfo => ({ type, task_id, state, count: 0 })

let cache: TaskDataCache

setUpFeature({})
// The combined red dot adds this count. With 0, it must equal the daily one.
ISInclude.AchievementDataCache = class {
  GetHasRed = () => 0
} as unknown as typeof ISInclude.AchievementDataCache
/**
 * Box 1 needs 20 points and box 5 needs 100.
 */
const boxes = [20, 40, 60, 80, 100].map((point, i) => ({ box_id: i + 1, point }))
Object.assign(globalThis, { configDaily_task_reward: { rows: boxes } })

beforeEach(() => {
  // Registers a new class before each test, so that `ISN` doesn't return the cache of the previous
  // one.
  ISInclude.TaskDataCache = class extends TaskDataCache {}
  cache = ISN("TaskDataCache")
})

test("the current main task is the first unclaimed one", () => {
  expect([cache.GetCurMainTaskId(), cache.GetCurMainTask()]).toEqual([1, null])
  // Task 5 is claimed, so 6 is the lowest open id, although 7 comes first in the list.
  cache.UpdateTaskInfo([task(7, Normal), task(5, Received), task(6, Complete)])
  expect(cache.GetCurMainTaskId()).toBe(6)
  cache.UpdateTaskInfoAdd([task(6, Received)])
  expect(cache.GetCurMainTaskId()).toBe(7)
  cache.UpdateTaskInfo([task(5, Received)])
  expect(cache.GetCurMainTaskId()).toBe(0)
  // An update without main tasks leaves the choice as it was.
  cache.UpdateTaskInfoAdd([task(1, Normal, TaskType.Daily)])
  expect(cache.GetCurMainTaskId()).toBe(0)
})

test("counts finished daily tasks and claimable boxes for the red dot", () => {
  cache.UpdateTaskInfo([task(1, Complete, TaskType.Daily), task(2, Complete, TaskType.Daily), task(3, Complete)])
  // Box 1 is already claimed. At 60 points, boxes 2 and 3 are claimable, which makes 4 with the
  // two finished daily tasks. The finished main task doesn't count.
  const box_list = [2, 1, 1, 1, 1].map((v, i) => ({ k: i + 1, v }))
  cache.UpdateDailyBox({ daily_point: 60, box_list })
  expect([cache.GetMainDailyTaskRed(), reds.MainDailyTask, reds.MainTaskAndAchieve]).toEqual([4, 4, 4])
  cache.UpdateDailyBoxReceive([2])
  expect(cache.GetMainDailyTaskRed()).toBe(3)
  // Boxes that the server hasn't sent can't be claimed.
  cache.UpdateDailyBox({ daily_point: 100, box_list: [] })
  expect(cache.GetMainDailyTaskRed()).toBe(2)
})
