import { glyph } from "../brush"
import type { Family } from "./Family"

/** Goods that are drawn as a glyph in a colour of their own, like gold and diamonds. `colours`: by the icon's name. */
export function tintedGoods(colours: Readonly<Record<string, string>>): Family {
  return {
    paths: new RegExp(`^icon_item/(${Object.keys(colours).join("|")})$`),
    paint: (canvas, size, _height, [, name]) =>
      glyph(canvas, name!, size / 2, size / 2, size * 0.94, colours[name!]!, 0.5),
  }
}
