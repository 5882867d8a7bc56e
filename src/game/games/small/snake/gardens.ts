import type { Rect } from "../rects"

type Place = "ground1" | "ground2" | "ground3" | "gdOver" | "gdStart" | "gdEnd" | "gdApple"

const rect = (x: number, y: number, width: number, height: number): Rect => ({ x, y, width, height })
const cell = (x: number, y: number) => rect(x, y, 50, 50)
/** The thorns reach beyond both sides: whoever falls beside the ground falls on them, too. */
const thorns = rect(-700, -500, 1400, 50)

/** How each level lies, in cells of 50. The second can't be done without the apple. */
export const gardens: readonly Partial<Record<Place, Rect>>[] = [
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
