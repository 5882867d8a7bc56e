import type { OpenRule } from "../../src/config/columns"

interface PetInfo {
  readonly id: number
  /** Undefined: the pet has no race, and so no skill. */
  readonly race?: number
  readonly ranged?: boolean
  readonly model: string
  readonly en: string
  readonly de: string
  /** Only available during an event. */
  readonly isFestive?: boolean
  /** The time from which the pet is visible. */
  readonly comes?: OpenRule
}

/** The day after the realm's opening from which the crane is visible. */
const RETURN = 30

/** At least two pets of every quality. A pet has the same id as its unit and its model. */
const animals: readonly PetInfo[] = [
  { id: 2101, race: 3, model: "mouse", en: "Snip the Mouse", de: "Schnipp die Maus" },
  { id: 2102, race: 2, ranged: true, model: "sparrow", en: "Fleck the Sparrow", de: "Fleck der Spatz" },
  { id: 2201, race: 1, model: "hedgehog", en: "Pincushion", de: "Nadelkissen" },
  { id: 2202, race: 3, model: "frog", en: "Puddle", de: "Pfütze" },
  { id: 2301, race: 1, model: "fox", en: "Rusty", de: "Rosti" },
  { id: 2302, race: 2, ranged: true, model: "owl", en: "Margin", de: "Randnotiz" },
  { id: 2401, race: 1, model: "boar", en: "Blotter", de: "Löschblatt" },
  { id: 2402, race: 3, model: "raccoon", en: "Pocket", de: "Tasche" },
  { id: 2403, model: "post_snail", en: "Postscript", de: "Postskriptum" },
  { id: 2501, race: 1, model: "wolf", en: "Greyscale", de: "Graustufe" },
  { id: 2502, race: 2, ranged: true, model: "heron", en: "Quill", de: "Federkiel" },
  { id: 2503, race: 3, model: "moon_hare", en: "Paper Moon", de: "Papiermond", isFestive: true },
  { id: 2601, race: 3, model: "lynx", en: "Silhouette", de: "Schattenriss" },
  { id: 2602, race: 1, model: "bear", en: "Paperweight", de: "Briefbeschwerer" },
  {
    id: 2603,
    race: 2,
    ranged: true,
    model: "paper_crane",
    en: "Thousandth",
    de: "Tausendster",
    comes: [2, RETURN, [0, 0, 0]],
  },
  { id: 2701, race: 2, ranged: true, model: "dragon", en: "Bookmark", de: "Lesezeichen" },
  { id: 2702, race: 3, model: "unicorn", en: "Watermark", de: "Wasserzeichen" },
]

export const pets = animals.map(({ id, en, de, ...pet }) => ({
  ...pet,
  id,
  icon: `beast_${pet.model}`,
  goods: 20000 + id,
  quality: Math.floor(id / 100) % 10,
  name: { en, de },
}))
