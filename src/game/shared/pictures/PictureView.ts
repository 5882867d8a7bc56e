import type { SpriteFrame } from "../../../engine/assets/Asset"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"

/** Two taps within these seconds are one wish. */
const DOUBLE_TAP = 0.2
const ZOOM = 1.5

/** A picture in its full size. Two quick taps make it larger, and small again; one beside it closes. */
export abstract class PictureView extends BaseView {
  declare openArgs: [picture: SpriteFrame]
  sizeState = 0
  clickTimer = 0
  #scroll!: ScrollView

  override onInit(): void {
    this.#scroll = this.need("ScrollView", ScrollView)
    this.closesOn("ScrollView/view/content")
    const picture = this.need("ScrollView/view/content/pic")
    this.addComponentCallbackListener(picture, NodeEvent.TouchEnd, () => this.#onTap())
    // Else the tap would go on to what lies around it.
    this.onClick(picture, () => {})
  }

  override onAfterOpen(): void {
    const [frame] = this.openArgs
    const picture = this.need("ScrollView/view/content/pic", Sprite)
    picture.frame = frame
    picture.node.setSize(frame.width, frame.height)
    this.sizeState = 0
    this.#fit()
    const { maxOffset: most } = this.#scroll
    this.#scroll.scrollToOffset({ x: most.x / 2, y: 0 })
  }

  override onBeforeClose(): void {
    this.clickTimer = 0
  }

  #onTap(): void {
    if (!this.clickTimer) {
      this.clickTimer = this.addTimer(DOUBLE_TAP, 1, () => {
        this.clickTimer = 0
      })
      return
    }
    this.removeTimer(this.clickTimer)
    this.clickTimer = 0
    this.sizeState = 1 - this.sizeState
    this.#fit()
    const { maxOffset: most } = this.#scroll
    if (this.sizeState) this.#scroll.scrollToOffset({ x: most.x / 2, y: most.y / 2 })
  }

  /** The picture can be moved as far as it is larger than the window, and else stands in its middle. */
  #fit(): void {
    const picture = this.need("ScrollView/view/content/pic")
    const window = this.need("ScrollView/view")
    const scale = this.sizeState ? ZOOM : 1
    const [width, height] = [picture.width * scale, picture.height * scale]
    picture.setScale(scale)
    // Only ways that scroll are kept within their ends.
    this.#scroll.horizontal = this.#scroll.vertical = true
    this.need("ScrollView/view/content").setSize(Math.max(width, window.width), Math.max(height, window.height))
    this.#scroll.scrollToOffset(this.#scroll.offset)
    this.#scroll.horizontal = width > window.width
    this.#scroll.vertical = height > window.height
  }
}
