import type { Event, EventValues } from "../../base/event"
import { FixMath } from "../../base/FixMath"
import { printLog, printLogDebug, printLogErr, printLogWarn } from "../../base/log"
import { TimerGroup } from "../../base/TimerGroup"
import type { Tables } from "../../config/Tables"
import type { BaseChapter } from "../chapter/BaseChapter"
import { BattleFlag, type HealthType, RunMode, RunState } from "../enums"
import type { UnitGroupCtr } from "../unit/UnitGroupCtr"
import { UnitMgr } from "../unit/UnitMgr"
import { BattleData } from "./BattleData"
import { FixRandom } from "./FixRandom"
import type { Record } from "./Record"
import type { BattleCamera, RenderMgr } from "./RenderMgr"
import { stopFight } from "./stopFight"

const { round } = FixMath

/** Maximum of logic frames per step. Further ones run in the next step. */
const FRAMES_A_STEP = 2

/** Additional values of a result: the remaining hit points of both sides, and the duration. */
interface ResultExt {
  value1: number
  value2: number
  value3?: number
}

interface DamageLogEntry {
  frame: number
  attack: number
  def: number
  type: HealthType
  value: number
  skillId: number
  team: number
}

/**
 * Runs a fight in logic frames of equal length, independent of the drawn frames. All objects of a fight refer to their
 * runner, so that several fights can run at the same time.
 */
export abstract class BattleMain {
  frameCount = 0
  /** Speed factor. Above 2 the fight is paused. */
  timeScale = 1
  readonly frameTime = 0.033
  runState = RunState.Stop
  runMode = RunMode.Main
  private _runTime = 0
  protected _logicFrameTime = 0
  readonly frameTimer = new TimerGroup("battle_frame", stopFight)
  /** All sides of the fight. */
  playerCtrs: UnitGroupCtr[] = []
  /** The local player's side. */
  mainCtr?: UnitGroupCtr
  /** The side that the screen shows as the player's. */
  showMainCtr?: UnitGroupCtr
  /** Role id of the local player. */
  roleId?: number
  abstract renderMgr: RenderMgr
  abstract mapCamera: BattleCamera
  readonly unitMgr: UnitMgr
  data = new BattleData()
  chapter?: BaseChapter
  curRecord?: Record
  /** 1: casts of the local player's side are recorded in `curRecord`. */
  collectRecord = 0
  /** Whether players cast automatically. */
  playerAuto = false
  /** Whether the sides are walking to the next part of the map. They take no damage meanwhile. */
  runningToPart = false
  readonly random: FixRandom
  battleFlag = BattleFlag.NONE
  /** Divides incoming damage. */
  injuryReduce = 1
  shieldDecay = 1
  treatDecay = 1
  /** False: units that are thrown into the air land where they stood. */
  hitThrowDis = true
  effectScale = 1
  skillCd = 1
  hideText = false
  printLogFlag = false
  openLogCount = false
  logCountMap?: DamageLogEntry[]

  constructor(
    /** Can be set later, before the first fight, because the client creates its runner before the tables are loaded. */
    public tables: Tables,
    seed: number | string = Math.floor(Math.random() * 10000),
  ) {
    this.random = new FixRandom(seed)
    this.unitMgr = new UnitMgr(this)
    this.data.chapterId = 10001
  }

  abstract update(dt: number): void
  /** Handles the result. 0: side 1 has won, 1: it has lost. */
  abstract onDecided(result: number, timeout: boolean): void
  /** Receives additional values of the result. Only set when the server checks fights. */
  toResultExt?(values: ResultExt): void
  abstract on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void
  abstract emit<E extends Event>(event: E, ...values: EventValues<E>): void
  abstract playSound(soundId: number): void
  abstract now(): number
  abstract gc(): void

  /** Runs when a part is won and the fight continues with the next one. */
  onPartWon(_chapterId: number): void {}

  /** Runs after the logic frames of each step, also while the fight is paused. */
  onGameLogicUpdate(_dt: number): void {}

  get runTime(): number {
    return this._runTime
  }

  reset_runTime(): void {
    this._runTime = 0
  }

  /** Advances the fight by `dt` seconds. */
  gameLogic(dt: number): void {
    if (this.timeScale > 2) return
    const scaled = round(round(dt) * this.timeScale)
    if (this.runState === RunState.Running) {
      this._runTime = round(this._runTime + scaled)
      this._logicFrameTime = round(this._logicFrameTime + scaled)
      if (this.printLogFlag && this.frameCount === 0) this.#logStart()
      for (let i = 0; i < FRAMES_A_STEP && this.#isFrameDue(); i++) this.#logicFrame()
    }
    this.onGameLogicUpdate(scaled)
    this.unitMgr.deferredDestroy()
  }

  /** Resets the factors that modes change. */
  resetFactor(): void {
    this.injuryReduce = 1
    this.shieldDecay = 1
    this.treatDecay = 1
  }

  /**
   * Starts the rules. Used by the client and by headless fights, because another order of units would lead to other
   * random numbers.
   */
  protected startChapter(chapter: BaseChapter): void {
    this.resetFactor()
    this.hitThrowDis = true
    this.runningToPart = false
    this.frameCount = 0
    this._logicFrameTime = 0
    this.reset_runTime()
    this.logCountMap = undefined
    chapter.init()
    chapter.loadData(this.mapCamera.offsetX)
    chapter.start()
    this.unitMgr.updateDepth()
  }

  /** Ends the fight and removes all its objects. */
  stop(): void {
    const { chapter } = this
    this.printLog(
      `stop, runTime ${this.runTime}, frameCount ${this.frameCount}, maxChapterTime ${chapter?.maxChapterTime}, ` +
        `chapterTime ${chapter?.chapterTime}`,
    )
    this.runState = RunState.Stop
    this.renderMgr.clear()
    this.unitMgr.clear()
    this.frameTimer.clear()
    chapter?.destroy()
    for (const side of this.playerCtrs) side.clear()
    this.playerCtrs.length = 0
  }

  /** Starts a timer in the fight's time. `delay`: seconds. `count`: number of calls, below 0 without end. */
  addFrameTimer(delay: number, count: number, fn: () => void, target?: unknown): number {
    return this.frameTimer.start(delay, count, fn, target)
  }

  stopFrameTimer(id: number): void {
    this.frameTimer.stop(id)
  }

  addLogCount(attacker: number, def: number, type: HealthType, value: number, team: number, skillId: number): void {
    if (!this.openLogCount) return
    this.logCountMap ??= []
    const attack = this.unitMgr.getUnit(attacker)?.config.id ?? 0
    this.logCountMap.push({ frame: this.frameCount, attack, def, type, value, skillId, team })
  }

  getLogCountStr(): string {
    if (!this.openLogCount) return ""
    return (this.logCountMap ?? [])
      .map(e => `${[e.frame, e.attack, e.def, e.team, e.type, e.value, e.skillId].join("\t")}\n`)
      .join("")
  }

  printLog(text: string, ...values: unknown[]): void {
    printLog(text, ...values)
  }

  printLogDebug(text: string, ...values: unknown[]): void {
    printLogDebug(text, ...values)
  }

  printLogWarn(text: string, ...values: unknown[]): void {
    printLogWarn(text, ...values)
  }

  printLogErr(text: string, ...values: unknown[]): void {
    printLogErr(text, ...values)
  }

  #isFrameDue(): boolean {
    return this.runState === RunState.Running && this._logicFrameTime >= this.frameTime
  }

  #logicFrame(): void {
    this.frameCount++
    if (this.printLogFlag) this.printLogDebug(`第 ${this.frameCount} 帧开始`)
    if (this.runMode !== RunMode.Main) this.curRecord?.updateFrame(this.frameCount)
    this.frameTimer.update(this.frameTime)
    this.chapter?.onUpdate(this.frameTime)
    this.unitMgr.onUpdate(this.frameTime)
    this._logicFrameTime = round(this._logicFrameTime - this.frameTime)
  }

  #logStart(): void {
    const { chapterType, chapterId } = this.data
    const start = { chapter_type: chapterType, chapter_id: chapterId, seed: this.random.seed }
    this.printLogDebug(`Logic start: ${JSON.stringify(start)}`)
  }
}
