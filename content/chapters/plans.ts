import fighters from "../battle/Unit.json"
import { growth, levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { lands } from "./regions"

/** The game of plans: the hero and the skills are lent, so its fights don't care how strong the player is. */
export const PLANS = 10
const UNITS = 26000

export const landOf = (plan: number) => lands[plan % lands.length]!
export const unitOf = (plan: number, kind: 0 | 1) => UNITS + 10 * plan + kind

const unit = (id: number) => fighters.find(unit => unit.id === id)!

export const planUnits = levels(PLANS, plan => {
  const strength = growth(10 + 4 * plan)
  const strong = (att: number, hp: number) => ({
    att: tidy(att * strength),
    hp: tidy(hp * strength),
    def: tidy(5 * strength),
  })
  const { monsters, boss } = landOf(plan)
  return [
    { ...unit(201), id: unitOf(plan, 0), model: modelOf(monsters[0]), ...strong(20, 110), speed: 280 },
    { ...unit(301), id: unitOf(plan, 1), model: modelOf(boss), ...strong(35, 1200) },
  ]
}).flat()
