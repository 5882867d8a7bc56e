/*
 * Builds the jointed figure of a person from nothing but a name, and a portrait from the same
 * slots. The name first becomes a `Dress`, through a job id, a known word or a hash, and it also
 * decides between female and male shapes. The dress then feeds the helpers for hair, face, body
 * and legs, which draw in one coordinate system with the ground at y 0 and heights negative. The
 * joints form a tree, so a turn of the chest carries the head, the arms and the weapon. Their
 * names must match the keys of the motions in personMotions.ts.
 */
import { brown, dyes, hairs, papers, shade, skins, tint } from "../colours"
import { hash, pick, wordsOf } from "../names"
import { dizzyJoints, dizzySlots, popJoints, popSlots } from "./common"
import { mark, oval, type Piece, paper, pen, place, turn } from "./cuts"
import type { Doll, DollSlot } from "./doll"
import { gearOf, headSlots } from "./gear"
import { jobClothes } from "./jobClothes"
import { personMotions, type Style } from "./personMotions"

/** Builds the figure of a person. */
export function person(name: string): Doll {
  const dress = dressOf(name)
  const female = isFemale(name)
  // The defaults replace only undefined. A cape of null therefore stays null and leaves out the
  // slot, while a dress that says nothing about it gets a cape in a darker shade of the cloth.
  const { cloth, weapon = "", hat = "", mask = "", hair = hairs[0], cape = shade(cloth, 0.7), skin = 0 } = dress
  const held = gearOf(weapon)
  // The hat is given the cloth's colour only if the dress has a trim, which here just the clothes
  // of jobs set. If hat and mask fill the same slot, the mask wins.
  const worn = { ...gearOf(hat, dress.trim && cloth).slots, ...gearOf(mask).slots }
  const tone = skins[skin]!
  const own = hairOf(hair, female)
  const sleeve = tint(cloth, dress.armour ? 0.35 : 0.18)
  // Joints are given as parent, x and y, measured from the ground and not from the parent: the
  // chest is at -30 and the head, which hangs on it, at -86. A joint has to sit where its piece
  // should pivot. Slots are listed from back to front, which puts the front arm over the weapon
  // and the hand over both. The person's own hair comes last among the skins, so it would replace
  // an eighth colour in `hairs`.
  return {
    size: 0.7,
    joints: {
      root: ["", 0, 0],
      shadow: ["root", 0, 0],
      figure: ["root", 0, 0],
      hip: ["figure", 0, -26],
      legBack: ["hip", -12, -26],
      legFront: ["hip", 13, -26],
      chest: ["hip", 0, -30],
      cape: ["chest", -14, -80],
      back: ["chest", -16, -66],
      Qx_j_chibang: ["back", -16, -66],
      armBack: ["chest", -18, -74],
      armFront: ["chest", 17, -70],
      hand: ["armFront", 43, -47],
      Qx_j_wuqi: ["hand", 43, -47],
      head: ["chest", 0, -86],
      eyes: ["head", 17, -118],
      ...Object.fromEntries(headSlots.map(slot => [slot, ["head", 0, -86]])),
      swing: ["chest", 10, -60],
      ...dizzyJoints("head", 4, -176),
      ...popJoints,
    },
    slots: [
      { name: "shadow", piece: [mark(oval(2, 2, 42, 9), papers.ink)], alpha: 0.25 },
      { name: "Qx_j_maozi2", piece: worn.Qx_j_maozi2 },
      { name: "Qx_j_toushi2" },
      { name: "hairBack", bone: "head", piece: own.hairBack },
      { name: "Qx_j_chibang" },
      ...(cape
        ? [
            {
              name: "cape",
              piece: [
                paper("M-28 -82C-54 -52 -54 -16 -42 -5C-30 -8 -18 -6 -6 -10L0 -82Z", cape),
                mark("M-28 -82C-54 -52 -54 -16 -42 -5L-34 -7C-42 -26 -38 -56 -18 -82Z", tint(cape, 0.14)),
              ],
            },
          ]
        : []),
      {
        name: "armBack",
        piece: [
          mark(oval(-36, -43, 7.5), tone),
          paper("M-14 -80C-30 -78 -44 -62 -44 -48L-30 -42C-28 -52 -20 -58 -10 -60Z", shade(cloth, 0.8)),
          ...(dress.pads
            ? [paper("M-8 -86C-20 -92 -40 -84 -42 -64L-30 -58C-26 -64 -16 -68 -8 -68Z", shade(dress.pads, 0.84))]
            : []),
          ...(dress.shield ? shieldOf(dress.shield, dress.pads && dress.trim) : []),
        ],
      },
      { name: "legBack", piece: legOf(-12, dress) },
      { name: "legFront", piece: legOf(13, dress) },
      { name: "body", bone: "chest", piece: bodyOf(dress) },
      ...faceOf(dress, female),
      { name: "Qx_j_mianju", piece: worn.Qx_j_mianju },
      { name: "hair", bone: "head", piece: own.hair },
      { name: "Qx_j_toushi1" },
      { name: "Qx_j_maozi", piece: worn.Qx_j_maozi },
      {
        name: "swing",
        piece: [mark("M-6 -128C58 -132 92 -78 74 -14C70 -58 42 -96 -6 -128Z", "#FFFFFF")],
        hidden: true,
      },
      { name: "Qx_j_wuqi", piece: held.slots.Qx_j_wuqi, lean: held.lean },
      {
        name: "armFront",
        piece: [
          paper("M12 -78C30 -76 46 -62 48 -50L37 -41C28 -50 18 -54 8 -56Z", sleeve),
          mark("M44 -58C46 -55 48 -52 48 -50L37 -41L32 -45Z", shade(sleeve, 0.82)),
          ...(dress.pads
            ? [
                paper("M6 -84C16 -92 38 -86 42 -66L30 -58C24 -64 16 -66 6 -66Z", dress.pads),
                mark("M12 -80C20 -84 30 -80 34 -72C26 -76 20 -76 14 -74Z", tint(dress.pads, 0.5)),
              ]
            : []),
        ],
      },
      { name: "hand", piece: [paper(oval(43, -46, 8), tone)] },
      ...dizzySlots(4, -176),
      ...popSlots,
    ],
    skins: {
      ...Object.fromEntries(hairs.map((colour, i) => [`${i + 1}`, hairOf(colour, female)])),
      [OWN_HAIR]: own,
    },
    animations: personMotions(dress.style ?? "slash"),
  }
}

/** Returns a person from the chest up, with the weapon at the shoulder. */
export function personPortrait(name: string): Piece {
  // Reuses the slots of the full figure and leaves out the shadow, the legs and hidden slots such
  // as the swing. The weapon alone is turned and moved, since its place in the hand does not suit
  // the smaller picture.
  const { slots } = person(name)
  return slots.flatMap(({ name, piece = [], hidden, lean }) => {
    if (hidden || name === "shadow" || name.startsWith("leg")) return []
    if (name !== "Qx_j_wuqi") return piece
    // Bows are held in the middle.
    return lean ? place(turn(piece, 24), 46, -48) : place(turn(piece, 8), 62, -58)
  })
}

/** The appearance of a person: a large head and a small body, 170 high, facing right. */
export interface Dress {
  cloth: string
  /** Colour of the belt, the hem and the boots. */
  leather?: string
  /**
   * Index in `skins`, 0 if missing. It is not checked, so it must exist there.
   */
  skin?: number
  hair?: string
  weapon?: string
  hat?: string
  mask?: string
  cape?: string | null
  robe?: boolean
  /**
   * Adds a breastplate and steel-coloured boots and makes the front sleeve lighter.
   */
  armour?: boolean
  /** Adds a fur collar. */
  fur?: boolean
  /** Colours of the shoulder plates, the shield and the hem. */
  pads?: string
  /**
   * The rim takes the colour of the trim only if there are shoulder plates too, and is steel grey
   * otherwise.
   */
  shield?: string
  trim?: string
  beard?: boolean
  angry?: boolean
  style?: Style
}

/** The skin with a person's natural hair colour. */
const OWN_HAIR = 8

/**
 * The first entry that shares a word with the name wins, whatever the order of words in the name.
 * One with both "knight" and "captain" is dressed as a captain, because that entry comes earlier.
 */
const dresses: [words: string, dress: Dress][] = [
  ["warrior soldier zhanshi hero", { cloth: papers.blue, weapon: "broadsword" }],
  ["matchmaker", { cloth: "#E2688F", hair: "#D9D4E4", weapon: "orb-wand", cape: null, robe: true, style: "cast" }],
  [
    "archer ranger hunter gongjianshou scout",
    {
      cloth: "#4FA968",
      leather: "#7A5A36",
      hair: "#C9743A",
      weapon: "bow-arrow",
      hat: "feather",
      cape: brown,
      style: "shoot",
    },
  ],
  [
    "mage wizard witch fashi priest sage",
    {
      cloth: papers.violet,
      leather: papers.gold,
      hair: "#B7B2C6",
      weapon: "wizard-staff",
      hat: "pointy-hat",
      cape: null,
      robe: true,
      style: "cast",
    },
  ],
  [
    "bandit thief rogue robber raider",
    {
      cloth: "#8A6F8E",
      hair: papers.ink,
      weapon: "plain-dagger",
      hat: "band",
      mask: "domino-mask",
      skin: 1,
      angry: true,
      cape: null,
      style: "thrust",
    },
  ],
  [
    "captain pirate chief general",
    {
      cloth: "#C8473F",
      leather: papers.ink,
      hair: papers.ink,
      weapon: "katana",
      hat: "feather",
      beard: true,
      skin: 1,
      angry: true,
    },
  ],
  [
    "knight guard paladin",
    { cloth: "#7C8BA8", weapon: "broadsword", hat: "visored-helm", cape: papers.danger, armour: true, angry: true },
  ],
  [
    "king queen prince princess",
    { cloth: "#C8473F", leather: papers.gold, hat: "crown", weapon: "orb-wand", robe: true, cape: "#9F6AEE" },
  ],
  [
    "witch",
    { cloth: "#4A2E6B", leather: "#F08A2C", hat: "pointy-hat", weapon: "orb-wand", robe: true, cape: "#F08A2C" },
  ],
  [
    "scholar",
    {
      cloth: "#2F6B5E",
      leather: papers.gold,
      hat: "graduate-cap",
      weapon: "orb-wand",
      robe: true,
      cape: null,
      style: "cast",
    },
  ],
  ["groom", { cloth: "#FFF6F2", leather: "#3D7DD8", weapon: "goblet", cape: null }],
  ["bride", { cloth: "#FFF6F2", leather: "#F58CA8", hat: "bridal-hat", weapon: "goblet", cape: null, robe: true }],
]

const shieldOf = (colour: string, rim = "#C6D0E0"): Piece => [
  paper(oval(-42, -44, 24, 27), rim),
  mark(oval(-42, -44, 18, 21), colour),
  mark("M-45 -64L-39 -64L-39 -24L-45 -24ZM-59 -47L-25 -47L-25 -41L-59 -41Z", tint(colour, 0.5)),
  paper(oval(-42, -44, 7, 8), rim),
]

/**
 * A job id goes before known words, and the hash serves names with neither. Only exactly placed
 * ids count: "job_" must open the name or follow an underscore, and the first four digits after it
 * are used.
 */
function dressOf(name: string): Dress {
  const job = /(?:^|_)job_(\d{4})/.exec(name)
  if (job) return jobClothes(job[1]!)
  const words = wordsOf(name)
  const known = dresses.find(([meanings]) => words.some(word => meanings.split(" ").includes(word)))
  // This is the object of the table itself, shared by everyone with such a name, so it must not be
  // changed.
  if (known) return known[1]
  // Each trait reads the hash from a different bit on, so people with the same cloth can differ in
  // the rest. The unsigned shift keeps the number from being negative, which the index of the skin
  // relies on. With a seed of 5000, `seed >>> 8` is 19 and `seed >>> 12` is 1, so there is a cape.
  // With 4000 the latter is 0 and there is none.
  const seed = hash(name)
  return {
    cloth: pick(dyes.slice(1), seed),
    hair: pick(hairs, seed >>> 4),
    skin: (seed >>> 8) % skins.length,
    weapon: pick(["broadsword", "sharp-axe", "wood-stick", "plain-dagger"], seed >>> 10),
    cape: (seed >>> 12) % 2 ? pick(dyes, seed >>> 14) : null,
  }
}

/**
 * The word must stand between underscores, at an end of the name or before a digit. "girl2"
 * counts, but the last letter of "wolf" does not.
 */
const isFemale = (name: string) => /(^|_)(f|w|nv|girl|woman|female|lady|queen|princess|witch|bride)(_|\d|$)/i.test(name)

const back = "M-46 -120C-56 -184 54 -186 46 -120C50 -98 52 -80 42 -62C24 -56 -26 -56 -40 -62C-54 -80 -50 -98 -46 -120Z"
const fringe =
  "M-44 -112C-52 -182 50 -184 44 -122C36 -128 28 -140 22 -150C8 -134 -14 -128 -28 -126C-32 -118 -34 -108 -36 -96C-42 -98 -44 -104 -44 -112Z"
const cap =
  "M-42 -118C-48 -178 46 -180 43 -126C30 -128 26 -146 8 -148C-6 -136 -28 -138 -32 -110C-40 -106 -42 -112 -42 -118Z"
const shine = "M-28 -142C-24 -158 -10 -166 6 -166C-4 -160 -14 -152 -18 -140Z"

/**
 * Returns front and back together, so that a change of skin recolours both. The male tuft starts
 * at y -156, inside the outline of the cap, and is drawn first so that the cap covers its root.
 */
function hairOf(colour: string, female: boolean): Record<"hair" | "hairBack", Piece> {
  const tuft = "M0 -156C4 -167 13 -172 23 -169C17 -166 14 -162 13 -156Z"
  return {
    hairBack: female
      ? [paper(back, shade(colour, 0.8))]
      : [paper("M-44 -124C-46 -166 -6 -172 -6 -140L-18 -96C-34 -92 -44 -104 -44 -124Z", shade(colour, 0.8))],
    hair: [
      ...(female ? [] : [paper(tuft, colour)]),
      paper(female ? fringe : cap, colour),
      mark(shine, tint(colour, 0.22)),
    ],
  }
}

/**
 * Brows and beard share the slot of the mouth, because the eyes have a joint of their own that
 * squeezes them in a blink and would squash anything drawn with them. The beard has the hair
 * colour of the dress and keeps it when the hair skin changes, since skins replace only `hair` and
 * `hairBack`.
 */
function faceOf({ skin = 0, angry, beard, hair = hairs[0] }: Dress, female: boolean): DollSlot[] {
  const tone = skins[skin]!
  // The inner ends are lower than the outer ones, which makes the frown. Without anger the text is
  // empty and no brows are drawn.
  const brow = angry ? "M0 -134L13 -128M36 -133L24 -128" : ""
  return [
    {
      name: "head",
      piece: [
        paper("M-38 -126C-38 -168 38 -168 38 -126C38 -96 22 -83 0 -83C-22 -83 -38 -96 -38 -126Z", tone),
        mark(oval(-4, -104, 7, 5.5), "#FF9C8A99"),
        mark(oval(33, -105, 4.5, 5), "#FF9C8A99"),
      ],
    },
    {
      name: "eyes",
      piece: [
        mark(`${oval(8, -118, 4.8, 7.2)}${oval(27, -118, 4.2, 7.2)}`, papers.ink),
        mark(`${oval(9.5, -121, 1.6, 2.2)}${oval(28.3, -121, 1.4, 2.2)}`, "#FFFFFFCC"),
        ...(female ? [pen("M4 -121L-1 -122.5M30.5 -121L34 -122.5", papers.ink, 2.4)] : []),
      ],
    },
    {
      name: "mouth",
      bone: "head",
      piece: [
        ...(brow ? [pen(brow, papers.ink, 3.4)] : []),
        ...(beard && !female
          ? [paper("M-8 -106C0 -98 30 -98 38 -110C38 -88 24 -74 12 -74C-2 -76 -8 -90 -8 -106Z", hair)]
          : []),
        pen(angry ? "M13 -99C16 -102 21 -102 24 -99" : "M13 -103C16 -98.5 21 -98.5 24 -103", papers.ink, 3),
      ],
    },
  ]
}

function bodyOf({ cloth, leather = brown, robe, armour, fur, trim = shade(cloth, 0.78) }: Dress): Piece {
  // A robe reaches down to y -7 and covers most of the legs, a tunic ends at -19. The lower edge
  // of the hem repeats that of the skirt, so the two have to be changed together.
  const skirt = robe
    ? "M-22 -85C-30 -52 -36 -24 -38 -7C-22 -1 22 -1 38 -7C36 -24 30 -52 22 -85Z"
    : "M-24 -85C-30 -50 -30 -28 -30 -19C-14 -14 14 -14 30 -19C30 -28 30 -50 24 -85Z"
  const hem = robe
    ? "M-37 -15C-20 -8 20 -8 37 -15L38 -7C22 -1 -22 -1 -38 -7Z"
    : "M-30 -27C-14 -21 14 -21 30 -27L30 -19C14 -14 -14 -14 -30 -19Z"
  // Later pieces cover earlier ones: the fur lies over the breastplate, and the belt hides the
  // plate's lower edge at y -48.
  return [
    paper(skirt, cloth),
    mark(hem, trim),
    mark("M2 -85L23 -85C27 -66 28 -56 29 -47L8 -47C6 -60 4 -72 2 -85Z", tint(cloth, 0.14)),
    ...(armour
      ? [
          paper("M-26 -86C-10 -80 14 -80 27 -86C32 -70 26 -52 2 -48C-20 -52 -30 -68 -26 -86Z", "#C6D0E0"),
          mark("M2 -82L2 -48C26 -52 32 -70 27 -86C18 -82 10 -82 2 -82Z", "#AEBBD0"),
        ]
      : []),
    ...(fur
      ? [
          paper(
            "M-27 -90L29 -90L36 -78L27 -76L26 -66L16 -70L10 -62L2 -69L-6 -62L-13 -70L-24 -66L-25 -76L-35 -78Z",
            "#F0DDBE",
          ),
        ]
      : []),
    paper("M-28 -47C-10 -43 12 -43 29 -47L29 -37C12 -33 -10 -33 -29 -37Z", leather),
    paper("M-1 -47L13 -47L13 -33L-1 -33Z", robe ? papers.danger : papers.gold),
    mark("M3 -43L9 -43L9 -37L3 -37Z", robe ? tint(papers.danger, 0.5) : shade(papers.gold, 0.75)),
  ]
}

/**
 * `x` has to be that of the leg's joint, -12 or 13. The boot extends 17 to the right but 10 to the
 * left, as the figure faces right. Under a robe the boots are brown, and the leather colours only
 * the belt.
 */
function legOf(x: number, { leather = brown, armour, robe }: Dress): Piece {
  const boot = armour ? "#8FA3BD" : shade(robe ? brown : leather, 0.72)
  return [
    paper(`M${x - 9} -27L${x + 9} -27L${x + 9} -8L${x - 9} -8Z`, papers.ink),
    paper(`M${x - 10} -14L${x + 10} -14C${x + 11} -8 ${x + 17} -8 ${x + 17} 0L${x - 10} 0Z`, boot),
  ]
}
