import { FixMath } from "../../../base/FixMath"
import { ObjectUtil } from "../../../core/util/ObjectUtil"
import { Sprite } from "../../../engine/components/Sprite"
import type { Touch } from "../../../engine/input"
import { type Node, NodeEvent } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { edges, PITCH, placeOf } from "./beadLayout"
import { CELLS, refill, runsOf, SIDE } from "./beads"

const EFFECT = "prefab/ui-effect/Qx_tx_xiaoxiaole"
const SWAP_SECONDS = 0.2
const FALL_SECONDS = 0.3
const WAVE_SECONDS = 0.4

export interface BeadBoardListener {
  /** The player has swapped two beads. */
  onSwap(): void
  /** A bead has been cleared. `board` is the node in which `placeOf` is valid. */
  onCleared(cell: number, board: Node): void
  /** No runs are left, and the player can move again. */
  onSettled(): void
}

/** A board on which the player swaps beads by dragging them. Runs are cleared and refilled from below. */
export class BeadBoard {
  /** Whether beads are moving or the game is over. The player can't drag beads meanwhile. */
  isBusy = false
  /** The bead id in each cell. */
  #beads: number[] = []
  /** The node in each cell. */
  #pieces: Node[]
  #drag: { touch: Touch; cell: number; start: { x: number; y: number } } | null = null

  constructor(
    private readonly view: BaseView,
    private readonly root: Node,
    private readonly listener: BeadBoardListener,
  ) {
    this.#pieces = Array.from({ length: CELLS }, (_, i) => need(root, String(i)))
    for (const piece of this.#pieces) {
      view.addComponentCallbackListener(piece, NodeEvent.TouchStart, (touch: Touch) => this.#startDrag(piece, touch))
      view.addComponentCallbackListener(piece, NodeEvent.TouchMove, (touch: Touch) => this.#moveDrag(touch))
      for (const event of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
        view.addComponentCallbackListener(piece, event, (touch: Touch) => this.#endDrag(touch))
    }
  }

  fill(beads: readonly number[]): void {
    this.#beads = [...beads]
    this.#drag = null
    this.isBusy = false
    for (const [cell, piece] of this.#pieces.entries()) {
      piece.setPosition(placeOf(cell))
      this.#setIcon(piece, this.#beads[cell]!)
    }
  }

  #startDrag(piece: Node, touch: Touch): void {
    if (this.isBusy || this.#drag) return
    const { x, y } = touch.in(this.root)
    this.#drag = { touch, cell: this.#pieces.indexOf(piece), start: { x, y } }
    piece.siblingIndex = -1
  }

  /** The bead follows the finger. It is swapped as soon as it has moved by a whole cell. */
  #moveDrag(touch: Touch): void {
    if (this.isBusy || touch !== this.#drag?.touch) return
    const { cell, start } = this.#drag
    const home = placeOf(cell)
    const at = touch.in(this.root)
    const x = FixMath.clamp(home.x + at.x - start.x, edges.left, edges.right)
    const y = FixMath.clamp(home.y + at.y - start.y, edges.bottom, edges.top)
    this.#pieces[cell]!.setPosition(x, y)
    const [right, up] = [Math.trunc((x - home.x) / PITCH), Math.trunc((y - home.y) / PITCH)]
    if (right) this.#swap(cell, cell + Math.sign(right))
    else if (up) this.#swap(cell, cell - Math.sign(up) * SIDE)
  }

  /** Without a swap the bead returns to its cell. */
  #endDrag(touch: Touch): void {
    if (touch !== this.#drag?.touch) return
    this.#pieces[this.#drag.cell]!.setPosition(placeOf(this.#drag.cell))
    this.#drag = null
  }

  #swap(a: number, b: number): void {
    this.#drag = null
    this.isBusy = true
    for (const list of [this.#beads, this.#pieces] as unknown[][]) [list[a], list[b]] = [list[b], list[a]]
    this.listener.onSwap()
    this.#pieces[b]!.setPosition(placeOf(a))
    this.#animate([a, b], SWAP_SECONDS)
    this.view.after(SWAP_SECONDS, () => this.#settle())
  }

  /** Clears runs and refills the board, again and again until no run is left. */
  #settle(): void {
    const cleared = runsOf(this.#beads)
    if (!cleared.length) {
      this.isBusy = false
      this.listener.onSettled()
      return
    }
    const kinds = configCorvan_bead.rows
    const draw = (excluded: readonly number[]) => {
      const free = kinds.filter(({ bead_id }) => !excluded.includes(bead_id))
      return ObjectUtil.getRandomValueInArray(free)!.bead_id
    }
    for (const cell of cleared) this.#explode(cell)
    const wave = refill(this.#beads, cleared, draw)
    const spare = cleared.map(cell => this.#pieces[cell]!)
    const pieces = wave.from.map((from, cell) => {
      if (from < CELLS) return this.#pieces[from]!
      const piece = spare.pop()!
      piece.setPosition(placeOf(from))
      this.#setIcon(piece, wave.beads[cell]!)
      return piece
    })
    this.#pieces = pieces
    this.#beads = [...wave.beads]
    this.#animate(
      wave.from.flatMap((from, cell) => (from === cell ? [] : [cell])),
      FALL_SECONDS,
    )
    this.view.after(WAVE_SECONDS, () => this.#settle())
  }

  #explode(cell: number): void {
    const { effect = "" } = configCorvan_bead.getDataByKey(this.#beads[cell]!) ?? {}
    this.view.addUIEffect(EFFECT, this.root, 1, placeOf(cell), 0.8, burst => {
      burst.aniName = effect
    })
    this.listener.onCleared(cell, this.root)
  }

  /** Moves the beads of these cells from where they are to their cells, in straight lines. */
  #animate(cells: readonly number[], seconds: number): void {
    const moves = cells.map(cell => {
      const piece = this.#pieces[cell]!
      return { piece, from: { x: piece.x, y: piece.y }, to: placeOf(cell) }
    })
    this.view
      .addTween(0, 1, seconds, (_, part) => {
        for (const { piece, from, to } of moves)
          piece.setPosition(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part)
      })
      .start()
  }

  #setIcon(piece: Node, bead: number): void {
    this.view.loadIcon(need(piece, "icon", Sprite), "halloween_game", configCorvan_bead.getDataByKey(bead)?.icon ?? "")
  }
}
