import { type Both, both } from "../both"
import attributes from "../character/Attribute"

/** Each gem has a quality, fits one of six slots and belongs to a set. */
export const qualities = [1, 2, 3, 4, 5, 6, 7]
/** Returns the id of a group of attributes. Each quality has one group for each slot, and one for random attributes. */
export const groupOf = (quality: number, slot: number) => 10 * quality + slot
export const RANDOM = 7

/** The main attributes of each slot. */
export const main: readonly (readonly number[])[] = [
  [1001],
  [1002],
  [1024],
  [1045, 1047, 2010, 2017, 2022],
  [1046, 1052, 2008, 2018],
  [1018, 1019, 1020, 1034, 1035],
]

/** The attributes that any gem can have as random ones. */
export const others = [1001, 1002, 1024, 1018, 1019, 1020, 1034, 1035, 1045, 1047, 2008, 2010, 2017, 2018, 2022]

/** Returns the value of an attribute at level 1 and quality 1. Percentages are in parts of 10000. */
export const worth = (attribute: number) => ({ 1001: 25, 1002: 350, 1024: 5 })[attribute] ?? 8

interface GemSet {
  readonly id: number
  readonly name: Both
  readonly icon: string
  /** The bonuses of two and of four gems, in parts of 10000. */
  readonly two: readonly [attribute: number, value: number]
  readonly four: readonly [attribute: number, value: number]
}

const sets: readonly GemSet[] = [
  { id: 1, name: ["Tide", "Flut"], icon: "saphir", two: [3002, 300], four: [1012, 100] },
  { id: 2, name: ["Ember", "Glut"], icon: "fire-gem", two: [3001, 300], four: [1005, 1200] },
  { id: 3, name: ["Grove", "Hain"], icon: "emerald", two: [3024, 500], four: [1021, 300] },
  { id: 4, name: ["Gale", "Sturm"], icon: "topaz", two: [1016, 200], four: [1032, 1000] },
  { id: 5, name: ["Dusk", "Dämmerung"], icon: "amethyst", two: [1047, 400], four: [1045, 800] },
]

const bonusText = ([id, value]: readonly [number, number]) => {
  const { name } = attributes.find(attribute => attribute.id === id)!
  return { en: `${name.en} +${value / 100}%`, de: `${name.de} +${value / 100} %` }
}

export const gemSets = sets.map(({ id, name, icon, two, four }) => ({
  id,
  name: both(name),
  icon,
  bonus2_desc: bonusText(two),
  bonus2_attr: [two],
  bonus2_power: 60,
  bonus4_desc: bonusText(four),
  bonus4_attr: [four],
  bonus4_power: 200,
}))
