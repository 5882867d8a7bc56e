import { at, border, type Canvas, glyph, lift, plate, shadowReach, sheet, token, write } from "../brush"
import { outlineOn, papers, shade, tint } from "../colours"
import { glyphs } from "../glyphSet"
import { colourByName, glyphFor, pick, wordsOf } from "../names"
import type { Family } from "./Family"
import { nationFlags } from "./nationFlags"

const romans = ["X", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"]

/** A glyph with the colour behind it. A red sign crosses out what the offer ends. */
const offers: Readonly<Record<string, readonly [glyph: string, colour: string, isCrossedOut?: true]>> = {
  czhl_img_gyznxjh: ["ticket", papers.gold],
  czhl_img_gznjl: ["ticket", papers.go],
  fund_growth: ["upgrade", papers.violet],
  fund_boxes: ["locked-chest", papers.blue],
  czhl_img_mianguagngaoka: ["play-button", papers.white, true],
  mrth_ui_bukelingqu: ["locked-chest", papers.gold],
  mrth_ui_yilingqu: ["open-chest", papers.disabled],
}

/** Flags, badges, digits, words as pictures, and speech bubbles. */
export const signs: Family[] = [
  // A guild's flag in three layers: the body, the frame (tinted by the game), and the mask of the emblem.
  {
    paths: /flag(\d+)_([123])$/,
    size: [256, 256],
    paint(canvas, _width, _height, [, number, layer]) {
      const path = new Path2D(pick(shapes, Number(number) - 1))
      // The frame extends beyond the body, mostly at the bottom.
      canvas.translate(128, 128)
      canvas.scale(0.96, 0.96)
      canvas.translate(-128, -132)
      if (layer === "2") {
        canvas.lineWidth = 18
        canvas.lineJoin = "round"
        canvas.strokeStyle = "#D2CDC6"
        at(canvas, 0, 5, () => canvas.stroke(path))
        canvas.strokeStyle = "#fff"
        canvas.stroke(path)
      } else if (layer === "1")
        lift(canvas, () => {
          canvas.fillStyle = papers.paper
          canvas.fill(path)
        })
      else {
        canvas.fillStyle = "#fff"
        canvas.fill(path)
      }
    },
  },

  {
    paths: /flag_shape(\d+)$/,
    size: [128, 128],
    paint: (canvas, size, _height, [, number]) =>
      glyph(canvas, pick(emblems, Number(number) - 1), size / 2, size / 2, size * 0.92, "#fff"),
  },

  { paths: /yanse\d*$/, size: [64, 64], paint: (canvas, size) => plate(canvas, 0, 0, size, size, 14, "#fff") },

  // Arrows for better and worse values.
  {
    paths: /_ui_(tisheng|shangsheng|xiajiang)$/,
    size: [64, 64],
    bleed: shadowReach,
    paint(canvas, size, _height, [, word]) {
      const isUp = word !== "xiajiang"
      if (!isUp) {
        canvas.translate(size, size)
        canvas.rotate(Math.PI)
      }
      const arrow = new Path2D("M32 6L58 34H43V56H21V34H6Z")
      canvas.lineJoin = "round"
      canvas.lineWidth = 7
      canvas.strokeStyle = canvas.fillStyle = isUp ? papers.go : papers.danger
      canvas.stroke(arrow)
      canvas.fill(arrow)
    },
  },

  nationFlags,

  // The link to the feedback form, one picture per language.
  {
    paths: /^icon_flzx\/img_/,
    size: [560, 420],
    bleed: shadowReach,
    paint(canvas, width, height) {
      sheet(canvas, width, height, 30, papers.sky)
      glyph(canvas, "quill-ink", width / 2, height / 2 - 50, 180, papers.white)
    },
  },

  // Offers, and the chest of the daily packs.
  {
    paths: new RegExp(`/(${Object.keys(offers).join("|")})$`),
    size: [144, 144],
    bleed: shadowReach,
    paint(canvas, size, _height, [, name]) {
      const [sign, colour, isCrossedOut] = offers[name!]!
      token(canvas, size, colour)
      if (isCrossedOut) {
        glyph(canvas, sign, size * 0.52, size * 0.47, size * 0.56, papers.blue)
        const radius = size * 0.34
        canvas.translate(size / 2, size * 0.47)
        canvas.strokeStyle = papers.danger
        canvas.lineWidth = size * 0.075
        canvas.beginPath()
        canvas.arc(0, 0, radius, Math.PI / 4, Math.PI / 4 + 2 * Math.PI)
        canvas.lineTo(-radius * Math.SQRT1_2, -radius * Math.SQRT1_2)
        canvas.stroke()
      } else glyph(canvas, sign, size / 2, size * 0.47, size * 0.6, "#fff", 0.25)
    },
  },

  // Banners of passes: the narrow one behind the progress, and the one of the offer.
  {
    paths: /^icon_zl\/zl_(BG_ditu|ui_banner)(\d*)$/,
    size: ([, kind]) => (kind === "BG_ditu" ? [616, 96] : [540, 180]),
    bleed: shadowReach,
    paint(canvas, width, height, [, kind, number]) {
      const colour = number === "02" ? papers.go : papers.gold
      if (kind === "BG_ditu") {
        sheet(canvas, width, height, 24, tint(colour, 0.7))
        return
      }
      // Without a lip, because banners can't be tapped.
      lift(canvas, () => plate(canvas, 0, 0, width, height, 24, colour))
      for (const [x, sign, size] of [
        [0.2, "star", 70],
        [0.5, "ticket", 140],
        [0.8, "star", 70],
      ] as const)
        glyph(canvas, sign, width * x, height / 2, size, "#fff", 0.25)
    },
  },

  // The plate behind a partner's name in the wedding window, by gender.
  {
    paths: /^marry_wedding\/jh_bg_name0(\d)$/,
    size: [224, 48],
    bleed: shadowReach,
    paint: (canvas, width, height, [, gender]) =>
      sheet(canvas, width, height, 24, gender === "2" ? papers.sky : papers.pink),
  },

  // The badge behind a player's, a guild's or a season's title.
  {
    paths: /^(?:icon_title|pws_num)\/(.*)$|^guild\/.*(?:title|career|zhiwei)/,
    size: [160, 56],
    bleed: shadowReach,
    paint(canvas, width, height, { input }) {
      const colour = ribbons[/[^/]+$/.exec(input)![0]] ?? colourByName(input)
      const end = (x: number, side: number) => {
        canvas.beginPath()
        canvas.moveTo(x, 12)
        canvas.lineTo(x + side * 24, 12)
        canvas.lineTo(x + side * 24, height)
        canvas.lineTo(x, height)
        canvas.lineTo(x + side * 9, height / 2 + 6)
        canvas.fill()
      }
      lift(canvas, () => {
        canvas.fillStyle = shade(colour, 0.72)
        end(0, 1)
        end(width, -1)
      })
      canvas.translate(14, 0)
      sheet(canvas, width - 28, height - 6, 14, colour, 5)
    },
  },

  // Roman numerals for the numbers of riddles. The digit 0 is an X, so 11 consists of the pictures 0 and 1.
  {
    paths: /^autumn_riddles\/title_(\d)$/,
    size: [72, 72],
    paint: (canvas, width, height, [, digit]) =>
      write(canvas, romans[Number(digit)]!, width / 2, height / 2 + 2, 44, papers.gold, "#B3361F", 10),
  },

  // The share of the price that a slot of the lucky cat returns.
  {
    paths: /^act_rebate\/per_(\d+)$/,
    size: [120, 40],
    paint: (canvas, width, height, [, share]) =>
      write(canvas, `${share}%`, width / 2, height / 2 + 2, 32, papers.gold, "#6B3A2E", 7),
  },

  // The numerals of gem slots: white for the chosen slot, dark otherwise.
  {
    paths: /^sq\/sq_ui_(an_)?luoma0(\d)$/,
    size: [72, 72],
    paint: (canvas, width, height, [, isDark, digit]) =>
      write(canvas, romans[Number(digit)]!, width / 2, height / 2 + 2, 50, isDark ? "#5B4A7D" : "#fff"),
  },

  // Digits as pictures.
  {
    paths: /(?:num|_dj|zmc_img_bg|shuzi|digit)_?0*(\d+)$/,
    size: [56, 72],
    paint: (canvas, width, height, [, digit]) =>
      write(canvas, digit!, width / 2, height / 2 + 3, 64, papers.gold, "#B3361F", 12),
  },

  // Speech bubbles. The first one is the plain default.
  {
    paths: /^chat\/.*(?:bubble|qipao|wenzidi|pao)\D*(\d*)$/,
    size: [120, 90],
    border: [40, 36, 40, 36],
    bleed: shadowReach,
    paint(canvas, width, height, { input, 1: number }) {
      const colour = Number(number || 1) <= 1 ? papers.white : tint(colourByName(input), 0.45)
      lift(canvas, () => plate(canvas, 0, 0, width, height, 24, shade(colour, 0.86)))
      plate(canvas, 0, 0, width, height - 5, 24, colour)
      border(canvas, 3, 3, width - 6, height - 11, 21, tint(colour, 0.6))
    },
  },

  // Words as pictures. The prefix of the name is the language.
  {
    paths: /(?:^|\/)(en|de|fr|es|pt|ru|tr|th|ar|it|cn|tw|jp|kr|vn)_(\w+)$|_(?:txt|text|img_txt)_?(\w+)$/,
    size: [320, 96],
    paint(canvas, width, height, [, language = "", first, second]) {
      const text = [...new Set(wordsOf(first ?? second ?? ""))].filter(word => !/\d/.test(word)).join(" ")
      title(canvas, `${text}${language && language !== "en" ? ` · ${language}` : ""}`, width, height)
    },
  },

  // Medals of the adventure title: a glyph on a colour for each subject.
  {
    paths: /^adventuretitle\/(.+)$/,
    size: [130, 130],
    bleed: shadowReach,
    paint(canvas, size, _height, [, name]) {
      token(canvas, size, colourByName(name!))
      glyph(
        canvas,
        glyphFor("adventuretitle", name!, sign => sign in glyphs),
        size / 2,
        size * 0.47,
        size * 0.6,
        "#fff",
        0.22,
      )
    },
  },
]

/** The colours of badges, by the end of their path. The outlines of their captions are darker shades of them. */
const ribbons: Readonly<Record<string, string>> = {
  feather: papers.blue,
  crown: papers.gold,
  lovers: papers.pink,
  "winged-emblem": papers.go,
  "star-medal": papers.blue,
  "laurel-crown": papers.gold,
  career1: papers.gold,
  career2: papers.violet,
  career3: papers.blue,
  career4: papers.go,
  career5: papers.orange,
}

/** Outlines of guild flags. */
const shapes = [
  "M28 20H228V190L128 240L28 190Z",
  "M28 20H228V150C228 210 170 230 128 244C86 230 28 210 28 150Z",
  "M28 20H228V236L178 200L128 236L78 200L28 236Z",
  "M128 12L240 92L198 226H58L16 92Z",
  "M128 14A114 114 0 1 0 128.1 14Z",
  "M28 20H228V236L128 176L28 236Z",
  "M28 28Q128 -4 228 28V210Q128 250 28 210Z",
  "M128 10L232 70V186L128 246L24 186V70Z",
  "M20 36L128 16L236 36L216 190L128 244L40 190Z",
  "M36 20H220Q244 128 220 236H36Q12 128 36 20Z",
  "M28 20H228V170A100 74 0 0 1 28 170Z",
]

const emblems = ["lion", "dragon-head", "crown", "fleur-de-lys", "crossed-swords", "sun", "wolf-head", "oak"]

function title(canvas: Canvas, text: string, width: number, height: number): void {
  const size = Math.min(54, (width - 24) / Math.max(1, text.length * 0.56))
  write(
    canvas,
    text.replace(/^./, letter => letter.toUpperCase()),
    width / 2,
    height / 2 + 3,
    size,
    papers.gold,
    outlineOn(papers.gold),
    12,
  )
}
