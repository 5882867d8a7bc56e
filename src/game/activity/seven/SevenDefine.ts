import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../framework/ActivityDefine"

/** On `normalEvent`. */
export const ActivitySevenEventDefine = {
  /** The last prize of a week is taken, or the server has told whether it is. */
  OnActivitySevenInfoUpdate: event("OnActivitySevenInfoUpdate"),
  /** The server has told which chapters of the slingshot are open. */
  OnSevenChapterBack: event("OnSevenChapterBack"),
  OnSevenChapterResult: event<[result: number, chapter: number, step: number]>("OnSevenChapterResult"),
  OnSevenShotSwitch: event<[bullet: number]>("OnSevenShotSwitch"),
}

/** Seven days that open one after the other, with a prize for whoever finishes all of them. */
export interface Week {
  /** As messages name it. */
  readonly id: 1 | 2
  /** The activity of each day. */
  readonly days: readonly ActivityType[]
  readonly prize: readonly number[]
  /** Says that all of a day's tasks are asked for. */
  readonly allText: Texts
}

const daysFrom = (first: ActivityType): ActivityType[] => Array.from({ length: 7 }, (_, i) => first + i)

/** Everybody's first days. */
export const firstWeek: Week = {
  id: 1,
  days: daysFrom(ActivityType.Seven),
  prize: ConfigGlobal.sevendaytask_final_reward[0]!,
  allText: Texts.FinishAllTasksOfThisDay,
}

/** The trial, which also has a boss and a game. */
export const trialWeek: Week = {
  id: 2,
  days: daysFrom(ActivityType.Seven2),
  prize: ConfigGlobal.seven_trial_reward,
  allText: Texts.PassAllOfDay,
}

/** Opens a fight against the trial's boss. */
export const BOSS_TICKET = 1081
