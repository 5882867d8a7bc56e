import { addMaker } from "../engine/assets/makers"
import { papers, tint } from "./colours"
import { coin, leaf, puffs, star } from "./effects/shapes"
import { frameOf, mark, oval, type Piece, paper } from "./rigs/cuts"

/** A jagged flash, for hits. */
const flash = (colour: string): Piece => [
  paper(star(7, 30, 12), colour),
  mark(star(7, 20, 9), tint(colour, 0.6)),
  mark(star(7, 10, 6), papers.white),
]
/** A glowing dot. */
const speck = (colour: string): Piece => [mark(oval(0, 0, 7), `${colour}55`), mark(oval(0, 0, 3.6), colour)]

/** Pictures of the particles in fights, by name: `field/<name>`. */
const pieces: Record<string, Piece> = {
  coin,
  dust: puffs("#FFF4E2"),
  blow: flash("#FFD977"),
  crit: flash(papers.orange),
  // Particles that drift through the landscape.
  leaf: leaf("#6FB56A"),
  maple: leaf("#E8853F"),
  petal: leaf("#FBC0D6"),
  snow: [mark(oval(0, 0, 6), "#FFFFFF")],
  fluff: speck("#FFFDF6"),
  firefly: speck("#FFE08A"),
  glint: speck("#A9E4F6"),
  ember: speck("#FFB25A"),
  spore: speck("#DDE8A8"),
}

addMaker({
  kind: "spriteFrame",
  paths: /^field\/(\w+)$/,
  make: (_, [, name]) => (pieces[name!] ? frameOf(pieces[name!]!, 1.25) : null),
})
