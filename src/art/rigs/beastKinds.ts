/*
 * Decides what a beast looks like from its name alone. `kindOf` tries four ways in turn: the exact
 * name in the table, the patterns for pinyin names, a table name among the words of the name, and
 * last a choice that depends on the name's hash. The first three return the table's own entry and
 * the last a recoloured copy. Nothing is stored between calls, so the same name gives the same
 * beast as long as the table stays the same.
 */
import { papers } from "../colours"
import { hash, pick, wordsOf } from "../names"
import type { Gait } from "./beastMotions"

/**
 * Describes a beast for the code that draws it. Optional fields stay undefined here and get their
 * defaults where they are used, so a kind lists only what differs from a round, hopping, angry
 * beast with a grin.
 */
export interface Kind {
  /**
   * Colour of the body. Lids, light patches and default bellies are derived from it, and a dim one
   * gives the figure a pale edge.
   */
  colour: string
  /** Colour of the light patch. Default: a lighter shade of the body's colour. */
  belly?: string
  /**
   * Default: round. It also sets the height of the eyes and of some mouths, so a new shape needs
   * an outline and a look at both heights.
   */
  body?: "round" | "tall" | "flat" | "rock" | "ghost" | "drop"
  /** Names of the kind's features in `marks`. */
  marks: string
  /**
   * Default: hop. It selects the motions only and adds no wings; those come from `marks`.
   */
  gait?: Gait
  /**
   * Default: angry, the look with slanting brows.
   */
  eyes?: "angry" | "round" | "sleepy" | "one"
  /** Adds the skins with stacked hats, which a boss with several lives loses one by one. */
  hats?: true
  /**
   * Default: grin. The mouth also decides where the belly's colour shows: on the mouth itself, as
   * a patch on the body, or nowhere with `none`.
   */
  mouth?: "grin" | "beak" | "bill" | "fangs" | "none" | "snout" | "muzzle" | "small"
}

/** Returns the kind of a beast by its name. Unknown names get a random kind and colour, always the same for a name. */
export function kindOf(fullName: string): Kind {
  // Removes one prefix, so `beast_wolf` and `boss_wolf` look the same. The hash below also uses
  // the shortened name.
  const name = fullName.replace(/^(beast|boss)_/, "")
  // Exact names come first, so that a special form such as `night_wolf` is not taken for a plain
  // wolf. The entry is shared by all beasts of the kind: callers must copy it before they change
  // anything, as `beastParts` does.
  if (kinds[name]) return kinds[name]
  // The first pattern that matches wins, so the order of `meanings` counts when a name fits
  // several. Example: `boss_lang` becomes `lang`, which has no entry of its own, and `/lang$/`
  // leads to the wolf.
  const meant = meanings.find(([end]) => end.test(name))
  if (meant) return kinds[meant[1]]!
  const words = wordsOf(name)
  // Searches in the order of the table, not of the words: a name with both `wolf` and `rat` among
  // its words becomes a rat, because the rat is listed earlier.
  const known = Object.keys(kinds).find(key => words.includes(key))
  if (known) return kinds[known]!
  // Depends on the name alone, which keeps an unknown beast the same each time it is drawn.
  const seed = hash(name)
  // Chooses from the whole table, so adding or removing a kind can change the look of unknown
  // beasts.
  const base = pick(Object.values(kinds), seed)
  // A copy, so the table keeps its colours. The shift by 9 bits takes the colour from another part
  // of the hash than the kind, so that the two vary separately. Clearing `belly` makes the drawing
  // code derive a shade of the new colour; the base's own belly would suit only its old one. All
  // else is kept, including marks, gait and hats.
  return {
    ...base,
    colour: pick(["#E2675B", "#9C7BE0", "#55B3A6", "#F7B23B", "#5F97D6", "#D47BA6"], seed >>> 9),
    belly: undefined,
  }
}

/**
 * Shortens the table's entries. `more` can't contain a colour or marks, so it never overrides the
 * first two arguments. The function must stay above `kinds`, which calls it while the module
 * loads.
 */
const kind = (colour: string, marks: string, more: Omit<Kind, "colour" | "marks"> = {}): Kind => ({
  colour,
  marks,
  ...more,
})

/**
 * Looks by name, with the marks of each separated by spaces. The order matters to `kindOf`, both
 * for names with several known words and for the random choice. `meanings` refers to these keys,
 * but with the type `Record<string, Kind>` the compiler accepts any string there, so a renamed
 * kind must be renamed in `meanings` by hand.
 */
const kinds: Record<string, Kind> = {
  slime: kind("#7BCB6B", "drips", { body: "drop", mouth: "grin" }),
  inkblot: kind("#4C4166", "drips", { body: "drop", mouth: "grin", belly: "#6F6390" }),
  great_blot: kind("#4C4166", "drips crown", { body: "drop", mouth: "fangs", belly: "#6F6390" }),
  pumpkin: kind(papers.orange, "stalk ribs", { mouth: "fangs" }),
  leaf: kind(papers.go, "leafHat feet", { mouth: "small" }),
  mushroom: kind("#FFF1D6", "mushroomHat feet", { body: "tall", mouth: "small", belly: papers.white }),
  rat: kind("#9C93AE", "roundEars thinTail feet whiskers", { mouth: "snout", belly: "#D8D2E2" }),
  mouse: kind("#B9A99A", "bigEars thinTail feet whiskers", { mouth: "snout", eyes: "round", belly: papers.inset }),
  mole: kind("#B58A6E", "claws feet whiskers", { mouth: "snout", eyes: "sleepy", belly: "#E6C9AE" }),
  dog: kind("#D99A5B", "pointedEars bushyTail feet", { belly: "#FFF3DC" }),
  wedding_dog: kind("#D99A5B", "floppyEars bushyTail feet bow", { mouth: "snout", eyes: "round", belly: "#FFF3DC" }),
  wolf: kind("#7D8DA8", "pointedEars bushyTail feet mane", { mouth: "fangs", belly: "#DCE3EE" }),
  night_wolf: kind("#4F5680", "pointedEars bushyTail feet mane moon", { mouth: "fangs", belly: "#C9C6F2" }),
  jackal: kind("#D8A25E", "longEars bushyTail feet", { mouth: "fangs", belly: "#F7E0BC" }),
  fox: kind("#F0803C", "pointedEars bushyTail feet cheeks", { mouth: "snout", belly: "#FFF1D6" }),
  lynx: kind("#D9A86C", "tuftEars shortTail feet spots", { mouth: "snout", belly: "#FFF1D6" }),
  raccoon: kind("#8E8C9C", "roundEars ringTail feet eyeMask", { mouth: "snout", eyes: "round", belly: "#DEDCE6" }),
  hare: kind("#E9E4F0", "hareEars shortTail feet", { mouth: "snout", eyes: "round", belly: papers.white }),
  moon_hare: kind("#C9C6F2", "hareEars shortTail feet moon", { mouth: "snout", eyes: "round", belly: papers.white }),
  bear: kind("#9A6B4B", "roundEars feet claws", { mouth: "snout", belly: "#D8B08A", hats: true }),
  snow_bear: kind("#EEF3FA", "roundEars feet claws", { mouth: "snout", belly: "#C7D8EC" }),
  snorer: kind("#7C93C9", "nightcap feet", { mouth: "small", eyes: "sleepy", belly: "#DCE6F7" }),
  yeti: kind("#DCE9F7", "horns feet claws mane", { mouth: "fangs", belly: "#A9C6E4", hats: true }),
  boar: kind("#8A5F4E", "pointedEars mohawk feet tusks curlTail", { mouth: "snout", belly: "#C99A82", hats: true }),
  hedgehog: kind("#C79A6B", "spines feet", { mouth: "snout", eyes: "round", belly: "#F7E6C8" }),
  stag: kind("#B57A4A", "antlers pointedEars shortTail feet", { mouth: "snout", belly: "#F0D6B0", hats: true }),
  forest_stag: kind("#96683C", "antlers crown pointedEars shortTail feet", { mouth: "snout", belly: "#F0D6B0" }),
  blossom_stag: kind("#E8A0C0", "antlers blossoms pointedEars shortTail feet", { mouth: "snout", belly: "#FFF1EC" }),
  unicorn: kind("#FFF7FB", "unihorn pointedEars maneHair feet", { mouth: "muzzle", eyes: "round", belly: "#FFE3F0" }),
  owl: kind("#8F7152", "featherEars wings birdFeet eyeDiscs", {
    gait: "fly",
    mouth: "beak",
    eyes: "round",
    belly: "#E9D3AC",
  }),
  moon_owl: kind("#5D5AA8", "featherEars wings birdFeet eyeDiscs moon", {
    gait: "fly",
    mouth: "beak",
    eyes: "round",
    belly: "#C9C6F2",
  }),
  crow: kind("#4A4560", "wings quiff birdFeet", { gait: "fly", mouth: "beak", belly: "#6D6788" }),
  gull: kind("#F6F8FC", "wings birdFeet", { gait: "fly", mouth: "beak", belly: papers.white }),
  sparrow: kind("#B5794E", "wings quiff birdFeet", { gait: "fly", mouth: "beak", eyes: "round", belly: "#F7E0BC" }),
  heron: kind("#8FB3D1", "wings quiff stilts", { gait: "fly", mouth: "bill", eyes: "round", belly: "#EAF3FA" }),
  crane: kind("#FBFBFF", "wings redCap stilts", { gait: "fly", mouth: "bill", eyes: "round", belly: papers.white }),
  paper_crane: kind("#F79DB5", "wings redCap stilts folds", {
    body: "rock",
    gait: "fly",
    mouth: "bill",
    eyes: "round",
    belly: "#FFF1F5",
  }),
  penguin: kind("#46506E", "flippers webbed", { mouth: "beak", eyes: "round", belly: papers.white }),
  bat: kind("#7A5AA0", "batWings pointedEars", { gait: "fly", mouth: "fangs", belly: "#B596D6" }),
  imp: kind("#D8483F", "batWings horns arrowTail", { gait: "fly", mouth: "fangs" }),
  dragon: kind("#4FA968", "batWings horns spikes arrowTail feet", { mouth: "fangs", belly: "#F4E6A8" }),
  ember_dragon: kind("#D9503A", "batWings horns spikes arrowTail feet flame", {
    mouth: "fangs",
    belly: "#FFC877",
    hats: true,
  }),
  moth: kind("#B7A58C", "mothWings feelers", { gait: "fly", mouth: "small", eyes: "round", belly: "#E9DCC4" }),
  butterfly: kind("#4C4166", "butterflyWings feelers", {
    gait: "fly",
    mouth: "small",
    eyes: "round",
    belly: "#8E80B4",
  }),
  beetle: kind("#3F7F8F", "shellWings beetleHorn bugLegs", { body: "flat", mouth: "small" }),
  spider: kind("#5A4470", "spiderLegs diamond", { mouth: "fangs", belly: "#8F74AC" }),
  spiderling: kind("#8F74AC", "spiderLegs", { mouth: "fangs", eyes: "round", belly: "#C7B2DE" }),
  scorpion: kind("#D98A3D", "stinger pincers bugLegs", { body: "flat", mouth: "fangs" }),
  crab: kind("#EF6A50", "pincers bugLegs", { body: "flat", mouth: "grin", eyes: "round" }),
  snail: kind("#E8C48E", "snailShell feelers", { body: "flat", mouth: "small", eyes: "sleepy" }),
  post_snail: kind("#F2C84B", "snailShell feelers cheeks", { body: "flat", mouth: "grin", eyes: "round" }),
  turtle: kind("#7FB56A", "turtleShell feet shortTail", {
    body: "flat",
    mouth: "small",
    eyes: "sleepy",
    belly: "#DCEBB0",
  }),
  frog: kind("#6CC070", "frogEyes webbed", { body: "flat", mouth: "grin", eyes: "round", belly: "#E7F5B8" }),
  toad: kind("#8F9A55", "frogEyes webbed warts", {
    body: "flat",
    mouth: "grin",
    eyes: "sleepy",
    belly: "#DDE0A4",
    hats: true,
  }),
  snake: kind("#7DB65A", "coil tongue", { mouth: "fangs", belly: "#EAF0B0" }),
  gem_worm: kind("#D98FB8", "coil gems", { mouth: "fangs", belly: "#FBDCEB" }),
  salamander: kind("#F0803C", "frogEyes feet flame arrowTail spots", {
    body: "flat",
    mouth: "grin",
    eyes: "round",
    belly: "#FFE08A",
  }),
  octopus: kind("#C8619B", "tentacles spots", { body: "tall", mouth: "small", belly: "#F0A9CC", hats: true }),
  ghost: kind("#E6E8FA", "", { body: "ghost", gait: "float", mouth: "grin", eyes: "round", belly: "#B9BEE8" }),
  golem: kind("#A9A3B8", "moss rockArms", { body: "rock", mouth: "grin", eyes: "one", belly: "#8A8499" }),
  sphinx: kind("#E5B864", "headcloth feet arrowTail", { mouth: "small", belly: "#F8E2AE", hats: true }),
  horse: kind("#C58B5A", "pointedEars horseMane hairTail forelock", {
    mouth: "muzzle",
    eyes: "round",
    belly: "#F0D6B0",
  }),
  dapple: kind("#BFC4D4", "pointedEars horseMane hairTail forelock spots", {
    mouth: "muzzle",
    eyes: "round",
    belly: "#EEF0F6",
  }),
  horned: kind("#E2675B", "horns"),
  sprout: kind("#F7B23B", "sprout"),
}

/** Kinds by their names in pinyin. */
const meanings: [RegExp, keyof typeof kinds][] = [
  [/lang$/, "wolf"],
  [/xi$|xiyi/, "salamander"],
  [/wugong|chong$/, "gem_worm"],
  [/shuyao|shujing/, "leaf"],
  [/xiong/, "bear"],
  [/huli/, "fox"],
  [/long$/, "dragon"],
  [/zhizhu/, "spider"],
  [/dayao/, "yeti"],
]
