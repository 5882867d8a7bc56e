import fighters from "../battle/Unit.json"
import { tidy } from "../curve"
import { modelOf } from "./beasts"

/** Monsters with any model, for fights that have their own units. */
export const monster = (id: number, beast: string) => ({ ...like(201), id, model: modelOf(beast) })
export const boss = (id: number, beast: string) => ({ ...like(301), id, model: modelOf(beast) })

/** Attack, health and defence at a strength of 1. */
export const strong = (strength: number, att: number, hp: number) => ({
  att: tidy(att * strength),
  hp: tidy(hp * strength),
  def: tidy(5 * strength),
})

function like(id: number) {
  return fighters.find(unit => unit.id === id)!
}
