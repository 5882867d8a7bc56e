import { BaseTabView } from "../../ui/view/BaseTabView"
import type { OpenFunction } from "../../ui/view/OpenFunction"
import type { PanelTabType } from "../../ui/view/PanelTabType"
import { CommonEventDefine } from "./CommonDefine"

/** A page of the main screen with tabs of its own, as `TabPage` draws it. It goes to the tab that is asked for. */
export abstract class TabPageView extends BaseTabView {
  /** The main screen's tab that leads here. */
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
