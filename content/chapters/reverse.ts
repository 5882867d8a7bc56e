/*
 * Defines both sides of the reverse war and turns them into battle units. Attackers come from
 * `chess` and have fixed values, while the defenders' attack and health grow with the chapter.
 * Both sides share one id range: attackers take 27001 to 27010 by their place in `chess`,
 * defenders 27101 to 27503 by chapter and lane. Looks and bosses come from `lands`, so chapter 1
 * is guarded by the boss of the first land.
 */
import { growth, levels, tidy } from "../curve"
import { boss, monster } from "./foes"
import { type Land, lands } from "./regions"

/** The reverse war: the monsters that players send, and the defenders of each chapter. */

export interface Chess {
  /**
   * Has to be a monster or boss of some land. For any other name `modelOf` adds an index of -1 and
   * returns 1100, which belongs to no beast.
   */
  readonly beast: string
  readonly name: readonly [en: string, de: string]
  readonly desc: readonly [en: string, de: string]
  /** Relative to the other monsters. */
  readonly att: number
  /**
   * Multiplied by 900 for the unit, as `att` is by 60: the golem's 3.5 becomes 3150 before `tidy`.
   */
  readonly hp: number
  /**
   * Goes to the unit unscaled, unlike `att` and `hp`.
   */
  readonly speed: number
  /** Cooldown in seconds. */
  readonly rest: number
  readonly quality: number
  /** The event day from which it can be unlocked, and the price in bones. Without a price it is free. */
  readonly day: number
  readonly price?: number
}

/**
 * The order decides the unit ids, because the first entry gets place 1. An entry inserted in the
 * middle would shift the ids of all that follow, so new ones belong at the end.
 */
export const chess: readonly Chess[] = [
  {
    beast: "slime",
    name: ["Slime", "Schleim"],
    desc: ["Always ready to go again.", "Ist sofort wieder bereit."],
    att: 0.7,
    hp: 0.7,
    speed: 260,
    rest: 3,
    quality: 2,
    day: 1,
  },
  {
    beast: "hedgehog",
    name: ["Hedgehog", "Igel"],
    desc: ["Takes a lot before it rolls over.", "Steckt viel ein, bevor er umkippt."],
    att: 0.8,
    hp: 1.9,
    speed: 200,
    rest: 6,
    quality: 3,
    day: 1,
  },
  {
    beast: "fox",
    name: ["Fox", "Fuchs"],
    desc: ["There before anybody looks up.", "Ist da, bevor jemand aufschaut."],
    att: 1.3,
    hp: 0.8,
    speed: 400,
    rest: 6,
    quality: 4,
    day: 1,
    price: 40,
  },
  {
    beast: "wolf",
    name: ["Wolf", "Wolf"],
    desc: ["Bites well, and knows it.", "Beißt gut und weiß es."],
    att: 1.6,
    hp: 1.2,
    speed: 320,
    rest: 9,
    quality: 5,
    day: 2,
    price: 80,
  },
  {
    beast: "golem",
    name: ["Golem", "Golem"],
    desc: ["Slow. Nobody minds waiting for it.", "Langsam. Auf ihn wartet man gern."],
    att: 1.8,
    hp: 3.5,
    speed: 140,
    rest: 14,
    quality: 6,
    day: 3,
    price: 150,
  },
  {
    beast: "snail",
    name: ["Snail", "Schnecke"],
    desc: ["Arrives when it arrives. Then it stays.", "Kommt an, wenn sie ankommt. Dann bleibt sie."],
    att: 0.6,
    hp: 3,
    speed: 110,
    rest: 8,
    quality: 3,
    day: 2,
  },
  {
    beast: "bat",
    name: ["Bat", "Fledermaus"],
    desc: ["Strikes before it is heard.", "Schlägt zu, bevor man sie hört."],
    att: 1.1,
    hp: 0.9,
    speed: 420,
    rest: 4,
    quality: 4,
    day: 2,
    price: 60,
  },
  {
    beast: "crab",
    name: ["Crab", "Krabbe"],
    desc: ["Walks sideways into every fight.", "Geht seitwärts in jeden Kampf."],
    att: 1,
    hp: 1.8,
    speed: 220,
    rest: 7,
    quality: 4,
    day: 3,
  },
  {
    beast: "ghost",
    name: ["Ghost", "Gespenst"],
    desc: ["Walls are only a suggestion.", "Mauern sind für es nur ein Vorschlag."],
    att: 2.2,
    hp: 1.1,
    speed: 300,
    rest: 8,
    quality: 5,
    day: 4,
    price: 120,
  },
  {
    beast: "imp",
    name: ["Imp", "Wichtel"],
    desc: ["Small, hot and in a very good mood.", "Klein, heiß und bester Laune."],
    att: 2.6,
    hp: 1.6,
    speed: 340,
    rest: 10,
    quality: 6,
    day: 4,
    price: 200,
  },
]

/**
 * One title per chapter, in the order of the first five lands, whose bosses some of them mention.
 */
export const titles = [
  { en: "The gardener's gate", de: "Das Tor des Gärtners" },
  { en: "Hunters' clearing", de: "Lichtung der Jäger" },
  { en: "The old bear's cave", de: "Die Höhle des alten Bären" },
  { en: "Toad market", de: "Krötenmarkt" },
  { en: "The captain's square", de: "Platz des Hauptmanns" },
]

export const CHAPTERS = 5
/** The stars of a chapter: one for each defeated defender. */
export const LANES = 3
const ATTACKERS = 27000
/**
 * `place` counts from 1, so callers with an array index have to add 1. It must stay below 101, or
 * the id meets the first defender's, 27101.
 */
export const chessUnit = (place: number) => ATTACKERS + place

/**
 * Chapters count from 1, `lands` from 0.
 */
export const landOf = (chapter: number): Land => lands[chapter - 1]!
const defenderOf = (chapter: number, lane: number) => ATTACKERS + 100 * chapter + lane
export const defenders = (chapter: number) => levels(LANES, lane => defenderOf(chapter, lane))

/**
 * The values after each spread replace those of the template unit, so the spread has to come
 * first. The three defenders of a chapter differ only in their id. Health grows faster than
 * attack: in chapter 5 it uses `growth(40)`, attack only `growth(20)`.
 */
export const reverseUnits = [
  ...chess.map(({ beast, att, hp, speed }, i) => ({
    ...monster(chessUnit(i + 1), beast),
    speed,
    att: tidy(60 * att),
    hp: tidy(900 * hp),
    def: 10,
  })),
  ...levels(CHAPTERS, chapter =>
    levels(LANES, lane => ({
      ...boss(defenderOf(chapter, lane), landOf(chapter).boss),
      speed: 0,
      skills: [],
      att: tidy(70 * growth(4 * chapter)),
      hp: tidy(5000 * growth(8 * chapter)),
      def: 10,
    })),
  ).flat(),
]
