import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"

/** Covers the screen while the connection is being restored. */
export class ReconnectView extends BaseView {
  override viewType = ViewType.ReconnectView

  override onUpdate(dt: number): void {
    this.need("wheel").angle -= 120 * dt
  }
}
