import type { Node } from "../../../../engine/Node"
import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleEventDefine, RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import type { OtherFarmInfo } from "../PlantDefine"

const { Plant_DetailLog, Plant_BattleLog } = PanelTabType
const { System_Farm } = RoleRedPointSystemEnum

/** What has happened on the player's farm, and which thieves were fought. */
export class PlantLogView extends BaseTabView {
  /** The farm that shows below, for fights that are seen again. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number]
  override tabTypes = [Plant_DetailLog, Plant_BattleLog]

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, () => this.#showNews())
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, system => system === System_Farm && this.#showNews())
  }

  override onAfterOpenTab(): void {
    this.#showNews()
  }

  protected override placeOf(): Node {
    return this.need("container")
  }

  #showNews(): void {
    for (const [i, tab] of this.tabTypes.entries())
      this.setRedPoint(tab, ISN("RoleDataCache").getRedNumByModule(System_Farm, i + 1))
  }
}
