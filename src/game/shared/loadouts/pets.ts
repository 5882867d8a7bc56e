/*
 * Turns the state of a pet slot into a frame, an icon and a level, and leaves the drawing to
 * `showPlace`.
 */
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { type Picture, showPlace } from "./showPlace"
import type { SkillPlace } from "./skills"

const PLAIN: Picture = ["icon_pet", "zjm_ui_pinzhikuangbai"]

/** Fills a `PetSlot`. */
export function showPetSlot(view: BaseView, slot: Node, place: SkillPlace): void {
  const pet = typeof place === "object" ? configPet.getDataByKey(place.id) : undefined
  // An id without a row in `configPet` is shown as an empty slot. Testing for a string here also
  // narrows the type, so that `place.level` can be read below.
  if (typeof place === "string" || !pet) showPlace(view, slot, PLAIN, place === "locked" ? "locked" : "empty")
  else {
    // A quality without a colour row gives an empty frame name instead of an error.
    const frameName = configColor.getDataByKey(pet.quality)?.path ?? ""
    showPlace(view, slot, ["icon_pet", frameName], { icon: ["icon_pet", pet.icon], level: place.level })
  }
}
