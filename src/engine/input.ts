import { EventInvoker } from "../base/EventInvoker"
import type { Point } from "../base/V2"
import type { Component } from "./Component"
import { Button } from "./components/Button"
import { cameraOf, rootOf } from "./components/Camera"
import { EditBox } from "./components/EditBox"
import { Label } from "./components/Label"
import { Mask } from "./components/Mask"
import { Toggle } from "./components/Toggle"
import { type Node, NodeEvent } from "./Node"
import { explainPath, pathOf } from "./paths"
import { platform } from "./platform"
import { quickTaps } from "./quickTaps"
import { findInScene, sceneRoot } from "./scene"

/** The phases of a touch. The values are the names of the node events. */
export enum TouchEvent {
  Start = "touch-start",
  Move = "touch-move",
  End = "touch-end",
  Cancel = "touch-cancel",
}

/** A finger or the mouse button, from press to release. Coordinates are in units of the stage. */
export class Touch {
  startX: number
  startY: number
  /** The topmost node under the start of the touch. */
  target: Node | null = null
  /** True during a cancel event that was caused by `claim`, not by the device. */
  simulated = false
  /** The node that has called `claim`. */
  claimedBy: Node | null = null
  /** The nodes that receive its events: each node it began on, followed by the ancestors. */
  readonly chains: Node[][] = []
  pressed: Node | null = null
  /** How the touch has ended: `Cancel` only if the device has interrupted it. Null while the finger is down. */
  end: TouchEvent.End | TouchEvent.Cancel | null = null
  isDown = false
  stopped = false
  passes = false

  constructor(
    public x: number,
    public y: number,
  ) {
    this.startX = x
    this.startY = y
  }

  /** Returns the position of the touch in the space of a node. */
  in(node: Node): Point {
    return node.toLocal(cameraOf(rootOf(node))?.toWorld(this) ?? { x: this.x, y: this.y })
  }

  /** Stops the current event from reaching further ancestors. */
  stop(): void {
    this.stopped = true
  }

  /** Lets nodes behind the current one receive the touch, too. Call it while handling `TouchStart`. */
  passBelow(): void {
    this.passes = true
  }

  /**
   * Sends all further events only to `node` and its ancestors, and cancels the touch for other nodes. Returns false if
   * another node has claimed the touch before.
   */
  claim(node: Node): boolean {
    if (this.claimedBy) return this.claimedBy === node
    this.claimedBy = node
    this.simulated = true
    release(this)
    for (const chain of this.chains.splice(0)) {
      const index = chain.indexOf(node)
      dispatch(index < 0 ? chain : chain.splice(0, index), TouchEvent.Cancel, this)
      if (index >= 0) this.chains.push(chain)
    }
    // Another component may have forwarded the touch to a node that isn't under the finger.
    if (!this.chains.length) this.chains.push([node])
    this.simulated = false
    return true
  }
}

/** Receives touches, wheel events and keys from the browser or a test. Its own listeners run before those of nodes. */
class Input extends EventInvoker {
  readonly #touches = new Map<number, Touch>()

  touchStart(id: number, x: number, y: number, at = platform.now()): void {
    this.touchCancel(id)
    if (quickTaps.isIgnored(x, y, at)) return
    const touch = new Touch(x, y)
    this.#touches.set(id, touch)
    this.emit(TouchEvent.Start, touch)
    for (const node of nodesAt(touch)) {
      // An ancestor of an earlier node has received the event already.
      if (touch.chains.some(chain => chain.includes(node))) continue
      const chain = chainOf(node)
      touch.target ??= node
      touch.chains.push(chain)
      if (!touch.pressed) press(touch, chain)
      touch.passes = false
      dispatch(chain, TouchEvent.Start, touch)
      if (!touch.passes) break
    }
  }

  touchMove(id: number, x: number, y: number): void {
    const touch = this.#touches.get(id)
    if (!touch || (x === touch.x && y === touch.y)) return
    moveTo(touch, x, y)
    this.emit(TouchEvent.Move, touch)
    if (touch.pressed) setDown(touch, isOver(touch.pressed, touch))
    for (const chain of [...touch.chains]) dispatch(chain, TouchEvent.Move, touch)
  }

  touchEnd(id: number, x: number, y: number, at = platform.now()): void {
    const touch = this.#touches.get(id)
    if (!touch) return
    this.#touches.delete(id)
    touch.end = TouchEvent.End
    quickTaps.record(x, y, at)
    moveTo(touch, x, y)
    this.emit(TouchEvent.End, touch)
    const { pressed } = touch
    const clicked = pressed && isOver(pressed, touch)
    release(touch)
    for (const chain of touch.chains)
      dispatch(chain, isOver(chain[0]!, touch) ? TouchEvent.End : TouchEvent.Cancel, touch)
    if (!clicked || !pressed.activeInHierarchy) return
    if (quickTaps.isMeantFor(pressed) && !quickTaps.isSecondClick(pressed)) click(pressed)
  }

  /** Handles a touch that the device has cancelled. */
  touchCancel(id: number): void {
    const touch = this.#touches.get(id)
    if (!touch) return
    this.#touches.delete(id)
    touch.end = TouchEvent.Cancel
    this.emit(TouchEvent.Cancel, touch)
    release(touch)
    for (const chain of touch.chains) dispatch(chain, TouchEvent.Cancel, touch)
  }

  /** Handles the mouse wheel at a point. The deltas are in units of the stage. */
  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    const [node] = nodesAt({ x, y })
    for (const above of node ? chainOf(node) : [])
      for (const component of above.components) if (component.enabled && component.onWheel?.(deltaX, deltaY)) return
  }

  /** Returns the CSS cursor for the mouse at a point. */
  cursorAt(x: number, y: number): "default" | "pointer" | "text" {
    const [node] = nodesAt({ x, y })
    const target = node && chainOf(node).find(hasTapListener)
    if (target?.get(EditBox)?.interactable) return "text"
    return (target?.get(Button) ?? target?.get(Toggle))?.interactable ? "pointer" : "default"
  }

  /** `key` is a `KeyboardEvent.key`; the back key of a phone is "GoBack". */
  keyDown(key: string): void {
    this.emit("key-down", key)
  }
}

export const input = new Input("input")

/** Runs the click handlers of a node. */
function click(node: Node): void {
  const components = node.components.filter(component => component.onClick && component.enabled)
  if (!components.length) node.emit(NodeEvent.Click)
  for (const component of components) component.onClick!()
}

/** Whether a tap on the middle of the node would reach another one, or nothing. */
export function isCovered(node: Node): boolean {
  const [hit] = nodesAt(middleOf(node))
  return !hit || !chainOf(hit).includes(node)
}

/** For tests: taps the middle of a node. Throws an error if another node would receive the tap. */
export function tap(target: string | Node): void {
  const path = typeof target === "string" ? target : pathOf(target)
  const node = typeof target === "string" ? findInScene(target) : target
  if (!node?.activeInHierarchy) throw new Error(`can't tap ${path}: ${explainPath(sceneRoot, path)}`)
  const point = middleOf(node)
  if (isCovered(node)) throw new Error(`a tap on ${path} reaches ${nodesAt(point).map(pathOf)[0] ?? "nothing"}`)
  quickTaps.reset()
  input.touchStart(0, point.x, point.y)
  input.touchEnd(0, point.x, point.y)
}

/** For tests: taps an edit box, replaces its text, and leaves the box. */
export function typeInto(path: string | Node, text: string): void {
  tap(path)
  const box = (typeof path === "string" ? findInScene(path) : path)!.get(EditBox)
  if (!box) throw new Error("the node has no EditBox")
  box.type(text)
  box.blur()
}

/** Returns the middle of the node's box on the stage. */
function middleOf(node: Node): Readonly<Point> {
  const world = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
  return cameraOf(rootOf(node))?.toStage(world) ?? world
}

function moveTo(touch: Touch, x: number, y: number): void {
  touch.x = x
  touch.y = y
}

/** Sends an event to the nodes of a chain, until one of them stops it. */
function dispatch(chain: readonly Node[], event: TouchEvent, touch: Touch): void {
  touch.stopped = false
  for (const node of [...chain]) {
    if (!node.activeInHierarchy) continue
    for (const component of node.components) if (component.enabled) component.onTouch?.(event, touch)
    node.emit(nodeEvents[event], touch)
    if (touch.stopped) return
  }
}

function chainOf(node: Node): Node[] {
  const chain: Node[] = []
  for (let above: Node | null = node; above; above = above.parent) chain.push(above)
  return chain
}

/** Presses the nearest node that handles taps. Buttons without listeners leave taps to their ancestors. */
function press(touch: Touch, chain: readonly Node[]): void {
  touch.pressed = chain.find(hasTapListener) ?? null
  setDown(touch, true)
}

function release(touch: Touch): void {
  setDown(touch, false)
  touch.pressed = null
}

function setDown(touch: Touch, down: boolean): void {
  if (!touch.pressed || touch.isDown === down) return
  touch.isDown = down
  for (const component of touch.pressed.components) component.onPress?.(down)
}

function hasTapListener(node: Node): boolean {
  return handlesTaps(node) && (node.hasListener(NodeEvent.Click) || !node.get(Button))
}

function handlesTaps(node: Node): boolean {
  return node.hasListener(NodeEvent.Click) || node.components.some(component => component.onClick && component.enabled)
}

/** The node event for each phase. */
const nodeEvents = {
  [TouchEvent.Start]: NodeEvent.TouchStart,
  [TouchEvent.Move]: NodeEvent.TouchMove,
  [TouchEvent.End]: NodeEvent.TouchEnd,
  [TouchEvent.Cancel]: NodeEvent.TouchCancel,
}
const touchEvents = Object.values(nodeEvents)

function handlesTouches(node: Node): boolean {
  const takes = (component: Component) => component.onTouch && component.enabled
  return handlesTaps(node) || node.components.some(takes) || touchEvents.some(event => node.hasListener(event))
}

function isOver(node: Node, touch: Touch): boolean {
  return node.isValid && hits(node, touch.in(node))
}

/**
 * Whether a point hits a node. Nodes that handle taps also react on their labels, which may lie outside their box. The
 * point is in the node's space.
 */
function hits(node: Node, point: Readonly<Point>): boolean {
  const isOnName = (child: Node) => child.active && child.get(Label)?.containsPoint(child.fromParent({ ...point }))
  return node.containsPoint(point) || (handlesTaps(node) && node.children.some(isOnName))
}

/** Returns the nodes at a point of the stage that handle touches, topmost first. */
function nodesAt(point: Readonly<Point>): Node[] {
  const found: Node[] = []
  const roots = sceneRoot.children.map(root => ({ root, camera: cameraOf(root) })).reverse()
  for (const { root, camera } of roots.sort((a, b) => (b.camera?.priority ?? 0) - (a.camera?.priority ?? 0))) {
    const { x, y } = camera?.toWorld(point) ?? point
    collect(root, x, y, found)
  }
  return found
}

/** Adds the hit nodes of a subtree to `found`. `x` and `y` are in the space of the node's parent. */
function collect(node: Node, x: number, y: number, found: Node[]): void {
  // Invisible nodes receive no touches.
  if (!node.active || !node.opacity) return
  const local = node.fromParent({ x, y })
  const mask = node.get(Mask)
  if (!mask?.enabled || mask.containsPoint(local))
    for (let i = node.children.length - 1; i >= 0; i--) collect(node.children[i]!, local.x, local.y, found)
  if (hits(node, local) && handlesTouches(node)) found.push(node)
}
