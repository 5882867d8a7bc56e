import { BootText } from "../base/BootText"
import type { PrefabNode } from "../engine/Prefab"
import { bootText } from "./bootTexts"

const fill = { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 } as const

/** The screen until the boot screen is loaded: the game's title, and a hidden text for a missing connection. */
export function placeholderScreen(language: string): PrefabNode {
  return {
    name: "Placeholder",
    components: [{ type: "Sprite", picture: "boot/sky" }, fill],
    children: [
      {
        name: "imgTitle",
        width: 640,
        height: 330,
        components: [
          { type: "Sprite", picture: "boot/title" },
          { type: "Widget", top: 104, belowNotch: true },
        ],
      },
      {
        name: "txtState",
        active: false,
        width: 520,
        height: 150,
        components: [
          { type: "Label", text: bootText(BootText.NoConnection, language), fontSize: 27, overflow: "shrink" },
        ],
      },
    ],
  }
}
