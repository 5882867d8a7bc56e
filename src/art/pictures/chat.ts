import { type Canvas, fill, glyph, lift, plate, shadowReach, sheet, token } from "../brush"
import { colourOf, papers, shade, tint } from "../colours"
import { colourByName } from "../names"
import type { Family } from "./Family"

/** Pictures of the chat: speech bubbles, duels, requests for help and red envelopes. */
export const chat: Family[] = [
  // Bubbles of other players are white and on the left (01), the player's own are pale blue and on the right (02).
  {
    paths: /^chat\/lt_ui_wenzidi0([12])$/,
    size: [70, 64],
    border: [30, 30, 30, 30],
    bleed: shadowReach,
    paint: (canvas, width, height, [, side]) =>
      bubble(canvas, width, height, side === "2" ? "#CDEBF6" : papers.white, side === "2"),
  },

  // Bubble skins that players unlock. They are drawn for the player's own side, and mirrored for other players.
  {
    paths: /^chat\/(bubble.*)$/,
    size: [89, 64],
    border: [34, 30, 34, 30],
    bleed: shadowReach,
    paint(canvas, width, height, [, name]) {
      const colour = colourByName(name!)
      bubble(canvas, width, height, shade(colour, 0.9), true)
      plate(canvas, 4, 4, width - 8, height - 14, 17, tint(colour, 0.78))
    },
  },

  // The two halves of a duel: gold with rays for the winner, greyish violet for the loser. Mirrored, they fit together.
  {
    paths: /^chat\/duel_(won|lost)$/,
    size: [436, 150],
    paint(canvas, width, height, [, result]) {
      canvas.beginPath()
      canvas.roundRect(0, 0, width, height, 14)
      canvas.clip()
      canvas.beginPath()
      for (const [x, y] of [
        [0, 0],
        [0.56, 0],
        [0.44, 1],
        [0, 1],
      ] as const)
        canvas.lineTo(x * width, y * height)
      canvas.clip()
      canvas.fillStyle = result === "won" ? papers.gold : papers.quiet
      canvas.fillRect(0, 0, width, height)
      if (result === "lost") return
      canvas.fillStyle = tint(papers.gold, 0.35)
      canvas.translate(width * 0.18, height * 0.4)
      for (let i = 0; i < 12; i++) {
        canvas.beginPath()
        canvas.moveTo(0, 0)
        canvas.arc(0, 0, width, (i - 0.25) * (Math.PI / 6), (i + 0.25) * (Math.PI / 6))
        canvas.fill()
      }
    },
  },

  // Requests for help from guild members, with a colour for each kind.
  {
    paths: /^guild_help\/lt_BG_banner0(\d)$/,
    size: [436, 118],
    paint(canvas, width, height, [, kind]) {
      const [colour, sign] = helpKinds[Number(kind) - 1] ?? helpKinds[0]!
      plate(canvas, 0, 0, width, height, 14, tint(colour, 0.72))
      // Above the button, where there is no text.
      glyph(canvas, sign, width - 72, 27, 42, colour)
    },
  },

  // The same requests as rows of the guild's list.
  {
    paths: /^guild_help\/jiazu_ui_(keji|shendeng|zhuangyuan)/,
    size: [616, 136],
    bleed: shadowReach,
    paint(canvas, width, height, [, kind]) {
      const [colour, sign] = helpKinds[["keji", "shendeng", "zhuangyuan"].indexOf(kind!)]!
      sheet(canvas, width, height, 24, tint(colour, 0.72))
      glyph(canvas, sign, width - 86, 32, 46, colour)
    },
  },

  // Red envelopes: as cards in the chat (1), as windows (2), and as rows of a list.
  {
    paths: /^red_bag\/redpacket(?:_ui_hb([12])_|1_)(\d)$/,
    size: ([, kind]) => (kind === "1" ? [340, 150] : kind === "2" ? [520, 720] : [600, 124]),
    bleed: shadowReach,
    paint(canvas, width, height, [, kind, number]) {
      const quality = kind ? 4 - Number(number) : Number(number)
      envelope(canvas, width, height, envelopes[quality - 1] ?? envelopes[0]!, kind ? 0.42 : 0)
    },
  },

  // The button that lists the red envelopes. A letter would mean mail.
  {
    paths: /^red_bag\/list$/,
    size: [60, 60],
    bleed: shadowReach,
    paint(canvas, size) {
      token(canvas, size, papers.gold)
      plate(canvas, 18, 12, 24, 32, 4, papers.danger)
      fill(canvas, "M18 16a4 4 0 0 1 4 -4h16a4 4 0 0 1 4 4v5q-12 14 -24 0z", shade(papers.danger, 0.8))
      fill(canvas, "M25.5 28a4.5 4.5 0 1 0 9 0a4.5 4.5 0 1 0 -9 0z", papers.gold)
    },
  },

  {
    paths: /^red_bag\/redpacket_tag0(\d)$/,
    size: [116, 36],
    paint: (canvas, width, height, [, kind]) =>
      plate(canvas, 0, 0, width, height, height / 2, kind === "1" ? papers.sky : papers.violet),
  },

  {
    paths: /^red_bag\/redpacket_ui_close0(\d)$/,
    size: [72, 72],
    bleed: shadowReach,
    paint(canvas, size, _height, [, quality]) {
      const colour = envelopes[Number(quality) - 1] ?? papers.danger
      token(canvas, size, shade(colour, 0.9))
      glyph(canvas, "x", size / 2, size * 0.47, size * 0.6, "#fff", 0.22)
    },
  },
]

const helpKinds: [colour: string, sign: string][] = [
  [papers.violet, "microscope"],
  [papers.gold, "locked-chest"],
  [papers.go, "wheat"],
]
const envelopes = [papers.danger, colourOf("q4"), "#E5A019"]

/** Paints a speech bubble with one pointed corner towards the speaker. */
function bubble(canvas: Canvas, width: number, height: number, colour: string, isOwn: boolean): void {
  if (isOwn) {
    canvas.translate(width, 0)
    canvas.scale(-1, 1)
  }
  const shape = (down: number) => `M20 ${down}H${width - 20}a20 20 0 0 1 20 20V${height - 26 + down}a20 20 0 0 1 -20 20
    H20a20 20 0 0 1 -20 -20V${18 + down}L-12 ${2 + down}Q-4 ${down} 20 ${down}Z`
  lift(canvas, () => fill(canvas, shape(6), shade(colour, 0.84)), { down: 3, blur: 3, strength: 0.22 })
  fill(canvas, shape(0), colour)
}

function envelope(canvas: Canvas, width: number, height: number, colour: string, flap: number): void {
  const low = height * (flap || 0.5)
  lift(canvas, () => plate(canvas, 0, 0, width, height, 20, shade(colour, 0.82)))
  plate(canvas, 0, 0, width, height - 7, 20, colour)
  canvas.save()
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height - 7, 20)
  canvas.clip()
  const fold = `M0 0H${width}V${low * 0.2}Q${width * 0.75} ${low} ${width / 2} ${low}Q${width * 0.25} ${low} 0 ${low * 0.2}Z`
  if (flap) fill(canvas, fold, shade(colour, 0.86))
  else
    fill(canvas, `M0 0H${width * 0.13}Q${width * 0.2} ${height / 2} ${width * 0.13} ${height}H0Z`, shade(colour, 0.86))
  if (flap) {
    canvas.strokeStyle = papers.gold
    canvas.lineWidth = 3
    canvas.beginPath()
    canvas.moveTo(0, low * 0.2 - 5)
    canvas.quadraticCurveTo(width * 0.25, low - 5, width / 2, low - 5)
    canvas.quadraticCurveTo(width * 0.75, low - 5, width, low * 0.2 - 5)
    canvas.stroke()
  }
  canvas.restore()
}
