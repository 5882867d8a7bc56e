import type { Rect } from "../rects"

const rect = (x: number, y: number, width: number, height: number): Rect => ({ x, y, width, height })

/** The rectangles of the hero, the two pieces of ground, the pit between them and the goal. */
export const track = {
  container: rect(-300, 0, 60, 100),
  ground1: rect(-360, -100, 300, 100),
  ground2: rect(100, -100, 260, 100),
  gdOver: rect(-60, -400, 160, 100),
  gdEnd: rect(300, 0, 40, 100),
}
