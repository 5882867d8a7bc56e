import { face, glyph, lift, lip, plate, shadowReach, sheet, slot, token, write } from "../brush"
import { colourOf, outlineOn, papers, shade, tint } from "../colours"
import { colourByName, qualityOf } from "../names"
import type { Family } from "./Family"

/** The colour of an empty slot. */
const empty = "#CBBBA0"

/** Backgrounds and frames of other pictures: quality slots, medals, round frames of heads. */
export const frames: Family[] = [
  // Empty slots.
  {
    paths: /pinzhikuang(?:wu|bai)$/,
    bleed: shadowReach,
    paint: (canvas, size) => slot(canvas, size, empty),
  },

  // Frames of the searchlight's prizes, whose numbers don't follow the quality.
  {
    paths: /^act_robcase_turn\/xbdmx_UI_dizuo0(\d)$/,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, frame]) =>
      slot(canvas, size, colourOf(`q${[1, 5, 4, 7, 6, 1, 3, 8][Number(frame)]}`)),
  },

  // Relic slots: a colour for each place (01 to 07), and grey for locked slots (08).
  {
    paths: /^relic\/yw_ui_yiwukuang0?(\d)$/,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, place]) => slot(canvas, size, relicColours[Number(place) - 1] ?? papers.disabled),
  },

  // Entries of the relic book. 06 is the state of worn relics.
  {
    paths: /^icon_relic\/yw_ui_xinxidi0(\d)$/,
    size: [160, 84],
    border: [26, 24, 26, 24 + lip],
    bleed: shadowReach,
    paint: (canvas, width, height, [, state]) =>
      sheet(canvas, width, height, 22, state === "6" ? tint(papers.gold, 0.7) : papers.white),
  },

  // Floors of the fate dungeon: cleared (no number), the next one (02), and those above (01). Slabs without the light
  // line of buttons.
  {
    paths: /^fate_dungeon\/mg_ui_csdi(?:0(\d))?$/,
    size: [160, 84],
    border: [16, 14, 16, 14 + lip],
    bleed: shadowReach,
    paint(canvas, width, height, [, state]) {
      const colour = state === "2" ? papers.gold : state === "1" ? papers.quiet : papers.go
      lift(canvas, () => plate(canvas, 0, 0, width, height, 10, shade(colour, 0.72)))
      plate(canvas, 0, 0, width, height - lip, 10, colour)
    },
  },

  // Attribute rows of the statue: kept (01), not kept (02), ready to unlock (03), and locked (05).
  {
    paths: /^farm_statue\/jy_png_di0?(\d)$/,
    size: [160, 84],
    border: [26, 24, 26, 24 + lip],
    bleed: shadowReach,
    paint: (canvas, width, height, [, state]) => sheet(canvas, width, height, 22, lines[Number(state)] ?? papers.white),
  },

  // The qualities of these attributes. Without a number the quality is still unknown.
  {
    paths: /^farm_statue\/jy_png_(\d*)$/,
    size: [60, 60],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, quality]) =>
      token(canvas, size, quality ? colourOf(`q${quality}`) : papers.disabled),
  },

  // Padlocks of these attributes: kept (01) and not kept (02).
  {
    paths: /^farm_statue\/jy_suo_0(\d)$/,
    size: [60, 60],
    paint: (canvas, size, _height, [, state]) =>
      state === "1"
        ? glyph(canvas, "padlock", size / 2, size / 2, size, papers.ink)
        : glyph(canvas, "padlock-open", size / 2, size / 2, size, papers.disabled),
  },

  // Technologies: gold at the highest level. Lines lead to the next technology, and are dim while it is locked.
  {
    paths: /^icon_science\/jy_ui_kejidi0(\d)$/,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, state]) => token(canvas, size, state === "1" ? papers.gold : papers.violet),
  },

  {
    paths: /^icon_science\/jy_ui_xianlu(di)?0(\d)$/,
    size: ([, , shape]) => [shape === "1" ? 60 : 14, 96],
    border: [20, 0, 20, 0],
    paint(canvas, width, height, [, dim, shape]) {
      canvas.strokeStyle = dim ? "#7A689A" : papers.gold
      canvas.lineWidth = 8
      canvas.lineJoin = "round"
      canvas.beginPath()
      canvas.moveTo(7, 0)
      if (shape === "1") {
        canvas.lineTo(7, height / 2)
        canvas.lineTo(width - 7, height / 2)
      }
      canvas.lineTo(width - 7, height)
      canvas.stroke()
    },
  },

  // Wing talents: a colour for each branch.
  {
    paths: /^back\/bs_ui_tiangfudi(\d)$/,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, thread]) =>
      token(canvas, size, [papers.coral, papers.go, papers.violet][Number(thread) - 1] ?? papers.quiet),
  },

  // Round backgrounds of gems. Screens rotate them, so that they have no lip and no shadow.
  {
    paths: /^icon_gem\/.*(?:kuang|frame|quality)(\d+)/,
    size: [110, 110],
    paint(canvas, size, _height, [, quality]) {
      canvas.translate(4, 4)
      face(canvas, size - 8, size - 8, size / 2 - 4, colourOf(`q${quality || 1}`))
    },
  },

  // Round backgrounds of skills.
  {
    paths: /jinengkuang0?(\d+)/,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, [, quality]) => token(canvas, size, colourOf(`q${quality || 1}`)),
  },

  // The slot of an unknown skill.
  {
    paths: /jinengwenhao$/,
    size: [110, 110],
    bleed: shadowReach,
    paint(canvas, size) {
      token(canvas, size, papers.disabled)
      glyph(canvas, "help", size / 2, size * 0.47, size * 0.5, papers.white)
    },
  },

  {
    paths: /^icon_frame\/(.*)$/,
    size: [120, 120],
    bleed: shadowReach,
    paint(canvas, size, _height, [, name]) {
      const isPlain = name === "plain"
      const colour = isPlain ? papers.sky : colourByName(name!)
      const ring = (width: number, stroke: string) => {
        canvas.strokeStyle = stroke
        canvas.lineWidth = width
        canvas.beginPath()
        canvas.arc(size / 2, size / 2, size * 0.43, 0, 7)
        canvas.stroke()
      }
      lift(canvas, () => ring(14, shade(colour, 0.8)))
      ring(9, colour)
      ring(2.5, tint(colour, 0.6))
      for (let i = 0; i < 3 && !isPlain; i++)
        glyph(
          canvas,
          "star",
          size * (0.28 + i * 0.22),
          size * (i === 1 ? 0.9 : 0.84),
          i === 1 ? 30 : 22,
          papers.gold,
          0.5,
        )
    },
  },

  // Progress bars, buttons and title bands of the features' atlases. Screens stretch them.
  {
    paths: /(jindu(?:tiao)?|progress|_pb)/,
    size: [48, 20],
    border: [14, 0, 14, 0],
    paint(canvas, width, height, { input }) {
      plate(canvas, 0, 0, width, height, height / 2, colourOf(`q${qualityOf(input) || 5}`))
      canvas.globalAlpha = 0.45
      plate(canvas, 5, 2, width - 10, height * 0.28, 3, "#fff")
      canvas.globalAlpha = 1
    },
  },

  {
    paths: /anniu|_btn_|^\w+\/btn/,
    size: [200, 76],
    border: [34, 30, 34, 37],
    bleed: shadowReach,
    paint: (canvas, width, height, { input }) => sheet(canvas, width, height, 29, buttonPaper(input)),
  },

  // Medals for the first three places, and one for all others.
  {
    paths: /(?:paiming|tx_|rank_?|medal)0*(\d+)(?:st|rd|th|nd)?$/,
    size: [80, 80],
    bleed: shadowReach,
    paint(canvas, size, _height, [, place]) {
      const colour = [papers.gold, "#B9C4D6", "#D99A66"][Number(place) - 1] ?? papers.quiet
      const ribbon = (side: number) => {
        canvas.fillStyle = shade(papers.danger, side > 0 ? 1 : 0.85)
        canvas.beginPath()
        canvas.moveTo(size / 2, size * 0.5)
        canvas.lineTo(size / 2 + side * 24, size)
        canvas.lineTo(size / 2 + side * 14, size * 0.92)
        canvas.lineTo(size / 2 + side * 2, size)
        canvas.fill()
      }
      lift(canvas, () => {
        ribbon(-1)
        ribbon(1)
      })
      canvas.translate(size * 0.08, 0)
      token(canvas, size * 0.84, colour)
      write(canvas, place!, size * 0.42, size * 0.41, 38, "#fff", outlineOn(colour), 7)
    },
  },

  // Quality backgrounds of items, pets, relics and fate cards.
  {
    paths: /kuang|frame|quality|pinzhi|_ui_(?:\w*di|lvqiu|hui)\d*$|^fate\//,
    size: [110, 110],
    bleed: shadowReach,
    paint: (canvas, size, _height, { input }) => slot(canvas, size, colourOf(`q${qualityOf(input) || 1}`)),
  },

  // Panels and bands without a glyph.
  {
    paths: /(?<!-)banner|biaoti|title|(?:_bg|_di|bg|di|dizuo|fdi)\d*$/i,
    size: [160, 72],
    border: [36, 30, 36, 30 + lip],
    bleed: shadowReach,
    paint: (canvas, width, height, { input }) =>
      sheet(canvas, width, height, 24, qualityOf(input) > 1 ? colourOf(`q${qualityOf(input)}`) : papers.white),
  },
]

const relicColours = [papers.sky, papers.violet, papers.coral, papers.go, papers.gold, papers.pink, papers.blue]

/** Colours of the statue's attribute rows, by state. */
const lines = [papers.white, "#FFE9B0", papers.white, "#D8F0CF", papers.read, papers.read]

function buttonPaper(name: string): string {
  const papersByQuality = [
    papers.gold,
    papers.disabled,
    papers.go,
    papers.sky,
    papers.violet,
    papers.gold,
    papers.gold,
    papers.danger,
    papers.coral,
    papers.sky,
  ]
  return papersByQuality[qualityOf(name)] ?? papers.gold
}
