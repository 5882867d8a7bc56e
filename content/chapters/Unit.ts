/*
 * Joins the dungeon, boss, plan and reverse units into one list.
 */
import { bossUnits } from "./bosses"
import { guards } from "./dungeons"
import { planUnits } from "./plans"
import { reverseUnits } from "./reverse"

export default [...guards, ...bossUnits, ...planUnits, ...reverseUnits]
