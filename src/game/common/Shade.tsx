import { Sprite } from "../../ui/kit"
import type { Element } from "../../ui/kit/jsx-runtime"

/** Darkens what lies behind a pop-up, which has its own way to catch taps. */
export function Shade(): Element {
  const beyond = { left: -200, right: -200, top: -200, bottom: -200 }
  return (
    <Sprite
      width={1120}
      height={1680}
      picture="kit/plain-8/ink"
      opacity={0.62}
      components={[{ type: "Widget", ...beyond }]}
    />
  )
}
