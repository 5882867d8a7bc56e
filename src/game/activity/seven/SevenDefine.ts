import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { SevenDays } from "../../../config/contract/eventGames"

/** On `normalEvent`. */
export const ActivitySevenEventDefine = {
  /** The server has sent whether the final reward of a week is claimed. */
  OnActivitySevenInfoUpdate: event("OnActivitySevenInfoUpdate"),
  /** The unlocked chapters of the slingshot have arrived. */
  OnSevenChapterBack: event("OnSevenChapterBack"),
  /** The server has confirmed the end of a slingshot level. `result`: 1 if it was won. `step`: the number of shots. */
  OnSevenChapterResult: event<[result: number, chapter: number, step: number]>("OnSevenChapterResult"),
  /** The player has chosen other ammunition. */
  OnSevenShotSwitch: event<[bullet: number]>("OnSevenShotSwitch"),
}

/** Seven days that open one after the other, with a final reward for finishing all of them. */
export interface Week {
  readonly id: SevenDays
  /** The activity of each day. */
  readonly days: readonly ActivityType[]
  /** The final reward: goods and count. */
  readonly prize: readonly number[]
  /** The description of group tasks. */
  readonly groupTaskText: Texts
}

const daysFrom = (first: ActivityType): ActivityType[] => Array.from({ length: 7 }, (_, i) => first + i)

/** The first seven days of a player. */
export const firstWeek: Week = {
  id: SevenDays.First,
  days: daysFrom(ActivityType.Seven),
  prize: ConfigGlobal.sevendaytask_final_reward[0],
  groupTaskText: Texts.FinishAllTasksOfThisDay,
}

/** The seven-day trial. */
export const trialWeek: Week = {
  id: SevenDays.Trial,
  days: daysFrom(ActivityType.Seven2),
  prize: ConfigGlobal.seven_trial_reward,
  groupTaskText: Texts.CompleteAllTasksOfThisDay,
}
