import { ARTIFACT } from "../../src/config/contract/equipment"
import { forged, found } from "./artifacts"

/** The look of artifacts in the hero's hand. */
export default [...forged, ...found].map(({ id, model }) => ({
  id,
  part: ARTIFACT,
  spine: `prefab/look/artifact_${model}`,
  soundid: 101,
  ani: "skill1",
}))
