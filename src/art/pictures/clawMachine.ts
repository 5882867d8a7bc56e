/*
 * Paints a claw machine as separate pictures: the cabinet with its glass and capsules, two
 * stretchable plates, and the claw. The optional 2 at the end of a path goes to colourOf, which
 * turns it into the base colour that the cabinet, the claw and the darker plate vary with shade
 * and tint. The cabinet is built from back to front, with everything behind the glass inside one
 * clip. Capsule positions, turns and colours are computed from the index instead of being random.
 */
import { at, glyph, lift, plate, shadowReach, sheet, token } from "../brush"
import { dyes, papers, shade, tint } from "../colours"
import type { Family } from "./Family"

/** Returns a machine's colour. Picture names end in "2" for the machine with pets, not for the one with skills. */
const colourOf = (suffix = "") => (suffix ? papers.coral : papers.violet)

// Distances from the machine's edges to its glass
const SIDE = 32
const TOP = 64
/**
 * A margin like the other two, not a coordinate. At 664 by 520 the glass is 664 - 64 = 600 wide
 * and 520 - 64 - 96 = 360 high, so it ends at y 424.
 */
const BOTTOM = 96

/** The claw machines from which players draw skills and pets. */
export const clawMachine: Family[] = [
  {
    paths: /^draw2\/ck_bg_wawaji(2?)$/,
    size: [664, 520],
    bleed: shadowReach,
    paint(canvas, width, height, [, suffix]) {
      const colour = colourOf(suffix)
      const [glassWidth, glassHeight] = [width - 2 * SIDE, height - TOP - BOTTOM]
      sheet(canvas, width, height, 52, colour)
      // The rim reaches 8 past the glass on each side, so its radius is 30 + 8 = 38 to keep the
      // corners parallel.
      plate(canvas, SIDE - 8, TOP - 8, glassWidth + 16, glassHeight + 16, 38, shade(colour, 0.7))
      canvas.save()
      canvas.beginPath()
      canvas.roundRect(SIDE, TOP, glassWidth, glassHeight, 30)
      canvas.clip()
      plate(canvas, SIDE, TOP, glassWidth, glassHeight, 0, "#DFF3FB")
      plate(canvas, SIDE, TOP, glassWidth, 26, 0, shade(colour, 0.82))
      // Starts with the bottom row, so that higher capsules overlap lower ones.
      for (let i = 0; i < 37; i++) capsule(i)
      // Reflections on the glass.
      canvas.globalAlpha = 0.35
      canvas.fillStyle = "#fff"
      for (const [from, wide] of [
        [70, 60],
        [160, 22],
      ] as const) {
        canvas.beginPath()
        canvas.moveTo(SIDE + from + 150, TOP)
        canvas.lineTo(SIDE + from + 150 + wide, TOP)
        canvas.lineTo(SIDE + from + wide - 60, TOP + glassHeight)
        canvas.lineTo(SIDE + from - 60, TOP + glassHeight)
        canvas.fill()
      }
      // Ends the clip and the lowered opacity together.
      canvas.restore()

      /** Paints a capsule with a coloured upper half. The capsules lie in slightly uneven rows. */
      function capsule(i: number): void {
        // The bottom row has 13 capsules, the two above it 12 each.
        const row = i < 13 ? 0 : i < 25 ? 1 : 2
        const column = i - [0, 13, 25][row]!
        const radius = 30
        // Row 1 is shifted by half a column to sit over the gaps: its first capsule is at about
        // 88, that of row 0 at about 63. Capsule 12 is centred at 644, past the glass edge at 632,
        // and relies on the clip.
        const x = SIDE + 12 + ((column + (row % 2 ? 0.9 : 0.4)) * glassWidth) / 12.4
        const y = TOP + glassHeight - 16 - row * 42 - ((i * 7) % 5) * 3
        at(canvas, x, y, () => {
          canvas.rotate((((i * 37) % 50) - 25) / 40)
          lift(canvas, () => plate(canvas, -radius, -radius, radius * 2, radius * 2, radius, papers.white))
          canvas.fillStyle = dyes[(i * 5 + 1) % dyes.length]!
          canvas.beginPath()
          canvas.arc(0, 0, radius, Math.PI, 0)
          canvas.fill()
          canvas.globalAlpha = 0.5
          plate(canvas, -14, -22, 14, 8, 4, "#fff")
        })
      }
    },
  },
  {
    paths: /^draw2\/ck_ui_biaotidi(2?)$/,
    size: [140, 58],
    border: [34, 26, 34, 26],
    bleed: shadowReach,
    // Without a lip, because it can't be tapped.
    paint: (canvas, width, height) =>
      lift(canvas, () => plate(canvas, 0, 0, width, height, 28, tint(papers.gold, 0.55))),
  },
  {
    paths: /^draw2\/ck_ui_jindudi(2?)$/,
    size: [140, 56],
    border: [34, 24, 34, 24],
    paint: (canvas, width, height, [, suffix]) => plate(canvas, 0, 0, width, height, 28, shade(colourOf(suffix), 0.74)),
  },
  {
    paths: /^draw2\/ck_ui_zhuazi(2?)$/,
    size: [110, 110],
    bleed: shadowReach,
    paint(canvas, size, _height, [, suffix]) {
      const colour = colourOf(suffix)
      // With side as -1 or 1, the same three points give mirrored fingers around the middle.
      const finger = (side: number) => {
        canvas.strokeStyle = shade(colour, 0.8)
        canvas.lineWidth = 11
        canvas.lineCap = canvas.lineJoin = "round"
        canvas.beginPath()
        canvas.moveTo(size / 2 + side * 10, 44)
        canvas.lineTo(size / 2 + side * 38, 66)
        canvas.lineTo(size / 2 + side * 20, 100)
        canvas.stroke()
      }
      lift(canvas, () => {
        finger(-1)
        finger(1)
      })
      // Painted after the fingers to cover their upper ends.
      at(canvas, size / 2 - 26, 8, () => token(canvas, 52, tint(colour, 0.15)))
      glyph(canvas, suffix ? "paw-heart" : "polar-star", size / 2, 31, 30, "#fff")
    },
  },
]
