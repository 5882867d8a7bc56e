import type { Point } from "../../base/V2"

/** The x of the screen's right edge; the left edge has the negative value. */
const EDGE = 360

interface Size {
  width: number
  height: number
}

/** Returns the position of a bubble's centre, and the axes about which its tail is flipped. */
export function placeBubble(at: Readonly<Point>, anchor: Readonly<Size>, bubble: Readonly<Size>) {
  const right = at.x + bubble.width / 2 - EDGE
  const left = at.x - bubble.width / 2 + EDGE
  const isPastLeft = at.x < 0 && left < 0
  const shift = isPastLeft ? left - 12 : at.x >= 0 && right > 0 ? right - 12 : 0
  const isAbove = at.y < 0
  const away = (anchor.height + bubble.height) / 2
  return {
    x: at.x - shift - 24,
    y: isAbove ? at.y + away - 12 : at.y - away - 24,
    turnX: !isAbove,
    turnY: isPastLeft,
  }
}
