import { Goods } from "../build/generated/goods"
import { type AttribDefine, AttributeBonus } from "../src/config/contract/attributes"
import { type Both, both } from "./both"
import attributes from "./character/Attribute"
import { levels } from "./curve"

/** A look of wings, a mount or an artifact. Its goods unlock and upgrade it. Each look has its own skill. */
export interface Found {
  readonly id: number
  readonly goods: number
  /** The icon of its skill. */
  readonly icon: string
  readonly quality: number
  readonly name: Both
  readonly skill: number
  /** The skill's name. */
  readonly art: Both
  /** The attribute that the skill raises. */
  readonly attribute: AttribDefine
  /** The bonus at the skill's first level, in parts of 10000. */
  readonly value: number
}

const TOP = 15

/** Returns the level rows of a look, without the column for its id. */
export const levelsOf = (look: Pick<Found, "goods" | "quality" | "skill">) =>
  levels(TOP + 1, number => {
    const level = number - 1
    return {
      skin_level: level,
      power: 10 * look.quality * level,
      // The price of the next level.
      expend: level < TOP ? [[look.goods, 1 + Math.floor(level / 3)]] : [],
      skin_skill: level ? [[look.skill, level]] : [],
      attr: level ? [[AttributeBonus.Health, 50 * look.quality * level]] : [],
    }
  })

/** Returns the skills of looks. The server adds their bonuses to the hero's attributes. */
export const skillsOf = (looks: readonly Found[]) =>
  looks.map(({ skill, art, icon, quality }) => ({ id: skill, name: both(art), icon, quality, type: 2 }))

/** Returns one level of a skill that raises an attribute. `share` is in parts of 10000. */
export function shareOf(id: number, level: number, attribute: AttribDefine, share: number, power: number) {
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
      // Levels 5 and 10 give an extra bonus.
      const share =
        Math.round(value * (1 + 0.15 * (level - 1))) + (level >= 5 ? value : 0) + (level >= 10 ? 2 * value : 0)
      return shareOf(skill, level, attribute, share, 10 * level)
    }),
  )

/** Returns the goods of looks. `pictureOf` returns the icon of a look. */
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
    price: [Goods.Diamond, 100],
    desc: both(desc),
  }))
