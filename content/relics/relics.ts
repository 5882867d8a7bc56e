/*
 * Defines the relics, grouped by place, and the calculation of their strength. `places` is the
 * source; `relics` flattens it and adds the place, skill id and icon that the other tables read.
 * `RELIC_TOP` and `worth` are shared so that the relic and skill tables cover the same levels and
 * the skill text shows the same value as its effect.
 */
import { glyphById } from "../../src/art/glyphWords"
import { AttribDefine } from "../../src/config/contract/attributes"
import type { Both } from "../both"

/** A relic, and the attribute that it adds while equipped. `value` is in units of 0.01 %. */
interface RelicSeed {
  /**
   * The place's id times 100 plus a running number. The skill id and the icon are derived from it.
   */
  readonly id: number
  readonly name: Both
  /**
   * Also names the effect: `Skill_level.ts` looks up the attribute's name for the description.
   */
  readonly attribute: AttribDefine
  /**
   * The value at level 1: 120 means 1.2 %.
   */
  readonly value: number
}

interface Place {
  /**
   * Becomes the `type` of each relic in this place.
   */
  readonly id: number
  readonly icon: string
  readonly name: Both
  readonly relics: readonly RelicSeed[]
}

/**
 * Leaves out the id, which each entry adds next to the spread. `as const` keeps the two names a
 * pair instead of an array of any length.
 */
const relic = (en: string, de: string, attribute: AttribDefine, value: number) => ({
  name: [en, de] as const,
  attribute,
  value,
})

/** The seven places and their relics. */
export const places: readonly Place[] = [
  {
    id: 1,
    icon: "old-lantern",
    name: ["Lamps", "Lampen"],
    relics: [
      { id: 101, ...relic("Last Candle Stub", "Letzter Kerzenstummel", AttribDefine.crit_rate, 120) },
      { id: 102, ...relic("Jar of Fireflies", "Glas voller Glühwürmchen", AttribDefine.miss, 120) },
      { id: 103, ...relic("Lighthouse Lens", "Linse des Leuchtturms", AttribDefine.hit, 200) },
      { id: 104, ...relic("Night Light", "Nachtlicht", AttribDefine.resist, 100) },
      { id: 105, ...relic("Borrowed Sunbeam", "Geliehener Sonnenstrahl", AttribDefine.skill_dam_extra, 250) },
    ],
  },
  {
    id: 2,
    icon: "ringing-bell",
    name: ["Bells", "Glocken"],
    relics: [
      { id: 201, ...relic("Shop Bell", "Ladenglöckchen", AttribDefine.counter, 140) },
      { id: 202, ...relic("Silent Gong", "Stiller Gong", AttribDefine.vertigo, 90) },
      { id: 203, ...relic("Wind Chime", "Windspiel", AttribDefine.double_hit, 140) },
    ],
  },
  {
    id: 3,
    icon: "mirror-mirror",
    name: ["Mirrors", "Spiegel"],
    relics: [
      { id: 301, ...relic("Pocket Mirror", "Taschenspiegel", AttribDefine.skill_resist, 160) },
      { id: 302, ...relic("Well with a Moon in It", "Brunnen mit Mond darin", AttribDefine.att_resist, 160) },
      { id: 303, ...relic("Honest Spoon", "Ehrlicher Löffel", AttribDefine.crit_def, 300) },
    ],
  },
  {
    id: 4,
    icon: "coffee-mug",
    name: ["Cups", "Tassen"],
    relics: [
      { id: 401, ...relic("Chipped Mug", "Angeschlagener Becher", AttribDefine.hp_recovery, 15) },
      { id: 402, ...relic("Bottomless Teapot", "Bodenlose Teekanne", AttribDefine.power_recovery, 220) },
      { id: 403, ...relic("Cup of Small Victories", "Pokal der kleinen Siege", AttribDefine.pve_dam, 240) },
    ],
  },
  {
    id: 5,
    icon: "pocket-watch",
    name: ["Clocks", "Uhren"],
    relics: [
      { id: 501, ...relic("Watch That Runs Late", "Uhr, die nachgeht", AttribDefine.miss, 130) },
      { id: 502, ...relic("Sand from Yesterday", "Sand von gestern", AttribDefine.skill_crit_rate, 130) },
      { id: 503, ...relic("Wind-up Cricket", "Aufziehgrille", AttribDefine.double_hit, 130) },
    ],
  },
  {
    id: 6,
    icon: "yarn",
    name: ["Threads", "Fäden"],
    relics: [
      { id: 601, ...relic("Yarn out of the Maze", "Garn aus dem Irrgarten", AttribDefine.vertigo_def, 200) },
      { id: 602, ...relic("A Spider's Signature", "Unterschrift einer Spinne", AttribDefine.double_hit_def, 200) },
      { id: 603, ...relic("Red Thread", "Roter Faden", AttribDefine.boss_dam, 240) },
    ],
  },
  {
    id: 7,
    icon: "pouch-with-beads",
    name: ["Pockets", "Taschen"],
    relics: [
      { id: 701, ...relic("Coin with Two Heads", "Münze mit zwei Köpfen", AttribDefine.crit_rate, 130) },
      { id: 702, ...relic("Lucky Button", "Glücksknopf", AttribDefine.crit_dam, 300) },
      { id: 703, ...relic("Return Ticket", "Rückfahrkarte", AttribDefine.boss_def, 240) },
    ],
  },
]

/**
 * Highest level of relics and of their skills. `equip` in `Relic.ts` names a skill level equal to
 * the relic's level, so both tables must end here.
 */
export const RELIC_TOP = 20

/**
 * The place's id is renamed to `type`, as each seed has its own `id`. Relic 101 gets type 1 and
 * skill 6101. The order counts: `Skill.ts` takes the quality from the position, so a relic
 * inserted in the middle shifts the quality of those after it.
 */
export const relics = places.flatMap(({ id: type, relics }) =>
  relics.map(seed => ({ ...seed, type, skill: 6000 + seed.id, icon: glyphById("icon_relic", seed.id)! })),
)

/**
 * Each level above the first adds 12 % of the base value, not compounded. A value of 120 gives 120
 * at level 1, 134 at level 2 (134.4 rounded) and 394 at level 20.
 */
export const worth = ({ value }: RelicSeed, level: number) => Math.round(value * (1 + 0.12 * (level - 1)))
