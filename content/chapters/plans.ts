import { levels } from "../curve"
import { boss, monster, strong } from "./foes"
import { lands } from "./regions"

/**
 * Chapters of the strategy event. The event provides hero and skills, so the player's own strength has no effect. Every
 * player can win the first two. Later chapters need skills and pets, then jobs.
 */
export const PLANS = 10
const UNITS = 26000

export const landOf = (plan: number) => lands[plan % lands.length]!
export const unitOf = (plan: number, kind: 0 | 1) => UNITS + 10 * plan + kind

export const planUnits = levels(PLANS, plan => {
  const strength = 3.2 * 1.65 ** (plan - 1)
  const land = landOf(plan)
  return [
    { ...monster(unitOf(plan, 0), land.monsters[0]), ...strong(strength, 20, 110), speed: 280 },
    { ...boss(unitOf(plan, 1), land.boss), ...strong(strength, 35, 1200) },
  ]
}).flat()
