import { thingOf, things } from "../rigs/gear"
import { armour } from "./armour"
import type { Family } from "./Family"
import { sticker } from "./sticker"

/** What the hero wears: weapons, hats and masks as the figure shows them, and all the armour. */
export const equipment: Family[] = [
  {
    paths: new RegExp(`^icon_equip/(${[...armour.keys(), ...things].join("|")})$`),
    paint: (canvas, width, height, [, name]) => sticker(canvas, width, height, armour.get(name!)?.() ?? thingOf(name!)),
  },
]
