/*
 * Makes the goods for found artifacts only, since forged ones are unlocked by level.
 */
import { goodsOf } from "../foundLooks"
import { found, pictureOf } from "./artifacts"

const ARTIFACT = 28

export default goodsOf(found, pictureOf, ARTIFACT, [
  "A thing out of a song. More of them make the artifact stronger.",
  "Ein Ding aus einem Lied. Weitere machen das Artefakt stärker.",
])
