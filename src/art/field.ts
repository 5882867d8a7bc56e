import { addMaker } from "../engine/assets/makers"
import { papers, tint } from "./colours"
import { coin, leaf, puffs, star } from "./effects/shapes"
import { frameOf, mark, oval, type Piece, paper } from "./rigs/cuts"

/** Small pictures of particles in fights, `field/<name>`. */
const blow = (colour: string): Piece => [
  paper(star(7, 30, 12), colour),
  mark(star(7, 20, 9), tint(colour, 0.6)),
  mark(star(7, 10, 6), papers.white),
]
const speck = (colour: string): Piece => [mark(oval(0, 0, 7), `${colour}55`), mark(oval(0, 0, 3.6), colour)]
const pieces: Record<string, Piece> = {
  coin,
  dust: puffs("#FFF4E2"),
  blow: blow("#FFD977"),
  crit: blow("#FF9A2B"),
  // Particles in the air of landscapes.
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
