import { starTasks } from "../activities/starTasks"
import { TaskKind } from "../tasks/kinds"
import { stages } from "./stages"

const SLINGSHOT = 73

export const { tasks, groups } = starTasks(
  SLINGSHOT,
  TaskKind.SlingshotStars,
  stages.map(({ stars }) => stars),
  { en: most => `Win with up to ${most} shots`, de: most => `Gewinne mit höchstens ${most} Schüssen` },
)
