import { EventInvoker } from "../base/EventInvoker"
import { GlobalDefine } from "../base/GlobalDefine"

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
  #leastRatio = 0

  /** By which share of the height bars at the top move down for what the device has there. */
  get topShare(): number {
    return this.safeTop > 30 ? 0.05 : 0
  }

  /** How far bars at the top move down for what the device has there; tablets have room beside it. */
  get topInset(): number {
    return GlobalDefine.IPAD ? 0 : this.topShare * this.height
  }

  setWindow(width: number, height: number, safeTop = 0): void {
    this.windowWidth = width
    this.windowHeight = height
    this.safeTop = safeTop
    this.#fit()
  }

  /** Windows whose height is less than so many times their width show the whole height, and more at the sides. */
  fitHeightBelow(ratio: number): void {
    this.#leastRatio = ratio
    this.#fit()
  }

  #fit(): void {
    const { windowWidth, windowHeight } = this
    const isWide = windowHeight / windowWidth < this.#leastRatio
    this.width = isWide ? (designHeight * windowWidth) / windowHeight : designWidth
    this.height = isWide ? designHeight : (designWidth * windowHeight) / windowWidth
    this.emit("resize")
  }
}

export const stage = new Stage("stage")
