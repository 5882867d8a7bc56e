/*
 * Puts the player's own figure on the stage in the new dress. `job` and `dressId` follow the
 * spread, so they replace the hero's own values.
 */
import { BaseView } from "../../../ui/view/BaseView"
import { ownHero } from "../../shared/loadouts/heroModel"

/** Shows a new dress on the character. */
export class PlayerSkinGetView extends BaseView {
  declare openArgs: [dress: number, isSkin?: true]
  override poolTime = 3000

  override onAfterOpen(): void {
    const [dressId] = this.openArgs
    const job = ISN("RoleDataCache").GetJob()
    this.addUnitModel({ ...ownHero(this.need("stage/nodeModel")), job, dressId }, undefined, 1.95)
  }
}
