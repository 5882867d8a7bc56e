import type { SpriteFrame } from "../../../engine/assets/Asset"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"

const LARGE = 1.5
/** Two taps within so many seconds change the size. */
const DOUBLE = 0.2
const NONE = -1

/** A picture by itself, as large as it is; a double tap brings it nearer. */
export class CircleOfFriendsPicCheckView extends BaseView {
  declare openArgs: [picture: SpriteFrame]
  #picture!: Sprite
  #scroll!: ScrollView
  #scale = 1
  #tap = NONE

  override onInit(): void {
    this.#scroll = this.need("scroll", ScrollView)
    this.#picture = this.need("scroll/view/content/picture", Sprite)
    this.closesOn("imgMask", "btnClose", "scroll/view/content")
    this.addComponentCallbackListener(this.#picture.node, NodeEvent.TouchEnd, () => this.#onTap())
    this.onClick(this.#picture.node, () => {})
  }

  override onAfterOpen(): void {
    this.#picture.frame = this.openArgs[0]
    this.#tap = NONE
    this.#resize(1)
  }

  #onTap(): void {
    if (this.#tap === NONE) {
      this.#tap = this.addTimer(DOUBLE, 1, () => {
        this.#tap = NONE
      })
      return
    }
    this.removeTimer(this.#tap)
    this.#tap = NONE
    this.#resize(this.#scale === 1 ? LARGE : 1)
  }

  #resize(scale: number): void {
    this.#scale = scale
    const { width, height } = this.openArgs[0]
    const { node, content } = this.#scroll
    this.#picture.node.setSize(width * scale, height * scale)
    content!.setSize(Math.max(node.width, width * scale), Math.max(node.height, height * scale))
    this.#scroll.horizontal = width * scale > node.width
    this.#scroll.vertical = height * scale > node.height
    const [x, y] = [(content!.width - node.width) / 2, (content!.height - node.height) / 2]
    this.#scroll.scrollToOffset(scale === 1 ? { x, y: 0 } : { x, y })
  }
}
