/*
 * Turns the name of a piece of equipment into pieces cut from paths, for figures and for still
 * pictures. `gearOf` first sorts out names that show nothing, then tries masks, hats and weapons
 * in this order; a design with exactly that name wins over words found in the name. Weapons are
 * functions of two colours, so that one shape serves many rows, while masks are finished pieces.
 * `gearPortrait` takes the result of `gearOf` and rearranges it for a small picture. Within a
 * piece, later cuts cover earlier ones, and up is negative y.
 */
import { dyes, papers, shade, tint } from "../colours"
import { hash, pick } from "../names"
import { boxOf, mapPoints, mark, mirror, oval, type Piece, paper, pen, turn, withMirrored } from "./cuts"

/**
 * Equipment of figures, by the slots of a person. Weapons are drawn upright with the grip at the origin; hats and masks
 * are drawn for a head whose neck is at 0, -86.
 */
interface Gear {
  /**
   * Weapons fill `Qx_j_wuqi`, masks `Qx_j_mianju`, and hats `Qx_j_maozi`, some with a second piece
   * in `Qx_j_maozi2` behind the head. An empty record means that there is nothing to draw.
   */
  slots: Record<string, Piece>
  /** Degrees by which a weapon leans forward in the hand. */
  lean?: number
}

/**
 * Also the blade colour of weapons that have no row in the table.
 */
const steel = "#DCE6F2"
/**
 * Shafts keep this colour whatever a row says, because rows only supply `blade` and `accent`.
 */
const wood = "#A9744F"
/** The colour of bowstrings, visible on paper and in front of landscapes. */
const string = "#A3927C"
const dark = "#6B4630"

/**
 * `length` is how far the handle reaches above the origin; its lower end stays at 14. `grip(12)`
 * spans -12 to 14, and the sword's blade starts at exactly -12, so the two must change together
 * unless the guard hides the gap.
 */
const grip = (length: number) => [
  paper(`M-3.5 ${-length}L3.5 ${-length}L3.5 14L-3.5 14Z`, dark),
  mark(`M-3.5 -4L3.5 -8L3.5 -4L-3.5 0ZM-3.5 5L3.5 1L3.5 5L-3.5 9Z`, shade(dark, 0.75)),
]
/**
 * Unlike `grip`, this takes coordinates, so `top` is negative. The axes pass 22 as `bottom` for a
 * shorter shaft.
 */
const pole = (top: number, bottom = 42) => [
  paper(`M-3.5 ${top}L3.5 ${top}L3.5 ${bottom}L-3.5 ${bottom}Z`, wood),
  mark(`M-3.5 ${top}L-1 ${top}L-1 ${bottom}L-3.5 ${bottom}Z`, shade(wood, 0.82)),
]
/** Returns a round, shiny stone. */
export const gem = (x: number, y: number, size: number, colour: string) => [
  paper(oval(x, y, size), colour),
  mark(oval(x - size * 0.3, y - size * 0.35, size * 0.3), tint(colour, 0.7)),
]

/** Weapons. Each function takes the colours of the material and the accent. */
const weapons: Record<string, (blade: string, accent: string) => Piece> = {
  // Takes only the first colour, so the accent in its row has no effect.
  stick: blade => [
    paper("M-4 16L-5 -30L-3 -64L4 -66L4 -34L8 -44L12 -42L5 -24L4 16Z", blade),
    mark("M-3 -58L-1 -58L-1 8L-3 8Z", shade(blade, 0.8)),
  ],
  // Each height gives a pair of studs, the right one 6 lower than the left: -28 on the left goes
  // with -22 on the right. The staggering makes three heights look like six separate rows.
  club: (blade, accent) => [
    ...grip(10),
    paper("M-4 -8L-11 -62C-12 -76 12 -76 11 -62L4 -8Z", blade),
    ...[-28, -44, -60].flatMap(y => [mark(oval(-5, y, 2.6), accent), mark(oval(6, y + 6, 2.6), accent)]),
  ],
  // The shaft is `wood`, the end caps take the accent, and `blade` only colours the narrow bands.
  // The bands must come after the caps, since they lie within them.
  bo: (blade, accent) => [
    paper("M-5 -96L5 -96L5 42L-5 42Z", wood),
    mark("M-5 -96L-1 -96L-1 42L-5 42Z", tint(wood, 0.25)),
    paper("M-7 -100L7 -100L7 -74L-7 -74ZM-7 20L7 20L7 44L-7 44Z", accent),
    mark("M-7 -92L7 -92L7 -87L-7 -87ZM-7 28L7 28L7 33L-7 33Z", blade),
  ],
  // The shaft runs up to -70 although the head begins at -54, so the joint is hidden behind the
  // head. The accent collar from -58 to -49 covers the transition.
  spear: (blade, accent) => [
    ...pole(-70),
    paper(
      "M-5 -54C-20 -56 -26 -74 -24 -98L-14 -80C-13 -72 -10 -68 -5 -67L-6 -88L0 -110L6 -88L5 -67C10 -68 13 -72 14 -80L24 -98C26 -74 20 -56 5 -54Z",
      blade,
    ),
    paper("M-8 -58L8 -58L8 -49L-8 -49Z", accent),
  ],
  // The fallback shape for names without a known word. The darker half starts at x = 0 and reuses
  // the blade's right edge.
  sword: (blade, accent) => [
    ...grip(12),
    paper("M-7 -12L-7 -76L0 -90L7 -76L7 -12Z", blade),
    mark("M0 -90L7 -76L7 -12L0 -12Z", shade(blade, 0.88)),
    paper("M-16 -16C-8 -13 8 -13 16 -16L16 -8C8 -6 -8 -6 -16 -8Z", accent),
    mark(oval(0, 15, 5), accent),
  ],
  // The shade repeats the right edge of the blade, `C10 -70 5 -40 5 -12`, point for point. If one
  // path changes, the other must follow, or the shade sticks out of the blade. The same holds for
  // `kris` and `bone`.
  katana: (blade, accent) => [
    ...grip(12),
    paper("M-5 -12C-6 -44 -2 -74 14 -98C10 -70 5 -40 5 -12Z", blade),
    mark("M1 -12C0 -44 4 -72 14 -98C10 -70 5 -40 5 -12Z", shade(blade, 0.86)),
    paper(oval(0, -11, 10, 4), accent),
  ],
  // The stone is sky blue in every row; only the blade, its stripe and the wings follow the row.
  wingedSword: (blade, accent) => [
    ...grip(12),
    paper("M-7 -12L-9 -70L0 -92L9 -70L7 -12Z", blade),
    mark("M-2 -20L-2 -70L2 -70L2 -20Z", accent),
    paper("M0 -6C-14 -4 -24 -12 -30 -24C-20 -20 -10 -20 0 -16C10 -20 20 -20 30 -24C24 -12 14 -4 0 -6Z", accent),
    ...gem(0, -12, 5, papers.sky),
  ],
  // The head lies on the right of the shaft only. The accent band is 10 wide against 7 for the
  // shaft, and is drawn last, so that it seems to tie the head on.
  axe: (blade, accent) => [
    ...pole(-78, 22),
    paper("M2 -76C20 -86 34 -82 40 -74C34 -64 34 -50 40 -40C28 -34 14 -38 2 -46Z", blade),
    mark("M32 -80L40 -74C34 -64 34 -50 40 -40L32 -38C27 -50 27 -66 32 -80Z", tint(blade, 0.5)),
    mark("M-5 -72L5 -72L5 -50L-5 -50Z", accent),
  ],
  // The outline narrows to y -70 and -50 at the centre, and the stone with radius 7 sits in the
  // middle of that waist at -60.
  doubleAxe: (blade, accent) => [
    ...pole(-80, 22),
    paper(
      "M0 -70C18 -84 28 -82 34 -76C28 -64 28 -54 34 -42C24 -38 14 -40 0 -50C-14 -40 -24 -38 -34 -42C-28 -54 -28 -64 -34 -76C-28 -82 -18 -84 0 -70Z",
      blade,
    ),
    ...gem(0, -60, 7, accent),
  ],
  // The string comes first so that the limbs cover its ends. Everything is balanced around y = 0,
  // where the hand holds it, which is why `leans` gives 0 for this shape.
  bow: (blade, accent) => [
    pen("M-4 -50L-18 0L-4 50", string, 2),
    paper("M-8 -56C14 -44 18 -20 4 -4L4 4C18 20 14 44 -8 56C2 36 4 18 -4 5L-4 -5C4 -18 2 -36 -8 -56Z", blade),
    mark("M-4 -9L6 -9L6 9L-4 9Z", accent),
  ],
  // It points to the right, with the string drawn back to x = -8. The accent block from -10 to 0
  // comes last and hides the tip of the string.
  crossbow: (blade, accent) => [
    pen("M24 -34L-8 0L24 34", string, 2),
    paper("M-26 -5L30 -5L30 5L-26 5Z", wood),
    paper("M20 -38C34 -24 38 -10 30 0C38 10 34 24 20 38C26 22 27 10 22 0C27 -10 26 -22 20 -38Z", blade),
    mark("M-10 -5L0 -5L0 5L-10 5Z", accent),
  ],
  // The stone at 4, -82 sits inside the curl, and is added last so that it overlaps the inner
  // edge.
  staff: (blade, accent) => [
    ...pole(-66),
    paper("M-7 -60C-30 -70 -28 -104 -2 -108C14 -108 24 -100 24 -90C16 -98 4 -100 -4 -96C-16 -88 -12 -72 7 -62Z", blade),
    ...gem(4, -82, 13, accent),
  ],
  // The roles of the colours differ from most weapons: the accent fills the large crystal, and
  // `blade` the cradle that holds it. The cradle is drawn last, in front of the crystal's lower
  // end.
  crystalStaff: (blade, accent) => [
    ...pole(-62),
    paper("M0 -118L17 -92L9 -58L-9 -58L-17 -92Z", accent),
    mark("M0 -118L-4 -92L-9 -58L-17 -92Z", tint(accent, 0.5)),
    paper("M-20 -78C-18 -62 -8 -52 0 -50C8 -52 18 -62 20 -78C12 -70 6 -66 0 -66C-6 -66 -12 -70 -20 -78Z", blade),
  ],
  // Only the right wing is written out. Its path starts and ends at x = 0, so the mirrored half
  // joins it without a gap.
  wingedStaff: (blade, accent) => [
    ...pole(-66),
    paper(
      withMirrored(
        "M0 -58C18 -54 44 -64 52 -106C44 -100 39 -97 35 -88C33 -95 28 -94 25 -84C21 -89 15 -86 12 -76C8 -78 4 -76 0 -70Z",
      ),
      blade,
    ),
    ...gem(0, -84, 13, accent),
  ],
  // Here `blade` colours the handle and the accent the star. `moonWand` and `sun` have the same
  // handle.
  wand: (blade, accent) => [
    paper("M-3 14L-2.5 -46L2.5 -46L3 14Z", blade),
    paper("M0 -78L5 -64L20 -63L8 -54L12 -40L0 -48L-12 -40L-8 -54L-20 -63L-5 -64Z", accent),
    mark("M0 -72L3 -62L-2 -56L-6 -61Z", tint(accent, 0.6)),
  ],
  moonWand: (blade, accent) => [
    paper("M-3 14L-2.5 -46L2.5 -46L3 14Z", blade),
    paper("M4 -84C-18 -82 -22 -50 2 -44C16 -42 24 -52 24 -60C14 -50 -2 -56 2 -70C4 -76 8 -80 4 -84Z", accent),
  ],
  // The grip ends at -6 and the blade begins at -8. The guard from -11 to -5 covers this gap, so
  // it has to stay after both.
  dagger: (blade, accent) => [
    ...grip(6),
    paper("M-6 -8L-6 -34L0 -50L6 -34L6 -8Z", blade),
    mark("M0 -50L6 -34L6 -8L0 -8Z", shade(blade, 0.86)),
    paper("M-11 -11L11 -11L11 -5L-11 -5Z", accent),
  ],
  // The ring is drawn before the grip, whose lower end at 14 reaches its centre and covers its
  // upper part.
  thrown: (blade, accent) => [
    pen(oval(0, 14, 6), accent, 4),
    ...grip(4),
    paper("M-4 -6L-12 -32L0 -62L12 -32L4 -6Z", blade),
    mark("M0 -62L12 -32L4 -6L0 -6Z", shade(blade, 0.84)),
  ],
  stiletto: (blade, accent) => [
    ...grip(6),
    paper("M-4 -8L-3 -54L0 -68L3 -54L4 -8Z", blade),
    paper("M-15 -12C-8 -9 8 -9 15 -12L13 -4C6 -2 -6 -2 -13 -4Z", accent),
    ...gem(0, 14, 5, accent),
  ],
  kris: (blade, accent) => [
    ...grip(6),
    paper("M-7 -8C-14 -18 -1 -24 -8 -35C-12 -44 -3 -48 0 -62C6 -48 12 -42 8 -33C2 -22 14 -17 7 -8Z", blade),
    mark("M0 -62C6 -48 12 -42 8 -33C2 -22 14 -17 7 -8L1 -8C6 -18 -3 -24 2 -34C5 -42 0 -48 0 -62Z", shade(blade, 0.84)),
    paper("M-14 -14L14 -14L10 -5L-10 -5Z", accent),
  ],
  bone: (blade, accent) => [
    ...grip(6),
    paper("M-8 -8C-13 -30 -8 -54 16 -66C9 -48 14 -26 8 -8Z", blade),
    mark("M16 -66C9 -48 14 -26 8 -8L2 -8C6 -28 4 -48 16 -66Z", shade(blade, 0.84)),
    paper(oval(-9, -8, 6) + oval(9, -8, 6), accent),
  ],
  // The outline alternates between eight long points and eight notches around 0, -66, which is
  // also the centre of the stone.
  sun: (blade, accent) => [
    paper("M-3 14L-2.5 -46L2.5 -46L3 14Z", blade),
    paper(
      "M0 -94L6 -80L20 -86L15 -72L29 -66L15 -60L20 -46L6 -52L0 -38L-6 -52L-20 -46L-15 -60L-29 -66L-15 -72L-20 -86L-6 -80Z",
      accent,
    ),
    ...gem(0, -66, 11, blade),
  ],
  // The flame has two layers: the accent outside and `blade` inside. A row should therefore give
  // the lighter colour first, as `torch` does.
  torch: (blade, accent) => [
    paper("M-5 20L-8 -44L8 -44L5 20Z", wood),
    paper("M-13 -52C-8 -48 8 -48 13 -52L10 -38L-10 -38Z", "#6F7488"),
    paper(
      "M-14 -50C-24 -72 -10 -80 -12 -102C2 -94 6 -84 6 -78C12 -82 12 -88 10 -94C26 -78 24 -60 14 -50C6 -46 -6 -46 -14 -50Z",
      accent,
    ),
    mark("M-7 -50C-13 -64 -3 -70 -3 -84C8 -74 12 -62 7 -50C2 -48 -3 -48 -7 -50Z", blade),
  ],
  // The inner oval is centred on x = 0, so mirroring leaves it in place but reverses its
  // direction. Under the nonzero fill rule this makes it a hole in the outer oval instead of more
  // filled area.
  ring: (blade, accent) => [
    paper(`${oval(0, -24, 28)}${mirror(oval(0, -24, 17))}`, blade),
    paper(
      "M-4 -56C-14 -66 -2 -72 -4 -82C10 -76 14 -64 4 -54ZM26 -36C36 -44 36 -32 46 -34C44 -20 34 -16 26 -22Z",
      accent,
    ),
  ],
  goblet: (blade, accent) => [
    paper("M-13 -36L13 -36C14 -18 8 -10 3 -8L3 6L10 11L-10 11L-3 6L-3 -8C-8 -10 -14 -18 -13 -36Z", blade),
    mark(oval(0, -35, 12, 4), accent),
    mark("M-9 -29L-5 -29C-5 -20 -3 -15 0 -12C-6 -14 -9 -20 -9 -29Z", tint(blade, 0.6)),
  ],
  // The three claws are closed shapes in one path, so they share a single cut. The accent band
  // from -6 to 8 hides their flat ends at -2.
  claws: (blade, accent) => [
    paper(
      "M-10 -2C-16 -24 -14 -42 0 -56C-4 -38 -4 -20 -1 -2ZM-1 -2C-4 -26 0 -44 14 -56C8 -38 8 -20 9 -2ZM8 -2C8 -24 14 -38 28 -46C20 -32 18 -16 17 -2Z",
      blade,
    ),
    paper("M-13 -6L20 -6L18 8L-11 8Z", accent),
  ],
}

/**
 * The shape must be a key of `weapons`. That record is keyed by plain strings, so the type accepts
 * any text, and a misspelt shape only shows when `gearOf` calls it.
 */
type Row = [shape: keyof typeof weapons, blade: string, accent: string]

/** The weapons of the sample game. Others are chosen by the words in their names. */
const weaponRows: Record<string, Row> = {
  torch: ["torch", "#FFE08A", "#FF7A2B"],
  wingedSword: ["wingedSword", "#FFE9A8", papers.coral],
  axe_storm: ["doubleAxe", papers.sky, papers.gold],
  spear_ice: ["spear", "#C6F0FF", papers.blue],
  staff_fire: ["wingedStaff", papers.orange, papers.danger],
  "wood-stick": ["stick", "#B98556", wood],
  bo: ["bo", papers.gold, papers.danger],
  "wood-club": ["club", "#A9744F", "#6B4630"],
  "spiked-bat": ["club", "#8E5B45", steel],
  trident: ["spear", papers.gold, papers.teal],
  broadsword: ["sword", steel, papers.gold],
  katana: ["katana", steel, papers.danger],
  "winged-sword": ["wingedSword", steel, "#FFE3A0"],
  "rune-sword": ["wingedSword", "#C9B6EE", papers.go],
  "relic-blade": ["wingedSword", "#FFE08A", papers.coral],
  "bow-arrow": ["bow", "#B98556", papers.go],
  "high-shot": ["bow", papers.go, papers.gold],
  "pocket-bow": ["bow", papers.violet, papers.gold],
  crossbow: ["crossbow", "#8FA3BD", papers.danger],
  "bow-string": ["bow", papers.gold, papers.danger],
  "wizard-staff": ["staff", "#B98556", papers.sky],
  "crystal-wand": ["crystalStaff", "#FFE3A0", papers.pink],
  "bird-scepter": ["wingedStaff", "#FFF1D6", "#4AA5EE"],
  "orb-wand": ["staff", papers.teal, "#FFE08A"],
  "winged-scepter": ["wingedStaff", papers.gold, papers.danger],
  "sharp-axe": ["axe", steel, papers.orange],
  "battle-axe": ["doubleAxe", steel, papers.danger],
  "magic-axe": ["doubleAxe", "#C9B6EE", papers.sky],
  "fire-axe": ["axe", papers.coral, papers.gold],
  "battered-axe": ["doubleAxe", papers.gold, papers.violet],
  "thrown-daggers": ["thrown", steel, papers.go],
  "plain-dagger": ["dagger", steel, "#4AA5EE"],
  stiletto: ["stiletto", "#C9B6EE", papers.violet],
  "sacrificial-dagger": ["kris", "#FF9C8A", papers.danger],
  "bone-knife": ["bone", "#FFF1D6", papers.gold],
  "fairy-wand": ["wand", papers.white, papers.gold],
  "lunar-wand": ["moonWand", papers.violet, "#FFE08A"],
  "fire-ring": ["ring", papers.orange, papers.danger],
  "flame-claws": ["claws", papers.gold, papers.danger],
  goblet: ["goblet", papers.gold, "#E95D6C"],
  "sun-priest": ["sun", papers.coral, "#FFE08A"],
}

/**
 * The first match wins, so the order matters. "crossbow" must precede "bow", which it contains,
 * and the axes precede "bat", so that a name with "battle" and "axe" gives an axe. The lookahead
 * after "fu" keeps words such as "fury" from counting as axes.
 */
const shapeOfWord: [RegExp, keyof typeof weapons][] = [
  [/claw|zhua|fist|glove/, "claws"],
  [/crossbow|gun|qiang/, "crossbow"],
  [/bow|gong/, "bow"],
  [/axe|fu(?![a-z])|hammer|chui/, "axe"],
  [/dagger|knife|bishou|thorn/, "dagger"],
  [/staff|scepter|sceptre|zhang|rod/, "staff"],
  [/wand|priest|mozhang/, "wand"],
  [/spear|lance|trident|mao/, "spear"],
  [/club|bat|stick|bang/, "club"],
  [/katana|sabre|saber|dao/, "katana"],
]

/** Returns the equipment for the last part of a table row's path. Unknown names give a weapon. */
export function gearOf(name: string, accent: string = pick(dyes, hash(name))): Gear {
  // This must come first: "plain-face" contains "face" and would otherwise get a mask, and "bare"
  // would end up as a sword.
  if (/^(plain-face|hair-strands|bare)/.test(name)) return { slots: {} }
  // Masks ignore the accent. An unlisted name gets one of the designs by its hash, so the choice
  // depends on the name alone.
  if (name in masks || /mask|face|mianju/.test(name))
    return { slots: { Qx_j_mianju: masks[name] ?? pick(Object.values(masks), hash(name)) } }
  // Runs before the weapons, so that "bowl" is a hat and not a bow. Names such as "barbute",
  // "feather" and "band" contain none of these words and are found through the table only.
  if (name in hats || /hat|helm|crown|hood|cap|maozi|toushi|head|bowl/.test(name))
    return { slots: (hats[name] ?? pick(Object.values(hats), hash(name)))(accent) }
  // Reads a single digit that counts from 1: "claws-1" passes index 0 to `pick`, and "claws-3"
  // index 2.
  const claws = /^claws-(\d)/.exec(name)
  // Numbered claws bypass the table and have ink as trim, whatever accent was passed. Rows bring
  // both of their colours as well, so `accent` only reaches weapons that are found by a word or
  // fall back to a sword.
  const [shape, blade, trim] = claws
    ? ([
        "claws",
        pick([papers.white, "#FFE08A", papers.orange, papers.danger], Number(claws[1]) - 1),
        papers.ink,
      ] as Row)
    : (weaponRows[name] ?? [shapeOfWord.find(([word]) => word.test(name))?.[1] ?? "sword", steel, accent])
  // The `??` keeps the 0 of bows, which `gearPortrait` relies on to recognise upright weapons.
  // Shapes that `leans` doesn't list, such as swords and axes, get 38.
  return { slots: { Qx_j_wuqi: weapons[shape]!(blade, trim) }, lean: leans[shape] ?? 38 }
}

/** The dark inside of an empty helmet. */
const hollow = paper("M-36 -126C-36 -160 40 -160 40 -126C40 -104 24 -90 0 -90C-22 -90 -36 -104 -36 -126Z", "#54456B")

/** Returns equipment as a still picture. Weapons lie diagonally with a short shaft, to be legible when small. */
export function gearPortrait(name: string): Piece {
  // No accent is passed, so an unlisted item is coloured by its name.
  const { slots, lean } = gearOf(name)
  const { Qx_j_wuqi: weapon, Qx_j_maozi2: behind = [], Qx_j_maozi: hat = [], Qx_j_mianju: mask = [] } = slots
  // From back to front. No head fills the opening of a helmet here, so the dark inside goes
  // between the back piece and the helmet. "barbute" is named because it lacks "helm". Names
  // without equipment give an empty piece.
  if (!weapon) return [...behind, ...(/helm|barbute/.test(name) ? [hollow] : []), ...hat, ...mask]
  // Bows are upright and extend equally up and down from the grip.
  if (!lean) return turn(weapon, name === "crossbow" ? -45 : 45)
  // Slim weapons are widened, but not lengthened. A sword is 32 wide at its guard and grows to
  // about 43, while a double axe with 68 stays as it is.
  const stronger = boxOf(weapon).width < 50 ? 1.35 : 1
  // Points below 22 are moved up to 22 rather than removed, so paths stay closed: a shaft that
  // ends at 42 now ends at 22. This has to happen before turning, while y still runs along the
  // shaft.
  const short = weapon.map(cut => ({ ...cut, d: mapPoints(cut.d, (x, y) => [x * stronger, Math.min(y, 22)]) }))
  return turn(short, 45)
}

/**
 * The figures of equipment create a joint for each of these slots. `gearOf` supplies no piece for
 * the two `toushi` slots, which stay empty there.
 */
export const headSlots = ["Qx_j_toushi1", "Qx_j_toushi2", "Qx_j_maozi", "Qx_j_maozi2", "Qx_j_mianju"]

/**
 * For hats that lie entirely in front of the head.
 */
const head = (piece: Piece): Record<string, Piece> => ({ Qx_j_maozi: piece })
/**
 * The outline leaves out the area right of x = -6 and below about -131, where the face shows. The
 * crest is added last and covers the top of the shell.
 */
const helm = (colour: string, crest: string): Piece => [
  paper(
    "M-47 -112C-54 -192 54 -192 47 -112C47 -98 40 -90 34 -88L34 -131L-4 -133L-6 -104L-10 -94C-24 -86 -44 -92 -47 -112Z",
    colour,
  ),
  mark("M-47 -139L47 -139L47 -131L-47 -131Z", shade(colour, 0.84)),
  mark("M-30 -148C-24 -164 -8 -171 4 -171C-8 -163 -16 -152 -20 -140Z", tint(colour, 0.5)),
  paper("M-26 -162C-20 -194 28 -196 40 -160C22 -172 -6 -174 -26 -162Z", crest),
]

/**
 * Only `hood`, `feather` and `band` use the colour; the others have fixed colours and ignore the
 * argument. Parts that belong behind the head go into `Qx_j_maozi2`, since a single piece can't be
 * both behind and in front of it.
 */
const hats: Record<string, (colour: string) => Record<string, Piece>> = {
  "visored-helm": () =>
    head([
      ...helm("#B9C4D6", papers.danger),
      paper("M-6 -130L48 -126L44 -94C30 -88 8 -90 -4 -98Z", "#A3B0C6"),
      mark("M6 -118L42 -115L42 -110L6 -112Z", papers.ink),
      mark("M14 -104L18 -104L18 -98L14 -98ZM24 -104L28 -104L28 -98L24 -98ZM34 -103L38 -103L38 -97L34 -97Z", papers.ink),
    ]),
  "pointy-hat": () =>
    head([
      paper("M-34 -138C-26 -176 -22 -204 -40 -226C-4 -218 26 -186 36 -138Z", "#6E55B5"),
      mark("M-34 -138C-32 -146 -30 -154 -28 -160C-8 -152 16 -152 30 -158C34 -150 35 -144 36 -138Z", papers.gold),
      mark("M2 -186L5 -179L12 -178L7 -173L8 -166L2 -170L-4 -166L-3 -173L-8 -178L-1 -179Z", "#FFE08A"),
      paper("M-62 -134C-40 -150 40 -152 64 -136C50 -122 -46 -120 -62 -134Z", "#7E63CB"),
    ]),
  "graduate-cap": () =>
    head([
      paper("M-40 -146C-38 -122 38 -122 40 -146L34 -168L-34 -168Z", papers.ink),
      paper("M-60 -164L2 -188L62 -164L0 -142Z", "#4B3D63"),
      pen("M2 -166L50 -156L50 -128", papers.gold, 4),
      paper("M44 -130L56 -130L58 -108L42 -108Z", papers.gold),
    ]),
  "crested-helmet": () => ({
    Qx_j_maozi2: [paper("M-8 -182C-60 -190 -76 -140 -60 -96C-50 -120 -40 -140 -14 -150Z", papers.danger)],
    Qx_j_maozi: [
      ...helm(papers.gold, "#E5A62B"),
      paper("M-34 -162C-16 -190 26 -192 38 -158C20 -172 -12 -174 -34 -162Z", papers.danger),
    ],
  }),
  "horned-helm": () =>
    head([
      paper(
        "M-38 -150C-62 -150 -76 -172 -70 -198C-58 -182 -44 -176 -28 -172ZM38 -150C62 -150 76 -172 70 -198C58 -182 44 -176 28 -172Z",
        "#FFF1D6",
      ),
      ...helm("#8C93A8", "#6F7488"),
    ]),
  "winged-helm": () =>
    head([
      ...helm("#B9C4D6", papers.blue),
      paper(
        "M-34 -132C-58 -138 -76 -160 -80 -192C-68 -184 -60 -182 -54 -174C-52 -182 -46 -180 -42 -170C-34 -170 -22 -160 -18 -146Z",
        papers.white,
      ),
      mark("M-34 -136C-50 -142 -62 -156 -68 -174C-54 -164 -40 -156 -28 -146Z", "#D9E2F0"),
    ]),
  "flame-crown": () =>
    head([
      paper(
        "M-40 -140C-52 -160 -44 -176 -46 -190C-34 -184 -30 -176 -28 -168C-24 -186 -10 -192 -6 -214C8 -202 12 -186 10 -174C18 -180 22 -188 22 -196C36 -184 34 -170 32 -164C38 -168 42 -174 44 -180C52 -162 46 -150 40 -140C20 -132 -18 -132 -40 -140Z",
        "#FF7A2B",
      ),
      mark(
        "M-30 -142C-36 -156 -30 -164 -30 -172C-20 -164 -16 -158 -12 -160C-8 -172 -2 -178 -2 -190C8 -176 4 -164 10 -160C18 -164 22 -172 24 -178C30 -164 32 -152 30 -142C14 -136 -14 -136 -30 -142Z",
        papers.gold,
      ),
      paper("M-42 -146C-16 -136 20 -138 42 -148L42 -136C18 -128 -16 -126 -42 -134Z", "#8C2F2A"),
      ...gem(6, -138, 5, papers.gold),
    ]),
  barbute: () => head(helm("#6F7FA3", papers.sky)),
  // The darker rim repeats the lower edge of the crown, so both paths must change together.
  crown: () =>
    head([
      paper("M-36 -140L-44 -182L-22 -164L0 -192L22 -164L44 -182L38 -140C20 -132 -18 -132 -36 -140Z", papers.gold),
      mark("M-36 -140L-38 -150C-16 -142 18 -142 40 -150L38 -140C20 -132 -18 -132 -36 -140Z", "#E5A62B"),
      ...gem(0, -154, 6, papers.danger),
      ...gem(-24, -156, 4, papers.sky),
      ...gem(24, -156, 4, papers.sky),
    ]),
  // The front piece leaves the face open on the right, and the darker back piece shows through as
  // the lining.
  hood: colour => ({
    Qx_j_maozi2: [
      paper("M-48 -112C-58 -190 48 -196 48 -124C48 -96 30 -82 0 -80C-30 -80 -46 -92 -48 -112Z", shade(colour, 0.7)),
    ],
    Qx_j_maozi: [
      paper(
        "M-50 -106C-62 -196 52 -200 48 -128C40 -150 20 -158 2 -154C-20 -150 -26 -128 -20 -92C-34 -88 -48 -94 -50 -106Z",
        colour,
      ),
      mark("M-40 -120C-42 -150 -24 -172 -4 -174C-24 -162 -32 -142 -32 -118Z", tint(colour, 0.25)),
    ],
  }),
  // The feather is in the back slot, so that the hat covers its lower end.
  feather: colour => ({
    Qx_j_maozi2: [paper("M-20 -150C-50 -176 -62 -204 -58 -222C-34 -210 -12 -186 -4 -156Z", papers.danger)],
    Qx_j_maozi: [
      paper("M-52 -134C-42 -182 28 -198 40 -146C50 -142 62 -138 66 -130C40 -128 -20 -124 -52 -134Z", colour),
      mark("M-47 -143C-20 -136 20 -138 41 -145L44 -139C20 -132 -20 -130 -50 -136Z", shade(colour, 0.75)),
    ],
  }),
  "bridal-hat": () => ({
    Qx_j_maozi2: [
      paper("M-40 -150C-66 -120 -70 -60 -60 -22C-40 -14 -20 -16 -4 -24C6 -60 10 -120 20 -158Z", "#FFFFFF"),
      mark("M-46 -132C-60 -100 -62 -60 -56 -24L-46 -20C-50 -60 -46 -100 -34 -140Z", "#F3E6EE"),
    ],
    Qx_j_maozi: [-42, -26, -9, 9, 26, 41].flatMap((x, i) => {
      // Places the flowers on an arc that drops towards the sides: x = 9 gives about -157, and x =
      // -42 about -138. The three colours repeat along the row.
      const y = -158 + (x * x) / 90
      return [paper(oval(x, y, 10), ["#FFFFFF", "#F78DA7", "#FFB061"][i % 3]!), mark(oval(x, y, 3.6), "#FFE08A")]
    }),
  }),
  band: colour => ({
    Qx_j_maozi2: [paper("M-34 -130L-66 -116L-58 -108L-70 -98L-32 -118Z", shade(colour, 0.8))],
    Qx_j_maozi: [
      paper("M-43 -138C-14 -130 20 -132 43 -142L43 -128C18 -120 -16 -118 -43 -126Z", colour),
      mark("M-30 -134L-26 -122L-20 -121L-24 -133Z", tint(colour, 0.4)),
    ],
  }),
}

/**
 * Eyes sit near x = 8 and x = 27 at y = -118, right of the neck's axis, because the face is turned
 * to the right. A new mask should keep to these positions to cover the eyes.
 */
const masks: Record<string, Piece> = {
  "carnival-mask": [
    paper(
      "M-8 -132C8 -126 26 -126 44 -134C46 -114 38 -104 26 -106C20 -112 14 -112 8 -106C-6 -102 -12 -114 -8 -132Z",
      papers.pink,
    ),
    mark(`${oval(8, -118, 6, 7)}${oval(27, -118, 5, 7)}`, papers.ink),
    paper("M40 -128C51 -130 58 -136 60 -146C47 -146 38 -139 36 -130Z", papers.gold),
  ],
  "domino-mask": [
    paper("M-10 -126C8 -132 26 -132 42 -127C42 -110 32 -106 22 -111L12 -111C2 -104 -8 -110 -10 -126Z", papers.ink),
    mark(`${oval(8, -118, 6, 6)}${oval(27, -118, 5, 6)}`, papers.white),
    mark(`${oval(9, -118, 3, 4.5)}${oval(28, -118, 3, 4.5)}`, papers.ink),
  ],
  "totem-mask": [
    pen("M-46 -122L-8 -126", dark, 4),
    paper("M-12 -142L42 -142L42 -104L32 -83L3 -83L-11 -104Z", papers.white),
    paper("M-8 -142L42 -142L40 -106L30 -88L6 -88L-6 -106Z", "#C9743A"),
    mark("M-8 -142L42 -142L41 -132L-7 -132Z", papers.teal),
    mark(`${oval(8, -118, 7, 5)}${oval(28, -118, 6, 5)}`, papers.white),
    mark(`${oval(9, -118, 3, 4)}${oval(29, -118, 3, 4)}`, papers.ink),
    mark("M6 -102L30 -102L26 -95L22 -100L18 -94L14 -100L10 -95Z", papers.white),
  ],
  "duality-mask": [
    paper("M-8 -136C10 -144 28 -144 42 -136C44 -108 32 -90 18 -88C2 -90 -10 -108 -8 -136Z", papers.white),
    mark("M18 -142C28 -142 36 -140 42 -136C44 -108 32 -90 18 -88Z", papers.ink),
    mark(oval(8, -118, 4.5, 7), papers.ink),
    mark(oval(27, -118, 4, 7), papers.white),
    pen("M8 -102C12 -98 15 -97 18 -97", papers.ink),
    pen("M18 -97C22 -97 25 -99 28 -103", papers.white),
  ],
  "mecha-mask": [
    paper("M-10 -134L42 -134L44 -112L34 -92L4 -92L-8 -110Z", "#8FA3BD"),
    paper("M-4 -126L42 -126L40 -112L-2 -112Z", papers.teal),
    mark("M2 -123L20 -123L14 -115L0 -115Z", "#B6F3EC"),
    mark("M8 -104L30 -104L30 -101L8 -101ZM10 -98L28 -98L28 -95L10 -95Z", papers.ink),
  ],
}

/** Degrees by which weapons lean forward. Bows are upright, thrusting weapons point ahead. */
const leans: Record<string, number> = {
  bow: 0,
  crossbow: 0,
  goblet: 0,
  spear: 24,
  bo: 24,
  staff: 14,
  crystalStaff: 14,
  wingedStaff: 14,
  stick: 30,
  ring: 30,
}

/** The names of all equipment with a design of its own. */
export const gearNames: readonly string[] = [weaponRows, hats, masks].flatMap(Object.keys)
