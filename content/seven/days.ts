/*
 * Builds the task tables for two series of seven days, one for the first week and one for the
 * trial. Both lists are merged into `days`, where each day gets an activity type of its own, and
 * the three exported tables are derived from that. Tasks, groups and terms refer to each other by
 * ids that are computed from the type and the position in the day, so the order of the rows
 * matters. Moving a task within its day gives it another id.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { type Both, both } from "../both"
import { TaskKind } from "../tasks/kinds"

/** The goal, the reward, the description, and the row of `Goods_source` to which the task leads. */
type Task = readonly [kind: TaskKind, goal: number, gtid: number, count: number, text: Both, source?: number]

// Rows of `Goods_source`
export const ROAD = 8401
export const TRIALS = 8402
export const ARENA = 8403
export const MINE = 8404
export const DRAWS = 8405
/** The daily tasks. */
const DAILY = 5

/**
 * These helpers return the English and the German text. The rows state their number twice, as the
 * goal and as the argument here, so change both together. The wording is plural throughout, which
 * fits because the smallest number in use is 3.
 */
const boxes = (count: number): Both => [`Open ${count} treasure boxes`, `Öffne ${count} Schatzkisten`]
const monsters = (count: number): Both => [`Defeat ${count} monsters`, `Besiege ${count} Monster`]
const trials = (count: number): Both => [`Win ${count} trials`, `Gewinne ${count} Prüfungen`]
const arena = (count: number): Both => [`Fight ${count} times in the arena`, `Kämpfe ${count}-mal in der Arena`]
const blocks = (count: number): Both => [`Dig up ${count} blocks`, `Grabe ${count} Blöcke aus`]
const summons = (count: number): Both => [`Summon ${count} times`, `Beschwöre ${count}-mal`]
const daily = (count: number): Both => [`Finish ${count} daily tasks`, `Schaffe ${count} Tagesaufgaben`]
const level = (count: number): Both => [`Reach level ${count}`, `Erreiche Stufe ${count}`]
const minutes = (count: number): Both => [`Stay for ${count} minutes`, `Bleib ${count} Minuten`]

/** The tasks of the first week, by day. */
const firstWeek: readonly (readonly Task[])[] = [
  [
    [TaskKind.OpenBoxes, 60, Goods.Box, 15, boxes(60), ROAD],
    [TaskKind.DefeatMonsters, 100, Goods.Diamond, 50, monsters(100), ROAD],
    [TaskKind.Level, 8, Goods.Scroll, 3, level(8), ROAD],
  ],
  [
    [TaskKind.Summon, 5, Goods.Whistle, 3, summons(5), DRAWS],
    [TaskKind.DailyTasks, 5, Goods.Diamond, 50, daily(5), DAILY],
    [TaskKind.Level, 25, Goods.Scroll, 3, level(25), ROAD],
  ],
  [
    [TaskKind.DigBlocks, 30, Goods.Hourglass, 5, blocks(30), MINE],
    [TaskKind.WinTrials, 3, Goods.Box, 20, trials(3), TRIALS],
    [TaskKind.Level, 35, Goods.Scroll, 5, level(35), ROAD],
  ],
  [
    [TaskKind.ArenaFights, 3, Goods.Diamond, 60, arena(3), ARENA],
    [TaskKind.OpenBoxes, 1000, Goods.Box, 30, boxes(1000), ROAD],
    [TaskKind.Level, 42, Goods.Scroll, 5, level(42), ROAD],
  ],
  [
    [TaskKind.WinTrials, 5, Goods.Whistle, 5, trials(5), TRIALS],
    [TaskKind.DefeatMonsters, 1200, Goods.Diamond, 80, monsters(1200), ROAD],
    [TaskKind.Level, 48, Goods.Scroll, 5, level(48), ROAD],
  ],
  [
    [TaskKind.DailyTasks, 10, Goods.Oats, 20, daily(10), DAILY],
    [TaskKind.ArenaFights, 5, Goods.Diamond, 80, arena(5), ARENA],
    [TaskKind.Level, 54, Goods.Scroll, 8, level(54), ROAD],
  ],
  [
    [TaskKind.OpenBoxes, 1500, Goods.Box, 50, boxes(1500), ROAD],
    [TaskKind.WinTrials, 8, Goods.Whistle, 8, trials(8), TRIALS],
    [TaskKind.Level, 56, Goods.Diamond, 150, level(56), ROAD],
  ],
]

/** The tasks of the trial, by day. */
const trial: readonly (readonly Task[])[] = [
  [
    [TaskKind.DefeatMonsters, 600, Goods.Box, 20, monsters(600), ROAD],
    [TaskKind.OpenBoxes, 600, Goods.Diamond, 50, boxes(600), ROAD],
    [TaskKind.Minutes, 20, Goods.Scroll, 3, minutes(20)],
  ],
  [
    [TaskKind.WinTrials, 4, Goods.Whetstone, 50, trials(4), TRIALS],
    [TaskKind.DailyTasks, 6, Goods.Diamond, 50, daily(6), DAILY],
    [TaskKind.Minutes, 30, Goods.Scroll, 3, minutes(30)],
  ],
  [
    [TaskKind.ArenaFights, 4, Goods.Feather, 10, arena(4), ARENA],
    [TaskKind.DigBlocks, 40, Goods.Hourglass, 5, blocks(40), MINE],
    [TaskKind.OpenBoxes, 700, Goods.Diamond, 60, boxes(700), ROAD],
  ],
  [
    [TaskKind.Summon, 10, Goods.Whistle, 5, summons(10), DRAWS],
    [TaskKind.DefeatMonsters, 800, Goods.Box, 30, monsters(800), ROAD],
    [TaskKind.WinTrials, 5, Goods.Whetstone, 50, trials(5), TRIALS],
  ],
  [
    [TaskKind.DailyTasks, 8, Goods.Oats, 20, daily(8), DAILY],
    [TaskKind.ArenaFights, 5, Goods.Feather, 10, arena(5), ARENA],
    [TaskKind.OpenBoxes, 800, Goods.Diamond, 80, boxes(800), ROAD],
  ],
  [
    [TaskKind.WinTrials, 6, Goods.Whetstone, 80, trials(6), TRIALS],
    [TaskKind.DigBlocks, 60, Goods.Hourglass, 8, blocks(60), MINE],
    [TaskKind.DefeatMonsters, 1000, Goods.Box, 40, monsters(1000), ROAD],
  ],
  [
    [TaskKind.ArenaFights, 6, Goods.Feather, 15, arena(6), ARENA],
    [TaskKind.OpenBoxes, 1000, Goods.Diamond, 100, boxes(1000), ROAD],
    [TaskKind.DailyTasks, 8, Goods.Scroll, 8, daily(8), DAILY],
  ],
]

/**
 * Day n of a series has the first type of the series plus n - 1, so each series takes up seven
 * consecutive values of `ActivityType`. No other activity may use a value in these ranges, and the
 * two ranges mustn't overlap, or ids would occur twice.
 */
const days = [
  ...firstWeek.map((tasks, i) => ({ type: ActivityType.Seven + i, day: i + 1, tasks })),
  ...trial.map((tasks, i) => ({ type: ActivityType.Seven2 + i, day: i + 1, tasks })),
]
/**
 * Both `dayTasks` and `dayGroups` take their ids from here, which keeps the references valid. With
 * a type of 12, the third task of the day has the id 12 * 1000 + 2 + 1 = 12003. The ids of
 * neighbouring types stay apart as long as a day has fewer than 1000 tasks.
 */
const idOf = (type: number, i: number) => type * 1000 + i + 1

/**
 * Flattens the tasks of all days into one list. A task without a source, such as those for staying
 * some minutes, gets 0 in `acces`. The reward is a list of pairs even though each task gives just
 * one kind of goods. The index `i` restarts at 0 for each day, as `idOf` expects.
 */
export const dayTasks = days.flatMap(({ type, tasks }) =>
  tasks.map(([kind, goal, gtid, count, text, source = 0], i) => ({
    id: idOf(type, i),
    condition: [kind, 0, goal],
    reward: [[gtid, count]],
    desc: both(text),
    acces: source,
  })),
)

/** The group task of each day, which is done when all its tasks are. */
export const dayGroups = days.map(({ type, day, tasks }) => ({
  id: type * 100 + 1,
  task_list: tasks.map((_, i) => idOf(type, i)),
  reward: [
    [Goods.Diamond, 50 + 10 * day],
    [Goods.Box, 10 + 5 * day],
  ],
}))

/**
 * One term per day, covering the rounds 1 to 9999. Its `task_list` holds the id of the group task,
 * not those of the single tasks, so the formula must stay the same as for the ids in `dayGroups`.
 */
export const dayTerms = days.map(({ type }) => ({
  id: type * 100 + 1,
  type,
  round_range: [1, 9999],
  group_id: 1,
  task_list: [type * 100 + 1],
}))
