/*
 * Draws the body parts and decorations that turn one plain beast body into many kinds. A table
 * maps each mark's name to one or more places, and each place holds a function that builds its
 * shapes from the colours of the beast kind. `marksOf` splits the kind's space-separated list of
 * names, looks the names up once, and returns a function that collects the shapes for a given
 * place. The order of names in that list is therefore the drawing order within a place. All
 * coordinates share the body's units, with y growing downwards, so the top of the body is near -80
 * and the ground near 0.
 */
import { brown, papers, shade, tint } from "../colours"
import type { Kind } from "./beastKinds"
import { mark, oval, type Piece, paper, pen, withMirrored } from "./cuts"

/**
 * Where a mark is attached, and whether it is before or behind the body. This decides how the mark moves: `top` nods,
 * `tail` wags, `wings` beat.
 */
export type Place = "top" | "tail" | "wings" | "legs" | "back" | "front" | "face"
/**
 * The values are functions because many marks take their colours from the kind. Places are
 * optional: one that a mark leaves out adds nothing to the drawing.
 */
type Mark = Partial<Record<Place, (kind: Kind) => Piece>>

/**
 * Also stands in for the belly colour in marks that read `belly`, when a kind leaves it undefined.
 */
const cream = "#FFF1D6"

/** Marks of beasts. Each is drawn for a body that is 92 wide and 80 high and faces right. */
const marks: Record<string, Mark> = {
  horns: {
    // `withMirrored` appends the reflection at x = 0, so the point 30 -70 also appears as -30 -70
    // and both horns form one sheet. Keep the outline on the right of x = 0: the reflection runs
    // the other way round, and where the two overlapped the canvas fill would cancel out and leave
    // a hole. The tip marks begin at the horn's own tip, 42 -112, so they have to follow it.
    top: () => [
      paper(withMirrored("M30 -70C44 -78 48 -94 42 -112C32 -108 18 -96 12 -82Z"), cream),
      mark(withMirrored("M42 -112C38 -110 34 -107 31 -104L43 -100C44 -104 43 -108 42 -112Z"), "#E8CFA0"),
    ],
  },
  antlers: {
    // These are strokes without a fill, so the paths stay open and each M starts another branch.
    // The thinner second stroke must come later to lie on the thick one as a highlight.
    top: () => [
      pen(
        withMirrored("M14 -80C18 -100 26 -104 28 -122M22 -100C34 -100 42 -106 46 -118M18 -92C30 -90 38 -92 44 -98"),
        brown,
        7,
      ),
      pen(withMirrored("M13 -84C17 -100 25 -105 27 -120"), "#A9744F", 2.5),
    ],
  },
  blossoms: {
    // The points lie at the branch ends of `antlers`, for example 46 -118 and 44 -98, so move both
    // together. A kind should name `antlers` first, otherwise the branches cover the flowers. Each
    // point gives two cuts, a petal disc of radius 8 and then its centre of radius 3, which makes
    // twelve cuts in all.
    top: () =>
      [
        [28, -124],
        [46, -118],
        [44, -98],
        [-28, -124],
        [-46, -118],
        [-44, -98],
      ].flatMap(([x, y]) => [paper(oval(x!, y!, 8), "#FFF1EC"), mark(oval(x!, y!, 3), papers.danger)]),
  },
  unihorn: {
    // Attached to the face, so it follows the face and does not nod with the marks in `top`. Both
    // stripes are subpaths of one mark and need no shadow of their own.
    face: () => [
      paper("M14 -72L40 -118L34 -68Z", papers.gold),
      mark("M19 -81L35 -79L34 -73L16 -76ZM26 -94L37 -93L36 -87L23 -88Z", "#E5A62B"),
    ],
  },
  pointedEars: {
    // The two ears are drawn separately because they differ: the left tip is at -36 -108 and the
    // right one at 42 -106. The inner ears are marks that must stay within these outlines.
    top: ({ colour }) => [
      paper(
        "M-40 -66C-44 -88 -42 -100 -36 -108C-24 -102 -14 -92 -8 -80ZM40 -66C46 -86 46 -98 42 -106C30 -100 20 -92 14 -80Z",
        shade(colour, 0.88),
      ),
      mark(
        "M-32 -76C-36 -88 -36 -94 -33 -98C-26 -94 -20 -88 -16 -82ZM33 -76C38 -86 39 -92 37 -97C30 -92 25 -88 21 -82Z",
        "#FFB9A8",
      ),
    ],
  },
  floppyEars: {
    top: ({ colour }) => [
      paper(
        withMirrored("M22 -80C40 -88 56 -70 56 -46C54 -36 44 -36 38 -46C34 -56 30 -64 22 -68Z"),
        shade(colour, 0.72),
      ),
    ],
  },
  /** A ribbon for festive beasts. */
  bow: {
    // Both loops meet at 14 -14. The knot is a disc around the same point and comes last to hide
    // the joint.
    front: () => [paper("M14 -14L-8 -25L-8 -3ZM14 -14L36 -25L36 -3Z", "#EF5A72"), paper(oval(14, -14, 6), "#F78DA7")],
  },
  longEars: {
    top: ({ colour }) => [
      paper(
        "M-36 -66C-46 -96 -44 -116 -38 -128C-22 -114 -12 -98 -8 -80ZM34 -68C46 -96 48 -114 44 -126C28 -114 18 -98 12 -80Z",
        shade(colour, 0.88),
      ),
      mark(
        "M-30 -78C-36 -98 -36 -108 -34 -114C-24 -104 -18 -94 -15 -84ZM30 -78C37 -96 40 -106 39 -112C29 -103 22 -94 19 -84Z",
        "#7A4B2E",
      ),
    ],
  },
  hareEars: {
    // Uses the plain colour, where most other ears pass it through `shade`.
    top: ({ colour }) => [
      paper(
        "M-26 -74C-42 -110 -40 -136 -28 -138C-14 -136 -6 -108 -6 -80ZM10 -80C10 -112 18 -138 32 -138C42 -132 40 -104 28 -74Z",
        colour,
      ),
      mark(
        "M-22 -84C-32 -110 -32 -126 -26 -128C-18 -124 -12 -106 -12 -86ZM16 -86C17 -108 23 -126 30 -127C35 -122 32 -104 24 -84Z",
        "#F7A8CF",
      ),
    ],
  },
  tuftEars: {
    // The ink tips reuse the ear tips, -44 -122 and 50 -120. If an ear changes its height, its ink
    // tip must change too.
    top: ({ colour }) => [
      paper(
        "M-40 -66C-44 -92 -42 -112 -44 -122C-28 -108 -14 -94 -8 -80ZM40 -66C46 -90 46 -108 50 -120C32 -106 20 -94 14 -80Z",
        shade(colour, 0.88),
      ),
      mark("M-41 -104L-44 -122L-30 -109ZM46 -104L50 -120L35 -108Z", papers.ink),
    ],
  },
  roundEars: {
    // `oval` takes half the width, so the left ear is 32 wide and the right one 30. Each oval
    // begins with M and ends with Z, which is why two of them can simply be joined into one path.
    // The inner ovals sit one unit lower, leaving a slightly thicker rim at the top.
    top: ({ colour }) => [
      paper(`${oval(-32, -80, 16)}${oval(32, -80, 15)}`, shade(colour, 0.88)),
      mark(`${oval(-32, -79, 8.5)}${oval(32, -79, 8)}`, "#FFB9A8"),
    ],
  },
  bigEars: {
    top: ({ colour }) => [
      paper(`${oval(-34, -88, 23)}${oval(36, -88, 21)}`, shade(colour, 0.9)),
      mark(`${oval(-34, -87, 14)}${oval(36, -87, 13)}`, "#FFB9A8"),
    ],
  },
  featherEars: {
    top: ({ colour }) => [
      paper(
        "M-44 -60C-50 -84 -50 -96 -54 -106C-36 -100 -18 -92 -4 -80ZM44 -60C50 -82 52 -94 56 -104C38 -98 22 -92 8 -80Z",
        shade(colour, 0.78),
      ),
    ],
  },
  quiff: {
    top: ({ colour }) => [
      paper(
        "M-10 -78C-22 -92 -32 -96 -42 -94C-34 -104 -16 -106 -4 -98C-8 -106 -14 -112 -20 -114C-4 -116 12 -104 16 -80Z",
        shade(colour, 0.8),
      ),
    ],
  },
  nightcap: {
    // Order matters here: the band lies on the cap, the bobble covers the cap's drooping end near
    // 68 -70, and the brim comes last to hide the lower edge of the cap.
    top: () => [
      paper("M-40 -66C-36 -108 20 -128 56 -112C72 -104 74 -84 68 -70C60 -86 44 -90 38 -66Z", papers.pink),
      mark("M-28 -94C-14 -88 8 -88 30 -94L34 -84C12 -78 -14 -78 -34 -84Z", "#FFC9E2"),
      paper(oval(68, -64, 11), papers.white),
      paper(
        "M-46 -72C-30 -62 28 -62 44 -72C50 -62 48 -56 42 -54C20 -46 -26 -46 -44 -54C-50 -58 -50 -66 -46 -72Z",
        papers.white,
      ),
    ],
  },
  redCap: { top: () => [paper("M-20 -80C-10 -96 14 -96 24 -80C12 -74 -8 -74 -20 -80Z", papers.danger)] },
  feelers: {
    // The discs come after the strokes and are centred within a few units of their ends, such as
    // -30 -111 for the end at -28 -110, so they cover the round line caps.
    top: () => [
      pen("M-4 -80C-10 -100 -18 -106 -28 -110M14 -80C20 -100 28 -106 38 -108", papers.ink, 4),
      paper(`${oval(-30, -111, 6)}${oval(40, -109, 6)}`, papers.gold),
    ],
  },
  frogEyes: { top: ({ colour }) => [paper(`${oval(2, -64, 15)}${oval(34, -62, 14)}`, colour)] },
  stalk: {
    top: () => [
      paper("M-8 -76C-10 -96 -20 -100 -26 -102L-16 -112C2 -108 8 -94 8 -76Z", "#6DB55B"),
      paper("M2 -88C16 -104 34 -102 40 -92C30 -84 14 -82 2 -88Z", "#86CB6E"),
    ],
  },
  sprout: { top: () => [paper("M-6 -78C-8 -102 14 -112 22 -102C10 -100 6 -92 6 -78Z", "#6DB55B")] },
  leafHat: {
    // The midrib and both side veins are subpaths of one stroke and share its colour and
    // thickness.
    top: () => [
      paper("M-30 -72C-36 -104 -10 -126 14 -134C30 -112 36 -88 26 -70C10 -78 -14 -80 -30 -72Z", "#3F9A55"),
      pen("M-2 -78C2 -98 8 -112 12 -124M4 -98L18 -100M2 -92L-14 -98", "#86CB6E", 3),
    ],
  },
  mushroomHat: {
    // Placed in `front`, so this hat does not nod as marks in `top` do. The dark rim follows the
    // cap's lower curve from -62 -62 to 64 -62 in the opposite direction with the same control
    // points. Change both curves together, or a gap appears at the edge.
    front: () => [
      paper("M-62 -62C-60 -130 64 -130 64 -62C40 -50 -40 -50 -62 -62Z", "#E2574C"),
      mark(`${oval(-26, -86, 11, 9)}${oval(12, -100, 10, 8)}${oval(42, -76, 9, 8)}${oval(6, -70, 7, 5)}`, papers.white),
      mark("M-62 -62C-40 -50 40 -50 64 -62L63 -70C40 -58 -40 -58 -61 -70Z", "#B9443B"),
    ],
  },
  headcloth: {
    front: () => [
      paper(
        "M-46 -30C-58 -100 -26 -108 4 -104C40 -106 58 -90 48 -40L38 -34C40 -60 34 -76 16 -78C-8 -78 -18 -64 -18 -28Z",
        papers.gold,
      ),
      mark(
        "M-44 -44L-19 -42L-19 -36L-45 -36ZM-46 -60L-18 -56L-19 -50L-46 -52ZM-42 -78L-14 -68L-17 -62L-45 -69Z",
        papers.blue,
      ),
      paper(oval(14, -90, 8, 10), papers.danger),
    ],
  },
  crown: {
    top: () => [
      paper("M-22 -78L-28 -112L-12 -98L0 -118L12 -98L28 -112L22 -78Z", papers.gold),
      mark(oval(0, -90, 5), papers.danger),
    ],
  },
  moon: {
    top: () => [
      paper(
        "M6 -96C-8 -96 -14 -112 -4 -122C4 -128 12 -126 16 -122C8 -122 4 -114 8 -108C11 -104 16 -104 20 -106C18 -100 12 -96 6 -96Z",
        "#FFE08A",
      ),
    ],
  },
  beetleHorn: {
    top: ({ colour }) => [
      paper("M34 -52C52 -62 56 -84 46 -104C46 -92 42 -88 38 -92C38 -80 30 -70 20 -62Z", shade(colour, 0.7)),
    ],
  },
  flame: {
    // The pale inner flame is a mark on the orange sheet and has to stay inside its outline.
    top: () => [
      paper(
        "M-14 -70C-30 -92 -14 -104 -16 -124C2 -114 6 -104 6 -96C12 -102 12 -108 10 -114C28 -98 26 -80 12 -68Z",
        papers.orange,
      ),
      mark("M-6 -72C-12 -86 -2 -92 -2 -104C8 -94 12 -82 6 -72Z", "#FFE08A"),
    ],
  },
  gems: {
    // The violet facet reuses the corners 10 -118, 22 -102 and 18 -74 of the second gem, so it
    // ends exactly at that gem's right edge.
    top: () => [
      paper("M-26 -70L-34 -96L-18 -108L-6 -94L-8 -74Z", papers.sky),
      paper("M-4 -76L-4 -104L10 -118L22 -102L18 -74Z", "#B79BF5"),
      mark("M10 -118L22 -102L18 -74L10 -76Z", papers.violet),
    ],
  },
  moss: {
    top: () => [
      paper(
        "M-34 -74C-20 -88 4 -98 38 -76C32 -66 26 -74 20 -66C12 -74 6 -68 0 -62C-6 -74 -16 -70 -20 -62C-26 -70 -32 -66 -34 -74Z",
        "#7FB56A",
      ),
    ],
  },

  bushyTail: {
    // The tip repeats the tail's outer curve from -78 -64 to -52 -86, which makes both edges
    // coincide. `ringTail` uses this same tail outline, so a new shape here usually belongs there
    // as well.
    tail: ({ colour, belly = cream }) => [
      paper("M-34 -18C-62 -10 -86 -30 -78 -64C-72 -84 -60 -88 -52 -86C-58 -66 -48 -46 -32 -38Z", shade(colour, 0.9)),
      mark("M-78 -64C-72 -84 -60 -88 -52 -86C-55 -76 -54 -68 -51 -60C-62 -56 -72 -58 -78 -64Z", belly),
    ],
  },
  hairTail: {
    tail: () => [paper("M-34 -30C-56 -40 -78 -30 -80 -4C-72 -12 -66 -10 -62 -2C-56 -16 -46 -18 -36 -16Z", "#6B4630")],
  },
  ringTail: {
    // The upper ring starts near the tail tip and the lower one crosses the bend. Both are
    // subpaths of one mark on the outline shared with `bushyTail`.
    tail: ({ colour }) => [
      paper("M-34 -18C-62 -10 -86 -30 -78 -64C-72 -84 -60 -88 -52 -86C-58 -66 -48 -46 -32 -38Z", colour),
      mark(
        "M-78 -66C-72 -84 -60 -88 -52 -86C-54 -80 -55 -74 -54 -68C-62 -70 -70 -70 -78 -66ZM-78 -48C-70 -54 -60 -54 -50 -56C-46 -50 -42 -44 -38 -41C-52 -38 -64 -32 -72 -30C-76 -36 -78 -42 -78 -48Z",
        "#4C4A5A",
      ),
    ],
  },
  thinTail: { tail: () => [pen("M-36 -16C-58 -6 -70 -22 -62 -34C-56 -42 -72 -50 -80 -42", "#E8A3A0", 5)] },
  curlTail: {
    tail: ({ colour }) => [pen("M-42 -32C-54 -38 -64 -28 -57 -22C-50 -18 -48 -30 -60 -34", shade(colour, 0.86), 5)],
  },
  shortTail: { tail: ({ belly = cream }) => [paper(oval(-48, -26, 13), belly)] },
  arrowTail: {
    // The stroke ends at -68 -46, and its round cap of radius 4 reaches -50, which is exactly the
    // notch of the arrowhead. A thinner stroke would leave a gap between them.
    tail: ({ colour }) => [
      pen("M-36 -16C-62 -4 -74 -26 -68 -46", shade(colour, 0.86), 8),
      paper("M-68 -72L-54 -44L-68 -50L-82 -42Z", shade(colour, 0.7)),
    ],
  },
  stinger: {
    // Neighbouring centres are about 25 apart and the radii are 13, 12 and 12, so the segments
    // just meet like beads. The sting overlaps the last one and is therefore drawn after it.
    tail: ({ colour }) => [
      paper(`${oval(-56, -32, 13)}${oval(-68, -54, 12)}${oval(-64, -78, 12)}`, shade(colour, 0.88)),
      paper("M-70 -88C-60 -106 -40 -106 -30 -92C-42 -96 -50 -90 -54 -80Z", "#7A3B2E"),
    ],
  },
  coil: {
    // Reaches from about x = -90 to 44, almost to the right side of a body that ends at 46,
    // although it moves as a tail.
    tail: ({ colour, belly = cream }) => [
      paper("M-70 2C-96 -6 -92 -34 -66 -34C-30 -36 20 -30 44 -12L30 4Z", shade(colour, 0.84)),
      mark("M-66 -6C-76 -10 -74 -20 -62 -20C-40 -20 -10 -18 8 -8Z", belly),
    ],
  },

  wings: {
    // Only one wing is drawn, spreading to the left from its root near x = -10. The second sheet
    // colour uses a higher `shade` factor to set the inner area apart.
    wings: ({ colour }) => [
      paper(
        "M-12 -52C-38 -84 -76 -92 -96 -78C-88 -74 -86 -70 -88 -64C-80 -64 -76 -60 -78 -52C-70 -54 -64 -50 -64 -42C-48 -36 -26 -36 -10 -44Z",
        shade(colour, 0.74),
      ),
      mark("M-18 -50C-38 -70 -62 -78 -80 -74C-60 -66 -40 -56 -22 -46Z", shade(colour, 0.9)),
    ],
  },
  batWings: {
    // The three ribs run from the root towards the corners of the outline, for example to -71 -56
    // beside the corner -72 -52. Move ribs and corners together.
    wings: ({ colour }) => [
      paper(
        "M-10 -50C-30 -84 -62 -100 -98 -96C-90 -86 -90 -76 -94 -64C-84 -68 -74 -64 -72 -52C-62 -58 -50 -54 -46 -42C-36 -46 -24 -44 -10 -38Z",
        shade(colour, 0.66),
      ),
      pen("M-14 -50C-40 -76 -70 -88 -94 -93M-14 -48C-40 -62 -58 -62 -71 -56M-12 -45L-45 -46", shade(colour, 0.88), 3),
    ],
  },
  mothWings: {
    // Upper and lower wing are two subpaths of one sheet, so they beat as one. The gold disc
    // shares the centre -62 -76 with the larger brown one and must come after it to stay visible.
    wings: () => [
      paper(
        "M-8 -50C-24 -92 -70 -108 -92 -88C-94 -62 -60 -46 -12 -44ZM-10 -44C-50 -44 -76 -30 -72 -10C-48 0 -20 -18 -8 -36Z",
        "#D8C4A0",
      ),
      mark(`${oval(-62, -76, 12)}${oval(-50, -22, 8)}`, "#8A6F4D"),
      mark(`${oval(-62, -76, 5)}`, papers.gold),
    ],
  },
  butterflyWings: {
    wings: () => [
      paper(
        "M-8 -50C-24 -96 -74 -112 -94 -90C-94 -62 -60 -46 -12 -44ZM-10 -44C-50 -44 -78 -28 -72 -6C-48 4 -20 -18 -8 -36Z",
        papers.pink,
      ),
      mark(
        "M-16 -54C-34 -84 -66 -94 -82 -84C-78 -66 -54 -54 -20 -50ZM-16 -40C-44 -38 -62 -26 -60 -14C-44 -10 -26 -22 -14 -34Z",
        "#FFC1DF",
      ),
      mark(`${oval(-62, -74, 7)}${oval(-48, -22, 5)}`, papers.white),
    ],
  },
  flippers: {
    // Placed in `wings`, so flippers move with the same bone as real wings.
    wings: ({ colour }) => [paper("M-36 -52C-58 -48 -66 -26 -60 -14C-46 -18 -36 -28 -32 -40Z", shade(colour, 0.84))],
  },
  shellWings: {
    // These closed wing cases sit in `front`, so they do not beat. The last stroke repeats the
    // sheet's right edge from 14 -70 to -6 -8 to draw the seam.
    front: ({ colour }) => [
      paper("M-56 -30C-58 -84 12 -86 14 -70C4 -56 -4 -32 -6 -8C-30 -4 -54 -12 -56 -30Z", colour),
      mark("M-46 -40C-44 -62 -22 -72 -4 -72C-20 -62 -32 -52 -34 -36Z", tint(colour, 0.35)),
      pen("M14 -70C4 -56 -4 -32 -6 -8", shade(colour, 0.7), 3),
    ],
  },

  feet: { legs: ({ colour }) => [paper(`${oval(-22, -3, 13, 8)}${oval(24, -3, 14, 8)}`, shade(colour, 0.8))] },
  webbed: {
    // Both feet are subpaths of one sheet. The toes reach y = 5, slightly below the ground line.
    legs: () => [
      paper("M-38 4L-30 -10L-10 -10L-6 4L-14 0L-20 5L-28 0ZM8 4L12 -10L32 -10L42 4L33 0L25 5L17 0Z", papers.orange),
    ],
  },
  claws: { legs: () => [paper(withMirrored("M14 -8L20 4L24 -8ZM23 -8L30 4L34 -8Z"), cream)] },
  birdFeet: {
    legs: () => [pen("M-12 -8L-12 3M-20 6L-12 2L-4 6M18 -8L18 3M10 6L18 2L26 6", "#F08A2C", 4.5)],
  },
  /** Legs of wading birds. */
  stilts: {
    // Reaches down to y = 19, where `birdFeet` ends at 6, so these legs need much more room below
    // the body.
    legs: () => [pen("M-6 -8L-8 16L-20 18M-8 16L2 19M18 -8L14 16L2 18M14 16L24 19", "#F08A2C", 4.5)],
  },
  bugLegs: { legs: ({ colour }) => [pen("M-40 -14L-52 2M-20 -8L-28 4M20 -8L26 4M40 -14L52 2", shade(colour, 0.6), 6)] },
  spiderLegs: {
    // Six open strokes, three on each side, with all feet ending between y = 0 and 3 so that they
    // stand on about the same line.
    legs: ({ colour }) => [
      pen(
        "M-34 -34C-56 -62 -68 -56 -74 0M-36 -26C-52 -40 -56 -30 -56 2M36 -34C58 -62 70 -56 76 0M38 -26C54 -40 58 -30 58 2M-30 -18C-40 -20 -40 -10 -38 3M30 -18C40 -20 42 -10 40 3",
        shade(colour, 0.72),
        6.5,
      ),
    ],
  },
  tentacles: {
    // The tips have no shape of their own: `paintPiece` sets round caps, which end each 12-wide
    // stroke in a half circle.
    legs: ({ colour }) => [
      pen(
        "M-30 -16C-40 4 -56 2 -60 -8M-12 -10C-18 8 -30 6 -34 2M10 -10C14 8 26 8 32 3M30 -16C38 4 54 4 60 -8",
        shade(colour, 0.86),
        12,
      ),
    ],
  },
  pincers: {
    back: ({ colour }) => [
      paper(
        "M40 -34C62 -34 78 -44 82 -62C76 -60 72 -56 68 -58C70 -66 66 -72 60 -76C46 -68 44 -54 50 -46C46 -44 42 -42 38 -44ZM-40 -34C-58 -34 -70 -42 -74 -58C-68 -56 -64 -54 -62 -56C-64 -64 -60 -68 -56 -72C-44 -64 -42 -52 -48 -46Z",
        shade(colour, 0.86),
      ),
    ],
  },
  rockArms: {
    back: ({ colour }) => [
      paper("M44 -52L66 -46L74 -20L62 -4L46 -14ZM-46 -52L-66 -44L-72 -18L-58 -4L-44 -16Z", shade(colour, 0.82)),
    ],
  },

  spines: {
    // This mark fills two places, so one name puts quills both behind and before the body. The
    // quills here stick out beyond the outline of the body.
    back: () => [
      paper(
        "M-30 -6L-62 -8L-50 -24L-70 -34L-52 -44L-66 -62L-44 -64L-48 -84L-28 -80L-24 -100L-8 -86L4 -102L12 -84L24 -92L24 -70Z",
        "#7A5A4A",
      ),
    ],
    // The nearer quills use another brown to stand out from those behind.
    front: () => [
      paper("M-44 -22C-50 -66 -20 -90 18 -82L6 -66L-2 -74L-8 -54L-18 -62L-20 -42L-30 -48L-28 -28L-38 -32Z", "#8F6B57"),
    ],
  },
  spikes: { back: () => [paper("M-20 -60L-30 -96L-4 -80L0 -104L18 -78ZM-44 -30L-66 -58L-34 -56Z", papers.gold)] },
  mohawk: {
    back: () => [paper("M-48 -36L-62 -52L-46 -58L-54 -78L-34 -76L-34 -96L-14 -86L-4 -102L12 -78Z", "#4F352C")],
  },
  mane: {
    // Symmetric but written out in full, because the outline crosses the centre and has to be one
    // closed sheet.
    back: ({ colour }) => [
      paper(
        "M-54 -30L-64 -44L-52 -52L-60 -70L-42 -72L-42 -88L-24 -84L24 -84L42 -88L42 -72L60 -70L52 -52L64 -44L54 -30Z",
        shade(colour, 0.78),
      ),
    ],
  },
  maneHair: {
    back: () => [
      paper("M10 -92C-36 -104 -66 -70 -60 -24C-50 -14 -40 -18 -34 -28Z", papers.pink),
      mark("M2 -90C-34 -94 -56 -68 -54 -34C-48 -30 -44 -30 -40 -34C-40 -60 -24 -78 2 -90Z", "#B79BF5"),
    ],
  },
  horseMane: {
    back: () => [paper("M16 -96C-20 -104 -54 -84 -54 -40C-46 -30 -38 -34 -34 -40Z", "#6B4630")],
  },
  turtleShell: {
    // The rim behind the body, which reaches x = 40, well beyond the front shell.
    back: () => [paper("M-62 -26C-62 -96 36 -102 40 -30L30 -8L-54 -8Z", "#8A6F4D")],
    // The plates are three subpaths of one mark, and the gaps between them let the shell colour
    // show as seams.
    front: () => [
      paper("M-60 -22C-58 -92 22 -92 22 -26C0 -14 -40 -12 -60 -22Z", "#A9855A"),
      mark(
        "M-34 -62L-16 -70L0 -60L-4 -42L-24 -38L-36 -48ZM-52 -40L-40 -44L-28 -32L-34 -22L-52 -24ZM-18 -32L-2 -36L12 -28L6 -20L-16 -20Z",
        "#C7A374",
      ),
    ],
  },
  snailShell: {
    // The spiral starts at the centre of the disc, -20 -52, and winds outwards within its radius
    // of 38.
    front: () => [
      paper(oval(-20, -52, 38), "#C9743A"),
      pen("M-20 -52C-14 -62 -30 -66 -34 -54C-38 -36 -10 -32 -2 -50C4 -72 -24 -82 -42 -70", "#F0B98A", 5),
    ],
  },

  eyeDiscs: {
    // The discs overlap by two units, since 1 + 17 is 18 and 31 - 15 is 16. That leaves no hole
    // because `oval` always draws in the same direction.
    face: ({ belly = cream }) => [mark(`${oval(1, -50, 17, 18)}${oval(31, -50, 15, 18)}`, belly)],
  },
  /** Highlights of folded paper. */
  folds: {
    // Both facets share the edge from -14 -42 to -28 -4, where the tinted and the shaded side meet
    // like a crease.
    face: ({ colour }) => [
      mark("M-50 -42L-34 -76L-14 -42L-28 -4Z", tint(colour, 0.3)),
      mark("M-28 -4L-14 -42L6 -2Z", shade(colour, 0.86)),
    ],
  },
  eyeMask: {
    face: () => [
      mark("M-6 -52C-4 -66 10 -64 16 -58C24 -66 40 -64 42 -50C38 -38 24 -40 16 -46C8 -38 -4 -40 -6 -52Z", "#4C4A5A"),
    ],
  },
  cheeks: {
    face: () => [
      mark(
        "M46 -34C36 -36 32 -26 22 -18C32 -8 42 -14 46 -34ZM-40 -20C-28 -34 -14 -32 -4 -16C-16 -2 -34 -6 -40 -20Z",
        cream,
      ),
    ],
  },
  ribs: {
    face: ({ colour }) => [
      pen(
        "M-22 -78C-38 -58 -38 -20 -22 -2M0 -82C-2 -78 -2 -74 -2 -70M24 -78C38 -60 40 -20 26 -2",
        shade(colour, 0.84),
        4,
      ),
    ],
  },
  spots: {
    face: ({ colour }) => [
      mark(`${oval(-28, -62, 7, 6)}${oval(-36, -42, 5)}${oval(-14, -74, 5, 4)}`, shade(colour, 0.78)),
    ],
  },
  warts: {
    face: ({ colour }) => [
      mark(`${oval(-34, -44, 5)}${oval(-22, -56, 4)}${oval(-40, -26, 4)}${oval(-10, -50, 3)}`, shade(colour, 0.74)),
    ],
  },
  diamond: { face: ({ colour }) => [mark("M-26 -74L-14 -62L-24 -44L-38 -58Z", tint(colour, 0.35))] },
  forelock: {
    // Has the same fixed brown as `horseMane` and `hairTail`, so change the three together if they
    // are to match.
    face: () => [
      paper("M-14 -84C6 -94 26 -86 28 -62C18 -64 14 -70 10 -74C8 -66 2 -62 -4 -62C-2 -72 -8 -78 -14 -84Z", "#6B4630"),
    ],
  },
  whiskers: { face: () => [pen("M38 -26L58 -30M38 -22L58 -20M-2 -24L-18 -28M-2 -20L-18 -18", "#FFFFFF99", 2)] },
  drips: {
    // The last two digits are the opacity, 66 in hexadecimal or 40 %, so the colour beneath shows
    // through.
    face: () => [
      mark("M-28 -50C-30 -62 -20 -70 -12 -76C-16 -66 -18 -56 -20 -48C-22 -44 -28 -44 -28 -50Z", "#FFFFFF66"),
    ],
  },
  tusks: {
    face: () => [
      paper("M-2 -14C-8 -24 -6 -34 0 -38C2 -28 8 -22 12 -18ZM44 -14C52 -24 50 -34 44 -38C42 -28 36 -22 32 -18Z", cream),
    ],
  },
  tongue: { face: () => [pen("M18 -14L18 -2L12 6M18 -2L24 6", papers.danger, 4)] },
}

/** Returns all marks of a kind in one place, from back to front. */
export function marksOf(kind: Kind): (place: Place) => Piece {
  // A name without an entry turns into an empty list and is skipped silently, so a misspelt mark
  // simply does not appear. The lookup happens once, before any place is asked for.
  const own = kind.marks.split(" ").flatMap(name => marks[name] ?? [])
  // Marks without this place give nothing. Each call builds a new array, but `frameOf` compares
  // contents, so equal pieces still share one picture.
  return place => own.flatMap(paint => paint[place]?.(kind) ?? [])
}
