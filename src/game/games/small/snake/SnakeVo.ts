import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import type { Rect } from "../rects"
import { CELL, EDire, offsets } from "./SnakeDefine"
import type { SnakeView } from "./SnakeView"

const PIECE = "ui/module/jumping/SnakeCell"
const POOL_SIZE = 8
const pictures = ["head", "body", "tail", "back", "tripe"] as const
/** The angle of the head, body and tail pictures, in degrees. */
const angles: Readonly<Record<EDire, number>> = {
  [EDire.Right]: 0,
  [EDire.Up]: 90,
  [EDire.Left]: 180,
  [EDire.Down]: 270,
}
type Pose = readonly [picture: (typeof pictures)[number], angle: number]
/**
 * The pictures of a corner cell. The key contains the signs of the x and y distances from the next cell to the previous
 * one. The first picture is for a corner in the same row as the previous cell, the second for one in the same column.
 * Unrotated, "back" connects the left and bottom edges, and "tripe" the left and top edges.
 */
const corners: Readonly<Record<string, readonly [sameRow: Pose, sameColumn: Pose]>> = {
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

/** One cell of the snake. */
export class SnakeVo {
  /** Position in the snake. 1 is the head, 0 an unused cell. */
  id = 0
  dire = EDire.Right
  readonly rect: Rect = { x: 0, y: 0, width: CELL, height: CELL }
  view: SnakeView | null = null
  readonly #piece: UIEffectAsset

  constructor(parent: Node) {
    this.#piece = UIEffectAsset.alloc(PIECE, parent, -1, () => this.view?.updatePoses(), POOL_SIZE)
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

  /** Moves the whole snake by one cell. Call it on the head. */
  operate(direction: EDire): void {
    const [x, y] = offsets[direction]
    const cells = [...this.view!.cells.values()]
    for (const cell of cells.reverse()) if (cell.prve) cell.setXY(cell.prve.rect.x, cell.prve.rect.y)
    this.setXY(this.rect.x + x * CELL, this.rect.y + y * CELL)
  }

  /** Shows the picture that connects this cell with its neighbours. */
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
    if (!prve) return ["head", angles[this.dire]]
    const before = prve.rect
    if (!next) {
      const isSameColumn = before.x === rect.x
      const isGreater = isSameColumn ? before.y > rect.y : before.x > rect.x
      this.dire = isSameColumn ? (isGreater ? EDire.Up : EDire.Down) : isGreater ? EDire.Right : EDire.Left
      return ["tail", angles[this.dire]]
    }
    const after = next.rect
    if (before.x === after.x || before.y === after.y) return ["body", angles[this.dire]]
    const [sameRow, sameColumn] = corners[`${Math.sign(before.x - after.x)} ${Math.sign(before.y - after.y)}`]!
    return rect.y === before.y ? sameRow : sameColumn
  }
}
