/*
 * Provides the pictures of the war between realms: landscapes for its maps and signs for its
 * target buttons. In both families the pattern captures one name, and `paint` uses that name to
 * look up the land's theme or the glyph.
 */
import { at, glyph, shadowReach, token } from "../brush"
import { papers } from "../colours"
import { type Land, lands, layers, paintLayer, paintLight, paintSky, themeOf } from "../scenery"
import type { Family } from "./Family"

/** Pictures of the lands in the war between realms. */
const size: [number, number] = [600, 320]
const HORIZON = 210

/** Glyphs for the hero's automatic targets: anyone, players, monsters. */
const targets: Readonly<Record<string, string>> = {
  renyidanwei: "crossed-swords",
  zhidawanjia: "person",
  suoyoudanwei: "wolf-head",
}

const buttons: Family = {
  paths: new RegExp(`^crosswar_scene/wm_btn_(${Object.keys(targets).join("|")})$`),
  bleed: shadowReach,
  paint(canvas, width, _height, [, target]) {
    token(canvas, width, papers.violet)
    glyph(canvas, targets[target!]!, width / 2, width * 0.47, width * 0.6, "#fff", 0.22)
  },
}

const looks: Family = {
  paths: new RegExp(`^cross_warmap/(${lands.join("|")})$`),
  size,
  paint(canvas, width, _height, [, land]) {
    const theme = themeOf(land as Land)
    paintSky(canvas, width, HORIZON, theme)
    at(canvas, 120, -40, () => paintLight(canvas, 720, 260, theme))
    // Raises each layer by 0.8 of its `above`: a value of 50 gives y = 210 - 40 = 170. Later
    // layers cover earlier ones.
    for (const layer of layers)
      at(canvas, 0, HORIZON - layer.above * 0.8, () => paintLayer(canvas, layer, theme, 40, width))
  },
}

export const war = [looks, buttons]
