import type { Rect } from "../rects"

type Piece = "ground1" | "ground2" | "ground3" | "gdOver" | "gdStart" | "gdEnd" | "gdApple"

const rect = (x: number, y: number, width: number, height: number): Rect => ({ x, y, width, height })
const cell = (x: number, y: number) => rect(x, y, 50, 50)
/** Wider than the ground, so that the snake also lands on them when it falls beside it. */
const thorns = rect(-700, -500, 1400, 50)

/** The rectangles of each level, on a grid of 50 units. Level 2 can only be won with the apple. */
export const levels: readonly Partial<Record<Piece, Rect>>[] = [
  {
    ground1: rect(-350, -300, 250, 100),
    ground2: rect(50, -250, 300, 100),
    gdOver: thorns,
    gdStart: cell(-250, -150),
    gdEnd: cell(300, -150),
  },
  {
    ground1: rect(-350, -300, 250, 100),
    ground2: rect(150, -200, 200, 100),
    gdOver: thorns,
    gdStart: cell(-250, -150),
    gdEnd: cell(300, -100),
    gdApple: cell(-150, -100),
  },
]
