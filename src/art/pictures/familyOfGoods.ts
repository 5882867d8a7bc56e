import type { Canvas } from "../brush"
import type { Family } from "./Family"

/** Returns the icons of goods, by name. Each function paints an icon of about 90 by 90 around the origin. */
export function familyOfGoods(goods: Readonly<Record<string, (canvas: Canvas) => void>>): Family {
  return {
    paths: new RegExp(`^icon_item/(${Object.keys(goods).join("|")})$`),
    paint(canvas, width, height, [, name]) {
      canvas.translate(width / 2, height / 2)
      goods[name!]!(canvas)
    },
  }
}
