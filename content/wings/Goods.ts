/*
 * Derives the goods of the wings in `found`, all sharing one description in two languages.
 */
import { goodsOf } from "../foundLooks"
import { found, pictureOf } from "./wings"

const WING = 32

export default goodsOf(found, pictureOf, WING, [
  "Wings for somebody who has a back for them. More of them make the pair stronger.",
  "Flügel für jemanden, der den Rücken dafür hat. Weitere machen das Paar stärker.",
])
