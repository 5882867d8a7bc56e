import { EventInvoker } from "../base/EventInvoker"
import { GlobalDefine } from "../base/GlobalDefine"

const designWidth = 720
const designHeight = 1280

/**
 * The visible area of the user interface, in units: 720 wide, with the origin in the centre and the y axis pointing up.
 */
class Stage extends EventInvoker {
  width = designWidth
  height = designHeight
  windowWidth = designWidth
  windowHeight = designHeight
  /** Height of the notch or status bar at the top of the window, in pixels of the window. */
  safeTop = 0
  #leastRatio = 0

  /** Share of the height by which top bars move down to avoid the notch. */
  get topShare(): number {
    return this.safeTop > 30 ? 0.05 : 0
  }

  /** Distance by which top bars move down to avoid the notch, in units. 0 on tablets, where there is room beside it. */
  get topInset(): number {
    return GlobalDefine.IPAD ? 0 : this.topShare * this.height
  }

  setWindow(width: number, height: number, safeTop = 0): void {
    this.windowWidth = width
    this.windowHeight = height
    this.safeTop = safeTop
    this.#fit()
  }

  /** Windows with a ratio of height to width below `ratio` show the whole design height and a wider area. */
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
