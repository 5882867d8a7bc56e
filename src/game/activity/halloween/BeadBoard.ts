import { Sprite } from "../../../engine/components/Sprite"
import type { Touch } from "../../../engine/input"
import { type Node, NodeEvent } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { edges, PITCH, placeOf } from "./beadLayout"
import { CELLS, clear, runsOf, SIDE } from "./beads"

const EFFECT = "prefab/ui-effect/Qx_tx_xiaoxiaole"
const [SWAP_SECONDS, FALL_SECONDS, WAVE_SECONDS] = [0.2, 0.3, 0.4]

export interface BeadWatcher {
  /** A bead was moved to its neighbour's place. */
  onSwap(): void
  /** A cleared bead flies up. */
  onCleared(cell: number, from: Node): void
  /** Nothing moves any more. */
  onRest(): void
}

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))

/** Beads that change places under the finger; three of a kind burst, and others follow from below. */
export class BeadBoard {
  /** Something still moves, or the game is over. */
  isBusy = false
  #beads: number[] = []
  /** What lies in each cell. */
  #pieces: Node[]
  #drag: { touch: Touch; cell: number; start: { x: number; y: number } } | null = null

  constructor(
    private readonly view: BaseView,
    private readonly root: Node,
    private readonly watcher: BeadWatcher,
  ) {
    this.#pieces = Array.from({ length: CELLS }, (_, i) => need(root, String(i)))
    for (const piece of this.#pieces) {
      view.addComponentCallbackListener(piece, NodeEvent.TouchStart, (touch: Touch) => this.#take(piece, touch))
      view.addComponentCallbackListener(piece, NodeEvent.TouchMove, (touch: Touch) => this.#carry(touch))
      for (const event of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
        view.addComponentCallbackListener(piece, event, (touch: Touch) => this.#letGo(touch))
    }
  }

  fill(beads: readonly number[]): void {
    this.#beads = [...beads]
    this.#drag = null
    this.isBusy = false
    for (const [cell, piece] of this.#pieces.entries()) {
      piece.setPosition(placeOf(cell))
      this.#show(piece, this.#beads[cell]!)
    }
  }

  #take(piece: Node, touch: Touch): void {
    if (this.isBusy || this.#drag) return
    const { x, y } = touch.in(this.root)
    this.#drag = { touch, cell: this.#pieces.indexOf(piece), start: { x, y } }
    piece.siblingIndex = -1
  }

  /** The bead follows, and changes places with the first neighbour it fully covers. */
  #carry(touch: Touch): void {
    if (this.isBusy || touch !== this.#drag?.touch) return
    const { cell, start } = this.#drag
    const home = placeOf(cell)
    const at = touch.in(this.root)
    const x = clamp(home.x + at.x - start.x, edges.left, edges.right)
    const y = clamp(home.y + at.y - start.y, edges.bottom, edges.top)
    this.#pieces[cell]!.setPosition(x, y)
    const [right, up] = [Math.trunc((x - home.x) / PITCH), Math.trunc((y - home.y) / PITCH)]
    if (right) this.#swap(cell, cell + Math.sign(right))
    else if (up) this.#swap(cell, cell - Math.sign(up) * SIDE)
  }

  #letGo(touch: Touch): void {
    if (touch !== this.#drag?.touch) return
    this.#pieces[this.#drag.cell]!.setPosition(placeOf(this.#drag.cell))
    this.#drag = null
  }

  #swap(a: number, b: number): void {
    this.#drag = null
    this.isBusy = true
    for (const list of [this.#beads, this.#pieces] as unknown[][]) [list[a], list[b]] = [list[b], list[a]]
    this.watcher.onSwap()
    this.#pieces[b]!.setPosition(placeOf(a))
    this.#move([a, b], SWAP_SECONDS)
    this.view.addTimer(SWAP_SECONDS, 1, () => this.#settle())
  }

  /** Wave after wave, until no three lie together. */
  #settle(): void {
    const cleared = runsOf(this.#beads)
    if (!cleared.length) {
      this.isBusy = false
      this.watcher.onRest()
      return
    }
    const kinds = configCorvan_bead.getDatas() ?? []
    const draw = (excluded: readonly number[]) => {
      const free = kinds.filter(({ bead_id }) => !excluded.includes(bead_id))
      return free[Math.floor(Math.random() * free.length)]!.bead_id
    }
    for (const cell of cleared) this.#burst(cell)
    const wave = clear(this.#beads, cleared, draw)
    const spare = cleared.map(cell => this.#pieces[cell]!)
    const pieces = wave.from.map((from, cell) => {
      if (from < CELLS) return this.#pieces[from]!
      const piece = spare.pop()!
      piece.setPosition(placeOf(from))
      this.#show(piece, wave.beads[cell]!)
      return piece
    })
    this.#pieces = pieces
    this.#beads = [...wave.beads]
    this.#move(
      wave.from.flatMap((from, cell) => (from === cell ? [] : [cell])),
      FALL_SECONDS,
    )
    this.view.addTimer(WAVE_SECONDS, 1, () => this.#settle())
  }

  #burst(cell: number): void {
    const { effect = "" } = configCorvan_bead.getDataByKey(this.#beads[cell]!) ?? {}
    this.view.addUIEffect(EFFECT, this.root, 1, placeOf(cell), 0.8, burst => {
      burst.aniName = effect
    })
    this.watcher.onCleared(cell, this.root)
  }

  /** In straight lines, each to its own cell. */
  #move(cells: readonly number[], seconds: number): void {
    const ways = cells.map(cell => {
      const piece = this.#pieces[cell]!
      return { piece, from: { x: piece.x, y: piece.y }, to: placeOf(cell) }
    })
    this.view
      .addTween(0, 1, seconds, (_, part) => {
        for (const { piece, from, to } of ways)
          piece.setPosition(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part)
      })
      .start()
  }

  #show(piece: Node, bead: number): void {
    this.view.loadIcon(need(piece, "icon", Sprite), "halloween_game", configCorvan_bead.getDataByKey(bead)?.icon ?? "")
  }
}
