import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

export enum ActivityState {
  Null = 0,
  Preview = 1,
  Open = 2,
  /** Over, but still to be seen. */
  EndShow = 3,
}

export enum ActivityTaskState {
  Normal = 0,
  CanGet = 1,
  HadGet = 2,
}

/** What the server calls each activity. It may run others too; they are kept like these. */
export enum ActivityType {
  OpenTask = 1,
  AccRechargeDaily = 2,
  AccRechargeTotal = 3,
  AccRechargeDay = 4,
  HorseCarnival = 5,
  RankRush_1 = 6,
  RankRush_2 = 7,
  RankRush_3 = 8,
  RankRush_4 = 9,
  RankRush_5 = 10,
  RankRush_6 = 11,
  RankRush_7 = 12,
  RankRush_8 = 13,
  RankRush_9 = 14,
  Artifact = 15,
  Artifact1 = 16,
  Fate = 17,
  SlumberFight = 18,
  SlumberParty = 19,
  GvG = 20,
  Qixi = 21,
  QiXiSign = 22,
  QiXiTask = 23,
  QiXiFlowerRank = 25,
  QiXiSendFlowerRank = 26,
  QiXiAchievement = 27,
  School = 29,
  SchoolTurn = 30,
  SchoolPass = 31,
  SchoolTask = 32,
  CrossWar = 33,
  Autumn = 34,
  AutumnRiddles = 35,
  AutumnGame = 36,
  AutumnFind = 37,
  AutumnTurn = 38,
  AutumnPass = 39,
  Strategy = 40,
  AutumnCard = 41,
  AutumnGift = 42,
  AutumnShare = 43,
  Childhood = 45,
  ChildhoodTurn = 46,
  ChildhoodPass = 47,
  ChildhoodTask = 48,
  Halloween = 49,
  HalloweenPvp = 50,
  HalloweenBuy = 51,
  HalloweenGame = 52,
  HalloweenTurn = 53,
  HalloweenPass = 54,
  HalloweenGift = 55,
  Seven = 56,
  Mining = 70,
  SevenBoss = 72,
  SevenGame = 73,
  Reverse = 83,
  Seven2 = 84,
  Frog = 111,
  FrogFind = 112,
  FrogGame = 113,
  FrogPass = 114,
  FrogTurn = 115,
  FrogEgg = 117,
  FrogFlappy = 118,
  FrogLogin = 119,
  RobCase = 120,
  RobCasePvp = 121,
  RobCasePass = 122,
  RobCaseBuy = 123,
  OptionGift = 2001,
  WeeklyCard = 2003,
  OpenGaCha = 2004,
  AccRechargeTotal2 = 2007,
  AccRechargeDay2 = 2009,
  PiggyBank = 4002,
  Monopoly = 4003,
  RobCaseTurn = 4004,
  Sakura = 5001,
  SakuraTurn = 5002,
  SakuraFind = 5003,
  SakuraGame = 5004,
  SakuraPass = 5005,
}

/** The races between heroes, and between guilds. */
export const raceTypes: readonly ActivityType[] = Array.from({ length: 9 }, (_, i) => ActivityType.RankRush_1 + i)

interface Period {
  readonly start_time: number
  readonly end_time: number
}

export interface ActivityTaskInfo {
  /** 0 for a group of tasks. */
  readonly task_id: number
  readonly group_id: number
  readonly cfg: Row<"Activity_task"> | Row<"Activity_task_group"> | undefined
  count: number
  state: ActivityTaskState
}

/** What the server said of one activity. */
export interface ActivityInfo {
  readonly id: number
  readonly type: number
  /** Which edition it is. */
  readonly round: number
  state: ActivityState
  /** When its present state began, in server seconds. */
  start_time: number
  end_time: number
  readonly state_time: Map<ActivityState, Period>
  readonly task_list: Map<number, ActivityTaskInfo>
  readonly group_task_list: Map<number, ActivityTaskInfo>
  readonly activityCfg: Row<"Activity_control">
  /** The rows of an event hang on its `group_id`. */
  readonly roundCfg: Row<"Activity_term"> | undefined
}

/** On `normalEvent`. What only one event tells stands beside that event's state. */
export const ActivityEventDefine = {
  OnActivityListUpdate: event("OnActivityListUpdate"),
  OnActivityInfoUpdate: event<[info: ActivityInfo]>("OnActivityInfoUpdate"),
  OnActivityInfoTaskUpdate: event<[type: number]>("OnActivityInfoTaskUpdate"),
  OnActivityTaskReward: event("OnActivityTaskReward"),
}
