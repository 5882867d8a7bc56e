/*
 * Describes the collectable skills as families and expands each family into three skills of rising
 * quality. The result, `panelSkills`, is the common source for the tables of goods, skills, skill
 * levels and mixing, so a new family appears in all of them. Each skill carries the row of the
 * battle skill it works like, which supplies the behaviour, while names, icons, quality and
 * coefficients come from here.
 */
import fighting from "../battle/Skill.json"

/** Three collectable skills of different quality that work like the same skill of the battle. */
interface Family {
  /** From the weakest skill to the strongest, like `icons` and the names. */
  readonly ids: readonly [number, number, number]
  /** The quality of the weakest skill. Each stronger one is two qualities higher. */
  readonly quality: number
  /** The id of the skill in `battle/Skill.json`. */
  readonly like: number
  /** In parts of 10000. The first one grows with quality and level, and is the value in the description. */
  readonly coefficients: readonly number[]
  /**
   * One per skill, in the order of `ids`, because the same index reads both.
   */
  readonly icons: readonly [string, string, string]
  /**
   * The first three entries are read with the index of the skill, and the description always with
   * index 3, so the order is fixed. All three skills share the description. Where it contains ##1,
   * that stands for the first coefficient in percent. Other numbers in the text, such as seconds
   * or enemies, are plain words that don't follow the data.
   */
  readonly en: readonly [name1: string, name2: string, name3: string, desc: string]
  /**
   * The same layout as `en`, with the names in the same order.
   */
  readonly de: readonly [name1: string, name2: string, name3: string, desc: string]
}

/**
 * The ids must be unique across all families, since the ids of the goods are derived from them as
 * well. The starting quality is 2 or 3, so the strongest skills reach 6 or 7. That is the top of
 * the scale: the draw weights end at quality 7, and mixing costs nothing from there on. A family
 * that started at 4 would go beyond it.
 */
const families: readonly Family[] = [
  {
    ids: [1001, 1012, 1047],
    quality: 2,
    like: 1101,
    coefficients: [26000],
    icons: ["spark-spirit", "comet-spark", "burning-meteor"],
    en: ["Paper Spark", "Comet Tail", "Fallen Star", "Fire falls on up to five enemies and deals ##1% damage."],
    de: ["Papierfunke", "Kometenschweif", "Gefallener Stern", "Feuer fällt auf bis zu fünf Gegner: ##1 % Schaden."],
  },
  {
    ids: [1002, 1019, 1048],
    quality: 2,
    like: 1103,
    coefficients: [22000, 1500],
    icons: ["sword-slice", "crossed-slashes", "sword-brandish"],
    en: ["Sharp Crease", "Seam Ripper", "Clean Cut", "Deals ##1% damage and leaves the armour torn for 6 seconds."],
    de: ["Scharfe Falte", "Nahttrenner", "Glatter Schnitt", "##1 % Schaden; die Rüstung bleibt 6 Sekunden zerrissen."],
  },
  {
    ids: [1003, 1036, 1049],
    quality: 2,
    like: 1102,
    coefficients: [9000],
    icons: ["paper-windmill", "tornado", "whirlwind"],
    en: [
      "Pinwheel",
      "Whirling Leaves",
      "Eye of the Storm",
      "Spins for 2 seconds and deals ##1% damage with every turn.",
    ],
    de: [
      "Windrad",
      "Blätterwirbel",
      "Auge des Sturms",
      "Dreht sich 2 Sekunden lang; jede Drehung macht ##1 % Schaden.",
    ],
  },
  {
    ids: [1004, 1020, 1050],
    quality: 2,
    like: 1104,
    coefficients: [17000, 10000],
    icons: ["snowflake-1", "frozen-orb", "ice-spear"],
    en: ["Cold Snap", "Snow Globe", "White Silence", "Freezes up to six enemies for ##1% damage and may stun them."],
    de: [
      "Kälteeinbruch",
      "Schneekugel",
      "Weiße Stille",
      "Lässt bis zu sechs Gegner gefrieren: ##1 % Schaden, oft betäubend.",
    ],
  },
  {
    ids: [1006, 1023, 1051],
    quality: 2,
    like: 1105,
    coefficients: [18000, 10000],
    icons: ["teapot-leaves", "paper-lantern", "sunbeams"],
    en: ["Warm Tea", "Lantern Glow", "First Light", "Heals you and your pets by ##1% of your attack and lifts curses."],
    de: [
      "Warmer Tee",
      "Laternenschein",
      "Erstes Licht",
      "Heilt dich und deine Begleiter um ##1 % deines Angriffs und löst Flüche.",
    ],
  },
  {
    ids: [1007, 1024, 1052],
    quality: 2,
    like: 1106,
    coefficients: [1200],
    icons: ["round-shield", "turtle-shell", "castle"],
    en: [
      "Cardboard Shield",
      "Turtle Fold",
      "Walled Garden",
      "Shields you and your pets, each for ##1% of their health.",
    ],
    de: [
      "Pappschild",
      "Schildkrötenfalte",
      "Ummauerter Garten",
      "Schützt dich und deine Begleiter mit ##1 % eures Lebens.",
    ],
  },
  {
    ids: [1005, 1044, 1060],
    quality: 3,
    like: 1107,
    coefficients: [4500],
    icons: ["candle-flame", "fire-ring", "burning-book"],
    en: ["Candle Row", "Wildfire", "Burnt Page", "The ground burns for 4 seconds: ##1% damage twice a second."],
    de: [
      "Kerzenreihe",
      "Lauffeuer",
      "Verbrannte Seite",
      "Der Boden brennt 4 Sekunden: zweimal je Sekunde ##1 % Schaden.",
    ],
  },
  {
    ids: [1008, 1045, 1062],
    quality: 3,
    like: 1110,
    coefficients: [15000, 10000],
    icons: ["bright-explosion", "quake-stomp", "mountains"],
    en: [
      "Pop-Up",
      "Rising Hills",
      "Turned Page",
      "Fold upon fold of ground rises ahead: ##1% damage each, and most enemies fly.",
    ],
    de: [
      "Aufklappbild",
      "Steigende Hügel",
      "Umgeblättert",
      "Vor dir klappt der Boden Falte um Falte auf: je ##1 % Schaden, und die meisten Gegner fliegen.",
    ],
  },
  {
    ids: [1009, 1046, 1063],
    quality: 3,
    like: 1109,
    coefficients: [2500, 10000],
    icons: ["megaphone", "drum", "harp"],
    en: ["Loud Word", "Drum Roll", "Anthem", "Your attack and that of your pets rise by ##1% for 6 seconds."],
    de: [
      "Lautes Wort",
      "Trommelwirbel",
      "Hymne",
      "Dein Angriff und der deiner Begleiter steigen 6 Sekunden lang um ##1 %.",
    ],
  },
  {
    ids: [1011, 1021, 1059],
    quality: 3,
    like: 1108,
    coefficients: [10000],
    icons: ["paper-boat", "folded-paper", "wolf-howl"],
    en: ["Paper Boat", "Paper Friend", "The Whole Pack", "A friend cut from paper fights beside you for 9 seconds."],
    de: ["Papierboot", "Papierfreund", "Das ganze Rudel", "Ein Freund aus Papier kämpft 9 Sekunden an deiner Seite."],
  },
  {
    ids: [1014, 1022, 1061],
    quality: 3,
    like: 1111,
    coefficients: [24000, 10000],
    icons: ["quill-ink", "pencil", "scissors"],
    en: [
      "Full Stop",
      "Red Ink",
      "The End",
      "Deals ##1% damage to the weakest enemy. Enemies low on health fall at once.",
    ],
    de: [
      "Schlusspunkt",
      "Rote Tinte",
      "Ende",
      "##1 % Schaden am schwächsten Gegner. Wer kaum noch Leben hat, fällt sofort.",
    ],
  },
  {
    ids: [1015, 1029, 1064],
    quality: 3,
    like: 1112,
    coefficients: [13000, 10000],
    icons: ["party-popper", "swallow", "paper-crane"],
    en: ["Confetti", "Swallow Swarm", "Thousand Cranes", "Strikes four enemies for ##1% damage and may disarm them."],
    de: [
      "Konfetti",
      "Schwalbenschwarm",
      "Tausend Kraniche",
      "Trifft vier Gegner mit ##1 % Schaden und entwaffnet sie oft.",
    ],
  },
]

/**
 * Factors for the first coefficient, from the weakest skill to the strongest. There must be
 * exactly as many as there are ids in a family. A fourth factor would find no id, and would take
 * the description for a name.
 */
const strengths = [1, 1.35, 1.8]

/**
 * Goes through the strengths first, so the list holds the weakest skill of every family before any
 * stronger one. In the first family, step 1 gives id 1012, goods 11012, quality 2 + 2 = 4 and a
 * coefficient of 26000 * 1.35 = 35100; step 2 gives quality 6 and 46800. Further coefficients stay
 * as they are. `like` must match a battle skill: otherwise `find` yields undefined, and the spread
 * in Skill.ts adds nothing. The skills of a family share one `fighting` object, so copy it before
 * changing anything.
 */
export const panelSkills = strengths.flatMap((strength, step) =>
  families.map(({ ids, quality, like, coefficients, icons, en, de }) => ({
    id: ids[step]!,
    /** The item that unlocks and upgrades the skill. */
    goods: 10000 + ids[step]!,
    quality: quality + 2 * step,
    icon: icons[step]!,
    name: { en: en[step]!, de: de[step]! },
    desc: { en: en[3], de: de[3] },
    coefficients: coefficients.map((value, n) => (n ? value : value * strength)),
    fighting: fighting.find(skill => skill.id === like)!,
  })),
)
