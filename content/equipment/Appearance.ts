import { ARTIFACT, WING } from "../../src/config/contract/equipment"
import { equipmentId, iconOf, pieces, qualityNames } from "./kinds"

/** Skeletons of visible equipment. These three are shown if nothing is worn. */
const defaults = [
  { id: 1, part: 1, spine: "prefab/look/wood-stick", soundid: 101, ani: "skill1" },
  { id: 2, part: 2, spine: "prefab/look/hair-strands" },
  { id: 3, part: 3, spine: "prefab/look/plain-face" },
]

/** The guild's beast changes its weapon when it loses a life. */
const beast = [4011, 4012, 4013, 4014].map((id, i) => ({
  id,
  part: 1,
  spine: `prefab/look/claws-${i + 1}`,
  soundid: 101,
  ani: "skill1",
}))

/** Wedding guests hold a glass. */
const glass = { id: 4021, part: 1, spine: "prefab/look/goblet", soundid: 101, ani: "skill1" }

const others = [
  { id: 11001, part: ARTIFACT, spine: "prefab/look/relic-blade", soundid: 101, ani: "skill1" },
  { id: 12001, part: WING, spine: "prefab/look/feathered-wing" },
]

const worn = pieces.filter(({ part }) => part <= 3)

export default [
  ...defaults,
  ...beast,
  glass,
  ...others,
  ...worn.flatMap(piece =>
    qualityNames.map((_, i) => ({
      id: equipmentId(piece, i + 1),
      part: piece.part,
      spine: `prefab/look/${iconOf(piece, i + 1)}`,
      ...(piece.part === 1 && { bullet: piece.bullet ?? 0, soundid: 101, ani: "skill1" }),
    })),
  ),
]
