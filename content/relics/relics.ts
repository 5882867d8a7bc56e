import type { Both } from "../both"

/** What a relic does while it lies in its place: an attribute and its share in parts of 10000. */
interface RelicSeed {
  readonly icon: string
  readonly name: Both
  readonly attribute: number
  readonly value: number
}

interface Place {
  readonly icon: string
  readonly name: Both
  readonly relics: readonly RelicSeed[]
}

const relic = (icon: string, en: string, de: string, attribute: number, value: number): RelicSeed => ({
  icon,
  name: [en, de] as const,
  attribute,
  value,
})

/** Seven places on the shelf, and what has been found for each. */
export const places: readonly Place[] = [
  {
    icon: "old-lantern",
    name: ["Lamps", "Lampen"],
    relics: [
      relic("candle-light", "Last Candle Stub", "Letzter Kerzenstummel", 1004, 120),
      relic("honey-jar", "Jar of Fireflies", "Glas voller Glühwürmchen", 1008, 120),
      relic("lighthouse", "Lighthouse Lens", "Linse des Leuchtturms", 1007, 200),
      relic("night-sleep", "Night Light", "Nachtlicht", 1021, 100),
      relic("sunbeams", "Borrowed Sunbeam", "Geliehener Sonnenstrahl", 1045, 250),
    ],
  },
  {
    icon: "ringing-bell",
    name: ["Bells", "Glocken"],
    relics: [
      relic("ringing-bell", "Shop Bell", "Ladenglöckchen", 1017, 140),
      relic("gong", "Silent Gong", "Stiller Gong", 1023, 90),
      relic("handheld-fan", "Wind Chime", "Windspiel", 1016, 140),
    ],
  },
  {
    icon: "mirror-mirror",
    name: ["Mirrors", "Spiegel"],
    relics: [
      relic("mirror-mirror", "Pocket Mirror", "Taschenspiegel", 1019, 160),
      relic("well", "Well with a Moon in It", "Brunnen mit Mond darin", 1018, 160),
      relic("spoon", "Honest Spoon", "Ehrlicher Löffel", 1006, 300),
    ],
  },
  {
    icon: "coffee-mug",
    name: ["Cups", "Tassen"],
    relics: [
      relic("coffee-mug", "Chipped Mug", "Angeschlagener Becher", 1012, 15),
      relic("teapot", "Bottomless Teapot", "Bodenlose Teekanne", 1013, 220),
      relic("trophy-cup", "Cup of Small Victories", "Pokal der kleinen Siege", 1057, 240),
    ],
  },
  {
    icon: "pocket-watch",
    name: ["Clocks", "Uhren"],
    relics: [
      relic("pocket-watch", "Watch That Runs Late", "Uhr, die nachgeht", 1008, 130),
      relic("sands-of-time", "Sand from Yesterday", "Sand von gestern", 1037, 130),
      relic("cricket", "Wind-up Cricket", "Aufziehgrille", 1016, 130),
    ],
  },
  {
    icon: "yarn",
    name: ["Threads", "Fäden"],
    relics: [
      relic("yarn", "Yarn out of the Maze", "Garn aus dem Irrgarten", 1026, 200),
      relic("spider-web", "A Spider's Signature", "Unterschrift einer Spinne", 1025, 200),
      relic("sewing-string", "Red Thread", "Roter Faden", 1046, 240),
    ],
  },
  {
    icon: "crown-coin",
    name: ["Pockets", "Taschen"],
    relics: [
      relic("crown-coin", "Coin with Two Heads", "Münze mit zwei Köpfen", 1004, 130),
      relic("shirt-button", "Lucky Button", "Glücksknopf", 1005, 300),
      relic("ticket", "Return Ticket", "Rückfahrkarte", 1052, 240),
    ],
  },
]

export const RELIC_TOP = 20

export const relics = places.flatMap(({ relics }, i) =>
  relics.map((seed, n) => ({ ...seed, id: 100 * (i + 1) + n + 1, type: i + 1, skill: 6000 + 100 * (i + 1) + n + 1 })),
)

export const worth = ({ value }: RelicSeed, level: number) => Math.round(value * (1 + 0.12 * (level - 1)))
