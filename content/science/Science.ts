/*
 * Writes out a tree of sciences as flat rows, one for each level of each science. The tree is
 * drawn by hand in `rows`, and the export turns each node into its levels. Texts, time, cost,
 * conditions and power are derived there from the node, its level and the depth of its row. Moving
 * a node to another row therefore changes its time, cost and power, even if the node itself stays
 * the same.
 */
import { Goods } from "../../build/generated/goods"
import { MINUTE } from "../../src/base/seconds"
import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import type { Both } from "../both"
import attributes from "../character/Attribute"
import { levels, tidy } from "../curve"

/**
 * A science as it is drawn in the tree, before its levels are written out.
 */
interface Node {
  /**
   * Children name it in `after`. The levels of a science share it, so a row of the export is
   * identified by `id` and `level` together.
   */
  readonly id: number
  readonly icon: string
  /**
   * English first, then German. The export unpacks the pair in this order.
   */
  readonly name: Both
  /** An attribute, and the value that each level adds in units of 0.01 %. */
  readonly gives: readonly [attribute: number, each: number]
  /**
   * The highest level. The `needs` of a child must not exceed it, or the child could never be
   * unlocked.
   */
  readonly top: number
  /** Ids of the parents in the drawing. They must have reached the level `needs`. */
  readonly after: readonly number[]
  /**
   * Only the root leaves it out, because its empty `after` gives no conditions. A node with
   * parents must set it, since it is paired with each parent: 1005 gives [[1002, 3], [1003, 3]].
   */
  readonly needs?: number
}

/** The rows of the tree from its root downwards, each with at most three sciences. */
const rows: readonly (readonly Node[])[] = [
  [
    {
      id: 1001,
      icon: "pencil-ruler",
      name: ["Tidy Workbench", "Aufgeräumte Werkbank"] as const,
      gives: [AttributeBonus.Attack, 50],
      top: 5,
      after: [],
    },
  ],
  [
    {
      id: 1002,
      icon: "scissors",
      name: ["Sharper Scissors", "Schärfere Scheren"] as const,
      gives: [AttributeBonus.Attack, 60],
      top: 8,
      after: [1001],
      needs: 1,
    },
    {
      id: 1003,
      icon: "cardboard-box",
      name: ["Thicker Cardboard", "Dickere Pappe"] as const,
      gives: [AttributeBonus.Defence, 60],
      top: 8,
      after: [1001],
      needs: 2,
    },
  ],
  [
    {
      id: 1004,
      icon: "kite",
      name: ["Theory of Kites", "Drachenkunde"] as const,
      gives: [AttribDefine.miss, 15],
      top: 10,
      after: [1002],
      needs: 3,
    },
    {
      id: 1005,
      icon: "ladle",
      name: ["Warm Soup", "Warme Suppe"] as const,
      gives: [AttributeBonus.Health, 80],
      top: 10,
      after: [1002, 1003],
      needs: 3,
    },
    {
      id: 1006,
      icon: "stitched-wound",
      name: ["Neat Stitches", "Saubere Nähte"] as const,
      gives: [AttribDefine.att_resist, 20],
      top: 10,
      after: [1003],
      needs: 3,
    },
  ],
  [
    {
      id: 1007,
      icon: "prism",
      name: ["Folded Light", "Gefaltetes Licht"] as const,
      gives: [AttribDefine.crit_rate, 20],
      top: 10,
      after: [1004, 1005],
      needs: 4,
    },
    {
      id: 1008,
      icon: "sound-waves",
      name: ["Echo Chamber", "Echokammer"] as const,
      gives: [AttribDefine.skill_dam_extra, 40],
      top: 10,
      after: [1005, 1006],
      needs: 4,
    },
  ],
  [
    {
      id: 1009,
      icon: "magnifying-glass",
      name: ["Weak Spots", "Schwachstellen"] as const,
      gives: [AttribDefine.crit_dam, 60],
      top: 12,
      after: [1007],
      needs: 5,
    },
    {
      id: 1010,
      icon: "windmill",
      name: ["Wind Power", "Windkraft"] as const,
      gives: [AttributeBonus.Attack, 100],
      top: 12,
      after: [1007, 1008],
      needs: 5,
    },
    {
      id: 1011,
      icon: "spectacles",
      name: ["Second Look", "Zweiter Blick"] as const,
      gives: [AttribDefine.crit_def, 60],
      top: 12,
      after: [1008],
      needs: 5,
    },
  ],
  [
    {
      id: 1012,
      icon: "gears",
      name: ["Clockwork Heart", "Uhrwerkherz"] as const,
      gives: [AttributeBonus.Health, 140],
      top: 15,
      after: [1009, 1010],
      needs: 6,
    },
    {
      id: 1013,
      icon: "astrolabe",
      name: ["Map of the Sky", "Karte des Himmels"] as const,
      gives: [AttribDefine.boss_dam, 60],
      top: 15,
      after: [1010, 1011],
      needs: 6,
    },
  ],
  [
    {
      id: 1014,
      icon: "infinity",
      name: ["Perpetual Folding", "Ewiges Falten"] as const,
      gives: [AttributeBonus.Attack, 160],
      top: 20,
      after: [1012, 1013],
      needs: 8,
    },
  ],
]

/**
 * `row` counts from 0, so the formulas use `row + 1`. With a plain `row`, the root would cost
 * nothing and have no power.
 */
export default rows.flatMap((nodes, row) =>
  nodes.flatMap(({ id, icon, name: [en, de], gives: [attribute, each], top, after, needs }) => {
    // The name of the science is already unpacked as `en` and `de`, so `name` is that of the
    // attribute. An attribute without an entry stops the loading of this module with an error.
    const { name } = attributes.find(entry => entry.id === attribute)!
    // Values are totals for the level, not what it adds: 1002 gives 60 for each level, so level 8
    // has 480 in `attr` and 4.8 in the text. The cost is rounded before it is multiplied by 5, so
    // it stays a multiple of 5: level 1 costs 10 Ore at the root and 25 in the next row.
    return levels(top, level => ({
      id,
      level,
      type: 1,
      icon,
      name: { en, de },
      describe: { en: `${name.en} +##1%`, de: `${name.de} +##1 %` },
      desc_parm: [(each * level) / 100],
      time: MINUTE * tidy((row + 1) ** 1.6 * level ** 1.4),
      cost: [[Goods.Ore, 5 * Math.round(2 * (row + 1) ** 1.3 * level ** 1.2)]],
      condition: after.map(before => [before, needs]),
      attr: [[attribute, each * level]],
      display: after,
      power: 6 * (row + 1) * level,
    }))
  }),
)
