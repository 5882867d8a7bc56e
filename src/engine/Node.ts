import { EventInvoker, type Handler } from "../base/EventInvoker"
import { type Event, type EventValues, event } from "../base/event"
import type { Point } from "../base/V2"
import type { Component, ComponentClass } from "./Component"
import { Change, markChanged } from "./changes"
import type { EditBox } from "./components/EditBox"
import type { ScrollView } from "./components/ScrollView"
import type { Slider } from "./components/Slider"
import type { Toggle } from "./components/Toggle"
import type { VideoPlayer } from "./components/VideoPlayer"
import { reportUncaught } from "./errors"
import type { Touch } from "./input"
import { platform } from "./platform"

/** Events that nodes emit. */
export const NodeEvent = {
  SizeChanged: event("size-changed"),
  Moved: event("moved"),
  Destroyed: event("node-destroyed"),
  /** A touch that ends outside the node is cancelled for it. */
  TouchStart: event<[touch: Touch]>("touch-start"),
  TouchMove: event<[touch: Touch]>("touch-move"),
  TouchEnd: event<[touch: Touch]>("touch-end"),
  TouchCancel: event<[touch: Touch]>("touch-cancel"),
  /** A button was pressed and released inside its node. */
  Click: event<[pressed?: Component]>("click"),
  /** The player has switched a toggle. */
  Toggle: event<[toggle: Toggle]>("toggle"),
  /** The player has moved a slider. */
  Slide: event<[slider: Slider]>("slide"),
  /** The player has started to type, changed the text, or stopped typing. */
  EditBegan: event<[box: EditBox]>("editing-did-began"),
  EditChanged: event<[box: EditBox]>("text-changed"),
  EditEnded: event<[box: EditBox]>("editing-did-ended"),
  /** The player has pressed the return key. Emitted after `EditEnded`. */
  EditReturn: event<[box: EditBox]>("editing-return"),
  /** A video has ended. */
  VideoEnded: event<[player: VideoPlayer]>("video-ended"),
  /** The player has tapped a link in a rich text. */
  Link: event<[param: string, name: string]>("link"),
  /** Events of scroll views. */
  ScrollBegan: event<[view: ScrollView]>("scroll-began"),
  Scrolling: event<[view: ScrollView]>("scrolling"),
  ScrollEnded: event<[view: ScrollView]>("scroll-ended"),
  ScrollReleased: event<[view: ScrollView]>("touch-up"),
  /** The content was dragged past an end and released. */
  BounceTop: event<[view: ScrollView]>("bounce-top"),
  BounceBottom: event<[view: ScrollView]>("bounce-bottom"),
  BounceLeft: event<[view: ScrollView]>("bounce-left"),
  BounceRight: event<[view: ScrollView]>("bounce-right"),
  /** The content has reached an end. */
  ReachedTop: event<[view: ScrollView]>("scroll-to-top"),
  ReachedBottom: event<[view: ScrollView]>("scroll-to-bottom"),
}

/**
 * An object in the scene tree. The y axis points up, angles are in degrees counter-clockwise, and the origin is the
 * anchor point. Children are drawn in order, after their parent.
 */
export class Node {
  isValid = true
  /** `Change` flags that the drawer hasn't handled yet. */
  changes = 0
  readonly children: Node[] = []
  readonly components: Component[] = []
  #parent: Node | null = null
  #active = true
  /** Whether it was active at the end of the last frame in which it changed. */
  #wasActive = true
  #activatedAt = Number.NEGATIVE_INFINITY
  #inScene = false
  #x = 0
  #y = 0
  #scaleX = 1
  #scaleY = 1
  #flipX = false
  #flipY = false
  #angle = 0
  #opacity = 1
  #width = 0
  #height = 0
  #anchorX = 0.5
  #anchorY = 0.5
  #layer: string | null = null
  #events: EventInvoker | null = null

  constructor(public name = "") {}

  /** Creates a scene root. Its descendants are part of the scene. */
  static root(name: string): Node {
    const node = new Node(name)
    node.#inScene = true
    return node
  }

  get parent(): Node | null {
    return this.#parent
  }

  set parent(value: Node | null) {
    if (value) value.addChild(this)
    else this.removeFromParent()
  }

  /** Whether the node itself is switched on. It is visible only if all its ancestors are active, too. */
  get active(): boolean {
    return this.#active
  }

  set active(value: boolean) {
    if (value === this.#active) return
    this.#active = value
    markChanged(this, Change.Place)
    this.#parent?.notifyChildrenChanged()
    this.#refreshScene()
  }

  /**
   * Time at which the node last became active, as in `platform.now()`. Infinity if it hasn't been drawn since.
   * Switching it off and on within a frame, or adding an active node, doesn't count.
   */
  get activatedAt(): number {
    return this.#active && !this.#wasActive ? Number.POSITIVE_INFINITY : this.#activatedAt
  }

  /** Whether the node and all its ancestors are active and part of the scene. */
  get activeInHierarchy(): boolean {
    return this.#inScene
  }

  get x(): number {
    return this.#x
  }

  set x(value: number) {
    this.setPosition(value, this.#y)
  }

  get y(): number {
    return this.#y
  }

  set y(value: number) {
    this.setPosition(this.#x, value)
  }

  get scaleX(): number {
    return this.#scaleX
  }

  set scaleX(value: number) {
    this.setScale(value, this.#scaleY)
  }

  get scaleY(): number {
    return this.#scaleY
  }

  set scaleY(value: number) {
    this.setScale(this.#scaleX, value)
  }

  /** Mirrors the node horizontally, independent of its scale. */
  get flipX(): boolean {
    return this.#flipX
  }

  set flipX(value: boolean) {
    if (value === this.#flipX) return
    this.#flipX = value
    markChanged(this, Change.Place)
  }

  /** Mirrors the node vertically, independent of its scale. */
  get flipY(): boolean {
    return this.#flipY
  }

  set flipY(value: boolean) {
    if (value === this.#flipY) return
    this.#flipY = value
    markChanged(this, Change.Place)
  }

  /** The scale including `flipX`, as it is drawn. */
  get shownScaleX(): number {
    return this.#flipX ? -this.#scaleX : this.#scaleX
  }

  get shownScaleY(): number {
    return this.#flipY ? -this.#scaleY : this.#scaleY
  }

  get angle(): number {
    return this.#angle
  }

  set angle(value: number) {
    if (value === this.#angle) return
    this.#angle = value
    markChanged(this, Change.Place)
  }

  /** From 0 to 1. Multiplied with the opacity of the ancestors. */
  get opacity(): number {
    return this.#opacity
  }

  set opacity(value: number) {
    if (value === this.#opacity) return
    this.#opacity = value
    markChanged(this, Change.Place)
  }

  get width(): number {
    return this.#width
  }

  set width(value: number) {
    this.setSize(value, this.#height)
  }

  get height(): number {
    return this.#height
  }

  set height(value: number) {
    this.setSize(this.#width, value)
  }

  get anchorX(): number {
    return this.#anchorX
  }

  get anchorY(): number {
    return this.#anchorY
  }

  /** Decides which cameras draw the node. Inherited from the parent unless set. Setting it resets all descendants. */
  get layer(): string {
    for (let node: Node | null = this; node; node = node.#parent) if (node.#layer !== null) return node.#layer
    return "default"
  }

  set layer(value: string) {
    this.#resetLayers()
    this.#layer = value
    markChanged(this, Change.Place)
  }

  /** The layer set on this node, or null if it is inherited. */
  get ownLayer(): string | null {
    return this.#layer
  }

  /**
   * Index among the parent's children, or -1 without a parent. Setting -1 or an index past the end makes the node the
   * last.
   */
  get siblingIndex(): number {
    return this.#parent ? this.#parent.children.indexOf(this) : -1
  }

  set siblingIndex(value: number) {
    const siblings = this.#parent?.children
    if (!siblings || siblings[value] === this) return
    siblings.splice(siblings.indexOf(this), 1)
    siblings.splice(value < 0 ? siblings.length : value, 0, this)
    markChanged(this.#parent!, Change.Children)
    this.#parent!.notifyChildrenChanged()
  }

  setPosition(x: number | Readonly<Point>, y = 0): void {
    const toX = typeof x === "number" ? x : x.x
    const toY = typeof x === "number" ? y : x.y
    if (toX === this.#x && toY === this.#y) return
    this.#x = toX
    this.#y = toY
    markChanged(this, Change.Place)
    this.#events?.emit(NodeEvent.Moved)
  }

  setScale(x: number, y = x): void {
    if (x === this.#scaleX && y === this.#scaleY) return
    this.#scaleX = x
    this.#scaleY = y
    markChanged(this, Change.Place)
  }

  setSize(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return
    this.#width = width
    this.#height = height
    markChanged(this, Change.Place | Change.Look)
    for (const component of this.components) component.onResize?.()
    this.#parent?.notifyChildrenChanged()
    this.#events?.emit(NodeEvent.SizeChanged)
  }

  setAnchor(x: number, y: number): void {
    if (x === this.#anchorX && y === this.#anchorY) return
    this.#anchorX = x
    this.#anchorY = y
    markChanged(this, Change.Place | Change.Look)
  }

  /** Adds a child. Its position, angle and scale keep their values, now relative to this node. */
  addChild(child: Node, index = this.children.length): void {
    if (child.#parent === this) {
      child.siblingIndex = index
      return
    }
    child.removeFromParent()
    child.#parent = this
    this.children.splice(index, 0, child)
    markChanged(this, Change.Children)
    this.notifyChildrenChanged()
    child.#refreshScene()
  }

  /** Adds a child and keeps its position, angle and scale on the screen. */
  addChildInPlace(child: Node, index = this.children.length): void {
    const place = this.toLocal(child.toWorld({ x: 0, y: 0 }))
    const { angle, scaleX, scaleY } = child.#worldTransform()
    const own = this.#worldTransform()
    this.addChild(child, index)
    child.setPosition(place)
    child.angle = angle - own.angle
    child.setScale(scaleX / (own.scaleX || 1), scaleY / (own.scaleY || 1))
  }

  /** Sorts the children, as `Array.sort` does. Fast if few of them move. */
  sortChildren(compare: (a: Node, b: Node) => number): void {
    const { children } = this
    let moved = false
    for (let i = 1; i < children.length; i++) {
      const child = children[i]!
      let at = i
      while (at > 0 && compare(children[at - 1]!, child) > 0) {
        children[at] = children[at - 1]!
        at--
      }
      children[at] = child
      if (at < i) moved = true
    }
    if (!moved) return
    markChanged(this, Change.Children)
    this.notifyChildrenChanged()
  }

  /** Removes the node from its parent without destroying it. */
  removeFromParent(): void {
    const parent = this.#parent
    if (!parent) return
    parent.children.splice(parent.children.indexOf(this), 1)
    this.#parent = null
    markChanged(parent, Change.Children)
    parent.notifyChildrenChanged()
    this.#refreshScene()
  }

  removeAllChildren(): void {
    for (const child of [...this.children]) child.destroy()
  }

  /** Returns a descendant by its path, names joined with "/". An empty path returns the node itself. */
  find(path: string): Node | null {
    if (!path) return this
    let node: Node | undefined = this
    for (const name of path.split("/")) {
      node = node.children.find(child => child.name === name)
      if (!node) return null
    }
    return node
  }

  /** Calls `fn` for the node and all its descendants. */
  visit(fn: (node: Node) => void): void {
    fn(this)
    for (const child of this.children) child.visit(fn)
  }

  get<T extends Component>(type: ComponentClass<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component
    return null
  }

  add<T extends Component>(type: new () => T): T {
    const component = new type()
    this.attach(component)
    this.refreshComponent(component)
    return component
  }

  on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void {
    this.#events ??= new EventInvoker("node")
    this.#events.on(event, fn, target)
  }

  off(event: Event, fn: Handler, target?: unknown): void {
    this.#events?.off(event, fn, target)
  }

  emit<E extends Event>(event: E, ...values: EventValues<E>): void {
    this.#events?.emit(event, ...values)
  }

  hasListener(event: Event): boolean {
    return !!this.#events?.has(event)
  }

  /** Converts a point from the node's space to the scene's. Changes and returns `point`. */
  toWorld<P extends Point>(point: P): P {
    for (let node: Node | null = this; node; node = node.#parent) {
      const x = point.x * node.shownScaleX
      const y = point.y * node.shownScaleY
      const [cos, sin] = turn(node.#angle)
      point.x = x * cos - y * sin + node.#x
      point.y = x * sin + y * cos + node.#y
    }
    return point
  }

  /** A point of the scene as a point of this node's own space; changes and returns `point`. */
  toLocal<P extends Point>(point: P): P {
    this.#parent?.toLocal(point)
    return this.fromParent(point)
  }

  /** Converts a point from the parent's space to the node's. Changes and returns `point`. */
  fromParent<P extends Point>(point: P): P {
    const x = point.x - this.#x
    const y = point.y - this.#y
    const [cos, sin] = turn(-this.#angle)
    point.x = (x * cos - y * sin) / (this.shownScaleX || 1)
    point.y = (x * sin + y * cos) / (this.shownScaleY || 1)
    return point
  }

  /** Whether the node's box contains a point of the node's space. */
  containsPoint(point: Readonly<Point>): boolean {
    const left = -this.#width * this.#anchorX
    const bottom = -this.#height * this.#anchorY
    return point.x >= left && point.x <= left + this.#width && point.y >= bottom && point.y <= bottom + this.#height
  }

  destroy(): void {
    if (!this.isValid) return
    this.removeFromParent()
    this.#destroyAll()
  }

  // The following methods are for the engine only.

  /** Updates `activatedAt`. Runs at the end of each frame in which the node has changed. */
  updateActivatedAt(): void {
    if (this.#active === this.#wasActive) return
    this.#wasActive = this.#active
    if (this.#active) this.#activatedAt = platform.now()
  }

  /** Adds an existing component without running its lifecycle methods. */
  attach(component: Component): void {
    component.node = this
    this.components.push(component)
    component.changed()
  }

  /** Tells the components that children were added, removed or resized. */
  notifyChildrenChanged(): void {
    for (const component of this.components) component.onChildren?.()
  }

  /** Enables or disables a component according to its own state and that of the node. */
  refreshComponent(component: Component): void {
    const running = this.#inScene && component.enabled
    if (this.#inScene && !component.loaded) {
      component.loaded = true
      call(component, "onLoad")
    }
    if (running === component.running) return
    component.running = running
    if (running && !component.listed && (component.update || !component.started)) {
      component.listed = true
      updating.push(component)
    }
    call(component, running ? "onEnable" : "onDisable")
  }

  #worldTransform(): { angle: number; scaleX: number; scaleY: number } {
    const sum = { angle: 0, scaleX: 1, scaleY: 1 }
    for (let node: Node | null = this; node; node = node.#parent) {
      sum.angle += node.#angle
      sum.scaleX *= node.#scaleX
      sum.scaleY *= node.#scaleY
    }
    return sum
  }

  #resetLayers(): void {
    this.#layer = null
    for (const child of this.children) child.#resetLayers()
  }

  #refreshScene(): void {
    const inScene = this.#active && !!this.#parent?.activeInHierarchy
    if (inScene === this.#inScene) return
    this.#inScene = inScene
    for (const component of [...this.components]) this.refreshComponent(component)
    for (const child of [...this.children]) child.#refreshScene()
  }

  #destroyAll(): void {
    this.isValid = false
    for (const child of this.children) child.#destroyAll()
    for (const component of this.components) this.#destroyComponent(component)
    this.#events?.emit(NodeEvent.Destroyed)
    this.#events?.clear()
    markChanged(this, Change.Children)
  }

  #destroyComponent(component: Component): void {
    if (component.running) {
      component.running = false
      call(component, "onDisable")
    }
    if (component.loaded) call(component, "onDestroy")
  }
}

const updating: Component[] = []

/** Updates all running components. Components that are enabled meanwhile start in the next frame. */
export function updateComponents(dt: number): void {
  const count = updating.length
  let kept = 0
  for (let i = 0; i < count; i++) {
    const component = updating[i]!
    if (component.running) {
      if (!component.started) begin(component)
      if (component.update) call(component, "update", dt)
    }
    if (component.running && component.update) updating[kept++] = component
    else component.listed = false
  }
  updating.splice(kept, count - kept)
}

function begin(component: Component): void {
  component.started = true
  call(component, "start")
}

type Moment = "onLoad" | "onEnable" | "start" | "update" | "onDisable" | "onDestroy"

// An error in one component must not stop the others.
function call(component: Component, moment: Moment, dt = 0): void {
  if (!component[moment]) return
  try {
    component[moment](dt)
  } catch (error) {
    reportUncaught(error, `${component.constructor.name}.${moment} of ${component.node.name}`)
  }
}

const straight: readonly [number, number] = [1, 0]

function turn(degrees: number): readonly [number, number] {
  if (!degrees) return straight
  const radians = (degrees * Math.PI) / 180
  return [Math.cos(radians), Math.sin(radians)]
}
