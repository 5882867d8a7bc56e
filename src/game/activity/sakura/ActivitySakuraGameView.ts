import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { printLogErr } from "../../../base/log"
import { Label } from "../../../engine/components/Label"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { refuseIfShut } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { PipeCell } from "./PipeCell"
import { CELLS, type Flow, type Flows, flowThrough, isLamp, isSource, type Pipe, turned } from "./pipes"
import { ActivitySakuraEvent } from "./SakuraDefine"

/** Duration of a quarter turn. */
const TURN_SECONDS = 1
/** The time that the light takes to cross a cell. */
const CELL_SECONDS = 0.16

/** The board of a pipe puzzle. Players turn the pipes until every lamp gets light of its own colour. */
export class ActivitySakuraGameView extends BaseView {
  override fullScreen = true
  override poolTime = 3000
  #level = 0
  #pipes: Pipe[] = []
  #cells: PipeCell[] = []
  #lit: ReadonlySet<number> = new Set()
  /** Whether taps are ignored: during animations, and after the puzzle is solved. */
  #isBusy = false
  #isSolved = false
  /** The current turn or flow. */
  #animation: Tween | undefined

  override onInit(): void {
    this.#cells = Array.from({ length: CELLS }, (_, i) => new PipeCell(this, this.need(`board/${i}`)))
    for (const [i, { node }] of this.#cells.entries()) this.onClick(node, () => this.#turn(i))
    this.onClick("btnReset", () => uiMgr.openView("ActivitySakuraGameConfirmView", 2))
    this.onClick("btnHelp", () => uiMgr.openView("ActivitySakuraGameGuideView"))
  }

  override leave(): void {
    uiMgr.openView("ActivitySakuraGameConfirmView", 1)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivitySakuraEvent.OnSakuraGameReset, () => !this.#isSolved && this.#startLevel())
  }

  override onAfterOpen(): void {
    this.#level = ISN("ActivitySakuraDataCache").playedLevel
    this.need("top/txtLevel", Label).text = format(GetLanguage(Texts.RoundNumber), this.#level)
    this.#startLevel()
  }

  #startLevel(): void {
    this.#animation?.stop()
    this.#isSolved = false
    const template = configConnect_pipe_chapter.getDataByKey(this.#level)?.template ?? []
    const rows = template.flatMap(id => configConnect_pipe_grid.getDataByKey(id) ?? [])
    if (rows.length !== CELLS) {
      // An empty board would count as solved.
      printLogErr(`puzzle ${this.#level} has ${rows.length} cells of ${CELLS}`)
      this.close()
      return
    }
    this.#pipes = rows.map(({ identifier, path_way }) => ({ fitting: identifier, arms: path_way.map(Boolean) }))
    this.#lit = new Set()
    for (const [i, { type, rotate }] of rows.entries()) this.#cells[i]!.set(this.#pipes[i]!, type, rotate)
    this.#flow()
  }

  #turn(cell: number): void {
    const pipe = this.#pipes[cell]
    if (this.#isBusy || !pipe || !pipe.arms.includes(true)) return
    this.#isBusy = true
    const arms = turned(pipe.arms)
    // No light passes through a turning pipe.
    pipe.arms = []
    const after = flowThrough(this.#pipes)
    for (const [i, { light }] of after.flows.entries())
      if (i === cell || light !== this.#cells[i]!.light) this.#cells[i]!.fillAtOnce(this.#pipes[i]!, light)
    this.#showLights(after)
    this.#animation = this.addTween(0, 1, TURN_SECONDS, (_, progress) => this.#cells[cell]!.turn(progress))
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => {
        this.#cells[cell]!.endTurn()
        pipe.arms = arms
        this.#flow(cell)
      })
      .start()
  }

  /** Animates the light into the cells where it has changed, and into `turnedCell`. */
  #flow(turnedCell = -1): void {
    this.#isBusy = true
    const after = flowThrough(this.#pipes)
    const isNew = ({ light }: Flow, i: number) => !!light && (i === turnedCell || light !== this.#cells[i]!.light)
    const changed = after.flows.flatMap((flow, i) => (isNew(flow, i) ? [{ flow, i }] : []))
    const first = Math.min(...changed.map(({ flow }) => flow.round))
    const rounds = changed.length ? Math.max(...changed.map(({ flow }) => flow.round)) - first + 1 : 0
    this.#animation = this.addTween(0, rounds, rounds * CELL_SECONDS, (_, at) => {
      for (const { flow, i } of changed) {
        const progress = Math.max(0, Math.min(1, at - flow.round + first))
        if (progress) this.#cells[i]!.fill(this.#pipes[i]!, flow, progress)
      }
    })
      .call(() => this.#onFlowEnd(after))
      .start()
  }

  #onFlowEnd(after: Flows): void {
    this.#showLights(after)
    this.#isSolved = this.#pipes.every((pipe, i) => !isLamp(pipe) || after.lit.has(i))
    this.#isBusy = this.#isSolved
    if (!this.#isSolved) return
    // The server ignores puzzles that are solved after the festival.
    if (refuseIfShut(ActivityType.SakuraGame)) {
      this.close()
      return
    }
    ISN("ActivitySakuraControl").send_24_122(this.#level)
    this.addTimer(0.8, 1, () => {
      uiMgr.close("ActivitySakuraGameConfirmView")
      uiMgr.openView("ActivitySakuraGameResultView")
    })
  }

  /** Lights sources and lamps, or puts them out. */
  #showLights({ lit, sourceLights }: Flows): void {
    for (const [i, light] of sourceLights) this.#cells[i]!.tint(light)
    for (const [i, pipe] of this.#pipes.entries()) {
      if (lit.has(i) === this.#lit.has(i) || !(isLamp(pipe) || isSource(pipe))) continue
      this.#cells[i]!.glow(pipe, lit.has(i))
      if (lit.has(i)) audioMgr.playSound("shuangdan_tongdian")
    }
    this.#lit = lit
  }
}
