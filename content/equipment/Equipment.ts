import { AttribDefine } from "../../src/config/contract/attributes"
import { equipmentId, extraOf, extras, iconOf, pieces, qualityNames } from "./kinds"

/** The lowest quality whose pieces form a set. */
const FIRST_SET = 4
/** The hero level that unlocks the looks of the lowest qualities. */
const PLAIN_LOOKS = 10
/** The lowest quality whose looks are only listed once they are unlocked. */
const RARE_LOOKS = 9

/** Speeds are shown as a factor with two places, so they count in hundreds. */
const scaled = (attribute: number, value: number) =>
  attribute === AttribDefine.att_speed ? 100 * Math.round(value / 100) : Math.max(1, Math.round(value))

export default pieces.flatMap(piece =>
  qualityNames.map(([en, de], i) => {
    const quality = i + 1
    const strength = 1.14 ** (quality - 3)
    return {
      id: equipmentId(piece, quality),
      name: { en: `${en} ${piece.en}`, de: de + piece.de },
      level: 1,
      part: piece.part,
      quality,
      number: quality < 4 ? 0 : quality < 7 ? 1 : 2,
      advanced: quality,
      suitId: quality < FIRST_SET ? 0 : quality,
      icon: iconOf(piece, quality),
      atlas: "icon_equip",
      job: piece.job,
      wearable: piece.job,
      is_precious: quality > 9 ? 1 : 0,
      preAttr: [
        piece.gives.map(([attribute, value]) => [attribute, scaled(attribute, value * strength)]),
        quality < 4
          ? []
          : [extras[(piece.part + quality) % extras.length]!].map(extra => [extra, extraOf(extra, quality)]),
      ],
      drop_condition: { en: "From boxes", de: "Aus Kisten" },
      unlock_level: quality < 3 ? PLAIN_LOOKS : 0,
      preview: quality < RARE_LOOKS ? 0 : 1,
    }
  }),
)
