import { BaseSubView } from "../../ui/view/BaseSubView"

/** A panel that hears what the page around it was opened with. */
export abstract class TabPanelView extends BaseSubView {
  override setActive(on: boolean): void {
    super.setActive(on, this.openArgs)
  }
}
