/*
 * Derives the star tasks of the match-3 game from its chapters, so that their move limits agree
 * with the chapters' own.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { starTasks } from "../activities/starTasks"
import { TaskKind } from "../tasks/kinds"
import { chapters } from "./chapters"

/**
 * Chapter 1 has strength 6, so its `star_step` is 5, 6 and 7 moves.
 */
export const { tasks, groups } = starTasks(
  ActivityType.HalloweenGame,
  TaskKind.BeadStars,
  chapters.map(({ star_step }) => star_step),
  { en: most => `Win within ${most} moves`, de: most => `Gewinne in höchstens ${most} Zügen` },
)
