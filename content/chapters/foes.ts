import fighters from "../battle/Unit.json"
import { tidy } from "../curve"
import { modelOf } from "./beasts"

/** Units for fights that bring their own: beasts of any shape that fight like those of the sample fights. */
export const monster = (id: number, beast: string) => ({ ...like(201), id, model: modelOf(beast) })
export const boss = (id: number, beast: string) => ({ ...like(301), id, model: modelOf(beast) })

/** Attack and health as they are at a strength of 1, and the defence that goes with them. */
export const strong = (strength: number, att: number, hp: number) => ({
  att: tidy(att * strength),
  hp: tidy(hp * strength),
  def: tidy(5 * strength),
})

function like(id: number) {
  return fighters.find(unit => unit.id === id)!
}
