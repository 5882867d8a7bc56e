import { glyphById } from "../../src/art/glyphWords"
import { AttribDefine } from "../../src/config/contract/attributes"
import type { Both } from "../both"

/** A relic, and the attribute that it adds while equipped. `value` is in units of 0.01 %. */
interface RelicSeed {
  readonly name: Both
  readonly attribute: AttribDefine
  readonly value: number
}

interface Place {
  readonly icon: string
  readonly name: Both
  readonly relics: readonly RelicSeed[]
}

const relic = (en: string, de: string, attribute: AttribDefine, value: number): RelicSeed => ({
  name: [en, de] as const,
  attribute,
  value,
})

/** The seven places and their relics. */
export const places: readonly Place[] = [
  {
    icon: "old-lantern",
    name: ["Lamps", "Lampen"],
    relics: [
      relic("Last Candle Stub", "Letzter Kerzenstummel", AttribDefine.crit_rate, 120),
      relic("Jar of Fireflies", "Glas voller Glühwürmchen", AttribDefine.miss, 120),
      relic("Lighthouse Lens", "Linse des Leuchtturms", AttribDefine.hit, 200),
      relic("Night Light", "Nachtlicht", AttribDefine.resist, 100),
      relic("Borrowed Sunbeam", "Geliehener Sonnenstrahl", AttribDefine.skill_dam_extra, 250),
    ],
  },
  {
    icon: "ringing-bell",
    name: ["Bells", "Glocken"],
    relics: [
      relic("Shop Bell", "Ladenglöckchen", AttribDefine.counter, 140),
      relic("Silent Gong", "Stiller Gong", AttribDefine.vertigo, 90),
      relic("Wind Chime", "Windspiel", AttribDefine.double_hit, 140),
    ],
  },
  {
    icon: "mirror-mirror",
    name: ["Mirrors", "Spiegel"],
    relics: [
      relic("Pocket Mirror", "Taschenspiegel", AttribDefine.skill_resist, 160),
      relic("Well with a Moon in It", "Brunnen mit Mond darin", AttribDefine.att_resist, 160),
      relic("Honest Spoon", "Ehrlicher Löffel", AttribDefine.crit_def, 300),
    ],
  },
  {
    icon: "coffee-mug",
    name: ["Cups", "Tassen"],
    relics: [
      relic("Chipped Mug", "Angeschlagener Becher", AttribDefine.hp_recovery, 15),
      relic("Bottomless Teapot", "Bodenlose Teekanne", AttribDefine.power_recovery, 220),
      relic("Cup of Small Victories", "Pokal der kleinen Siege", AttribDefine.pve_dam, 240),
    ],
  },
  {
    icon: "pocket-watch",
    name: ["Clocks", "Uhren"],
    relics: [
      relic("Watch That Runs Late", "Uhr, die nachgeht", AttribDefine.miss, 130),
      relic("Sand from Yesterday", "Sand von gestern", AttribDefine.skill_crit_rate, 130),
      relic("Wind-up Cricket", "Aufziehgrille", AttribDefine.double_hit, 130),
    ],
  },
  {
    icon: "yarn",
    name: ["Threads", "Fäden"],
    relics: [
      relic("Yarn out of the Maze", "Garn aus dem Irrgarten", AttribDefine.vertigo_def, 200),
      relic("A Spider's Signature", "Unterschrift einer Spinne", AttribDefine.double_hit_def, 200),
      relic("Red Thread", "Roter Faden", AttribDefine.boss_dam, 240),
    ],
  },
  {
    icon: "pouch-with-beads",
    name: ["Pockets", "Taschen"],
    relics: [
      relic("Coin with Two Heads", "Münze mit zwei Köpfen", AttribDefine.crit_rate, 130),
      relic("Lucky Button", "Glücksknopf", AttribDefine.crit_dam, 300),
      relic("Return Ticket", "Rückfahrkarte", AttribDefine.boss_def, 240),
    ],
  },
]

export const RELIC_TOP = 20

export const relics = places.flatMap(({ relics }, i) =>
  relics.map((seed, n) => {
    const id = 100 * (i + 1) + n + 1
    return { ...seed, id, type: i + 1, skill: 6000 + id, icon: glyphById("icon_relic", id)! }
  }),
)

export const worth = ({ value }: RelicSeed, level: number) => Math.round(value * (1 + 0.12 * (level - 1)))
