import type { Node } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"

/** Covers the screen while the connection is being restored. */
export class ReconnectView extends BaseView {
  override viewType = ViewType.ReconnectView

  #wheel!: Node

  override onInit(): void {
    this.#wheel = this.need("wheel")
  }

  /** Players can't close the view. It closes when the connection is back. */
  override leave(): void {}

  override onUpdate(dt: number): void {
    this.#wheel.angle -= 120 * dt
  }
}
