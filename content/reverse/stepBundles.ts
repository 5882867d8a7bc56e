import { CHAPTERS } from "../chapters/reverse"
import { levels } from "../curve"

/** The bundle that a player with all stars of a day can buy. */
export const stepBundle = (day: number) => 83010 + day

export const stepBundles = levels(CHAPTERS, day => ({ day, id: stepBundle(day), price: day > 3 ? 3 : 1 }))
