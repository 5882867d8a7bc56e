/** The colour palette. All generated pictures and all blocks of the UI kit use these colours. */
export const papers = {
  paper: "#FFF7E8",
  white: "#FFFDF7",
  inset: "#F4E6CB",
  read: "#F3E8D2",
  edge: "#DCC39A",
  ink: "#3A2E4D",
  night: "#5D4A7A",
  go: "#5DBB63",
  quiet: "#B9A9D9",
  gold: "#FFC53D",
  danger: "#EF5148",
  coral: "#FF7A59",
  violet: "#9B7BEA",
  sky: "#8FD9F2",
  blue: "#4C8DE0",
  orange: "#FF9A2B",
  pink: "#F76BB0",
  teal: "#22BDB0",
  disabled: "#C9C3CE",
  life: "#6BD06B",
  harm: "#F0605A",
} as const

export type Paper = keyof typeof papers

/** Background colours of items, skills and pets, by quality 1 to 10. They match the colours of their names. */
export const qualities = [
  "#B7B2C6",
  "#78C267",
  "#4AA5EE",
  "#8A4FE3",
  "#F7CF3B",
  "#F58A1C",
  "#D8362E",
  "#E0459A",
  "#3CC6EB",
  "#C98A2B",
] as const

/** Colours of cloth, feathers and other things whose colour is chosen by name. */
export const dyes = [
  qualities[0],
  qualities[1],
  qualities[2],
  qualities[3],
  papers.orange,
  papers.danger,
  papers.pink,
  papers.teal,
  qualities[4],
] as const

/** The colour of leather and dark wood. */
export const brown = "#8A5A3C"

/** Skin colours, from light to dark. */
export const skins = ["#FFD9B8", "#F2C09A", "#D9996B", "#A86F4B"] as const

/** Hair colours, by the number of the skin that the player selects: chestnut, straw, ink, copper, frost … */
export const hairs = [
  "#7A4B2E",
  "#E8B84A",
  "#3A2E4D",
  "#C9743A",
  "#B7B2C6",
  "#9F6AEE",
  "#EF5148",
  "#4AA5EE",
  "#F76BB0",
  "#22BDB0",
  "#5DBB63",
  "#FFF1D6",
] as const

/** Colours of hammer heads, by the end of their names. */
export const hammers: Readonly<Record<string, string>> = {
  wood: "#C08C5C",
  stone: "#A3A9B8",
  iron: "#6D86B8",
  bubble: "#58C4D8",
  gold: papers.gold,
}

/** Colours of text on paper. */
export const inks = {
  text: "#3A2E4D",
  soft: "#7C6850",
  good: "#3E9E4C",
  bad: "#DD4B3E",
  warm: "#8A6F4D",
} as const

/** Colours of glyphs on items: a darker shade of the background. */
const glyphOnItem = "#0000008F"

/** Returns a colour by name ("go"), by quality ("q5") or by hex value ("FF9A2B"). */
export function colourOf(name: string): string {
  if (name === "dark") return glyphOnItem
  if (name in papers) return papers[name as Paper]
  const quality = /^q(\d+)$/.exec(name)
  if (quality) return qualities[(Number(quality[1]) + qualities.length - 1) % qualities.length]!
  return `#${name}`
}

/** Darkens a colour: 1 leaves it unchanged, 0 gives black. */
export function shade(colour: string, by: number): string {
  return mix(colour, value => value * by)
}

/** Lightens a colour: 0 leaves it unchanged, 1 gives white. */
export function tint(colour: string, by: number): string {
  return mix(colour, value => value + (255 - value) * by)
}

/** Outline colour of text on a coloured background. */
export function outlineOn(colour: string): string {
  return shade(colour, 0.62)
}

export function toNumber(colour: string): number {
  return Number.parseInt(colour.slice(1), 16)
}

function mix(colour: string, change: (value: number) => number): string {
  const value = toNumber(colour)
  const parts = [value >> 16, (value >> 8) & 255, value & 255].map(part => Math.round(Math.min(255, change(part))))
  return `#${parts.map(part => part.toString(16).padStart(2, "0")).join("")}`
}
