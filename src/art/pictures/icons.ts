import { glyph, shadowReach, token } from "../brush"
import { colourOf, papers } from "../colours"
import { glyphs } from "../glyphSet"
import { colourByName, glyphFor } from "../names"
import type { Family } from "./Family"

/** All other pictures: a glyph on the usual background of its folder. */
export const icons: Family[] = [
  // Items: a glyph in a darker shade of the quality's colour behind it.
  {
    paths:
      /^(icon_(?:equip|item|pet|mount|relic|artifact|ring|mining|farm_shop|fate)|equip|player|fate|farm\w*)\/(.*)$/,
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

  // Skills, buffs and similar icons: a white glyph for a round, coloured background.
  {
    paths: /^(icon_(?:skill|buff|gem|science|awake|title|zl)|back|act_robcase_2|halloween_pvp)\/(.*)$/,
    paint: (canvas, size, _height, [, folder, name]) =>
      glyph(canvas, nameOf(folder!, name!), size / 2, size / 2, size * 0.82, "#fff", 0.25),
  },

  // Tabs of the main screen: white while selected, pale otherwise.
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

  // Leagues of the guild war and results of fights: a glyph and a colour for each name.
  {
    paths: /^(?:icon_gvg|gvg|gvg_season|gvg_map)\/(.*)$/,
    bleed: shadowReach,
    paint(canvas, size, _height, [, name]) {
      const [sign, colour] = warSigns[name!] ?? ["battle-gear", "#D3A679"]
      token(canvas, size, colour)
      glyph(canvas, sign, size / 2, size * 0.47, size * 0.6, "#fff", 0.3)
    },
  },

  // Buttons that open features: a white glyph on a round, coloured background.
  {
    paths: /^([\w-]+)\/(.+)$/,
    bleed: shadowReach,
    paint(canvas, size, _height, [, folder, name]) {
      const sign = nameOf(folder!, name!)
      token(canvas, size, (folder === "function" && buttonColours[sign]) || colourByName(sign))
      glyph(canvas, sign, size / 2, size * 0.47, size * 0.6, "#fff", 0.22)
    },
  },
]

const isGlyph = (name: string) => name in glyphs
const nameOf = (folder: string, name: string) => glyphFor(folder, name, isGlyph)

/** Announced functions have the colours of their buttons. */
const buttonColours: Record<string, string> = {
  "scroll-unfurled": papers.go,
  trophy: papers.gold,
  barn: papers.orange,
}

const warSigns: Record<string, readonly [glyph: string, colour: string]> = {
  medal: ["medal", "#A9B6CC"],
  trophy: ["trophy", papers.gold],
  crown: ["crown", papers.danger],
  gvg_img_shengli: ["laurel-crown", papers.gold],
  gvg_img_shibai: ["broken-shield", papers.quiet],
  gvg_img_map_win: ["laurel-crown", papers.gold],
  gvg_img_map_lose: ["broken-shield", papers.quiet],
}

/** Currencies and signs with fixed colours, so that players recognise them everywhere. */
const coloured: Record<string, string> = {
  "two-coins": "#F0A81E",
  "cut-diamond": "#3AA9E8",
  hearts: papers.danger,
  male: papers.blue,
  female: papers.pink,
  "power-lightning": papers.orange,
}
