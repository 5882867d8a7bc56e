/*
 * Makes the star tasks from the same shot limits that the stage rows use, so a change in `stages`
 * reaches both.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { starTasks } from "../activities/starTasks"
import { TaskKind } from "../tasks/kinds"
import { stages } from "./stages"

export const { tasks, groups } = starTasks(
  ActivityType.SevenGame,
  TaskKind.SlingshotStars,
  stages.map(({ stars }) => stars),
  { en: most => `Win with up to ${most} shots`, de: most => `Gewinne mit höchstens ${most} Schüssen` },
)
