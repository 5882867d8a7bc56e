/*
 * Builds the talent tree of the wings, with one row for each level of each talent. `families`
 * holds the names, icons and attributes, three branches for each job. The shape is the same for
 * all branches: `follow`, `needs` and `tops` describe it once by place, and `idOf` turns places
 * into ids. A branch has 4 * 5 + 1 = 21 rows, so the nine branches make 189.
 */
import { Goods } from "../../build/generated/goods"
import { AttribDefine as Attrib, AttributeBonus as Bonus } from "../../src/config/contract/attributes"
import type { Both } from "../both"
import attributes from "../character/Attribute"
import { levels } from "../curve"

/** A branch of the talent tree. */
interface Branch {
  /**
   * English and German, in the order of the places. The three lists run in parallel, so an entry
   * moved in one has to move in the others too.
   */
  readonly names: readonly [Both, Both, Both, Both, Both]
  readonly icons: readonly [string, string, string, string, string]
  /**
   * Ids of attributes. Each must exist in the character's `Attribute` table, which provides the
   * text for the description.
   */
  readonly attributes: readonly [number, number, number, number, number]
}

/**
 * The order matters: the outer position becomes `job_type` and the inner one `color_type`, and
 * both are part of the talent's id. Swapping two branches would give their ids to other talents.
 */
const families: readonly (readonly [Branch, Branch, Branch])[] = [
  [
    {
      names: [
        ["Red Stitch", "Roter Stich"],
        ["Sharp Hem", "Scharfer Saum"],
        ["Double Seam", "Doppelnaht"],
        ["Blade Embroidery", "Klingenstickerei"],
        ["The Scarlet Cape", "Der Scharlachumhang"],
      ],
      icons: ["sewing-needle", "sword-slice", "crossed-slashes", "spinning-blades", "winged-sword"],
      attributes: [Bonus.Attack, Attrib.crit_rate, Attrib.double_hit, Attrib.att_dam, Bonus.Attack],
    },
    {
      names: [
        ["Padded Lining", "Dickes Futter"],
        ["Turtle Patch", "Schildkrötenflicken"],
        ["Stubborn Knot", "Sturer Knoten"],
        ["Quilted Heart", "Gestepptes Herz"],
        ["The Standing Wall", "Die stehende Mauer"],
      ],
      icons: ["heart-plus", "turtle-shell", "knot", "heart-armor", "castle"],
      attributes: [Bonus.Health, Attrib.att_resist, Attrib.CONTROL_RES, Bonus.Defence, Bonus.Health],
    },
    {
      names: [
        ["Loose Thread", "Loser Faden"],
        ["Swinging Tassel", "Schwingende Quaste"],
        ["Quick Button", "Flinker Knopf"],
        ["Answering Cuff", "Schlagfertige Manschette"],
        ["The Storm Sash", "Die Sturmschärpe"],
      ],
      icons: ["wind-slap", "sprint", "shirt-button", "shield-reflect", "whirlwind"],
      attributes: [Attrib.miss, Attrib.att_speed, Attrib.counter, Attrib.counter_dam, Attrib.boss_dam],
    },
  ],
  [
    {
      names: [
        ["Fletched Edge", "Befiederter Rand"],
        ["Hawk's Eyelet", "Falkenöse"],
        ["Split Quill", "Gespaltener Kiel"],
        ["Volley Ruffle", "Salvenrüsche"],
        ["The Farthest Flight", "Der weiteste Flug"],
      ],
      icons: ["feather", "hawk-emblem", "quill-ink", "arrow-cluster", "charged-arrow"],
      attributes: [Bonus.Attack, Attrib.hit, Attrib.double_hit, Attrib.double_hit_dam, Bonus.Attack],
    },
    {
      names: [
        ["Moss Dye", "Moosfarbe"],
        ["Shade Cloth", "Schattentuch"],
        ["Briar Braid", "Dornenzopf"],
        ["Hidden Pocket", "Geheime Tasche"],
        ["The Unseen Coat", "Der ungesehene Mantel"],
      ],
      icons: ["leaf-swirl", "invisible", "vine-whip", "knapsack", "cape"],
      attributes: [Bonus.Health, Attrib.miss, Attrib.vertigo, Attrib.resist, Bonus.Defence],
    },
    {
      names: [
        ["Fox Tail", "Fuchsschwanz"],
        ["Patient Needle", "Geduldige Nadel"],
        ["Lucky Clasp", "Glücksspange"],
        ["Night Lace", "Nachtspitze"],
        ["The Hunter's Moon", "Der Jägermond"],
      ],
      icons: ["fox-head", "hourglass", "clover", "evil-moon", "moon-bats"],
      attributes: [Attrib.crit_rate, Attrib.crit_dam, Attrib.partner_dam_extra, Attrib.pve_dam, Attrib.boss_dam],
    },
  ],
  [
    {
      names: [
        ["Ink Thread", "Tintenfaden"],
        ["Ember Fringe", "Glutfransen"],
        ["Frost Pleat", "Frostfalte"],
        ["Written Weather", "Geschriebenes Wetter"],
        ["The Open Book", "Das offene Buch"],
      ],
      icons: ["ink-swirl", "fire-ring", "snowflake-1", "lightning-storm", "spell-book"],
      attributes: [Bonus.Attack, Attrib.skill_crit_rate, Attrib.vertigo, Attrib.skill_dam_extra, Bonus.Attack],
    },
    {
      names: [
        ["Soft Syllable", "Sanfte Silbe"],
        ["Warm Vowel", "Warmer Vokal"],
        ["Silent Letter", "Stummer Buchstabe"],
        ["Margin Note", "Randnotiz"],
        ["The Last Word", "Das letzte Wort"],
      ],
      icons: ["healing", "sunbeams", "invisible", "bookmark", "conversation"],
      attributes: [Bonus.Health, Attrib.shield_hp_extra, Attrib.skill_resist, Bonus.Defence, Bonus.Health],
    },
    {
      names: [
        ["Star Bead", "Sternperle"],
        ["Comet Ribbon", "Kometenband"],
        ["Tidal Hem", "Gezeitensaum"],
        ["Orbit Ring", "Umlaufbahn"],
        ["The Whole Sky", "Der ganze Himmel"],
      ],
      icons: ["star-swirl", "comet-spark", "big-wave", "ringed-planet", "astrolabe"],
      attributes: [
        Attrib.power_recovery,
        Attrib.skill_crit_dam,
        Attrib.vertigo_def,
        Attrib.skill_dam_extra,
        Attrib.boss_dam,
      ],
    },
  ],
]

/** By talent of a branch, from 0: the talents that follow it. */
const follow = [[1, 2], [3], [3], [4], []]
/** By talent of a branch, from 0: the alternative talents that it needs at level `NEEDED`. */
const needs = [[], [0], [0], [1, 2], [3]]
/**
 * Must not exceed the top level of a talent that others need, or those behind it could never open.
 * The tops in question are 5.
 */
const NEEDED = 3
/**
 * Highest level by place. The last talent has a single level, and nothing follows it.
 */
const tops = [5, 5, 5, 5, 1]

/**
 * For the second family, third branch and fourth place, `idOf` gives 1000 * 2 + 10 * 2 + 3 + 1 =
 * 2024. With five places the last digit runs from 1 to 5, so branches can't overlap. Levels of a
 * talent share its id, so a row is identified by id and level together.
 */
export default families.flatMap((branches, family) =>
  branches.flatMap((branch, colour) => {
    // The last three digits are the slot in the drawing.
    const idOf = (place: number) => 1000 * (family + 1) + 10 * colour + place + 1
    return branch.names.flatMap(([en, de], place) => {
      const attribute = branch.attributes[place]!
      // An attribute that is missing from the table makes this destructuring throw while the
      // module loads, so a wrong id shows up at once.
      const { name } = attributes.find(({ id }) => id === attribute)!
      // Value per level, in hundredths of a percent. The first four places give 40, 60, 80 and
      // 100, so the fourth reaches 500, or 5 %, at level 5. The last gives 600, or 6 %, with its
      // one level.
      const each = place === 4 ? 600 : 40 + 20 * place
      // Each alternative is a list with one pair of id and level. In the first branch, talent 1004
      // gets [[1002, 3]] and [[1003, 3]], and 1001 gets neither, which the rows turn into empty
      // lists. Only two are read here, so a third alternative in `needs` would be lost.
      const [first, second] = needs[place]!.map(before => [[idOf(before), NEEDED]])
      // The cost rises with place and level: the third talent takes 3 * 3 = 9 threads at level 3.
      // Over all its rows a branch adds up to 15 + 30 + 45 + 60 + 20 = 170. `attr` keeps the raw
      // value, while `desc_parm` is divided by 100 to read as a percentage.
      return levels(tops[place]!, level => ({
        id: idOf(place),
        level,
        name: { en, de },
        icon: branch.icons[place],
        job_type: family + 1,
        color_type: colour + 1,
        describe: { en: `${name.en} +##1%`, de: `${name.de} +##1 %` },
        desc_parm: [(each * level) / 100],
        cost: [[Goods.SkyThread, place === 4 ? 20 : (place + 1) * level]],
        connect_id: follow[place]!.map(idOf),
        condition_1: first ?? [],
        condition_2: second ?? [],
        attr: [[attribute, each * level]],
        power: 25 * (place + 1) * level,
      }))
    })
  }),
)
