import { CHAPTERS } from "../chapters/reverse"
import { levels } from "../curve"

/** What is sold on each day of the war to those who have all its stars. */
export const stepBundle = (day: number) => 83010 + day

export const stepBundles = levels(CHAPTERS, day => ({ day, id: stepBundle(day), price: day > 3 ? 3 : 1 }))
