import type { SpriteFrame } from "../../../engine/assets/Asset"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"

/** Longest time between the taps of a double tap, in seconds. */
const DOUBLE_TAP = 0.2
const ZOOM = 1.5

/** Shows a picture in full size. A double tap zooms in or out. A tap outside the picture closes the view. */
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
    // Without a handler the tap would reach the area around the picture, which closes the view.
    this.onClick(picture, () => {})
  }

  override onAfterOpen(): void {
    const [frame] = this.openArgs
    const picture = this.need("ScrollView/view/content/pic", Sprite)
    picture.frame = frame
    picture.mirrored = uiMirror
    picture.node.setSize(frame.width, frame.height)
    this.sizeState = 0
    this.#fit()
    const { maxOffset: max } = this.#scroll
    this.#scroll.scrollToOffset({ x: max.x / 2, y: 0 })
  }

  override onBeforeClose(): void {
    this.clickTimer = 0
  }

  #onTap(): void {
    if (!this.clickTimer) {
      this.clickTimer = this.after(DOUBLE_TAP, () => {
        this.clickTimer = 0
      })
      return
    }
    this.removeTimer(this.clickTimer)
    this.clickTimer = 0
    this.sizeState = 1 - this.sizeState
    this.#fit()
    const { maxOffset: max } = this.#scroll
    if (this.sizeState) this.#scroll.scrollToOffset({ x: max.x / 2, y: max.y / 2 })
  }

  /**
   * Lets a picture that is larger than the window scroll, and centres a smaller one. After a change of size, the same
   * part of the picture stays in the middle as far as possible.
   */
  #fit(): void {
    const picture = this.need("ScrollView/view/content/pic")
    const window = this.need("ScrollView/view")
    const scale = this.sizeState ? ZOOM : 1
    const [width, height] = [picture.width * scale, picture.height * scale]
    picture.setScale(scale)
    // The offset is only limited in directions that scroll.
    this.#scroll.horizontal = this.#scroll.vertical = true
    const content = this.need("ScrollView/view/content")
    const { x, y } = this.#scroll.offset
    const before = { width: content.width, height: content.height }
    content.setSize(Math.max(width, window.width), Math.max(height, window.height))
    this.#scroll.scrollToOffset({
      x: x + (content.width - before.width) / 2,
      y: y + (content.height - before.height) / 2,
    })
    this.#scroll.horizontal = width > window.width
    this.#scroll.vertical = height > window.height
  }
}
