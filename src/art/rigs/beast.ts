import { papers, shade, tint } from "../colours"
import { hash, pick, wordsOf } from "../names"
import { beastMotions, type Gait } from "./beastMotions"
import { dizzyJoints, dizzySlots, popJoints, popSlots } from "./common"
import { type Cut, mark, mirror, oval, type Piece, paper, pen, shift } from "./cuts"
import type { Doll, DollSlot } from "./doll"

/**
 * Beasts: a round body, 80 high, with the marks that tell its kind. It looks to the right. What a mark is drawn on decides
 * how it moves: things in `top` nod, those in `tail` wag, `wings` beat.
 */
interface Kind {
  colour: string
  /** The light patch; the body's own colour in a lighter shade when not given. */
  belly?: string
  body?: "round" | "tall" | "flat" | "rock" | "ghost" | "drop"
  marks: string
  gait?: Gait
  eyes?: "angry" | "round" | "sleepy" | "one"
  mouth?: "grin" | "beak" | "fangs" | "none" | "snout" | "muzzle" | "small"
}

const kind = (colour: string, marks: string, more: Omit<Kind, "colour" | "marks"> = {}): Kind => ({
  colour,
  marks,
  ...more,
})

const kinds: Record<string, Kind> = {
  slime: kind("#7BCB6B", "drips", { body: "drop", mouth: "grin" }),
  inkblot: kind("#4C4166", "drips", { body: "drop", mouth: "grin", belly: "#6F6390" }),
  great_blot: kind("#4C4166", "drips crown", { body: "drop", mouth: "fangs", belly: "#6F6390" }),
  pumpkin: kind("#FF9A2B", "stalk ribs", { mouth: "fangs" }),
  leaf: kind("#5DBB63", "leafHat feet", { mouth: "small" }),
  mushroom: kind("#FFF1D6", "mushroomHat feet", { body: "tall", mouth: "small", belly: "#FFFDF7" }),
  rat: kind("#9C93AE", "roundEars thinTail feet whiskers", { mouth: "snout", belly: "#D8D2E2" }),
  mouse: kind("#B9A99A", "bigEars thinTail feet whiskers", { mouth: "snout", eyes: "round", belly: "#F4E6CB" }),
  mole: kind("#6E5A6B", "claws feet whiskers", { mouth: "snout", eyes: "sleepy", belly: "#A38C9E" }),
  wolf: kind("#7D8DA8", "pointedEars bushyTail feet mane", { mouth: "fangs", belly: "#DCE3EE" }),
  jackal: kind("#D8A25E", "longEars bushyTail feet", { mouth: "fangs", belly: "#F7E0BC" }),
  fox: kind("#F0803C", "pointedEars bushyTail feet cheeks", { mouth: "snout", belly: "#FFF1D6" }),
  lynx: kind("#D9A86C", "tuftEars shortTail feet spots", { mouth: "snout", belly: "#FFF1D6" }),
  raccoon: kind("#8E8C9C", "roundEars ringTail feet eyeMask", { mouth: "snout", eyes: "round", belly: "#DEDCE6" }),
  hare: kind("#E9E4F0", "hareEars shortTail feet", { mouth: "snout", eyes: "round", belly: papers.white }),
  bear: kind("#9A6B4B", "roundEars feet claws", { mouth: "snout", belly: "#D8B08A" }),
  yeti: kind("#DCE9F7", "horns feet claws mane", { mouth: "fangs", belly: "#A9C6E4" }),
  boar: kind("#8A5F4E", "pointedEars mohawk feet tusks thinTail", { mouth: "snout", belly: "#C99A82" }),
  hedgehog: kind("#C79A6B", "spines feet", { mouth: "snout", eyes: "round", belly: "#F7E6C8" }),
  stag: kind("#B57A4A", "antlers pointedEars shortTail feet", { mouth: "snout", belly: "#F0D6B0" }),
  blossom_stag: kind("#E8A0C0", "antlers blossoms pointedEars shortTail feet", { mouth: "snout", belly: "#FFF1EC" }),
  unicorn: kind("#FFF7FB", "unihorn pointedEars maneHair feet", { mouth: "muzzle", eyes: "round", belly: "#FFE3F0" }),
  owl: kind("#8F7152", "featherEars wings claws", { gait: "fly", mouth: "beak", eyes: "round", belly: "#E9D3AC" }),
  moon_owl: kind("#5D5AA8", "featherEars wings claws moon", {
    gait: "fly",
    mouth: "beak",
    eyes: "round",
    belly: "#C9C6F2",
  }),
  crow: kind("#4A4560", "wings quiff claws", { gait: "fly", mouth: "beak", belly: "#6D6788" }),
  gull: kind("#F6F8FC", "wings claws", { gait: "fly", mouth: "beak", belly: papers.white }),
  sparrow: kind("#B5794E", "wings quiff claws", { gait: "fly", mouth: "beak", eyes: "round", belly: "#F7E0BC" }),
  heron: kind("#8FB3D1", "wings quiff claws", { gait: "fly", mouth: "beak", eyes: "round", belly: "#EAF3FA" }),
  crane: kind("#FBFBFF", "wings redCap claws", { gait: "fly", mouth: "beak", eyes: "round", belly: papers.white }),
  penguin: kind("#46506E", "flippers webbed", { mouth: "beak", eyes: "round", belly: papers.white }),
  bat: kind("#7A5AA0", "batWings pointedEars", { gait: "fly", mouth: "fangs", belly: "#B596D6" }),
  imp: kind("#D8483F", "batWings horns arrowTail", { gait: "fly", mouth: "fangs" }),
  dragon: kind("#4FA968", "batWings horns spikes arrowTail feet", { mouth: "fangs", belly: "#F4E6A8" }),
  ember_dragon: kind("#D9503A", "batWings horns spikes arrowTail feet flame", { mouth: "fangs", belly: "#FFC877" }),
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
  turtle: kind("#7FB56A", "turtleShell feet shortTail", {
    body: "flat",
    mouth: "small",
    eyes: "sleepy",
    belly: "#DCEBB0",
  }),
  frog: kind("#6CC070", "frogEyes webbed", { body: "flat", mouth: "grin", eyes: "round", belly: "#E7F5B8" }),
  toad: kind("#8F9A55", "frogEyes webbed warts", { body: "flat", mouth: "grin", eyes: "sleepy", belly: "#DDE0A4" }),
  snake: kind("#7DB65A", "coil tongue", { mouth: "fangs", belly: "#EAF0B0" }),
  gem_worm: kind("#D98FB8", "coil gems", { mouth: "fangs", belly: "#FBDCEB" }),
  salamander: kind("#F0803C", "frogEyes feet flame arrowTail spots", {
    body: "flat",
    mouth: "grin",
    eyes: "round",
    belly: "#FFE08A",
  }),
  octopus: kind("#C8619B", "tentacles spots", { body: "tall", mouth: "small", belly: "#F0A9CC" }),
  ghost: kind("#E6E8FA", "", { body: "ghost", gait: "float", mouth: "grin", eyes: "round", belly: "#B9BEE8" }),
  golem: kind("#A9A3B8", "moss rockArms", { body: "rock", mouth: "grin", eyes: "one", belly: "#8A8499" }),
  sphinx: kind("#E5B864", "headcloth feet arrowTail", { mouth: "small", belly: "#F8E2AE" }),
  horse: kind("#C58B5A", "pointedEars horseMane hairTail forelock", {
    mouth: "muzzle",
    eyes: "round",
    belly: "#F0D6B0",
  }),
  horned: kind("#E2675B", "horns"),
  sprout: kind("#F7B23B", "sprout"),
}

const bodies = {
  round: "M-46 -34C-52 -100 52 -100 46 -34C46 5 -46 5 -46 -34Z",
  tall: "M-38 -36C-40 -108 40 -108 38 -36C40 5 -40 5 -38 -36Z",
  flat: "M-54 -26C-56 -78 56 -78 54 -26C54 6 -54 6 -54 -26Z",
  rock: "M-46 -8L-52 -44L-34 -78L4 -88L40 -74L52 -38L44 -6L10 2L-24 2Z",
  ghost: "M-40 -40C-42 -108 44 -108 42 -40L46 2L30 -8L16 4L2 -8L-12 4L-28 -8L-46 0Z",
  drop: "M-50 -20C-48 -50 -28 -58 -12 -84C-6 -94 6 -94 12 -84C26 -58 48 -50 50 -20C50 6 -50 6 -50 -20Z",
}

/** Where on the skeleton a mark goes, and before or behind the body. */
type Place = "top" | "tail" | "wings" | "legs" | "back" | "front" | "face"
type Mark = Partial<Record<Place, (kind: Kind) => Piece>>

const twice = (d: string, x = 0) => d + mirror(d, x)
const cream = "#FFF1D6"

const marks: Record<string, Mark> = {
  horns: {
    top: () => [
      paper(twice("M30 -70C44 -78 48 -94 42 -112C32 -108 18 -96 12 -82Z"), cream),
      mark(twice("M42 -112C38 -110 34 -107 31 -104L43 -100C44 -104 43 -108 42 -112Z"), "#E8CFA0"),
    ],
  },
  antlers: {
    top: () => [
      pen(
        twice("M14 -80C18 -100 26 -104 28 -122M22 -100C34 -100 42 -106 46 -118M18 -92C30 -90 38 -92 44 -98"),
        "#8A5A3C",
        7,
      ),
      pen(twice("M13 -84C17 -100 25 -105 27 -120"), "#A9744F", 2.5),
    ],
  },
  blossoms: {
    top: () =>
      [
        [28, -124],
        [46, -118],
        [44, -98],
        [-28, -124],
        [-46, -118],
        [-44, -98],
      ].flatMap(([x, y]) => [paper(oval(x!, y!, 8), "#FFF1EC"), mark(oval(x!, y!, 3), "#EF5148")]),
  },
  unihorn: {
    face: () => [
      paper("M14 -72L40 -118L34 -68Z", papers.gold),
      mark("M19 -81L35 -79L34 -73L16 -76ZM26 -94L37 -93L36 -87L23 -88Z", "#E5A62B"),
    ],
  },
  pointedEars: {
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
    top: ({ colour }) => [
      paper(
        "M-40 -66C-44 -92 -42 -112 -44 -122C-28 -108 -14 -94 -8 -80ZM40 -66C46 -90 46 -108 50 -120C32 -106 20 -94 14 -80Z",
        shade(colour, 0.88),
      ),
      mark("M-41 -104L-44 -122L-30 -109ZM46 -104L50 -120L35 -108Z", papers.ink),
    ],
  },
  roundEars: {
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
  redCap: { top: () => [paper("M-20 -80C-10 -96 14 -96 24 -80C12 -74 -8 -74 -20 -80Z", "#EF5148")] },
  feelers: {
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
    top: () => [
      paper("M-30 -72C-36 -104 -10 -126 14 -134C30 -112 36 -88 26 -70C10 -78 -14 -80 -30 -72Z", "#3F9A55"),
      pen("M-2 -78C2 -98 8 -112 12 -124M4 -98L18 -100M2 -92L-14 -98", "#86CB6E", 3),
    ],
  },
  mushroomHat: {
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
    top: () => [
      paper(
        "M-14 -70C-30 -92 -14 -104 -16 -124C2 -114 6 -104 6 -96C12 -102 12 -108 10 -114C28 -98 26 -80 12 -68Z",
        "#FF9A2B",
      ),
      mark("M-6 -72C-12 -86 -2 -92 -2 -104C8 -94 12 -82 6 -72Z", "#FFE08A"),
    ],
  },
  gems: {
    top: () => [
      paper("M-26 -70L-34 -96L-18 -108L-6 -94L-8 -74Z", "#8FD9F2"),
      paper("M-4 -76L-4 -104L10 -118L22 -102L18 -74Z", "#B79BF5"),
      mark("M10 -118L22 -102L18 -74L10 -76Z", "#9B7BEA"),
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
    tail: ({ colour, belly = cream }) => [
      paper("M-34 -18C-62 -10 -86 -30 -78 -64C-72 -84 -60 -88 -52 -86C-58 -66 -48 -46 -32 -38Z", shade(colour, 0.9)),
      mark("M-78 -64C-72 -84 -60 -88 -52 -86C-55 -76 -54 -68 -51 -60C-62 -56 -72 -58 -78 -64Z", belly),
    ],
  },
  hairTail: {
    tail: () => [paper("M-34 -30C-56 -40 -78 -30 -80 -4C-72 -12 -66 -10 -62 -2C-56 -16 -46 -18 -36 -16Z", "#6B4630")],
  },
  ringTail: {
    tail: ({ colour }) => [
      paper("M-34 -18C-62 -10 -86 -30 -78 -64C-72 -84 -60 -88 -52 -86C-58 -66 -48 -46 -32 -38Z", colour),
      mark(
        "M-78 -66C-72 -84 -60 -88 -52 -86C-54 -80 -55 -74 -54 -68C-62 -70 -70 -70 -78 -66ZM-78 -48C-70 -54 -60 -54 -50 -56C-46 -50 -42 -44 -38 -41C-52 -38 -64 -32 -72 -30C-76 -36 -78 -42 -78 -48Z",
        "#4C4A5A",
      ),
    ],
  },
  thinTail: { tail: () => [pen("M-36 -16C-58 -6 -70 -22 -62 -34C-56 -42 -72 -50 -80 -42", "#E8A3A0", 5)] },
  shortTail: { tail: ({ belly = cream }) => [paper(oval(-48, -26, 13), belly)] },
  arrowTail: {
    tail: ({ colour }) => [
      pen("M-36 -16C-62 -4 -74 -26 -68 -46", shade(colour, 0.86), 8),
      paper("M-68 -72L-54 -44L-68 -50L-82 -42Z", shade(colour, 0.7)),
    ],
  },
  stinger: {
    tail: ({ colour }) => [
      paper(`${oval(-56, -32, 13)}${oval(-68, -54, 12)}${oval(-64, -78, 12)}`, shade(colour, 0.88)),
      paper("M-70 -88C-60 -106 -40 -106 -30 -92C-42 -96 -50 -90 -54 -80Z", "#7A3B2E"),
    ],
  },
  coil: {
    tail: ({ colour, belly = cream }) => [
      paper("M-70 2C-96 -6 -92 -34 -66 -34C-30 -36 20 -30 44 -12L30 4Z", shade(colour, 0.84)),
      mark("M-66 -6C-76 -10 -74 -20 -62 -20C-40 -20 -10 -18 8 -8Z", belly),
    ],
  },

  wings: {
    wings: ({ colour }) => [
      paper(
        "M-12 -52C-38 -84 -76 -92 -96 -78C-88 -74 -86 -70 -88 -64C-80 -64 -76 -60 -78 -52C-70 -54 -64 -50 -64 -42C-48 -36 -26 -36 -10 -44Z",
        shade(colour, 0.74),
      ),
      mark("M-18 -50C-38 -70 -62 -78 -80 -74C-60 -66 -40 -56 -22 -46Z", shade(colour, 0.9)),
    ],
  },
  batWings: {
    wings: ({ colour }) => [
      paper(
        "M-10 -50C-30 -84 -62 -100 -98 -96C-90 -86 -90 -76 -94 -64C-84 -68 -74 -64 -72 -52C-62 -58 -50 -54 -46 -42C-36 -46 -24 -44 -10 -38Z",
        shade(colour, 0.66),
      ),
      pen("M-14 -50C-40 -76 -70 -88 -94 -93M-14 -48C-40 -62 -58 -62 -71 -56M-12 -45L-45 -46", shade(colour, 0.88), 3),
    ],
  },
  mothWings: {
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
        "#F76BB0",
      ),
      mark(
        "M-16 -54C-34 -84 -66 -94 -82 -84C-78 -66 -54 -54 -20 -50ZM-16 -40C-44 -38 -62 -26 -60 -14C-44 -10 -26 -22 -14 -34Z",
        "#FFC1DF",
      ),
      mark(`${oval(-62, -74, 7)}${oval(-48, -22, 5)}`, papers.white),
    ],
  },
  flippers: {
    wings: ({ colour }) => [paper("M-36 -52C-58 -48 -66 -26 -60 -14C-46 -18 -36 -28 -32 -40Z", shade(colour, 0.84))],
  },
  shellWings: {
    front: ({ colour }) => [
      paper("M-56 -30C-58 -84 12 -86 14 -70C4 -56 -4 -32 -6 -8C-30 -4 -54 -12 -56 -30Z", colour),
      mark("M-46 -40C-44 -62 -22 -72 -4 -72C-20 -62 -32 -52 -34 -36Z", tint(colour, 0.35)),
      pen("M14 -70C4 -56 -4 -32 -6 -8", shade(colour, 0.7), 3),
    ],
  },

  feet: { legs: ({ colour }) => [paper(`${oval(-22, -3, 13, 8)}${oval(24, -3, 14, 8)}`, shade(colour, 0.8))] },
  webbed: {
    legs: () => [
      paper("M-38 4L-30 -10L-10 -10L-6 4L-14 0L-20 5L-28 0ZM8 4L12 -10L32 -10L42 4L33 0L25 5L17 0Z", "#FF9A2B"),
    ],
  },
  claws: { legs: () => [paper(twice("M14 -8L20 4L24 -8ZM23 -8L30 4L34 -8Z"), cream)] },
  bugLegs: { legs: ({ colour }) => [pen("M-40 -14L-52 2M-20 -8L-28 4M20 -8L26 4M40 -14L52 2", shade(colour, 0.6), 6)] },
  spiderLegs: {
    legs: ({ colour }) => [
      pen(
        "M-34 -34C-56 -62 -68 -56 -74 0M-36 -26C-52 -40 -56 -30 -56 2M36 -34C58 -62 70 -56 76 0M38 -26C54 -40 58 -30 58 2M-30 -18C-40 -20 -40 -10 -38 3M30 -18C40 -20 42 -10 40 3",
        shade(colour, 0.72),
        6.5,
      ),
    ],
  },
  tentacles: {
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
    back: () => [
      paper(
        "M-30 -6L-62 -8L-50 -24L-70 -34L-52 -44L-66 -62L-44 -64L-48 -84L-28 -80L-24 -100L-8 -86L4 -102L12 -84L24 -92L24 -70Z",
        "#7A5A4A",
      ),
    ],
    front: () => [
      paper("M-44 -22C-50 -66 -20 -90 18 -82L6 -66L-2 -74L-8 -54L-18 -62L-20 -42L-30 -48L-28 -28L-38 -32Z", "#8F6B57"),
    ],
  },
  spikes: { back: () => [paper("M-20 -60L-30 -96L-4 -80L0 -104L18 -78ZM-44 -30L-66 -58L-34 -56Z", papers.gold)] },
  mohawk: {
    back: () => [paper("M-48 -36L-62 -52L-46 -58L-54 -78L-34 -76L-34 -96L-14 -86L-4 -102L12 -78Z", "#4F352C")],
  },
  mane: {
    back: ({ colour }) => [
      paper(
        "M-54 -30L-64 -44L-52 -52L-60 -70L-42 -72L-42 -88L-24 -84L24 -84L42 -88L42 -72L60 -70L52 -52L64 -44L54 -30Z",
        shade(colour, 0.78),
      ),
    ],
  },
  maneHair: {
    back: () => [
      paper("M10 -92C-36 -104 -66 -70 -60 -24C-50 -14 -40 -18 -34 -28Z", "#F76BB0"),
      mark("M2 -90C-34 -94 -56 -68 -54 -34C-48 -30 -44 -30 -40 -34C-40 -60 -24 -78 2 -90Z", "#B79BF5"),
    ],
  },
  horseMane: {
    back: () => [paper("M16 -96C-20 -104 -54 -84 -54 -40C-46 -30 -38 -34 -34 -40Z", "#6B4630")],
  },
  turtleShell: {
    back: () => [paper("M-62 -26C-62 -96 36 -102 40 -30L30 -8L-54 -8Z", "#8A6F4D")],
    front: () => [
      paper("M-60 -22C-58 -92 22 -92 22 -26C0 -14 -40 -12 -60 -22Z", "#A9855A"),
      mark(
        "M-34 -62L-16 -70L0 -60L-4 -42L-24 -38L-36 -48ZM-52 -40L-40 -44L-28 -32L-34 -22L-52 -24ZM-18 -32L-2 -36L12 -28L6 -20L-16 -20Z",
        "#C7A374",
      ),
    ],
  },
  snailShell: {
    front: () => [
      paper(oval(-20, -52, 38), "#C9743A"),
      pen("M-20 -52C-14 -62 -30 -66 -34 -54C-38 -36 -10 -32 -2 -50C4 -72 -24 -82 -42 -70", "#F0B98A", 5),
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
    face: () => [
      paper("M-14 -84C6 -94 26 -86 28 -62C18 -64 14 -70 10 -74C8 -66 2 -62 -4 -62C-2 -72 -8 -78 -14 -84Z", "#6B4630"),
    ],
  },
  whiskers: { face: () => [pen("M38 -26L58 -30M38 -22L58 -20M-2 -24L-18 -28M-2 -20L-18 -18", "#FFFFFF99", 2)] },
  drips: {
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

function eyesOf({ eyes = "angry", body, marks, colour }: Kind): Piece {
  const y = marks.includes("frogEyes") ? -64 : body === "flat" ? -44 : body === "ghost" || body === "tall" ? -60 : -50
  if (eyes === "one")
    return [
      mark(oval(16, y - 4, 14, 13), "#FFE08A"),
      mark(oval(20, y - 4, 6, 8), papers.ink),
      pen(`M0 ${y - 18}L30 ${y - 14}`, papers.ink, 5),
    ]
  const ball = (x: number, width: number): Cut[] => [
    mark(oval(x, y, width, eyes === "round" ? 11 : 10), papers.white),
    mark(oval(x + 2.5, y + 1, 4.6, eyes === "round" ? 7 : 5.6), papers.ink),
    mark(oval(x + 4, y - 2, 1.6), papers.white),
  ]
  const both = [...ball(2, 8), ...ball(29, 7.5)]
  if (eyes === "angry") return [...both, pen(`M-10 ${y - 17}L8 ${y - 10}M38 ${y - 16}L23 ${y - 10}`, papers.ink, 5)]
  if (eyes === "sleepy") {
    const lid = (x: number, width: number) =>
      `M${x - width} ${y}C${x - width} ${y - 16} ${x + width} ${y - 16} ${x + width} ${y}Z`
    return [...both, mark(lid(2, 9) + lid(29, 8.5), shade(colour, 0.86))]
  }
  return both
}

function mouthOf({ mouth = "grin", colour, belly = tint(colour, 0.45), body }: Kind): Piece {
  const low = body === "flat" ? 6 : body === "ghost" || body === "tall" ? -12 : 0
  const at = (d: string) => shift(d, 0, low)
  if (mouth === "none") return []
  if (mouth === "beak")
    return [
      paper("M12 -40C22 -48 40 -42 52 -30C40 -28 32 -22 22 -20C14 -24 10 -32 12 -40Z", "#FFB02E"),
      mark("M13 -31C28 -34 40 -32 52 -30C40 -28 32 -22 22 -20C16 -23 13 -27 13 -31Z", "#E58E1F"),
    ]
  if (mouth === "small") return [pen(at("M10 -26C14 -20 22 -20 26 -26"), papers.ink, 4)]
  if (mouth === "muzzle")
    return [
      paper("M6 -38C18 -48 50 -44 62 -30C70 -14 56 -4 38 -4C18 -4 -2 -20 6 -38Z", belly),
      mark(`${oval(52, -28, 3, 4)}${oval(40, -32, 2.6, 3.6)}`, papers.ink),
      pen("M24 -14C34 -8 46 -9 54 -16", papers.ink, 3),
    ]
  if (mouth === "snout")
    return [
      mark(oval(20, -26, 20, 14), belly),
      paper("M12 -38C18 -42 26 -42 31 -38C30 -32 25 -30 21 -30C17 -30 13 -33 12 -38Z", papers.ink),
      pen("M21 -30L21 -24M10 -22C14 -17 19 -18 21 -24C23 -18 29 -17 32 -22", papers.ink, 3),
    ]
  const open = at("M-10 -26C-6 -4 42 -4 44 -26C30 -33 4 -33 -10 -26Z")
  if (mouth === "grin")
    return [paper(open, belly), mark(at("M-4 -16C2 -8 34 -8 39 -16C28 -12 8 -12 -4 -16Z"), shade(belly, 0.82))]
  return [
    paper(open, shade(colour, 0.42)),
    mark(at("M-6 -28L0 -18L6 -30ZM30 -30L36 -18L41 -27Z"), papers.white),
    mark(at("M8 -12C14 -18 26 -18 30 -12C24 -8 14 -8 8 -12Z"), papers.harm),
  ]
}

const isFlying = (gait?: Gait) => gait === "fly" || gait === "float"

/** Kinds that names tell in another language. */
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

function kindOf(fullName: string): Kind {
  const name = fullName.replace(/^(beast|boss)_/, "")
  if (kinds[name]) return kinds[name]
  const meant = meanings.find(([end]) => end.test(name))
  if (meant) return kinds[meant[1]]!
  const words = wordsOf(name)
  const known = Object.keys(kinds).find(key => words.includes(key))
  if (known) return kinds[known]!
  const seed = hash(name)
  const base = pick(Object.values(kinds), seed)
  return {
    ...base,
    colour: pick(["#E2675B", "#9C7BE0", "#55B3A6", "#F7B23B", "#5F97D6", "#D47BA6"], seed >>> 9),
    belly: undefined,
  }
}

/** The head and the tail of a beast of this name, for whoever is put together otherwise; drawn like the beast. */
export function partsOf(name: string): { colour: string; head: Piece; tail: Piece; wing: Piece } {
  const kind = { ...kindOf(name), body: "round" as const }
  const at = marksOf(kind)
  return {
    colour: kind.colour,
    tail: at("tail"),
    wing: at("wings"),
    head: [
      ...at("back"),
      ...at("top"),
      ...bodyOf(kind),
      ...at("front"),
      ...at("face"),
      ...mouthOf(kind),
      ...eyesOf(kind),
    ],
  }
}

function marksOf(kind: Kind): (place: Place) => Piece {
  const own = kind.marks.split(" ").flatMap(mark => (mark && marks[mark] ? [marks[mark]] : []))
  return place => own.flatMap(mark => mark[place]?.(kind) ?? [])
}

function bodyOf({ colour, belly = tint(colour, 0.4), body = "round", mouth = "grin" }: Kind): Piece {
  const light =
    body === "rock"
      ? "M-52 -44L-34 -78L4 -88L-8 -60L-30 -40Z"
      : "M-38 -40C-40 -66 -22 -80 -2 -80C-20 -72 -30 -58 -30 -38C-30 -32 -38 -32 -38 -40Z"
  return [
    paper(bodies[body], colour),
    ...(body === "drop" ? [] : [mark(light, tint(colour, 0.22))]),
    ...(["beak", "small", "fangs"].includes(mouth)
      ? [mark(body === "tall" ? oval(12, -20, 24, 16) : oval(14, -20, 28, 18), belly)]
      : []),
  ]
}

/** What a beast of this name looks like. */
export function beast(name: string): Doll {
  const kind = kindOf(name)
  const { gait = "hop" } = kind
  const at = marksOf(kind)
  const slot = (name: Place, bone: string = name): DollSlot[] =>
    at(name).length ? [{ name, bone, piece: at(name) }] : []
  const height = isFlying(gait) ? 44 : 0
  const wing = at("wings")
  return {
    size: 0.75,
    joints: {
      root: ["", 0, 0],
      shadow: ["root", 0, 0],
      lift: ["root", 0, 0],
      figure: ["lift", 0, 0],
      body: ["figure", 0, 0],
      tail: ["body", -34, -26],
      top: ["body", 0, -74],
      face: ["body", 16, -44],
      eyes: ["face", 16, -50],
      mouth: ["face", 18, -24],
      wings: ["body", -10, -50],
      farWing: ["body", 14, -54],
      legs: ["body", 0, 0],
      ...dizzyJoints("body", 4, -100),
      ...popJoints,
    },
    slots: [
      { name: "shadow", piece: [mark(oval(0, 3, 44, 10), papers.ink)], alpha: 0.25 },
      ...(wing.length && !kind.marks.includes("flippers")
        ? [{ name: "farWing", piece: wing.map(cut => ({ ...cut, d: mirror(cut.d, 2) })) }]
        : []),
      ...slot("tail"),
      ...slot("back", "body"),
      ...slot("legs"),
      ...slot("top"),
      { name: "body", piece: bodyOf(kind) },
      ...slot("front", "body"),
      ...slot("face"),
      { name: "mouth", piece: mouthOf(kind) },
      { name: "eyes", piece: eyesOf(kind) },
      ...slot("wings"),
      ...dizzySlots(4, -100),
      ...popSlots,
    ].filter(({ piece }) => piece?.length),
    animations: beastMotions(gait, height),
  }
}
