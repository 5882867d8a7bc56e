import { BaseSubView } from "../../ui/view/BaseSubView"

/** A panel that receives the arguments with which the surrounding page was opened. */
export abstract class TabPanelView extends BaseSubView {
  override setActive(on: boolean): void {
    super.setActive(on, this.openArgs)
  }
}
