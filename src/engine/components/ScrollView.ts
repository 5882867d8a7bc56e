import type { Point } from "../../base/V2"
import { registerComponent, withValues } from "../Component"
import { type Touch, TouchEvent } from "../input"
import { type Node, NodeEvent } from "../Node"

interface ScrollViewValues {
  /** Path of the content node. The content's parent is the visible window. */
  contentPath: string
  horizontal: boolean
  vertical: boolean
  /** Keeps scrolling after the touch has ended. */
  inertia: boolean
  /** Lets the player drag the content past its ends, from where it returns. */
  bounce: boolean
  /** Handles the mouse wheel. */
  wheel: boolean
}

/** A running scroll animation. `from` and `to` are offsets. */
interface AutoScroll {
  from: Point
  to: Point
  time: number
  seconds: number
}

/** Distance that a touch must move before it scrolls. */
const dragThreshold = 14
/** Seconds of rest in which the speed of a drag is halved. */
const dragTime = 1 / 60
/** Seconds in which the speed falls to about a third. */
const coastTime = 0.4
/** The same as `coastTime`, past the ends of the content. */
const pastEndTime = 0.04
const minSpeed = 20
const backTime = 0.3

/**
 * Scrolls a content within a smaller window. Offsets are measured from the content's top left corner, with the y axis
 * pointing down. Emits the scroll events of `NodeEvent`.
 */
export class ScrollView extends withValues<ScrollViewValues>({
  contentPath: "view/content",
  horizontal: false,
  vertical: true,
  inertia: true,
  bounce: true,
  wheel: true,
}) {
  /** A scroll view elsewhere that handles the drags which this one can't. Ancestors do this without being set. */
  outer: ScrollView | null = null
  #content: Node | null = null
  #touch: Touch | null = null
  /** Position of the touch when the content was last moved. */
  #x = 0
  #y = 0
  #dragging = false
  #auto: AutoScroll | null = null
  #coasting = false
  /** Speed in units per second, and the distance moved since the last frame. */
  readonly #speed: Point = { x: 0, y: 0 }
  readonly #moved: Point = { x: 0, y: 0 }
  #wheeled = false
  /** Size of the window when the content was last placed. */
  #window: { readonly width: number; readonly height: number } | null = null

  get content(): Node | null {
    if (!this.#content?.isValid) this.#content = this.node.find(this.contentPath)
    return this.#content
  }

  get isAutoScrolling(): boolean {
    return !!this.#auto || this.#coasting
  }

  get offset(): Point {
    return { x: this.offsetX, y: this.offsetY }
  }

  get offsetX(): number {
    const { content } = this
    const view = content?.parent
    return view ? content.width * content.anchorX - content.x - view.width * view.anchorX : 0
  }

  get offsetY(): number {
    const { content } = this
    const view = content?.parent
    return view ? content.y + content.height * (1 - content.anchorY) - view.height * (1 - view.anchorY) : 0
  }

  /** The largest possible offset. */
  get maxOffset(): Point {
    return { x: Math.max(this.#slackX, 0), y: Math.max(this.#slackY, 0) }
  }

  scrollToOffset(offset: Readonly<Point>, seconds = 0): void {
    this.stopAutoScroll()
    const from = this.offset
    const to = {
      x: this.horizontal ? this.#boundX(offset.x) : from.x,
      y: this.vertical ? this.#boundY(offset.y) : from.y,
    }
    if (seconds > 0) this.#auto = { from, to, time: 0, seconds }
    else if (to.x !== from.x || to.y !== from.y) {
      this.#moveTo(to.x, to.y)
      this.node.emit(NodeEvent.Scrolling, this)
    }
  }

  scrollToTop(seconds = 0): void {
    this.scrollToOffset({ x: this.offsetX, y: 0 }, seconds)
  }

  scrollToBottom(seconds = 0): void {
    this.scrollToOffset({ x: this.offsetX, y: this.#slackY }, seconds)
  }

  stopAutoScroll(): void {
    this.#auto = null
    this.#coasting = false
    this.#speed.x = this.#speed.y = 0
  }

  /** Shifts a running scroll animation, for endless lists that jump from one round to the next. */
  shiftAutoScroll(x: number, y: number): void {
    for (const point of this.#auto ? [this.#auto.from, this.#auto.to] : []) {
      point.x += x
      point.y += y
    }
  }

  /** Other components may forward touches that began outside this node. */
  override onTouch(event: TouchEvent, touch: Touch): void {
    this.outer?.onTouch(event, touch)
    if (event === TouchEvent.Start) this.#begin(touch)
    else if (touch !== this.#touch) return
    else if (event === TouchEvent.Move) this.#follow(touch)
    else if (!touch.simulated || touch.claimedBy !== this.node) this.#end()
  }

  override onWheel(x: number, y: number): boolean {
    if (!this.wheel) return false
    this.stopAutoScroll()
    if (this.vertical) this.#scroll(this.offsetX, this.#boundY(this.offsetY + y))
    else this.#scroll(this.#boundX(this.offsetX + (x || y)), this.offsetY)
    this.#wheeled = true
    return true
  }

  override update(dt: number): void {
    if (this.#dragging) {
      // A touch that rests before its release leaves no speed.
      const kept = 0.5 ** (dt / dragTime)
      this.#speed.x = this.#speed.x * kept + (this.#moved.x / dt) * (1 - kept)
      this.#speed.y = this.#speed.y * kept + (this.#moved.y / dt) * (1 - kept)
      this.#moved.x = this.#moved.y = 0
    } else if (this.#auto) this.#advance(this.#auto, dt)
    else if (this.#coasting) this.#coast(dt)
    else if (this.#wheeled) {
      this.#wheeled = false
      this.node.emit(NodeEvent.ScrollEnded, this)
    }
  }

  override onEnable(): void {
    this.content?.on(NodeEvent.SizeChanged, this.#keepWithinEnds, this)
    this.content?.parent?.on(NodeEvent.SizeChanged, this.#keepWithinEnds, this)
    this.#keepWithinEnds()
  }

  override onDisable(): void {
    this.#content?.off(NodeEvent.SizeChanged, this.#keepWithinEnds, this)
    this.#content?.parent?.off(NodeEvent.SizeChanged, this.#keepWithinEnds, this)
    this.stopAutoScroll()
    this.#touch = null
    this.#dragging = false
  }

  #begin(touch: Touch): void {
    if (this.#touch && this.#touch !== touch) return
    this.#touch = touch
    this.#x = touch.x
    this.#y = touch.y
    this.#dragging = false
    this.stopAutoScroll()
  }

  #follow(touch: Touch): void {
    if (!this.#dragging) {
      const x = Math.abs(touch.x - touch.startX)
      const y = Math.abs(touch.y - touch.startY)
      if (!(y >= x ? this.#canMove(false) && y > dragThreshold : this.#canMove(true) && x > dragThreshold)) return
      if (!touch.claim(this.node)) return
      this.#dragging = true
      this.#x = touch.x
      this.#y = touch.y
      this.node.emit(NodeEvent.ScrollBegan, this)
      return
    }
    const { offsetX, offsetY } = this
    let x = offsetX - (this.horizontal ? touch.x - this.#x : 0)
    let y = offsetY + (this.vertical ? touch.y - this.#y : 0)
    this.#x = touch.x
    this.#y = touch.y
    // Past its ends, the content moves half as far as the touch.
    if (x !== this.#boundX(x)) x = this.bounce ? (x + offsetX) / 2 : this.#boundX(x)
    if (y !== this.#boundY(y)) y = this.bounce ? (y + offsetY) / 2 : this.#boundY(y)
    this.#moved.x += x - offsetX
    this.#moved.y += y - offsetY
    this.#scroll(x, y)
  }

  #end(): void {
    const wasDragging = this.#dragging
    this.#touch = null
    this.#dragging = false
    this.node.emit(NodeEvent.ScrollReleased, this)
    if (wasDragging && !this.#auto) {
      this.#emitBounce()
      this.#coasting = true
      if (!this.inertia) this.#speed.x = this.#speed.y = 0
    } else if (!this.isAutoScrolling) this.#returnFromEnd()
  }

  #coast(dt: number): void {
    const { offsetX, offsetY } = this
    const speed = this.#speed
    speed.x *= Math.exp(-dt / (offsetX === this.#boundX(offsetX) ? coastTime : pastEndTime))
    speed.y *= Math.exp(-dt / (offsetY === this.#boundY(offsetY) ? coastTime : pastEndTime))
    const x = offsetX + speed.x * dt
    const y = offsetY + speed.y * dt
    if (this.bounce) this.#scroll(x, y)
    else this.#scroll(this.#boundX(x), this.#boundY(y))
    if (!this.#coasting || Math.abs(speed.x) + Math.abs(speed.y) > minSpeed) return
    this.#coasting = false
    if (!this.#returnFromEnd()) this.node.emit(NodeEvent.ScrollEnded, this)
  }

  #advance(auto: AutoScroll, dt: number): void {
    auto.time += dt
    const left = Math.max(1 - auto.time / auto.seconds, 0)
    const share = 1 - left * left * left
    const { from, to } = auto
    if (!left) this.#auto = null
    this.#scroll(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
    if (!left && !this.#auto) this.node.emit(NodeEvent.ScrollEnded, this)
  }

  /** Starts to scroll back if the content is past an end. Returns whether it is. */
  #returnFromEnd(): boolean {
    const from = this.offset
    const to = { x: this.#boundX(from.x), y: this.#boundY(from.y) }
    if (Math.abs(to.x - from.x) + Math.abs(to.y - from.y) < 0.5) return false
    this.#auto = { from, to, time: 0, seconds: backTime }
    return true
  }

  /** Keeps the content within its ends after its size or that of the window has changed. */
  #keepWithinEnds(): void {
    const isMoved = this.#followWindow()
    if (!this.#dragging && !this.isAutoScrolling) this.#moveTo(this.#boundX(this.offsetX), this.#boundY(this.offsetY))
    if (isMoved) this.node.emit(NodeEvent.Scrolling, this)
  }

  /**
   * Moves the content with the edge of the window at which it is anchored, so that the same rows stay visible. Returns
   * whether it has moved.
   */
  #followWindow(): boolean {
    const { content } = this
    const view = content?.parent
    if (!view) return false
    const { width, height } = view
    const before = this.#window ?? view
    const x = this.horizontal ? (width - before.width) * (content.anchorX - view.anchorX) : 0
    const y = this.vertical ? (height - before.height) * (content.anchorY - view.anchorY) : 0
    this.#window = { width, height }
    content.setPosition(content.x + x, content.y + y)
    return x !== 0 || y !== 0
  }

  /** A content that is shorter than the window can't be dragged. */
  #canMove(sideways: boolean): boolean {
    return sideways ? this.horizontal && this.#slackX >= 0 : this.vertical && this.#slackY >= 0
  }

  /** Size of the content minus size of the window. */
  get #slackX(): number {
    const { content } = this
    return content?.parent ? content.width - content.parent.width : 0
  }

  get #slackY(): number {
    const { content } = this
    return content?.parent ? content.height - content.parent.height : 0
  }

  // A content that is shorter than the window stays at the edge of its anchor. Directions without scrolling aren't
  // limited.
  #boundX(x: number): number {
    if (!this.horizontal) return x
    const slack = this.#slackX
    if (slack < 0) return this.content!.anchorX > 0.5 ? slack : 0
    return Math.min(Math.max(x, 0), slack)
  }

  #boundY(y: number): number {
    if (!this.vertical) return y
    const slack = this.#slackY
    if (slack < 0) return this.content!.anchorY < 0.5 ? slack : 0
    return Math.min(Math.max(y, 0), slack)
  }

  #moveTo(x: number, y: number): void {
    const { content } = this
    content?.setPosition(content.x - (x - this.offsetX), content.y + (y - this.offsetY))
  }

  /** Moves the content and emits the events. */
  #scroll(x: number, y: number): void {
    const { node, offsetX: beforeX, offsetY: before } = this
    if (x === beforeX && y === before) return
    this.#moveTo(x, y)
    node.emit(NodeEvent.Scrolling, this)
    const near = 0.5
    const last = this.#slackY - near
    const now = this.offsetY
    if (now <= near && before > near) node.emit(NodeEvent.ReachedTop, this)
    if (now >= last && before < last) node.emit(NodeEvent.ReachedBottom, this)
  }

  #emitBounce(): void {
    const { node, offsetX, offsetY } = this
    if (offsetY < 0) node.emit(NodeEvent.BounceTop, this)
    if (offsetY > Math.max(this.#slackY, 0)) node.emit(NodeEvent.BounceBottom, this)
    if (offsetX < 0) node.emit(NodeEvent.BounceLeft, this)
    if (offsetX > Math.max(this.#slackX, 0)) node.emit(NodeEvent.BounceRight, this)
  }
}

declare module "../Component" {
  interface ComponentNames {
    ScrollView: ScrollView
  }
}
registerComponent("ScrollView", ScrollView)
