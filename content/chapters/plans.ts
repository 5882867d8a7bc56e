import { growth, levels } from "../curve"
import { boss, monster, strong } from "./foes"
import { lands } from "./regions"

/** The game of plans: the hero and the skills are lent, so its fights don't care how strong the player is. */
export const PLANS = 10
const UNITS = 26000

export const landOf = (plan: number) => lands[plan % lands.length]!
export const unitOf = (plan: number, kind: 0 | 1) => UNITS + 10 * plan + kind

export const planUnits = levels(PLANS, plan => {
  const strength = growth(10 + 4 * plan)
  const land = landOf(plan)
  return [
    { ...monster(unitOf(plan, 0), land.monsters[0]), ...strong(strength, 20, 110), speed: 280 },
    { ...boss(unitOf(plan, 1), land.boss), ...strong(strength, 35, 1200) },
  ]
}).flat()
