import { glyph, shadowReach, token } from "../brush"
import { colourOf, papers } from "../colours"
import { glyphs } from "../glyphSet"
import { colourByName, glyphFor } from "../names"
import type { Family } from "./Family"

/** Everything else is a glyph, on what its folder's pictures usually lie on. */
export const icons: Family[] = [
  // Goods lie on their quality's paper and are cut out of it.
  {
    paths:
      /^(icon_(?:equip|item|pet|mount|gem|relic|artifact|ring|mining|farm_shop|fate)|equip|player|fate|farm\w*)\/(.*)$/,
    paint(canvas, size, _height, [, folder, name]) {
      const sign = nameOf(folder!, name!)
      glyph(
        canvas,
        sign,
        size / 2,
        size / 2,
        size * 0.94,
        coloured[sign] ?? colourOf("dark"),
        sign in coloured ? 0.5 : 0,
      )
    },
  },

  // Skills and the like lie on round paper of strong colour.
  {
    paths: /^(icon_(?:skill|buff|science|awake|title|zl)|back)\/(.*)$/,
    paint: (canvas, size, _height, [, folder, name]) =>
      glyph(canvas, nameOf(folder!, name!), size / 2, size / 2, size * 0.82, "#fff", 0.25),
  },

  // The main screen's tabs: strong while chosen, faint while not.
  {
    paths: /^(\w+)\/(zjm_ICON_\w+?)(mb)?$/,
    paint: (canvas, size, _height, [, folder, name, faint]) =>
      glyph(
        canvas,
        nameOf(folder!, name!),
        size / 2,
        size / 2,
        size * 0.9,
        faint ? "#C9BBE8" : "#fff",
        faint ? 0 : 0.25,
      ),
  },

  // Leagues are of what they are called.
  {
    paths: /^(?:icon_gvg|gvg_season)\/(.*)$/,
    bleed: shadowReach,
    paint(canvas, size, _height, [, name]) {
      const [sign, colour] = leagues[name!] ?? ["battle-gear", "#D3A679"]
      token(canvas, size, colour)
      glyph(canvas, sign, size / 2, size * 0.47, size * 0.6, "#fff", 0.3)
    },
  },

  // Entries to features: a white sign on a round paper.
  {
    paths: /^([\w-]+)\/(.+)$/,
    bleed: shadowReach,
    paint(canvas, size, _height, [, folder, name]) {
      const sign = nameOf(folder!, name!)
      token(canvas, size, colourByName(sign))
      glyph(canvas, sign, size / 2, size * 0.47, size * 0.6, "#fff", 0.22)
    },
  },
]

const isGlyph = (name: string) => name in glyphs
const nameOf = (folder: string, name: string) => glyphFor(folder, name, isGlyph)

const leagues: Record<string, readonly [glyph: string, colour: string]> = {
  medal: ["medal", "#A9B6CC"],
  trophy: ["trophy", papers.gold],
  crown: ["crown", papers.danger],
}

/** Currencies have colours of their own: players look for them everywhere. */
const coloured: Record<string, string> = {
  "two-coins": "#F0A81E",
  "cut-diamond": "#3AA9E8",
  hearts: papers.danger,
  "power-lightning": "#FF9A2B",
}
