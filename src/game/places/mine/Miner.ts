import type { Node } from "../../../engine/Node"
import type { Tween } from "../../../ui/tween/Tween"
import type { BaseView } from "../../../ui/view/BaseView"
import { ownHero } from "../../shared/loadouts/heroModel"
import { mine_colomn_count, mine_row_count } from "./MysteryDefine"

const SIZE = 1.15
const STEP_SECONDS = 0.14

type Place = readonly [row: number, column: number]

/** The hero in the mine. It steps next to the block that is hit. Rows are counted from the top of the mine. */
export class Miner {
  readonly #mine = ISN("MysteryControl")
  readonly #model
  #place: Place
  #step: Tween | null = null

  constructor(
    readonly view: BaseView,
    ground: Node,
    /** Returns the position of the hero's feet in a broken block, relative to the centre of `ground`. */
    private readonly footOf: (row: number, column: number) => { x: number; y: number },
  ) {
    this.#model = view.getUnitModel(view.addUnitModel(ownHero(ground)))!
    this.#model.scale = SIZE
    this.#place = this.#firstPlace()
    this.#model.position = footOf(...this.#place)
  }

  hit([row, column]: Place): void {
    const [ownRow, ownColumn] = this.#place
    const beside: Place[] = [
      [row - 1, column],
      [row, column - 1],
      [row, column + 1],
      [row + 1, column],
    ]
    const far = ([r, c]: Place) => Math.abs(r - ownRow) + Math.abs(c - ownColumn)
    const [nearest] = beside.filter(place => this.#isFree(place)).sort((a, b) => far(a) - far(b))
    if (nearest) this.#goTo(nearest)
    if (column !== this.#place[1]) this.#model.direction = column < this.#place[1] ? -1 : 1
    const body = this.#model.GetAnimator()
    body?.setAnimation(0, "skill1", false)
    body?.addAnimation(0, "idle", true)
  }

  /** Keeps the hero in its block after the mine has scrolled. */
  stay(): void {
    if (this.#place[0] < this.#mine.baseline - 1) this.#place = this.#firstPlace()
    this.#step?.stop()
    this.#model.position = this.footOf(...this.#place)
  }

  #goTo(place: Place): void {
    const from = this.footOf(...this.#place)
    const to = this.footOf(...place)
    this.#place = place
    this.#step?.stop()
    this.#step = this.view
      .addTween(0, 1, STEP_SECONDS, (_, way) => {
        const hop = Math.sin(way * Math.PI) * 14
        this.#model.position = { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way + hop }
      })
      .start()
  }

  /** Returns the starting position: above the mine, or in the lowest visible broken block without loot. */
  #firstPlace(): Place {
    const { baseline } = this.#mine
    if (!baseline) return [-1, 1]
    for (let row = baseline + 3; row >= baseline - 1; row--)
      for (let column = 0; column < mine_colomn_count; column++)
        if (this.#isFree([row, column]) && !this.#mine.hasLoot(row, column)) return [row, column]
    return [baseline - 1, 0]
  }

  /** Whether the hero can stand there. Below the visible rows it would disappear. */
  #isFree([row, column]: Place): boolean {
    if (column < 0 || column >= mine_colomn_count || row >= this.#mine.baseline + mine_row_count) return false
    return row === -1 || (row >= 0 && !this.#mine.strengthOf(row, column))
  }
}
