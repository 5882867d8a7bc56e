/*
 * Paints help pages, either from names inside the path or from the table of events. The first
 * family reads a landscape and its glyphs straight from the path; the second finds the event and
 * page number in the table, whose keys also build its pattern. Both paint the landscape first,
 * which clips the canvas to a rounded card, and then put round signs or a whole scene on top.
 */
import { at, type Canvas, glyph, token } from "../brush"
import { papers } from "../colours"
import { lands, layers, paintLayer, paintSky, type Theme, themeOf } from "../scenery"
import type { Family } from "./Family"
import { paintField } from "./moon"
import { leap, merge, mole, puzzle, sling } from "./scenes"
import { warRoads, warStore } from "./warRoads"

/** The line on which things stand. */
const ground = 476
/** The same line on pages whose targets stand farther away. */
const farGround = 330

/**
 * Draws around an origin in the middle of the page's width and 370 below its top, because the
 * canvas is moved there before the call.
 */
type Scene = (canvas: Canvas) => void

/** Help pages of events, by the names in the code. A page has a landscape with glyphs, or a scene. */
const eventPages: Readonly<Record<string, { land: string; isFar?: boolean; signs: readonly (string | Scene)[] }>> = {
  msqql: {
    land: "cave",
    signs: [merge, "two-coins war-pick", "falling-rocks", "present war-pick", "dynamite", "locked-chest dragon-head"],
  },
  seven_trial: {
    land: "meadow",
    isFar: true,
    signs: [sling("beast_mouse"), "x bouncing-spring", "unlit-bomb", "star slingshot"],
  },
  gvg_guidance: {
    land: "autumn",
    isFar: true,
    signs: [
      warRoads(),
      warRoads(null, ["position-marker", papers.gold]),
      warRoads(["three-friends", papers.sky], ["three-friends", papers.sky], ["three-friends", papers.sky]),
      warRoads(null, ["crossed-swords", papers.danger]),
      warRoads(["laurel-crown", papers.gold], ["laurel-crown", papers.gold], ["broken-shield", papers.quiet]),
      warRoads(null, ["spyglass", papers.violet]),
      warStore,
    ],
  },
  autumn: {
    land: "moon",
    isFar: true,
    signs: [
      sling("beast_fox"),
      "x",
      "bouncing-spring fox-head",
      "snail",
      "unlit-bomb",
      "broken-heart fox-head",
      "fox-head present",
    ],
  },
  yinghua: {
    land: "sakura",
    signs: [
      puzzle({ cells: ["B│b"], light: ["b.."], turns: true }),
      puzzle({ cells: ["B─┐", "..│", "..b"], light: ["bbb", "..b", "..b"] }),
      puzzle({ cells: ["B─b", "B┬R", ".y."], light: ["bbb", "byr", ".y."] }),
      puzzle({ cells: ["b┬b", ".B.", "r─R"], light: ["bbb", ".b.", "rrr"] }),
    ],
  },
  dadishuzhiyin: { land: "meadow", signs: [mole, "hearts", "lightning-trio", "star hammer-drop"] },
  flappybirdzhiyin: { land: "night", signs: [leap, "click", "star frog"] },
}

/** Help pages named `<landscape>_<glyph>_<glyph>`: a landscape with one or two glyphs. */
export const help: Family[] = [
  {
    paths: /^icon_common_guide\/([a-z]+)_([\w-]+?)(?:_([\w-]+))?$/,
    size: [560, 700],
    // The last group is optional: `meadow_star` leaves `second` undefined and gets one centred
    // sign, `meadow_star_frog` gets two.
    paint: (canvas, width, height, [, land, first, second]) => paintPage(canvas, width, height, land!, first!, second),
  },
  {
    paths: new RegExp(`^icon_\\w+/(${Object.keys(eventPages).join("|")})\\D*0*(\\d+)$`),
    size: [560, 700],
    paint(canvas, width, height, [, event, page]) {
      const { land, isFar, signs } = eventPages[event!]!
      // Pages count from 1 and start again after the last: with four signs, page 5 gives (5 - 1) %
      // 4 = 0, the first sign.
      const shown = signs[(Number(page) - 1) % signs.length]!
      if (typeof shown === "string") {
        const [first, second] = shown.split(" ")
        // `isFar` is not passed on, so pages of glyphs keep the default ground line.
        paintPage(canvas, width, height, land, first!, second)
        return
      }
      paintLand(canvas, width, height, land, isFar ? farGround : ground)
      canvas.translate(width / 2, 370)
      shown(canvas)
    },
  },
]

/**
 * Leaves its clip on the canvas, so whatever is painted afterwards is cut at the rounded corners
 * too. An unknown landscape becomes the meadow. The theme is a copy, so changing its edge here
 * does not alter the object that `themeOf` returned. The moon ignores `line`.
 */
function paintLand(canvas: Canvas, width: number, height: number, land: string, line = ground): void {
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height, 28)
  canvas.clip()
  if (land === "moon") {
    // The field runs from -180 to 900; at 0.6 and moved by 64 that is -44 to 604, which covers a
    // page 560 wide.
    at(canvas, 64, -20, () => paintField(canvas), 0.6)
    return
  }
  // Landmarks would be cut at the edges.
  const theme: Theme = { ...themeOf(lands.find(known => known === land) ?? "meadow"), hasNoLandmarks: true }
  // Things in front of the far ground would cover half of its bushes.
  if (line === farGround) theme.edge = ["grass", "grass"]
  paintSky(canvas, width, height, theme)
  for (const layer of layers) {
    at(canvas, 0, line - layer.above, () => paintLayer(canvas, layer, theme, 0))
  }
}

function paintPage(canvas: Canvas, width: number, height: number, land: string, first: string, second?: string): void {
  paintLand(canvas, width, height, land)
  // Takes the centre of a sign, while its token is laid out from the upper left corner, hence the
  // move by half the size.
  const sign = (name: string, x: number, y: number, size: number, colour: string) => {
    at(canvas, x - size / 2, y - size / 2, () => {
      token(canvas, size, colour)
      glyph(canvas, name, size / 2, size * 0.47, size * 0.62, "#fff", 0.22)
    })
  }
  sign(first, second ? 200 : width / 2, 380, 250, papers.coral)
  if (second) sign(second, 400, 540, 180, papers.gold)
}
