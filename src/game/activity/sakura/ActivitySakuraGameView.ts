import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { FixedSteps } from "../../../base/steps"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { closeAtEnd } from "../common/gate"
import { PipeCell } from "./PipeCell"
import { CELLS, Fitting, type Flow, type Flows, flowThrough, isLamp, isSource, type Pipe, turned } from "./pipes"
import { ActivitySakuraEvent, PuzzleQuestion } from "./SakuraDefine"

/** Duration of a quarter turn. */
const TURN_SECONDS = 1
/** Frames of 1/60 s that the light takes to leave a source. */
const FROM_SOURCE = 13
/** Frames that the light takes to fill a cell at once. */
const AT_ONCE = 4
/** Frames that the light takes to fill a cell gradually. */
const GRADUALLY = 25

/** A cell that the light is entering. */
interface Filling {
  cell: number
  flow: Flow
  frames: number
}

/** The board of a pipe puzzle. Players turn the pipes until every lamp gets light of its own colour. */
export class ActivitySakuraGameView extends BaseView {
  override fullScreen = true
  override poolTime = 3000
  #level = 0
  #pipes: Pipe[] = []
  #cells: PipeCell[] = []
  #lit: ReadonlySet<number> = new Set()
  /** Whether taps are ignored: while a pipe turns or the light flows, and after the puzzle is solved. */
  #isBusy = false
  #turning: Tween | undefined
  /** Groups of cells that the light enters one after the other. The first group is being filled. */
  #rounds: Filling[][] = []
  /** The number of frames since the light entered the first group. */
  #frame = 0
  readonly #steps = new FixedSteps(1 / 60)
  /** The lights at the end of the current flow. */
  #after!: Flows

  override onInit(): void {
    this.#cells = Array.from({ length: CELLS }, (_, i) => new PipeCell(this, this.need(`board/${i}`)))
    for (const [i, { node }] of this.#cells.entries()) this.onClick(node, () => this.#turn(i))
    this.onClick("btnReset", () => uiMgr.openView("ActivitySakuraGameConfirmView", PuzzleQuestion.Restart))
    this.onClick("btnHelp", () => uiMgr.openView("ActivitySakuraGameGuideView"))
  }

  override leave(): void {
    uiMgr.openView("ActivitySakuraGameConfirmView", PuzzleQuestion.Leave)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivitySakuraEvent.OnSakuraGameReset, this.#startLevel)
    closeAtEnd(this, ActivityType.SakuraGame, "ActivitySakuraGameConfirmView")
  }

  override onAfterOpen(): void {
    this.#level = ISN("ActivitySakuraDataCache").playedLevel
    this.need("top/txtLevel", Label).text = textWith(Texts.RoundNumber, this.#level)
    this.#startLevel()
  }

  #startLevel(): void {
    this.#turning?.stop()
    this.#rounds = []
    this.#isBusy = true
    const template = configConnect_pipe_chapter.getDataByKey(this.#level)?.template ?? []
    const rows = template.flatMap(id => configConnect_pipe_grid.getDataByKey(id) ?? [])
    this.need("board").active = rows.length === CELLS
    if (rows.length !== CELLS) {
      printLogErr(`puzzle ${this.#level} has ${rows.length} cells of ${CELLS}`)
      return
    }
    this.#pipes = rows.map(({ identifier, path_way }) => ({ fitting: identifier, arms: path_way.map(Boolean) }))
    this.need("mix").active = this.#pipes.some(({ fitting }) => fitting === Fitting.YellowLamp)
    this.#lit = new Set()
    for (const [i, { type, rotate }] of rows.entries()) this.#cells[i]!.set(this.#pipes[i]!, type, rotate)
    this.#flow()
  }

  #turn(cell: number): void {
    const pipe = this.#pipes[cell]
    // An empty cell doesn't turn: the player would have to wait for an animation that can't be seen.
    if (this.#isBusy || !pipe?.arms.includes(true)) return
    this.#isBusy = true
    const arms = turned(pipe.arms)
    // No light passes through a turning pipe.
    pipe.arms = []
    const after = flowThrough(this.#pipes)
    for (const [i, { light }] of after.flows.entries())
      if (i === cell || light !== this.#cells[i]!.light) this.#cells[i]!.fillAtOnce(this.#pipes[i]!, light)
    this.#turning = this.addTween(0, 1, TURN_SECONDS, (_, progress) => this.#cells[cell]!.turn(progress))
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => {
        this.#cells[cell]!.endTurn()
        pipe.arms = arms
        this.#flow(cell)
      })
      .start()
  }

  /** Lets the light flow into the cells where it has changed, and into `turnedCell`, -1 at the start of a puzzle. */
  #flow(turnedCell = -1): void {
    this.#after = flowThrough(this.#pipes)
    const { flows, lit, sourceLights } = this.#after
    const rounds: Filling[][] = []
    for (const [cell, flow] of flows.entries()) {
      const [pipe, { light }] = [this.#pipes[cell]!, this.#cells[cell]!]
      if (!flow.light || (cell !== turnedCell && flow.light === light)) continue
      if (light) {
        // Lit pipes change their colour at once.
        this.#cells[cell]!.fillAtOnce(pipe, flow.light)
        continue
      }
      const frames = isSource(pipe) ? FROM_SOURCE : turnedCell >= 0 ? GRADUALLY : AT_ONCE
      rounds[flow.round] ??= []
      rounds[flow.round]!.push({ cell, flow, frames })
    }
    // Lamps that lose their light go out first. New lights wait until the flow has ended.
    this.#showLights({ lit: new Set([...this.#lit].filter(cell => lit.has(cell))), sourceLights })
    this.#frame = 0
    this.#rounds = rounds.filter(Boolean)
    if (!this.#rounds.length) this.#onFlowEnd()
  }

  override onUpdate(dt: number): void {
    for (let due = this.#steps.add(dt); due > 0; due--) this.#advance()
  }

  /** Advances the flow by one frame. */
  #advance(): void {
    const [round] = this.#rounds
    if (!round) return
    this.#frame++
    let isFull = true
    for (const { cell, flow, frames } of round) {
      const progress = frames === AT_ONCE ? 1 : Math.min(this.#frame / frames, 1)
      this.#cells[cell]!.fill(this.#pipes[cell]!, flow, progress)
      if (this.#frame < frames) isFull = false
    }
    if (!isFull) return
    this.#frame = 0
    this.#rounds.shift()
    if (!this.#rounds.length) this.#onFlowEnd()
  }

  #onFlowEnd(): void {
    const { lit } = this.#after
    this.#showLights(this.#after)
    const isSolved = this.#pipes.every((pipe, cell) => !isLamp(pipe) || lit.has(cell))
    this.#isBusy = isSolved
    if (!isSolved) return
    ISN("ActivitySakuraControl").send_24_122(this.#level)
    uiMgr.close("ActivitySakuraGameConfirmView")
    uiMgr.openView("ActivitySakuraGameResultView")
  }

  /** Lights sources and lamps, or puts them out. */
  #showLights({ lit, sourceLights }: Pick<Flows, "lit" | "sourceLights">): void {
    for (const [i, light] of sourceLights) this.#cells[i]!.tint(light)
    for (const [i, pipe] of this.#pipes.entries()) {
      if (lit.has(i) === this.#lit.has(i) || !(isLamp(pipe) || isSource(pipe))) continue
      this.#cells[i]!.glow(pipe, lit.has(i))
      if (lit.has(i)) audioMgr.playSound("shuangdan_tongdian")
    }
    this.#lit = lit
  }
}
