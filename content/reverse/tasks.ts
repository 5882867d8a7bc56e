/*
 * Builds the star tasks of the Reverse activity and their groups in one call, so both come from
 * the same counts. Each chapter receives the same list of counts.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { starTasks } from "../activities/starTasks"
import { CHAPTERS, LANES } from "../chapters/reverse"
import { levels } from "../curve"
import { TaskKind } from "../tasks/kinds"

/**
 * The counts fall from `LANES` to 1: with three lanes, lane 1 gives 3 and lane 3 gives 1.
 */
const defenders = levels(LANES, lane => LANES + 1 - lane)

/** Each chapter has a task for one, two and three defeated defenders. */
export const { tasks, groups } = starTasks(
  ActivityType.Reverse,
  TaskKind.WarStars,
  levels(CHAPTERS, () => defenders),
  {
    en: count => (count === 1 ? "Bring down a defender" : `Bring down ${count} defenders`),
    de: count => (count === 1 ? "Bring einen Verteidiger zu Fall" : `Bring ${count} Verteidiger zu Fall`),
  },
)
