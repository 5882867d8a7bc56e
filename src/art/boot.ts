/*
 * Registers the boot glyphs and a maker that turns a path such as `boot/sky` into a sprite frame
 * with a size and a painter. The landscape is layered from back to front, so the order of calls
 * decides what covers what. Figures are drawn around their own origin, with negative y above it,
 * and `at` moves and scales them into place.
 */
import { glyphs } from "../../build/generated/bootGlyphs"
import { SpriteFrame } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"
import { at, type Canvas, cut, ellipse, fill, lift, write } from "./brush"
import { brown, papers, tint } from "./colours"
import { addGlyphs } from "./glyphSet"
import "./kit"

/**
 * Pictures of the boot screen: `boot/sky`, `boot/land` and the areas beside it, `boot/title`, and `boot/snips`, the
 * particles of a tap. All other parts are pieces of the UI kit.
 */
const pictures: Record<string, [width: number, height: number, paint: (canvas: Canvas) => void]> = {
  sky: [720, 1280, paintSky],
  land: [720, 1060, paintLand],
  // The outermost columns of the landscape, which are stretched on wide screens.
  west: [4, 1060, paintLand],
  east: [4, 1060, canvas => at(canvas, -716, 0, () => paintLand(canvas))],
  title: [640, 330, paintTitle],
  snips: [140, 140, paintSnips],
}

addGlyphs(glyphs)
addMaker({
  kind: "spriteFrame",
  paths: /^boot\/(\w+)$/,
  // The group after `boot/` selects the picture. A name that is not in the table gives null
  // instead of an empty frame.
  make(path, [, name]) {
    const picture = pictures[name!]
    if (!picture) return null
    const [width, height, paint] = picture
    return new SpriteFrame(path, width, height, { paint })
  },
})

/**
 * Painters read these paths when they run, after the module has loaded. The table above names the
 * painters before their definitions, which works because function declarations are hoisted; arrow
 * functions in constants would fail there.
 */
const cloud = "M-60 10C-80 10-80-18-56-18C-52-44-12-46-4-26C10-44 44-34 42-12C66-12 66 10 48 10Z"
const trunk = "M-7 0L-5-60L5-60L7 0Z"
const crown = "M0-150C40-150 52-110 40-86C66-74 52-36 10-42C-10-30-56-40-44-78C-62-104-36-150 0-150Z"
const shine = "M-18-120C-4-134 18-130 22-112C6-104-10-106-18-120Z"

function paintSky(canvas: Canvas): void {
  const air = canvas.createLinearGradient(0, 0, 0, 1280)
  air.addColorStop(0, "#6FC6EE")
  air.addColorStop(0.55, "#FDE7C4")
  canvas.fillStyle = air
  canvas.fillRect(0, 0, 720, 1280)
}

/**
 * Nothing fills the background, so the area above the hills stays transparent. The hills reach
 * from x -20 to 740 and down to 1080, which keeps the light line along their sides and bottom out
 * of the picture and its edge columns.
 */
function paintLand(canvas: Canvas): void {
  lift(canvas, () => ellipse(canvas, 470, 300, 150, 150, "#FFE9A8"), { strength: 0.14 })
  ellipse(canvas, 470, 300, 118, 118, "#FFDD7E")
  for (const [x, y, size] of [
    [86, 196, 1],
    [648, 206, 0.9],
    [252, 262, 0.6],
  ] as const)
    at(canvas, x, y, () => cut(canvas, cloud, papers.white), size)

  hill(canvas, "M-20 372H0C120 372 240 398 380 346S620 380 720 380H740V1080H-20Z", "#BFE3C0")
  // The gate spans x -12 to 20 and ends at y 50. Scaled by 0.92 from 470, 372, that is about 459
  // to 488 at y 418, where the road begins. Move the castle and the road together.
  at(canvas, 470, 372, () => paintCastle(canvas), 0.92)
  hill(canvas, "M-20 452H0C120 452 260 470 400 430S620 456 720 456H740V1080H-20Z", "#8ECB92")
  for (const [x, y, size, colour] of [
    [74, 470, 0.95, "#5FAF6D"],
    [150, 474, 0.7, "#6BBB77"],
    [640, 474, 1.15, "#57A567"],
  ] as const)
    at(canvas, x, y, () => paintTree(canvas, colour), size)
  hill(canvas, "M-20 540H0C140 540 270 560 410 524S620 552 720 552H740V1080H-20Z", "#F2CF8F")
  // The road to the castle.
  cut(
    canvas,
    "M460 417C440 462 540 480 486 528C430 576 300 590 330 668L470 668C420 600 560 586 566 530C570 480 472 470 489 417Z",
    papers.paper,
  )
  // Painted after the road to hide its straight lower end at y 668.
  hill(canvas, "M-20 650H0C150 650 290 672 430 636S640 660 720 660H740V1080H-20Z", "#E5B978")

  at(canvas, 560, 660, () => paintBeast(canvas, "#E2675B"), 1.1)
  at(canvas, 652, 690, () => paintBeast(canvas, papers.violet), 0.8)
  at(canvas, 236, 700, () => paintHero(canvas), 1.75)
  at(canvas, 92, 712, () => paintBeast(canvas, "#F7B23B"), 0.85)
}

/** Paints the title in two lines of slightly tilted letters. */
function paintTitle(canvas: Canvas): void {
  const lines = [
    { text: "PAPER", y: 96, size: 128, colours: [papers.white, papers.gold] },
    { text: "REALM", y: 226, size: 128, colours: [papers.white, papers.gold] },
  ]
  for (const [row, { text, y, size, colours }] of lines.entries()) {
    canvas.font = `600 ${size}px Fredoka, sans-serif`
    // `measureText` depends on the font set above. The extra 12 is the gap between letters, half
    // on each side.
    const widths = [...text].map(letter => canvas.measureText(letter).width + 12)
    // 320 is the middle of the 640 wide picture: widths that add up to 560 start at x 40.
    let x = 320 - widths.reduce((sum, width) => sum + width, 0) / 2
    ;[...text].forEach((letter, i) => {
      const middle = x + widths[i]! / 2
      x += widths[i]!
      at(canvas, middle, y + (i % 2 ? 6 : -6), () => {
        // Tilt and face colour alternate with i + row, so the second line starts with the opposite
        // of the first. The angle is in radians, about 2.6 degrees.
        canvas.rotate(((i + row) % 2 ? 1 : -1) * 0.045)
        // Outlines are centred on the letter's contour, so a thickness of 30 reaches 15 outwards
        // and the coral one of 16 reaches 8. That leaves a dark rim of 7 around the coral.
        lift(canvas, () => write(canvas, letter, 0, 0, size, papers.ink, papers.ink, 30), { down: 8, blur: 4 })
        write(canvas, letter, 0, 0, size, papers.coral, papers.coral, 16)
        write(canvas, letter, 0, -3, size, colours[(i + row) % 2]!)
      })
    })
  }
}

/** Paints a ring of coloured paper snippets. */
function paintSnips(canvas: Canvas): void {
  const colours = [papers.gold, papers.coral, papers.sky, papers.violet, papers.go, papers.white]
  canvas.translate(70, 70)
  // The rotation adds up: twelve steps of 30 degrees close the ring. Even steps give triangles
  // from radius 50 to 62, odd ones rectangles from 34 to 46.
  for (const [i, colour] of [...colours, ...colours].entries()) {
    canvas.rotate(Math.PI / 6)
    const radius = i % 2 ? 34 : 50
    cut(canvas, i % 2 ? `M-4 ${radius}h8v12h-8Z` : `M0 ${radius}l7 12h-14Z`, colour)
  }
}

function paintCastle(canvas: Canvas): void {
  // All towers end at y 40, whatever their `top`. For x -70, top -70 and width 42, the roof spans
  // -79 to -19 and peaks at -49, -132.
  const tower = (x: number, top: number, width: number, roof: string) => {
    cut(canvas, `M${x} ${top}h${width}V40H${x}Z`, papers.paper)
    cut(canvas, `M${x - 9} ${top + 4}L${x + width / 2} ${top - 62}L${x + width + 9} ${top + 4}Z`, roof)
    cut(canvas, `M${x + width / 2} ${top - 62}v-30l26 9l-26 9Z`, papers.gold)
    const window = x + width / 2
    cut(canvas, `M${window - 6} ${top + 40}v-14a6 6 0 0 1 12 0v14Z`, papers.night, 0.15)
  }
  tower(-70, -70, 42, papers.coral)
  tower(40, -90, 46, papers.coral)
  cut(canvas, "M-40-36h14v10h12v-10h14v10h12v-10h14v10h12v-10h14V50H-40Z", papers.inset)
  // Comes after the wall to stand in front of it, while the side towers stand behind.
  tower(-16, -124, 40, papers.violet)
  cut(canvas, "M-12 50V10a16 16 0 0 1 32 0V50Z", papers.night)
}

function paintTree(canvas: Canvas, colour: string): void {
  cut(canvas, trunk, "#A9744F")
  cut(canvas, crown, colour)
  cut(canvas, shine, tint(colour, 0.3))
}

function paintBeast(canvas: Canvas, colour: string): void {
  ground(canvas, 44)
  cut(canvas, "M-30-74L-44-108L-12-86Z", "#FFF1D6")
  cut(canvas, "M30-74L44-108L12-86Z", "#FFF1D6")
  cut(canvas, "M-46-34C-52-100 52-100 46-34C46 4-46 4-46-34Z", colour)
  fill(canvas, "M38-40C40-66 22-80 2-80C20-72 30-58 30-38C30-32 38-32 38-40Z", tint(colour, 0.22))
  cut(canvas, "M-28-22C-26-6 26-6 28-22C14-30-14-30-28-22Z", tint(colour, 0.45))
  for (const x of [-20, 6]) {
    ellipse(canvas, x, -50, 8, 11, papers.white)
    // Pupils sit 2.5 left of the centre of the whites, so the beast looks left.
    ellipse(canvas, x - 2.5, -49, 4.6, 7, papers.ink)
    ellipse(canvas, x - 1, -52, 1.6, 1.6, papers.white)
  }
}

/** Paints the hero, who looks towards the castle. */
function paintHero(canvas: Canvas): void {
  const cloth = papers.blue
  ground(canvas, 42)
  // Painted from back to front: cape, legs, boots, body, belt, head and hair.
  cut(canvas, "M-26-78C-52-50-50-14-36-6L-6-10L-4-80Z", papers.coral)
  cut(canvas, "M-20-26L-22 0L-2 0L-2-26Z", papers.ink)
  cut(canvas, "M4-26L6 0L26 0L20-26Z", papers.ink)
  cut(canvas, "M-22-9L-23 2L0 2L-2-9ZM5-9L6 2L29 2L24-9Z", brown)
  cut(canvas, "M-24-84C-30-50-28-26-26-20L26-20C28-26 30-50 24-84Z", cloth)
  cut(canvas, "M-27-46L27-46L27-36L-27-36Z", brown)
  cut(canvas, "M-6-48h12v14h-12Z", papers.gold)
  cut(canvas, "M-38-128C-38-168 38-168 38-128C38-96 22-84 0-84C-22-84-38-96-38-128Z", "#FFD9B8")
  cut(
    canvas,
    "M-42-122C-46-176 44-178 42-126C30-128 26-146 8-148C-6-136-28-138-32-112C-40-110-42-116-42-122Z",
    "#7A4B2E",
  )
  fill(canvas, "M-28-142C-24-158-10-166 6-166C-4-160-14-152-18-140Z", tint("#7A4B2E", 0.22))
  // The last two hex digits are an alpha of 60 %. Such a colour must go straight to the canvas, as
  // `tint` and `shade` expect six digits.
  ellipse(canvas, -4, -104, 7, 5.5, "#FF9C8A99")
  ellipse(canvas, 33, -105, 4.5, 5, "#FF9C8A99")
  // Both eyes are right of the head's centre and the farther one is narrower, which turns the face
  // to the right.
  ellipse(canvas, 8, -118, 4.6, 7, papers.ink)
  ellipse(canvas, 27, -118, 4, 7, papers.ink)
  ellipse(canvas, 9.5, -121, 1.6, 2.2, papers.white)
  ellipse(canvas, 28.3, -121, 1.4, 2.2, papers.white)
  canvas.strokeStyle = papers.ink
  canvas.lineWidth = 3
  canvas.lineCap = "round"
  canvas.stroke(new Path2D("M14-103q5 5 10 0"))
  // The sword points at the castle.
  cut(canvas, "M40-44L92-112L104-112L102-100L50-36Z", "#DCE6F2")
  cut(canvas, "M34-52L54-36L50-30L30-46Z", papers.gold)
  cut(canvas, "M14-74C30-70 44-60 46-50L36-42C28-50 18-54 10-56Z", tint(cloth, 0.2))
  // The hand comes last, so that it covers the grip and the end of the sleeve.
  ellipse(canvas, 43, -46, 8, 8, "#FFD9B8")
}

function hill(canvas: Canvas, path: string, colour: string): void {
  lift(canvas, () => fill(canvas, path, colour))
  canvas.save()
  // The clip keeps only the inner half of the line, 4 of 8. Without save and restore it would also
  // cut off everything painted later.
  canvas.clip(new Path2D(path))
  canvas.strokeStyle = tint(colour, 0.35)
  canvas.lineWidth = 8
  canvas.stroke(new Path2D(path))
  canvas.restore()
}

function ground(canvas: Canvas, width: number): void {
  canvas.globalAlpha = 0.22
  ellipse(canvas, 0, 4, width, 10, papers.ink)
  // Sets the alpha to 1 instead of the earlier value, so a figure cannot be faded by an alpha set
  // before its painter runs.
  canvas.globalAlpha = 1
}
