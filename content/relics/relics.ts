import { glyphById } from "../../src/art/glyphWords"
import type { Both } from "../both"

/** A relic, and the attribute that it adds while equipped. `value` is in units of 0.01 %. */
interface RelicSeed {
  readonly name: Both
  readonly attribute: number
  readonly value: number
}

interface Place {
  readonly icon: string
  readonly name: Both
  readonly relics: readonly RelicSeed[]
}

const relic = (en: string, de: string, attribute: number, value: number): RelicSeed => ({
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
      relic("Last Candle Stub", "Letzter Kerzenstummel", 1004, 120),
      relic("Jar of Fireflies", "Glas voller Glühwürmchen", 1008, 120),
      relic("Lighthouse Lens", "Linse des Leuchtturms", 1007, 200),
      relic("Night Light", "Nachtlicht", 1021, 100),
      relic("Borrowed Sunbeam", "Geliehener Sonnenstrahl", 1045, 250),
    ],
  },
  {
    icon: "ringing-bell",
    name: ["Bells", "Glocken"],
    relics: [
      relic("Shop Bell", "Ladenglöckchen", 1017, 140),
      relic("Silent Gong", "Stiller Gong", 1023, 90),
      relic("Wind Chime", "Windspiel", 1016, 140),
    ],
  },
  {
    icon: "mirror-mirror",
    name: ["Mirrors", "Spiegel"],
    relics: [
      relic("Pocket Mirror", "Taschenspiegel", 1019, 160),
      relic("Well with a Moon in It", "Brunnen mit Mond darin", 1018, 160),
      relic("Honest Spoon", "Ehrlicher Löffel", 1006, 300),
    ],
  },
  {
    icon: "coffee-mug",
    name: ["Cups", "Tassen"],
    relics: [
      relic("Chipped Mug", "Angeschlagener Becher", 1012, 15),
      relic("Bottomless Teapot", "Bodenlose Teekanne", 1013, 220),
      relic("Cup of Small Victories", "Pokal der kleinen Siege", 1057, 240),
    ],
  },
  {
    icon: "pocket-watch",
    name: ["Clocks", "Uhren"],
    relics: [
      relic("Watch That Runs Late", "Uhr, die nachgeht", 1008, 130),
      relic("Sand from Yesterday", "Sand von gestern", 1037, 130),
      relic("Wind-up Cricket", "Aufziehgrille", 1016, 130),
    ],
  },
  {
    icon: "yarn",
    name: ["Threads", "Fäden"],
    relics: [
      relic("Yarn out of the Maze", "Garn aus dem Irrgarten", 1026, 200),
      relic("A Spider's Signature", "Unterschrift einer Spinne", 1034, 200),
      relic("Red Thread", "Roter Faden", 1046, 240),
    ],
  },
  {
    icon: "crown-coin",
    name: ["Pockets", "Taschen"],
    relics: [
      relic("Coin with Two Heads", "Münze mit zwei Köpfen", 1004, 130),
      relic("Lucky Button", "Glücksknopf", 1005, 300),
      relic("Return Ticket", "Rückfahrkarte", 1052, 240),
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
