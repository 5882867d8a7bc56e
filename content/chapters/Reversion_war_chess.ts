/*
 * Builds the rows of the playable pieces. Ids and unit ids follow from the order in `chess`, so
 * moving a piece changes both.
 */
import { Goods } from "../../build/generated/goods"
import { chess, chessUnit } from "./reverse"

const pace = (speed: number) =>
  speed < 220
    ? { en: "Slow", de: "Langsam" }
    : speed < 330
      ? { en: "Steady", de: "Stetig" }
      : { en: "Quick", de: "Schnell" }

/**
 * A rest of 10 gives an `initialCd` of 4000 and a `maxCd` of 10000. A price of 0 leaves `spend`
 * empty.
 */
export default chess.map(({ beast, name: [en, de], desc, speed, rest, quality, day, price }, i) => ({
  id: i + 1,
  unitId: chessUnit(i + 1),
  icon: beast,
  quality,
  scaling: 2,
  unlock_day: day,
  spend: price ? [[Goods.Bone, price]] : [],
  initialCd: 1000 * Math.ceil(rest / 3),
  maxCd: 1000 * rest,
  name: { en, de },
  desc: { en: desc[0], de: desc[1] },
  speed: pace(speed),
  range: { en: "Near", de: "Nah" },
}))
