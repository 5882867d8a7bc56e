/*
 * Expands every pet into level rows that hold a price, a health bonus, a skill and battle values.
 * Quality and level drive the numbers, while `race` only decides on the skill and `ranged` on the
 * attack range.
 */
import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { growth, levels, piecesFor, tidy } from "../curve"
import { pets } from "./pets"

const TOP = 30
/** Goods that the highest level costs in addition. */
const topLevelPrice = [Goods.Gold, 5000]

export default pets.flatMap(({ id, goods, quality, ranged, race }) =>
  levels(TOP, level => {
    // Quality scales the growth curve linearly: quality 1 gives a factor of 1, quality 7 gives
    // 2.2.
    const strength = growth(6.5 * level) * (0.8 + 0.2 * quality)
    // In units of 0.01 %: quality 3 at level 10 gives 300, shown as 3 %.
    const own = 10 * quality * level
    return {
      id,
      level,
      // The price of reaching this level.
      expend: [[goods, piecesFor(level)], ...(level === TOP ? [topLevelPrice] : [])],
      ownEffect: [[AttributeBonus.Health, own]],
      desc: { en: "Health bonus +##1%", de: "Lebensbonus +##1 %" },
      desc_parm: [own / 100],
      // Pets without a race have no skill.
      equipEffect: race ? [[1301, Math.ceil(level / 3)]] : [],
      partner_dam: 3000 + 500 * quality + 150 * level,
      def: tidy(12 * strength),
      hp: tidy(700 * strength),
      att_range: ranged ? 300 : 50,
      detection_range: 1200,
      att_speed: 10000,
      crit_rate: 500 + 100 * quality,
      crit_dam: 15000,
      crit_def: 10000,
      speed: 230,
      target_num: 1,
      double_hit_dam: 8000,
      counter_dam: 10000,
      skill_dam_extra: 10000,
      power_recovery: 10000,
      power: Math.round((quality * (level + 19)) / 5),
    }
  }),
)
