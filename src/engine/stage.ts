import { EventInvoker } from "../base/EventInvoker"

const designWidth = 720
const designHeight = 1280

/** The part of the interface's space that the window shows: 720 wide, the origin in the middle, y upwards. */
class Stage extends EventInvoker {
  width = designWidth
  height = designHeight
  windowWidth = designWidth
  windowHeight = designHeight
  /** How much of the window's top the device covers, in the window's own pixels. */
  safeTop = 0
  #fixedHeight = false

  setWindow(width: number, height: number, safeTop = 0): void {
    this.windowWidth = width
    this.windowHeight = height
    this.safeTop = safeTop
    this.#fit()
  }

  /** For wide windows: the height stays, and the width follows the window. */
  fixHeight(): void {
    this.#fixedHeight = true
    this.#fit()
  }

  #fit(): void {
    const { windowWidth, windowHeight } = this
    this.width = this.#fixedHeight ? (designHeight * windowWidth) / windowHeight : designWidth
    this.height = this.#fixedHeight ? designHeight : (designWidth * windowHeight) / windowWidth
    this.emit("resize")
  }
}

export const stage = new Stage("stage")
