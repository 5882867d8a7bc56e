import type { OpenFunction } from "../../config/contract/functions"
import { BaseTabView } from "../../ui/view/BaseTabView"
import type { PanelTabType } from "../../ui/view/PanelTabType"
import { CommonEventDefine } from "./CommonDefine"

/** A page of the main screen with its own tabs. It opens on the requested tab. Its prefab is a `TabPage`. */
export abstract class TabPageView extends BaseTabView {
  /** The tab of the main screen that opens this page. */
  protected abstract readonly pageType: PanelTabType

  override setActive(on: boolean, ...args: unknown[]): void {
    if (on === this.isActive) return
    if (on) {
      audioMgr.playSound("common_jiemian")
      this.openArgs = args[0] as typeof this.openArgs
      if (!this.trySetOpenType()) this.trySetDefaultOpenTab()
    }
    super.setActive(on, ...args)
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.JUMP_TO_SUB_VIEW_SUB_TYPE, this.#onJump)
  }

  override checkFunctionOpen(id: OpenFunction): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(id, true)
  }

  #onJump(page: PanelTabType, tab?: PanelTabType): void {
    if (page === this.pageType && tab && tab !== this.curType) this.onTabSelected(tab, 0)
  }
}
