import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import type { Rect } from "../rects"
import { CELL, EDire, steps } from "./SnakeDefine"
import type { SnakeView } from "./SnakeView"

const PIECE = "ui/module/jumping/SnakeCell"
const MOST = 8
const pictures = ["head", "body", "tail", "back", "tripe"] as const
const turns: Readonly<Record<EDire, number>> = {
  [EDire.Right]: 0,
  [EDire.Up]: 90,
  [EDire.Left]: 180,
  [EDire.Down]: 270,
}
type Pose = readonly [picture: (typeof pictures)[number], angle: number]
/**
 * The bend between two neighbours, by where the one before lies as seen from the one after: on a level with the one
 * before, or not. "back" joins left and below, "tripe" left and above, each before it is turned.
 */
const bends: Readonly<Record<string, readonly [level: Pose, upright: Pose]>> = {
  "1 1": [
    ["back", 90],
    ["tripe", 0],
  ],
  "-1 1": [
    ["tripe", 90],
    ["back", 180],
  ],
  "-1 -1": [
    ["back", 270],
    ["tripe", 180],
  ],
  "1 -1": [
    ["tripe", 270],
    ["back", 0],
  ],
}

/** One cell of the snake; 1 is its head. */
export class SnakeVo {
  id = 0
  dire = EDire.Right
  readonly rect: Rect = { x: 0, y: 0, width: CELL, height: CELL }
  view: SnakeView | null = null
  readonly #piece: UIEffectAsset

  constructor(parent: Node) {
    this.#piece = UIEffectAsset.alloc(PIECE, parent, -1, () => this.view?.updatePoses(), MOST)
  }

  init(id: number, view: SnakeView): void {
    this.id = id
    this.view = view
  }

  get prve(): SnakeVo | undefined {
    return this.view?.cells.get(this.id - 1)
  }

  get next(): SnakeVo | undefined {
    return this.view?.cells.get(this.id + 1)
  }

  setXY(x: number, y: number): void {
    this.rect.x = x
    this.rect.y = y
    this.#piece.position = { x, y }
  }

  /** Of the head: goes one cell on, and every other cell takes the place of the one before it. */
  operate(direction: EDire): void {
    const [x, y] = steps[direction]
    const cells = [...this.view!.cells.values()]
    for (const cell of cells.reverse()) if (cell.prve) cell.setXY(cell.prve.rect.x, cell.prve.rect.y)
    this.setXY(this.rect.x + x * CELL, this.rect.y + y * CELL)
  }

  /** Shows the piece that joins its neighbours. */
  updatePose(): void {
    const { node } = this.#piece
    if (!node) return
    const [picture, angle] = this.#pose()
    for (const name of pictures) need(node, name).active = name === picture
    need(node, picture).angle = angle
  }

  clear(): void {
    this.#piece.free()
    this.view = null
    this.id = 0
  }

  #pose(): Pose {
    const { prve, next, rect } = this
    if (!prve) return ["head", turns[this.dire]]
    const before = prve.rect
    if (!next) {
      const isAbove = before.x === rect.x
      const isFurther = isAbove ? before.y > rect.y : before.x > rect.x
      this.dire = isAbove ? (isFurther ? EDire.Up : EDire.Down) : isFurther ? EDire.Right : EDire.Left
      return ["tail", turns[this.dire]]
    }
    const after = next.rect
    if (before.x === after.x || before.y === after.y) return ["body", turns[this.dire]]
    const [level, upright] = bends[`${Math.sign(before.x - after.x)} ${Math.sign(before.y - after.y)}`]!
    return rect.y === before.y ? level : upright
  }
}
