import { showPetSlot } from "../../shared/loadouts/pets"
import { RaisedView } from "../../shared/loadouts/RaisedView"
import type { RaisedPet } from "./PetDefine"

/** Shows which pets have become better. */
export class PetUpgradeFinishView extends RaisedView {
  declare openArgs: [raised: readonly RaisedPet[]]
  override readonly showSlot = showPetSlot

  protected override get raised() {
    return this.openArgs[0].map(({ petId, oriLevel, nowLevel }) => ({ id: petId, from: oriLevel, to: nowLevel }))
  }
}
