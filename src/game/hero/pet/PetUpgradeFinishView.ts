/*
 * Hands the levels gained, as collected by `updatePetInfo` in `PetDataCache`, to the shared result
 * view in the form it expects. A pet without a config row becomes undefined instead of being
 * removed, so the indexes stay aligned.
 */
import { showPetSlot } from "../../shared/loadouts/pets"
import { UpgradeResultView } from "../../shared/loadouts/UpgradeResultView"
import type { RaisedPet } from "./PetDefine"

/** Shows which pets have reached a new level. */
export class PetUpgradeFinishView extends UpgradeResultView {
  declare openArgs: [raised: readonly RaisedPet[]]
  override readonly showSlot = showPetSlot

  protected override get raised() {
    return this.openArgs[0].map(({ petId, oriLevel, nowLevel }) =>
      configPet.getDataByKey(petId) ? { id: petId, from: oriLevel, to: nowLevel } : undefined,
    )
  }
}
