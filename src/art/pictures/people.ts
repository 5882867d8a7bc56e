/*
 * Paints people and faces, along with weapon bands and help pages. Each family pairs a path
 * pattern with a painter, and the groups of the pattern tell the painter what to show. Painters of
 * figures first scale the canvas, so that the drawing code can use a fixed box: 200 wide for
 * portraits and busts, 120 for chat faces. Job portraits are assembled from the rig's pieces,
 * whereas busts and faces are drawn here from paths.
 */
import { type Canvas, cut, ellipse, glyph, lift, plate, write } from "../brush"
import { hairs, papers, shade, skins, tint } from "../colours"
import { colourByName, hash, pick } from "../names"
import { boxOf, paintPiece } from "../rigs/cuts"
import { jobClothes } from "../rigs/jobClothes"
import { personPortrait } from "../rigs/person"
import type { Family } from "./Family"

/** How far weapons can extend beyond a portrait's edges. */
const BESIDE = 12

/** Heads of players, portraits of jobs, and emoticons. */
export const people: Family[] = [
  // Portraits of jobs, male and female. They match the figures.
  {
    paths: /(?:^|\/)job_(\d+)(_2)?$|(?:^|\/)job_(shadow)$|zj_ui_(fashi|gongjianshou|zhanshi)$/,
    size: [200, 200],
    bleed: BESIDE,
    paint(canvas, size, _height, [, id = "", female, shadow, kind]) {
      canvas.scale(size / 200, size / 200)
      canvas.save()
      // Only the lower edge cuts the figure off.
      canvas.beginPath()
      // The rectangle reaches 12 beyond the left, right and upper edges, so weapons may stick out
      // there, but it ends exactly at y 200.
      canvas.rect(-BESIDE, -BESIDE, 200 + 2 * BESIDE, 200 + BESIDE)
      canvas.clip()
      // A branch name is replaced by its first job, so `zj_ui_zhanshi` paints `job_1111`. A
      // numbered name keeps its number, and the suffix `_2` becomes `_f`: `job_1121_2` paints
      // `job_1121_f`.
      portrait(canvas, `job_${firstOf[kind!] ?? id}${female ? "_f" : ""}`)
      // This drops the clip and the transforms that `portrait` leaves behind; the silhouette below
      // needs the plain 200 box.
      canvas.restore()
      if (!shadow) return
      // With `source-in` the plate shows only where the figure already has pixels, which turns the
      // portrait into a translucent silhouette.
      canvas.globalCompositeOperation = "source-in"
      plate(canvas, 0, 0, 200, 200, 0, "rgba(0,0,0,.45)")
    },
  },

  // Hair colours to choose from.
  {
    paths: /^player\/hair(\d+)$/,
    paint(canvas, size, _height, [, number]) {
      canvas.scale(size / 200, size / 200)
      // Names count from 1 and the list from 0. A number outside the list falls back to the first
      // hair colour.
      bust(canvas, { skin: skins[0], hair: hairs[Number(number) - 1] ?? hairs[0], cloth: papers.sky })
    },
  },

  // The band behind the name of a job's weapon.
  {
    paths: /zj_ui_wuqidi(zhanshi|gongjianshou|fashi)$/,
    size: [190, 64],
    paint(canvas, width, height, [, kind]) {
      // The pattern admits just the three keys of `firstOf`, so the lookup can't miss. A new
      // branch has to be added in both places.
      plate(canvas, 0, 0, width, height, height / 2, jobClothes(firstOf[kind!]!).cloth)
    },
  },

  // Default heads, male and female. In the folder `player` these names are signs.
  {
    paths: /^(?!.*zjm_ICON|player\/grxx).*(touxiang|avatar|(?<!-)head|_nan|_nv|juese)\d*$/,
    paint(canvas, size, _height, { input }) {
      // The plate is measured in real pixels and must come before the scaling, which only the bust
      // needs.
      plate(canvas, 0, 0, size, size, size * 0.2, papers.sky)
      canvas.scale(size / 200, size / 200)
      bust(canvas, {
        skin: skins[0],
        hair: pick(hairs.slice(0, 6), hash(input)),
        cloth: papers.coral,
        female: /_nv/.test(input),
      })
    },
  },

  // Emoticons of the chat, named by number and size. The first ones are human faces, the later ones animals.
  {
    paths: /^icon_chat\/\D*(\d+)(?:_(\d))?$|biaoqing(\d*)$/,
    // The second group is the size digit. Both sizes are painted from the same 120 box, so the
    // small one is simply half the scale.
    size: ([, , size]) => (size === "2" ? [120, 120] : [60, 60]),
    paint(canvas, size, _height, [, number, , tab]) {
      const index = Number(number ?? tab ?? 1) - 1
      const [eyes, mouth] = pick(moods, index)
      // The colour changes after each full run of the 15 moods: number 15 has index 14 and takes
      // entry 0, number 16 has index 15 and takes entry 1.
      const colour = pick([papers.gold, "#8ECB92", papers.sky, "#F7A8CF"], Math.floor(index / moods.length))
      canvas.scale(size / 120, size / 120)
      face(canvas, colour, eyes, mouth)
    },
  },

  // Photos and help pages: a landscape with the glyph for the name.
  {
    paths: /(?:guid(?:e|ance)\w*)\/?.*?(\d+)$/,
    size: [560, 700],
    paint(canvas, width, height, { input, 1: page }) {
      // The page number is cut off before the name is turned into a colour, so all pages of one
      // guide match.
      const colour = colourByName(input.replace(/\d+$/, ""))
      plate(canvas, 0, 0, width, height, 32, tint(colour, 0.6))
      plate(canvas, 0, height * 0.62, width, height * 0.38, 32, tint(colour, 0.25))
      glyph(
        canvas,
        pick(["pointing", "light-bulb", "check-mark", "trophy", "present", "star", "crossed-swords"], Number(page) - 1),
        width / 2,
        height * 0.44,
        300,
        colour,
        0.3,
      )
      write(canvas, page!, width / 2, height * 0.84, 96, "#fff", shade(colour, 0.62), 14)
    },
  },
]

interface Person {
  skin: string
  hair: string
  cloth: string
  female?: boolean
}

/** Paints a large head over small shoulders, in a box of 200 by 200. */
function bust(canvas: Canvas, { skin, hair, cloth, female }: Person): void {
  const piece = (path: string, colour: string) => cut(canvas, path, colour)
  // The long hair goes first, so that shoulders and head cover its middle; the fringe follows
  // after the skin.
  if (female) piece("M44 92C30 20 170 20 156 92C160 130 166 150 150 168L50 168C34 150 40 130 44 92Z", shade(hair, 0.86))
  piece("M30 200C30 158 64 148 100 148C136 148 170 158 170 200Z", cloth)
  piece("M76 150C84 168 116 168 124 150L100 144Z", tint(cloth, 0.35))
  piece("M44 90C44 26 156 26 156 90C156 136 130 152 100 152C70 152 44 136 44 90Z", skin)
  piece(
    female
      ? "M40 96C32 14 168 12 160 98C150 70 138 60 118 54C96 72 62 72 40 96Z"
      : "M38 98C32 16 166 12 162 92C146 90 140 62 112 58C92 76 60 74 52 108C42 112 38 106 38 98Z",
    hair,
  )
  for (const x of [84, 122]) ellipse(canvas, x, 104, 6, 9.5, papers.ink)
  for (const x of [66, 138]) ellipse(canvas, x, 122, 9, 9, "rgba(255,140,122,.6)")
  canvas.strokeStyle = papers.ink
  canvas.lineWidth = 4
  canvas.lineCap = "round"
  canvas.beginPath()
  // Angles grow clockwise on a canvas, so the arc from 0.3 to just under half a turn passes
  // through the bottom and makes a smile.
  canvas.arc(103, 120, 9, 0.3, Math.PI - 0.3)
  canvas.stroke()
}

/** The first job of each branch. */
const firstOf: Readonly<Record<string, string>> = { zhanshi: "1111", gongjianshou: "1121", fashi: "1131" }

/** Paints a person from the chest up, scaled so that the hat fits, in a box of 200 by 200. */
function portrait(canvas: Canvas, name: string): void {
  const piece = personPortrait(name)
  // The space from chest to top must fit into 196 of the 200 units. A top of -200 is 158 above the
  // chest and gives a scale of about 1.24; a top of -150 would give 1.81 and is held at 1.25.
  const scale = Math.min(1.25, 196 / (CHEST - boxOf(piece).top))
  // The last transform acts on the figure first: the chest moves to the origin, is scaled there,
  // and then lands on the lower edge at x 92.
  canvas.translate(92, 200)
  canvas.scale(scale, scale)
  canvas.translate(0, -CHEST)
  paintPiece(canvas, piece)
}
/**
 * Height in the figure's own coordinates, where up is negative, at which the portrait is cut off.
 */
const CHEST = -42

type Mouth = "smile" | "grin" | "sad" | "o" | "flat" | "kiss" | "tongue"
type Eyes = "dots" | "happy" | "wink" | "cross" | "hearts" | "tears" | "angry" | "stars"
const moods: [Eyes, Mouth][] = [
  ["dots", "smile"],
  ["happy", "grin"],
  ["hearts", "grin"],
  ["wink", "tongue"],
  ["tears", "sad"],
  ["angry", "flat"],
  ["cross", "o"],
  ["stars", "grin"],
  ["happy", "kiss"],
  ["dots", "o"],
  ["wink", "smile"],
  ["tears", "grin"],
  ["angry", "sad"],
  ["dots", "flat"],
  ["hearts", "kiss"],
]

function face(canvas: Canvas, colour: string, eyes: Eyes, mouth: Mouth): void {
  // An end angle of 7 exceeds a full turn of about 6.28, so the circle closes.
  const round = (radius: number, fill: string, y = 56) => {
    canvas.fillStyle = fill
    canvas.beginPath()
    canvas.arc(60, y, radius, 0, 7)
    canvas.fill()
  }
  // The darker disc sits 4 lower than the face and shows as a rim beneath it.
  lift(canvas, () => round(50, shade(colour, 0.82), 60), { down: 3, blur: 2 })
  round(50, colour)
  canvas.strokeStyle = tint(colour, 0.55)
  canvas.lineWidth = 3
  canvas.beginPath()
  canvas.arc(60, 56, 45, 0, 7)
  canvas.stroke()
  canvas.strokeStyle = canvas.fillStyle = papers.ink
  canvas.lineWidth = 6
  canvas.lineCap = "round"
  const draw = (path: string) => canvas.stroke(new Path2D(path))
  for (const [x, side] of [
    [40, -1],
    [80, 1],
  ] as const) {
    // The order of cases matters. A wink takes the curved line only for the right eye; its left
    // eye falls through to the plain oval, which angry and tearful eyes share and then add to.
    if (eyes === "hearts") glyph(canvas, "hearts", x, 46, 32, papers.danger)
    else if (eyes === "stars") glyph(canvas, "star", x, 46, 32, "#fff", 0.6)
    else if (eyes === "happy" || (eyes === "wink" && side > 0)) draw(`M${x - 9} 50Q${x} 36 ${x + 9} 50`)
    else if (eyes === "cross") draw(`M${x - 7} 40L${x + 7} 54M${x + 7} 40L${x - 7} 54`)
    else {
      canvas.beginPath()
      canvas.ellipse(x, 48, 6.5, 9, 0, 0, 7)
      canvas.fill()
      // The brow falls towards the nose: for the left eye it runs from 29, 30 to 48, 38, and
      // `side` mirrors it for the right.
      if (eyes === "angry") draw(`M${x + side * 11} 30L${x - side * 8} 38`)
      if (eyes === "tears") plate(canvas, x - 5, 58, 10, 26, 5, papers.sky)
    }
  }
  canvas.fillStyle = papers.ink
  if (mouth === "smile") draw("M42 72Q60 90 78 72")
  else if (mouth === "sad") draw("M44 84Q60 68 76 84")
  else if (mouth === "flat") draw("M46 80L74 80")
  else if (mouth === "kiss") draw("M56 70Q68 74 58 79Q68 84 56 88")
  else if (mouth === "o") plate(canvas, 50, 70, 20, 22, 10, papers.ink)
  else {
    // Grin and tongue share this open mouth and differ only in the red shape inside.
    canvas.fill(new Path2D("M38 70H82C82 100 38 100 38 70Z"))
    canvas.fillStyle = papers.harm
    canvas.fill(new Path2D(mouth === "tongue" ? "M52 84H76V98A12 12 0 0 1 52 98Z" : "M48 86Q60 78 72 86Q60 96 48 86Z"))
  }
}
