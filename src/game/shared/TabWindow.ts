import { BaseTabView } from "../../ui/view/BaseTabView"
import { CommonEventDefine } from "./CommonDefine"

/** A window with tabs over the main screen. It closes when the main screen switches to another panel. */
export abstract class TabWindow extends BaseTabView {
  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, () => this.close())
  }

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
  }
}
