import type { Node } from "../../../engine/Node"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import { RoleEventDefine, type RoleRedPointSystemEnum } from "../../hero/role/RoleDefine"

/** A `LogPanel`. The server counts what is new on each page, from 1 on. */
export abstract class LogView extends BaseTabView {
  protected abstract readonly system: RoleRedPointSystemEnum

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, () => this.#showNews())
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, system => system === this.system && this.#showNews())
  }

  override onAfterOpenTab(): void {
    this.#showNews()
  }

  protected override placeOf(): Node {
    return this.need("container")
  }

  #showNews(): void {
    for (const [i, tab] of this.tabTypes.entries())
      this.setRedPoint(tab, ISN("RoleDataCache").getRedNumByModule(this.system, i + 1))
  }
}
