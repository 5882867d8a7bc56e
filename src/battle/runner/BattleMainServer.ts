import { EventInvoker } from "../../base/EventInvoker"
import type { Event, EventBus, EventValues } from "../../base/event"
import { workClock } from "../../base/workClock"
import { MAX_FRAMES } from "../chapter/BaseChapter"
import { type ChapterClass, chapterServerMap } from "../chapter/chapterServerMap"
import { type ChapterType, RunMode, RunState } from "../enums"
import type { BattleData } from "./BattleData"
import { BattleMain } from "./BattleMain"
import { MapCamera } from "./MapCamera"
import { type Command, Record } from "./Record"
import { RenderMgrServer } from "./RenderMgrServer"

/** Calculates a fight without drawing it. */
export class BattleMainServer extends BattleMain {
  /** 0: side 1 has won, 1: it has lost. */
  result = 0
  battleEvent?: EventBus
  mapCamera = new MapCamera()
  renderMgr = new RenderMgrServer()

  start(battleData: BattleData): void {
    this.start2(battleData, 0)
  }

  /** If `manualOperator` is 1, players only cast the skills in `operators`. */
  start2(battleData: BattleData, manualOperator: number, operators?: readonly Command[]): void {
    const { data } = this
    data.chapterId = battleData.chapterId
    data.chapterType = battleData.chapterType
    data.chapterMode = 0
    const chapterClass = this.rulesOf(data.chapterType)
    if (!chapterClass) throw new Error(`Fights of type ${data.chapterType} can't run headless`)
    const chapter = new chapterClass(this)
    this.chapter = chapter
    chapter.setChapter(data.chapterId!, true)
    this.mapCamera.nextPart(chapter.config.part ? chapter.config.part - 1 : 0)
    this.mapCamera.startPartMove()

    this.playerAuto = manualOperator !== 1
    if (!this.playerAuto && operators) {
      this.runMode = RunMode.Check
      this.curRecord = new Record(this)
      this.curRecord.fillCommand(operators)
    }
    data.playerList = battleData.playerList
    data.openServerDay = battleData.openServerDay
    data.buffs = battleData.buffs
    data.monster = battleData.monster
    data.playerImage = battleData.playerImage
    this.runState = RunState.Running
    this.startChapter(chapter)
  }

  /** Runs the fight to its end and returns the result. A fight that reaches the frame limit is lost. */
  runToEnd(): number {
    while (this.runState === RunState.Running) {
      if (this.frameCount >= MAX_FRAMES) this.toResult(1, true)
      else this.update(this.frameTime)
    }
    return this.result
  }

  /** Returns the rules of a mode. Undefined if the mode can't run headless. */
  protected rulesOf(type: ChapterType): ChapterClass | undefined {
    return chapterServerMap.get(type)
  }

  update(dt: number): void {
    if (this.runState !== RunState.Stop) this.gameLogic(dt)
  }

  onDecided(result: number, timeout: boolean): void {
    this.toResult(result, timeout)
  }

  /** Ends the fight. Returns false, and changes nothing, if it already has a result. */
  toResult(result: number, _timeout = false): boolean {
    if (this.runState !== RunState.Running) return false
    this.unitMgr.battleOver()
    this.mapCamera.nextPart(0)
    this.mapCamera.startPartMove()
    this.unitMgr.clear()
    this.renderMgr.clear()
    this.runState = RunState.Pause
    this.result = result
    this.battleEvent?.clear()
    return true
  }

  on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void {
    this.battleEvent ??= new EventInvoker("battle_server")
    this.battleEvent.on(event, fn, target)
  }

  emit<E extends Event>(event: E, ...values: EventValues<E>): void {
    this.battleEvent?.emit(event, ...values)
  }

  playSound(): void {}

  now(): number {
    return workClock.now()
  }

  gc(): void {}
}
