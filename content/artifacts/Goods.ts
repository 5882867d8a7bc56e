import { goodsOf } from "../foundLooks"
import { found } from "./artifacts"

const ARTIFACT = 28

export default goodsOf(found, ARTIFACT, [
  "A thing out of a song. More of them make the artifact stronger.",
  "Ein Ding aus einem Lied. Weitere machen das Artefakt stärker.",
])
