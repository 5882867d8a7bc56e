import { starTasks } from "../activities/starTasks"
import { TaskKind } from "../tasks/kinds"
import { chapters } from "./chapters"

const BEADS = 52

export const { tasks, groups } = starTasks(
  BEADS,
  TaskKind.BeadStars,
  chapters.map(({ star_step }) => star_step),
  { en: most => `Win within ${most} moves`, de: most => `Gewinne in höchstens ${most} Zügen` },
)
