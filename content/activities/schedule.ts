import { ActivityType as Type } from "../../src/config/contract/activities"
import { OpenFunction } from "../../src/config/contract/functions"

/**
 * When an activity runs. The world starts and numbers the editions by its clock. `Activity_term` names the table rows of
 * each edition.
 */
export interface Plan {
  /** Activities that start and end together. Starting one of them from the console starts all. */
  types: readonly Type[]
  /** Days from one edition to the next, counted from 1970. 0: there is one edition, counted from the server's first day. */
  every: number
  /** The first day: of each interval, from 0, or of the server, from 1. */
  from: number
  /** Number of days after the server's opening in which no edition starts. The opening events need the space then. */
  after?: number
  /** Number of days on which the activity is announced, open, and shown after its end. */
  preview?: number
  open: number
  show?: number
  /** Days by which single activities start later than the others. All end together. */
  later?: Readonly<Record<number, number>>
  /** The function that a player needs to see the activity. */
  opensWith?: OpenFunction
  /** Whether its tasks are reset each day. */
  daily?: boolean
  /** Whether it runs only while the lever `festivals` is on. */
  isFestival?: boolean
}

/** The festivals in their order, each with all its activities. A new one starts every two weeks. */
const festivals: readonly (readonly Type[])[] = [
  // The moon festival.
  [
    ...[Type.Autumn, Type.AutumnRiddles, Type.AutumnGame, Type.AutumnFind, Type.AutumnTurn, Type.AutumnPass],
    ...[Type.AutumnCard, Type.AutumnGift, Type.AutumnShare],
  ],
  // The dice board. It uses the moon festival's currency, so the two must not run at the same time.
  [Type.Monopoly],
  // Children's day.
  [Type.Childhood, Type.ChildhoodTurn, Type.ChildhoodPass, Type.ChildhoodTask],
  // The partner festival.
  [Type.Qixi, Type.QiXiSign, Type.QiXiTask, Type.QiXiFlowerRank, Type.QiXiSendFlowerRank],
  // The school term.
  [Type.School, Type.SchoolTurn, Type.SchoolPass, Type.SchoolTask],
  // The blossom festival.
  [Type.Sakura, Type.SakuraTurn, Type.SakuraFind, Type.SakuraGame, Type.SakuraPass],
  // The candy robbery.
  [Type.RobCase, Type.RobCasePvp, Type.RobCasePass, Type.RobCaseBuy, Type.RobCaseTurn],
  // The pyjama party, with the pillow fight.
  [Type.OpenGaCha, Type.SlumberFight],
  // Halloween.
  [
    ...[Type.Halloween, Type.HalloweenPvp, Type.HalloweenBuy, Type.HalloweenGame, Type.HalloweenTurn],
    ...[Type.HalloweenPass, Type.HalloweenGift],
  ],
  // The frogs.
  [
    ...[Type.Frog, Type.FrogFind, Type.FrogGame, Type.FrogPass, Type.FrogTurn, Type.FrogEgg, Type.FrogFlappy],
    Type.FrogLogin,
  ],
]
const TWO_WEEKS = 14
/** The function that unlocks festivals and games. New players don't see these events yet. */
const FESTIVALS = OpenFunction.FUNC_AUTUMN_ACTIVITY
/** Festivals whose tasks are not reset each day. */
const withLongTasks = [Type.Qixi, Type.School, Type.OpenGaCha]

/** Games that take turns, one each week: the mine, the beasts' war, and the strategy game. */
const games: readonly (readonly Type[])[] = [[Type.Mining], [Type.Reverse], [Type.Strategy]]
const WEEK = 7

const OPENING_DAYS = 10

/** Seven activities with consecutive ids. Each starts a day after the one before. */
const sevenDays = (first: Type) => {
  const types = Array.from({ length: 7 }, (_, i) => first + i)
  return { types, later: Object.fromEntries(types.map((type, i) => [type, i])) }
}
const firstWeek = sevenDays(Type.Seven)
const trial = sevenDays(Type.Seven2)

/** The draw pools: mounts, artifacts, fates, and artifacts with limited prizes, each with the function that it is for. */
const pools: readonly (readonly [type: Type, opensWith: OpenFunction])[] = [
  [Type.HorseCarnival, OpenFunction.FUNC_MOUNT_ACTIVITY],
  [Type.Artifact, OpenFunction.FUNC_ARTIFACT],
  [Type.Fate, OpenFunction.FUNC_FATE],
  [Type.Artifact1, OpenFunction.FUNC_ARTIFACT],
]

/** Rewards for purchases: the lucky cat, the rewards by total, the rebates, and the rewards by days. */
const purchaseEvents: readonly (readonly Type[])[] = [
  [Type.LuckyCat],
  [Type.AccRechargeTotal2],
  [Type.PayRebate],
  [Type.AccRechargeDay2],
]

/** Ranking races, from Monday to Sunday, two at a time. The guilds' race has a week of its own. */
const races = [
  ...[Type.RankRush_1, Type.RankRush_2, Type.RankRush_3, Type.RankRush_4, Type.RankRush_5],
  ...[Type.RankRush_6, Type.RankRush_7, Type.RankRush_8, Type.RankRush_9],
]
/** Days are counted from 1970-01-01, a Thursday. */
const MONDAY = 4
const RACE_WEEKS = 5

export const schedule: readonly Plan[] = [
  ...festivals.map((types, i) => ({
    types,
    every: TWO_WEEKS * festivals.length,
    from: TWO_WEEKS * i,
    preview: 1,
    open: 11,
    // The dice board's store closes with the board.
    show: types.includes(Type.Monopoly) ? 0 : 2,
    opensWith: FESTIVALS,
    daily: !types.some(type => withLongTasks.includes(type)),
    isFestival: true,
  })),
  ...games.map((types, i) => ({
    types,
    every: WEEK * games.length,
    from: WEEK * i,
    after: OPENING_DAYS,
    open: WEEK,
    opensWith: FESTIVALS,
    isFestival: true,
  })),
  ...races.map((type, i) => ({
    types: [type],
    every: WEEK * RACE_WEEKS,
    from: MONDAY + WEEK * (i % RACE_WEEKS),
    open: WEEK,
  })),
  { types: [Type.OpenTask], every: 0, from: 1, open: OPENING_DAYS },
  // Two additional days, so that players who started late can finish.
  { ...firstWeek, every: 0, from: 1, open: 9, isFestival: true },
  {
    ...trial,
    types: [...trial.types, Type.SevenBoss, Type.SevenGame],
    // In weeks of the mine, which has no button beside the fight.
    every: 2 * WEEK * games.length,
    from: 0,
    after: OPENING_DAYS,
    open: 9,
    isFestival: true,
  },
  ...pools.map(([type, opensWith], i) => ({
    types: [type],
    every: WEEK * pools.length,
    from: WEEK * i + 2,
    after: OPENING_DAYS,
    open: 5,
    opensWith,
    daily: true,
    isFestival: true,
  })),
  ...purchaseEvents.map((types, i) => ({ types, every: 4 * WEEK, from: WEEK * i + 2, open: 5, isFestival: true })),
  { types: [Type.AccRechargeTotal, Type.AccRechargeDay], every: 0, from: 1, open: 7, isFestival: true },
  { types: [Type.AccRechargeDaily], every: 0, from: 1, open: 7, daily: true, isFestival: true },
  { types: [Type.PiggyBank], every: 7, from: MONDAY, open: 7 },
  { types: [Type.WeeklyCard], every: 14, from: 8, open: 7 },
  { types: [Type.OptionGift], every: 14, from: 1, open: 7 },
  { types: [Type.GvG], every: 7, from: MONDAY, open: 7 },
  {
    types: [Type.CrossWar],
    every: 7,
    from: MONDAY,
    preview: 1,
    open: 5,
    show: 1,
    opensWith: OpenFunction.FUNC_KF_WAR,
  },
]
