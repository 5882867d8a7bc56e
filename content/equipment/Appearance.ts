import { equipmentId, iconOf, papers, pieces } from "./kinds"

/** How a weapon, a hat or a mask looks on its wearer. The first three are worn by those who have none. */
const bare = [
  { id: 1, part: 1, spine: "prefab/look/wood-stick", soundid: 101, ani: "skill1" },
  { id: 2, part: 2, spine: "prefab/look/hair-strands" },
  { id: 3, part: 3, spine: "prefab/look/plain-face" },
]

/** The beast below the guild hall changes its weapon as it loses lives. */
const beast = [4011, 4012, 4013, 4014].map((id, i) => ({
  id,
  part: 1,
  spine: `prefab/look/claws-${i + 1}`,
  soundid: 101,
  ani: "skill1",
}))

/** A glass to raise, for whoever comes to a wedding. */
const glass = { id: 4021, part: 1, spine: "prefab/look/goblet", soundid: 101, ani: "skill1" }

const others = [
  { id: 11001, part: 11, spine: "prefab/look/relic-blade", soundid: 101, ani: "skill1" },
  { id: 12001, part: 12, spine: "prefab/look/feathered-wing" },
]

const worn = pieces.filter(({ part }) => part <= 3)

export default [
  ...bare,
  ...beast,
  glass,
  ...others,
  ...worn.flatMap(piece =>
    papers.map((_, i) => ({
      id: equipmentId(piece, i + 1),
      part: piece.part,
      spine: `prefab/look/${iconOf(piece, i + 1)}`,
      ...(piece.part === 1 && { bullet: piece.bullet ?? 0, soundid: 101, ani: "skill1" }),
    })),
  ),
]
