/*
 * Computes the shared mount level, which runs through the tamed mounts one after another.
 */
import { AttributeBonus } from "../../src/config/contract/attributes"
import { LEVELS_PER_MOUNT } from "../../src/config/contract/mounts"
import { levels, tidy } from "../curve"
import { tamed } from "./mounts"

export default levels(tamed.length * LEVELS_PER_MOUNT, level => {
  // Subtracting 1 before the remainder keeps `star` from 1 to `LEVELS_PER_MOUNT`. The level after
  // a full tier starts the next `order` at star 1, where `unlock` is set.
  const [order, star] = [Math.ceil(level / LEVELS_PER_MOUNT), ((level - 1) % LEVELS_PER_MOUNT) + 1]
  const { name } = tamed[order - 1]!
  return {
    level,
    order,
    star,
    name: { en: `${name[0]} ${star}`, de: `${name[1]} ${star}` },
    expend_exp: tidy(2.5 * (level - 1) ** 1.75 * 1.032 ** (level - 1)),
    attr: [
      [AttributeBonus.Attack, 15 * level],
      [AttributeBonus.Health, 25 * level],
      [AttributeBonus.Defence, 20 * level],
    ],
    base_skill: [[6800, order]],
    unlock: star === 1 ? order : 0,
    power: 4 * level,
  }
})
