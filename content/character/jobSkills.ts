/*
 * Derives the skills of jobs and their level rows from the battle tables. Each new skill copies
 * the columns of an existing one, its model, and then replaces id, name, icon and quality. Active
 * skills are numbered by their position in `activeSkills` and by tier, passive ones by the id of
 * their model. `jobSkills` and `jobSkillLevels` walk the same two lists and use the same id
 * functions, which keeps skills and level rows joined. Level rows of active skills are calculated,
 * while those of passive skills are copied from the battle table.
 */
import fighting from "../battle/Skill.json"
import values from "../battle/Skill_level.json"
import { type Both, both } from "../both"
import { levels } from "../curve"
import heroLevels from "./Level"

/**
 * The `!` only quiets the type checker. For an id that the battle table lacks, the result is
 * undefined, and spreading that adds no columns and raises no error, so a mistyped `like` yields a
 * skill with nothing but the columns set here.
 */
const fighter = (id: number) => fighting.find(skill => skill.id === id)!

/** Mages start with more power and regain it faster, so that they use their skills more often. */
const SPELL = { initialPower: 60, powerRecovery: 30 }

/** The active skill of a job, by the type of the job. Each has three tiers, for early, middle and late jobs. */
const activeSkills: {
  like: number
  /**
   * The first coefficient grows with tier and level and also fills ##1 in the description. The
   * others are the same in each tier and at each level.
   */
  coefficients: number[]
  /** Columns that differ from the skill `like`. */
  columns?: { initialPower?: number; powerRecovery?: number; targetType?: number[]; targetRange?: number }
  /**
   * One icon per name, in the order of the tiers.
   */
  icons: string[]
  /**
   * The number of names decides how many tiers a skill has, both here and in the level rows.
   */
  names: Both[]
  desc: Both
}[] = [
  {
    like: 1103,
    coefficients: [22000, 1500],
    icons: ["walking-boot", "shield-bash"],
    names: [
      ["Stumbling Block", "Stolperstein"],
      ["Squire's Shove", "Knappenstoß"],
    ],
    desc: [
      "Trips the nearest enemy for ##1% damage and leaves its armour torn.",
      "Lässt den nächsten Gegner stolpern: ##1 % Schaden und eine zerrissene Rüstung.",
    ],
  },
  {
    like: 1102,
    coefficients: [5600],
    icons: ["paper-windmill", "spinning-blades", "whirlwind"],
    names: [
      ["Fan of Blades", "Klingenfächer"],
      ["Turning Page", "Blatt im Wind"],
      ["Last Chapter", "Letztes Kapitel"],
    ],
    desc: [
      "Spins for 2 seconds and deals ##1% damage with every turn.",
      "Dreht sich 2 Sekunden lang; jede Drehung macht ##1 % Schaden.",
    ],
  },
  {
    like: 1112,
    coefficients: [21000, 10000],
    // The skill also reaches targets behind the front row.
    columns: { targetType: [4, 6, 1] },
    icons: ["arrow-cluster", "feather", "falling-star"],
    names: [
      ["Kite Volley", "Drachensalve"],
      ["Feather Rain", "Federregen"],
      ["Star Shower", "Sternschauer"],
    ],
    desc: [
      "Strikes six enemies for ##1% damage and may disarm them.",
      "Trifft sechs Gegner mit ##1 % Schaden und entwaffnet sie oft.",
    ],
  },
  {
    like: 1104,
    coefficients: [50000, 10000],
    columns: SPELL,
    icons: ["snowflake-1", "frozen-orb", "ice-spear"],
    names: [
      ["Hoarfrost", "Raureif"],
      ["Deep Winter", "Tiefer Winter"],
      ["Moonlit Ice", "Mondeis"],
    ],
    desc: [
      "Freezes up to six enemies for ##1% damage and may stun them.",
      "Lässt bis zu sechs Gegner gefrieren: ##1 % Schaden, oft betäubend.",
    ],
  },
  {
    like: 1111,
    coefficients: [19000, 10000],
    icons: ["sword-slice", "crossed-slashes", "blade-fall"],
    names: [
      ["Tear", "Riss"],
      ["Rip", "Fetzen"],
      ["Shred", "Schnipselsturm"],
    ],
    desc: [
      "Deals ##1% damage, and more to those who hardly stand.",
      "##1 % Schaden, und mehr an allen, die schon wanken.",
    ],
  },
  {
    like: 1107,
    coefficients: [4500],
    icons: ["vine-whip", "plant-roots", "poison-cloud"],
    names: [
      ["Thorn Bed", "Dornenbett"],
      ["Bramble Maze", "Dornenlabyrinth"],
      ["Nightbloom", "Nachtblüte"],
    ],
    desc: [
      "Leaves ground that stings for ##1% damage, again and again.",
      "Hinterlässt Boden, der immer wieder mit ##1 % Schaden sticht.",
    ],
  },
  {
    like: 1101,
    coefficients: [72000],
    // The skill hits the mage's current target instead of the nearest enemy.
    columns: { ...SPELL, targetRange: 20 },
    icons: ["fire-ring", "burning-meteor", "sunbeams"],
    names: [
      ["Ember Throw", "Glutwurf"],
      ["Cinder Rain", "Ascheregen"],
      ["Sunfall", "Sonnensturz"],
    ],
    desc: [
      "Fire falls on up to five enemies and deals ##1% damage.",
      "Feuer fällt auf bis zu fünf Gegner: ##1 % Schaden.",
    ],
  },
]

/**
 * Factors on the first coefficient, by tier. A skill with a fourth name would need a fourth
 * factor, or its coefficient would become NaN.
 */
const strengths = [1, 1.1, 1.2]
/** The share that each level adds. */
const GROWTH = 0.005
/** The highest level of these skills. Their level is the hero's level. */
const TOP = heroLevels.length

/**
 * `type` counts from 1 and `tier` from 0, so type 3 in tier 2 has the id 2032. Ids stay distinct
 * while a type has at most ten tiers. From type 20 on they would run into the passive skills,
 * which start at 2201.
 */
const activeSkillId = (type: number, tier: number) => 2000 + 10 * type + tier

/**
 * Maps the type and step of a job to the id of its active skill. Type 2 at step 5 is in tier 1 and
 * gets 2021; at step 6 it moves on to 2022.
 */
export function activeSkillOf(type: number, step: number): number {
  // Type 1 changes tier already at step 1 and stays there, because its entry has only two names
  // and no skill 2012 exists. The other types change at steps 4 and 6.
  const tier = type === 1 ? Math.min(step, 1) : step < 4 ? 0 : step < 6 ? 1 : 2
  return activeSkillId(type, tier)
}

/** The passive skills of jobs. `like` is the skill whose other columns are used. */
const passiveSkills: { like: number; icon: string; name: Both; desc: Both }[] = [
  {
    like: 1201,
    icon: "heart-wings",
    name: ["Undying", "Unverwüstlich"],
    desc: ["A blow that would fell you leaves you standing, once.", "Einen tödlichen Schlag überstehst du einmal."],
  },
  {
    like: 1202,
    icon: "burning-passion",
    name: ["Cornered", "In die Enge getrieben"],
    desc: [
      "The more health you lose, the harder you strike.",
      "Je mehr Leben du verlierst, desto härter schlägst du zu.",
    ],
  },
  {
    like: 1203,
    icon: "vortex",
    name: ["Echo", "Echo"],
    desc: ["Every second critical strike has an echo.", "Jeder zweite kritische Schlag hat ein Echo."],
  },
  {
    like: 1204,
    icon: "shield-reflect",
    name: ["Retribution", "Vergeltung"],
    desc: [
      "Answers each quarter of your health that you lose with a blow.",
      "Beantwortet jedes Viertel Leben, das du verlierst, mit einem Hieb.",
    ],
  },
  {
    like: 1205,
    icon: "charged-arrow",
    name: ["Twin Shot", "Doppelschuss"],
    desc: [
      "Every strike strikes once more, and sparks fly.",
      "Jeder Schlag schlägt noch einmal zu, dass die Funken fliegen.",
    ],
  },
  {
    like: 1206,
    icon: "sprint",
    name: ["Momentum", "Schwung"],
    desc: [
      "Strike after strike you gain momentum, and double strikes tear armour.",
      "Schlag um Schlag kommst du in Schwung, und Doppelschläge zerreißen Rüstungen.",
    ],
  },
  {
    like: 1207,
    icon: "sword-spin",
    name: ["Cleave", "Rundumschlag"],
    desc: [
      "Strikes graze everybody around, and hurt bosses far more.",
      "Hiebe streifen alle ringsum und schmerzen Bosse weit mehr.",
    ],
  },
  {
    like: 1208,
    icon: "magic-swirl",
    name: ["Wild Magic", "Wilde Magie"],
    desc: [
      "Every 9 seconds a skill happens all by itself.",
      "Alle 9 Sekunden geschieht eine Fertigkeit ganz von selbst.",
    ],
  },
  {
    like: 1209,
    icon: "healing",
    name: ["Wellspring", "Quell"],
    desc: ["Health keeps welling up during the fight.", "Im Kampf quillt stetig Leben nach."],
  },
]

/**
 * Keeps job skills apart from the battle skills they copy: 1201 becomes 2201. Skill rows and level
 * rows must both use it to find each other.
 */
export const passiveSkillOf = (like: number) => like + 1000

/**
 * The order of the spreads matters: `columns` replaces copied columns, and the fields after it
 * replace both, so the id of the model never survives. Quality runs from 3 to 5 with the tier of
 * an active skill. For passive skills it cycles through 2, 3, 4 and 5, so the ninth has 2 again.
 */
export const jobSkills = [
  ...activeSkills.flatMap(({ like, columns, icons, names }, i) =>
    names.map((name, tier) => ({
      ...fighter(like),
      ...columns,
      id: activeSkillId(i + 1, tier),
      name: both(name),
      icon: icons[tier]!,
      quality: 3 + tier,
    })),
  ),
  ...passiveSkills.map(({ like, icon, name }, i) => ({
    ...fighter(like),
    id: passiveSkillOf(like),
    name: both(name),
    icon,
    quality: 2 + (i % 4),
  })),
]

/**
 * Each tier of an active skill gets a row for each hero level. A passive skill gets as many rows
 * as its model has in the battle table, with their values unchanged, and none if the model has no
 * rows there.
 */
export const jobSkillLevels = [
  ...activeSkills.flatMap(({ coefficients, names, desc }, i) =>
    names.flatMap((_, tier) =>
      levels(TOP, level => {
        // Growth is linear, not compound: each level adds 0.5 % of the value at level 1. The first
        // skill in tier 1 at level 101 gets 22000 * 1.1 * 1.5 = 36300, and the description shows
        // 363 %. The text is derived from the rounded coefficient, so the two agree up to its own
        // rounding.
        const first = Math.round(coefficients[0]! * strengths[tier]! * (1 + GROWTH * (level - 1)))
        return {
          id: activeSkillId(i + 1, tier),
          level,
          desc: both(desc),
          desc_parm: [Math.round(first / 100)],
          skillCoefficient: [first, ...coefficients.slice(1)],
        }
      }),
    ),
  ),
  ...passiveSkills.flatMap(({ like, desc }) =>
    values.filter(row => row.id === like).map(row => ({ ...row, id: passiveSkillOf(like), desc: both(desc) })),
  ),
]
