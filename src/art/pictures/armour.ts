/*
 * Builds armour pictures as lists of paper parts, marks and pen lines, ordered from back to front.
 * Each shape is a function of a material and a fineness from 1 to 5, which switches details on and
 * off. The exported map joins them: the position of a name in its list picks both, so "gauntlet",
 * third among the gloves, gets the green material and fineness 3. A list therefore can't be longer
 * than the materials. The map holds functions, so a piece is built only when its entry is called.
 */
import { brown, papers, shade, skins, tint } from "../colours"
import { mark, oval, type Piece, paper, pen, place, turn, withMirrored } from "../rigs/cuts"
import { gem } from "../rigs/gear"

/** Colours of one material of armour. */
interface Material {
  /**
   * Fills the large parts; shade and tint derive the darker and lighter parts from it, so a new
   * material needs no further colours.
   */
  main: string
  /**
   * Edges, bands and extras. At fineness 5 it also colours the gems of shoulders and coat.
   */
  trim: string
}

/** Materials from cardboard to gold. Each is chosen to stand out on the backgrounds of its two qualities. */
const materials: readonly Material[] = [
  { main: "#C08C5C", trim: "#F0D6A8" },
  { main: "#E3E8F2", trim: papers.coral },
  { main: "#5B87CC", trim: "#F4F7FC" },
  { main: "#2FA98C", trim: "#FFD66B" },
  { main: papers.gold, trim: "#D8483F" },
]

/**
 * The first of the shared skin colours, used for the hand that the bracers are worn on.
 */
const [skin] = skins
/**
 * For straps and bands of plain pieces. On coats, bracers, greaves and boots, trim replaces it
 * above fineness 2.
 */
const leather = brown

/**
 * The mirroring helper works on path text, but gem returns finished parts, so the pair comes from
 * two calls, at x and at -x. An x of 0 would stack both gems.
 */
const gemTwice = (x: number, y: number, size: number, colour: string): Piece => [
  ...gem(x, y, size, colour),
  ...gem(-x, y, size, colour),
]
/**
 * Joins all discs into one path and thus one part. Callers list the result as it is, while a gem
 * has to be spread.
 */
const rivets = (colour: string, ...places: [number, number][]) =>
  mark(places.map(([x, y]) => oval(x, y, 2.6)).join(""), colour)

/** Armour that figures don't show, 100 wide and high around the origin. Finer pieces have more details. */
const shapes: Record<string, (stuff: Material, fine: number) => Piece> = {
  // Three pairs of plates overlap upwards, from the lowest at 0.7 of the main colour through 0.84
  // to the full colour. Extras aren't cumulative: the spikes belong to fineness 3 alone and the
  // white wings to 5 alone, while gems appear at both 4 and 5.
  shoulders: ({ main, trim }, fine) => [
    paper(
      "M-11 -44L11 -44L12 -26C26 -24 32 -16 32 -4L28 44C10 48 -10 48 -28 44L-32 -4C-32 -16 -26 -24 -12 -26Z",
      "#EFDCC0",
    ),
    mark("M-12 -26C-8 -16 8 -16 12 -26L11 -34L-11 -34Z", "#D3B996"),
    pen("M-24 0C-10 8 10 8 24 0", leather, 7),
    ...(fine === 3 ? [paper(withMirrored("M26 -30L40 -56L46 -24ZM44 -20L62 -34L56 -6Z"), trim)] : []),
    ...(fine === 5
      ? [paper(withMirrored("M20 -22C22 -46 40 -58 62 -58C56 -50 58 -40 54 -34C58 -28 56 -20 50 -14Z"), papers.white)]
      : []),
    paper(withMirrored("M24 18C36 16 50 22 56 34L50 44C42 36 32 34 22 34Z"), shade(main, 0.7)),
    paper(withMirrored("M20 2C36 0 54 8 60 22L52 32C42 24 30 20 20 20Z"), shade(main, 0.84)),
    paper(withMirrored("M14 -6C14 -32 52 -36 61 -6C63 2 62 10 58 16C46 6 28 4 16 6Z"), main),
    mark(withMirrored("M22 -8C24 -22 40 -26 49 -16C40 -18 30 -14 28 -4Z"), tint(main, 0.45)),
    pen(withMirrored("M17 3C30 0 46 4 57 13"), trim, 4),
    ...(fine > 3 ? gemTwice(38, -10, 7, fine > 4 ? trim : papers.danger) : []),
  ],

  // Fineness 1 gets a seam with two rivets, 2 gets three rows of scales, and 3 or more gets a
  // moulded chest. The trim at the neck repeats the first curve of the body's outline, so both
  // must change together. The belt comes last and covers the lower end of the seam's middle
  // section.
  coat: ({ main, trim }, fine) => [
    paper(withMirrored("M26 -40C44 -40 54 -28 54 -10L38 -4L30 -22Z"), shade(main, 0.8)),
    mark("M-20 -44L20 -44L16 -20L-16 -20Z", shade(leather, 0.6)),
    paper(
      "M-22 -46C-20 -28 20 -28 22 -46L36 -40C34 -24 34 -8 38 8C38 24 40 34 42 44C20 52 -20 52 -42 44C-40 34 -38 24 -38 8C-34 -8 -34 -24 -36 -40Z",
      main,
    ),
    mark("M-28 -34C-26 -20 -26 -8 -30 8L-22 10C-20 -4 -18 -18 -20 -28Z", tint(main, 0.45)),
    ...(fine === 1 ? [pen("M0 -30L0 46", shade(main, 0.66), 4), rivets(trim, [8, -12], [8, 4])] : []),
    ...(fine === 2
      ? [-16, -4, 8].map(y =>
          pen(`M-26 ${y}Q-17 ${y + 9} -9 ${y}Q0 ${y + 9} 9 ${y}Q17 ${y + 9} 26 ${y}`, shade(main, 0.72), 3.5),
        )
      : []),
    ...(fine > 2 ? [pen("M-28 -4C-20 8 -6 6 0 -4C6 6 20 8 28 -4M0 -32L0 14", shade(main, 0.7), 4)] : []),
    pen("M-22 -46C-20 -28 20 -28 22 -46", trim, 5),
    ...(fine > 3 ? gem(0, -14, 8, fine > 4 ? trim : papers.danger) : []),
    paper("M-39 16C-20 24 20 24 39 16L40 28C20 36 -20 36 -40 28Z", fine > 2 ? trim : leather),
    paper("M-8 18L8 18L8 35L-8 35Z", fine > 2 ? shade(main, 0.8) : papers.gold),
  ],

  // Drawn upright with the fist at the top, then turned by 32 as a whole, so all coordinates here
  // are those before the turn. Fineness 1 is wrapped in slanting bandages; the others have two
  // bands with rivets. The spike of fineness 3 is dropped at 4, and 5 has a larger fin instead.
  bracers: ({ main, trim }, fine) =>
    turn(
      [
        paper("M-13 -24L13 -24L12 -10L-12 -10Z", skin),
        paper("M-17 -46C-16 -56 16 -56 17 -46L16 -28C10 -20 -10 -20 -16 -28Z", skin),
        pen("M-7 -52L-7 -40M2 -53L2 -40M10 -51L10 -41M-16 -36C-8 -40 0 -38 4 -32", shade(skin, 0.74), 3),
        paper("M-17 -18C-8 -14 8 -14 17 -18L29 42C14 52 -14 52 -29 42Z", main),
        mark("M-13 -12L-5 -10L-9 42L-22 39Z", tint(main, 0.4)),
        ...(fine === 1
          ? [pen("M-18 -4L20 6M-21 10L23 20M-24 24L26 34", trim, 5)]
          : [
              pen("M-20 2C-8 7 8 7 20 2M-24 24C-10 30 10 30 25 24", fine > 2 ? trim : leather, 6),
              rivets(fine > 2 ? shade(main, 0.6) : papers.gold, [0, 6], [0, 28]),
            ]),
        ...(fine === 3 ? [paper("M18 4L40 -2L24 22Z", trim)] : []),
        ...(fine > 3 ? gem(0, 15, 8, fine > 4 ? papers.sky : papers.danger) : []),
        ...(fine > 4 ? [paper("M20 -4C34 -14 44 -14 52 -10C44 0 38 14 26 20Z", trim)] : []),
      ],
      32,
    ),

  // Thumb and fingers are thick pen lines, painted before the palm so that it hides their lower
  // ends. At fineness 1 the cuff is trim with a darker edge; from 2 on it is the darkened main
  // colour with an edge of trim.
  gloves: ({ main, trim }, fine) =>
    turn(
      [
        pen("M20 4L38 -12", shade(main, 0.84), 16),
        pen("M-18 -12L-23 -34M-6 -14L-8 -44M7 -14L8 -43M19 -10L23 -32", main, 13),
        paper("M-25 -16C-14 -22 14 -22 25 -16C27 -2 24 10 20 20L-20 20C-24 10 -27 -2 -25 -16Z", main),
        ...(fine > 1 ? [pen("M-17 -13L-21 -30M-6 -15L-8 -38M7 -15L8 -37M19 -11L22 -28", tint(main, 0.4), 4)] : []),
        ...(fine > 2 ? [rivets(trim, [-17, -10], [-6, -12], [7, -12], [18, -9])] : []),
        mark("M-19 -8C-10 -11 4 -11 12 -8L10 -2C0 -5 -10 -5 -18 -1Z", tint(main, 0.3)),
        paper("M-20 16L20 16L30 44C14 52 -14 52 -30 44Z", fine > 1 ? shade(main, 0.84) : trim),
        pen("M-29 42C-14 50 14 50 29 42M-20 18L20 18", fine > 1 ? trim : shade(trim, 0.8), 5),
        ...(fine > 3 ? gem(0, 4, 8, fine > 4 ? papers.sky : papers.danger) : []),
      ],
      14,
    ),

  // The two ovals show the inside of the belt's far half and must come before the front band.
  // Below fineness 3 the buckle is a square frame, above that a disc with a gem. At 5 the disc is
  // white, because the main colour is then gold itself.
  belt: ({ main, trim }, fine) => [
    paper(oval(0, -8, 52, 26), shade(main, 0.62)),
    mark(oval(0, -10, 44, 17), shade(main, 0.4)),
    paper("M-52 -10C-46 22 46 22 52 -10L52 12C46 46 -46 46 -52 12Z", main),
    pen("M-50 -2C-42 28 42 28 50 -2M-50 10C-42 40 42 40 50 10", fine > 2 ? trim : tint(main, 0.4), 3),
    ...(fine === 2 ? [rivets(trim, [-38, 15], [-29, 20], [29, 20], [38, 15])] : []),
    ...(fine > 2 ? [paper(withMirrored("M26 8L40 2L42 20L28 26Z"), shade(main, 0.8))] : []),
    ...(fine > 4 ? [paper(withMirrored("M10 18C20 -4 36 -8 50 -8C46 8 36 26 14 34Z"), trim)] : []),
    ...(fine < 3
      ? [
          paper("M-17 4L17 4L17 42L-17 42Z", papers.gold),
          mark("M-9 12L9 12L9 34L-9 34Z", shade(main, 0.7)),
          pen("M-9 23L4 23", papers.gold, 4),
        ]
      : [
          paper(oval(0, 23, 20), fine > 4 ? papers.white : papers.gold),
          ...gem(0, 23, 11, fine > 3 ? papers.danger : papers.sky),
        ]),
  ],

  // The knee and shin plates start at fineness 2; fineness 1 has a stitched patch on one leg
  // instead. The waistband and its buckle cover the upper edge of the trousers.
  greaves: ({ main, trim }, fine) => [
    paper(
      "M-30 -46L30 -46C36 -14 40 16 40 46L10 46C10 24 6 4 0 -8C-6 4 -10 24 -10 46L-40 46C-40 16 -36 -14 -30 -46Z",
      main,
    ),
    mark("M-25 -34L-15 -34C-20 -10 -26 16 -27 42L-34 42C-34 16 -30 -10 -25 -34Z", tint(main, 0.35)),
    pen("M0 -34L0 -10", shade(main, 0.7), 4),
    paper("M-31 -50L31 -50L33 -35L-33 -35Z", fine > 2 ? trim : leather),
    paper("M-7 -51L7 -51L7 -34L-7 -34Z", fine > 2 ? shade(main, 0.8) : papers.gold),
    ...(fine === 1 ? [paper("M14 2L32 0L34 18L16 20Z", trim), pen("M18 6L20 15M28 5L30 14", leather, 2.5)] : []),
    ...(fine > 1
      ? [
          paper(withMirrored("M13 24L37 24L38 46L12 46Z"), shade(main, 0.84)),
          paper(withMirrored("M23 -4L37 6C39 16 33 25 25 27C15 26 10 17 12 7Z"), fine > 2 ? trim : tint(main, 0.4)),
        ]
      : []),
    ...(fine > 3 ? gemTwice(24, 12, 6, papers.danger) : []),
    ...(fine === 3 ? [pen(withMirrored("M25 32L25 42"), trim, 4)] : []),
  ],

  boots: ({ main, trim }, fine) => {
    // This main shadows the material's, so every tint and shade inside follows the colour passed
    // in. Trim stays the same for both boots.
    const boot = (main: string): Piece => [
      ...(fine > 4
        ? [
            paper(
              "M-8 -10C-24 -34 -40 -36 -52 -32C-46 -26 -46 -22 -48 -18C-40 -16 -38 -12 -38 -6C-28 0 -16 2 -8 0Z",
              papers.white,
            ),
          ]
        : []),
      paper("M-16 -38L16 -38C14 -22 14 -10 16 0C32 2 46 12 46 32L-18 32C-20 10 -14 -14 -16 -38Z", main),
      mark("M-10 -28L-2 -28C-2 -12 -4 6 -6 24L-13 24C-12 8 -9 -10 -10 -28Z", tint(main, 0.4)),
      ...(fine > 2 ? [paper("M24 4C38 8 46 18 46 32L22 32C20 22 20 12 24 4Z", trim)] : []),
      ...(fine === 1 ? [pen("M6 -16L17 -12M7 -4L18 0", trim, 4)] : []),
      paper("M-20 28L48 28L48 40L-20 40Z", shade(main, 0.5)),
      paper("M-21 -46L21 -46L19 -30L-19 -30Z", fine > 1 ? trim : shade(main, 0.7)),
      ...(fine > 1 ? [pen("M-15 6C-4 10 6 8 16 0", fine > 2 ? trim : leather, 6)] : []),
      ...(fine > 3 ? gem(2, 8, 6, fine > 4 ? papers.sky : papers.danger) : []),
    ]
    // The darker boot comes first, up and to the left, so the one in full colour stands in front
    // of it.
    return [...place(boot(shade(main, 0.78)), -16, -10), ...place(boot(main), 8, 4)]
  },
}

/** Shapes from the plainest to the finest. */
const names: Readonly<Record<string, string>> = {
  shoulders: "shoulder-armor shoulder-scales spiked-shoulder-armor metal-scales armoured-shell",
  coat: "chest-armor scale-mail layered-armor leather-armor armor-vest",
  bracers: "arm-bandage bracer bracers forearm mechanical-arm",
  gloves: "winter-gloves gloves gauntlet mailed-fist armor-punch",
  belt: "belt-buckles belt belt-armor heart-armor black-belt",
  greaves: "trousers leg-armor greaves armored-pants armor-cuisses",
  boots: "boots leather-boot metal-boot walking-boot steeltoe-boots",
}

/** Armour by the names of its pictures. */
export const armour: ReadonlyMap<string, () => Piece> = new Map(
  Object.entries(names).flatMap(([shape, list]) =>
    list.split(" ").map((name, i) => [name, () => shapes[shape]!(materials[i]!, i + 1)] as const),
  ),
)
