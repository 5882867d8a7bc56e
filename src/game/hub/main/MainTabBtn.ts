import { ItemTabBtn } from "../../../ui/view/ItemTabBtn"
import { need } from "../../../ui/view/need"
import type { PanelTabType } from "../../../ui/view/PanelTabType"

/** A bottom tab of the main screen. It has a lock while its function is locked. */
export class MainTabBtn extends ItemTabBtn {
  override setData(type: PanelTabType, index: number): void {
    super.setData(type, index)
    this.refreshIcon(0, "main", this.data.imgMask ?? "")
    this.refreshIcon(1, "main", this.data.imgNormal ?? "")
    this.updateLock()
  }

  override setSelected(on: boolean): void {
    super.setSelected(on)
    need(this.node, "back").active = on
  }

  updateLock(): void {
    const isOpen = ISN("MainViewModel").checkTabOpen(this.type, false)
    need(this.node, "lock").active = !isOpen
    need(this.node, "normal").opacity = isOpen ? 1 : 0.55
  }
}
