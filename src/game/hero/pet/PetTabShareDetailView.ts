/*
 * Shows a pet set from a chat link: `onAfterOpen` turns the text of the set into records and draws
 * one slot for each. The records stay in `#pets`, where the tap handlers from `onInit` look them
 * up later.
 */
import { Texts } from "../../../../build/generated/texts"
import { PET_PLACES } from "../../../config/contract/pets"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showPetSlot } from "../../shared/loadouts/pets"
import { LOCKED_PLACE } from "../../shared/loadouts/sharedSkills"
import { readSharedPets, type SharedPet } from "./sharedPets"

/** A loadout of pets that another player has shared in the chat. */
export class PetTabShareDetailView extends BaseView {
  declare openArgs: [player: string, set: readonly string[]]
  #pets: readonly SharedPet[] = []

  override onInit(): void {
    for (const [i, pos] of PET_PLACES.entries())
      this.onClick(`slots/slot${pos}`, () => {
        // Matches slot and record by index, so the records must be in the order of `PET_PLACES`,
        // as `share` in `petKind` writes them. An empty slot has id 0 and ignores taps.
        const pet = this.#pets[i]
        if (pet && pet.pet_id > 0) uiMgr.openView("PetInfoView", pet, true, 0)
      })
  }

  override onAfterOpen(): void {
    const [player, [tabName = "", pets = ""]] = this.openArgs
    this.need("txtTitle", Label).text = textWith(Texts.FightsLikeThis, player)
    this.need("txtTab", Label).text = tabName
    this.#pets = readSharedPets(pets)
    for (const { pos, pet_id: id, level } of this.#pets)
      showPetSlot(this, this.need(`slots/slot${pos}`), id === LOCKED_PLACE ? "locked" : id ? { id, level } : "empty")
  }
}
