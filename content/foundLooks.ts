import { type Both, both } from "./both"
import attributes from "./character/Attribute"
import { levels } from "./curve"

/** Wings, mounts or artifacts that are found. Each has goods that unlock and raise it, and a skill of its own. */
export interface Found {
  readonly id: number
  readonly goods: number
  /** The sign of its skill. */
  readonly icon: string
  readonly quality: number
  readonly name: Both
  readonly skill: number
  /** The skill's name, what it strengthens, and by how much at its first level, of 10000. */
  readonly art: Both
  readonly attribute: number
  readonly value: number
}

const TOP = 15
/** Looks lend the hero health. */
const HEALTH = 3002

/** Rows of a table of looks, without the column that names the look. */
export const levelsOf = (look: Pick<Found, "goods" | "quality" | "skill">) =>
  levels(TOP + 1, number => {
    const level = number - 1
    return {
      skin_level: level,
      power: 10 * look.quality * level,
      // The price of the next level.
      expend: level < TOP ? [[look.goods, 1 + Math.floor(level / 3)]] : [],
      skin_skill: level ? [[look.skill, level]] : [],
      attr: level ? [[HEALTH, 50 * look.quality * level]] : [],
    }
  })

/** The server counts what they give into the hero's attributes. */
export const skillsOf = (looks: readonly Found[]) =>
  looks.map(({ skill, art, icon, quality }) => ({ id: skill, name: both(art), icon, quality, type: 2 }))

/** One level of a skill that strengthens an attribute by a share of 10000. */
export function shareOf(id: number, level: number, attribute: number, share: number, power: number) {
  const { name } = attributes.find(({ id }) => id === attribute)!
  return {
    id,
    level,
    ownEffect: [[attribute, share]],
    desc_parm: [share / 100],
    power,
    desc: { en: `${name.en} +##1%`, de: `${name.de} +##1 %` },
  }
}

export const skillLevelsOf = (looks: readonly Found[]) =>
  looks.flatMap(({ skill, attribute, value }) =>
    levels(TOP, level => {
      // The fifth and the tenth level bring more than the others.
      const share =
        Math.round(value * (1 + 0.15 * (level - 1))) + (level >= 5 ? value : 0) + (level >= 10 ? 2 * value : 0)
      return shareOf(skill, level, attribute, share, 10 * level)
    }),
  )

/** `pictureOf`: what they look like. */
export const goodsOf = <T extends Omit<Found, "attribute" | "value">>(
  looks: readonly T[],
  pictureOf: (look: T) => string,
  type: number,
  desc: Both,
) =>
  looks.map(look => ({
    id: look.goods,
    name: both(look.name),
    icon: pictureOf(look),
    quality: look.quality,
    type,
    effect: [look.id],
    icon_group: "icon_item",
    price: [2, 100],
    desc: both(desc),
  }))
