import type { Event, EventValues } from "../../../base/event"
import { printLog, printLogDebug, printLogException } from "../../../base/log"
import { TimerGroup } from "../../../base/TimerGroup"
import { BattleFlag, ChapterType, type RecordSource, RunMode, RunState } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import { BattleMain } from "../../../battle/runner/BattleMain"
import { Record } from "../../../battle/runner/Record"
import { BattleCheckout } from "../../../config/contract/fights"
import type { Tables } from "../../../config/Tables"
import { cameraMgr } from "../../../core/cameraMgr"
import { GameState } from "../../../core/MainGame"
import { FrameEvent, frame } from "../../../engine/frame"
import { platform } from "../../../engine/platform"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { BattleHubEvent } from "./BattleDefine"
import { isFieldCovered } from "./field/isFieldCovered"
import { MapCameraCC } from "./field/MapCameraCC"
import { MapScene } from "./field/MapScene"
import { RenderMgrCC } from "./field/RenderMgrCC"
import type { FightFlow } from "./flows/FightFlow"
import { hasBossPanel, modes } from "./modes"
import { SimpleMode } from "./SimpleMode"

declare global {
  /** The fight on the screen. */
  var battleMain: BattleMainCC
}

/** Seconds between two fights. */
const PAUSE = 0.5
/** Seconds before an announced boss. */
const BOSS_PAUSE = 1.5
/** Seconds to wait for the next fight before the main chapter is requested. */
const FIGHT_TIMEOUT = 5
/** Seconds for which the result is shown. */
const RESULT_TIME = 1
/** Highest speed factor. No fight starts with a higher one. */
const MAX_TIME_SCALE = 2
const GREEN_MAP = "prefab/map/map_lvse"
/** Longest duration of a step in seconds. */
const LONGEST_STEP = 0.035
/** Maximum of steps in a drawn frame. */
const STEPS_A_FRAME = 4

/** Runs and draws one fight after another. It takes them from `chapterDataCache` and reports their results. */
export class BattleMainCC extends BattleMain {
  override readonly mapCamera = new MapCameraCC()
  override readonly renderMgr: RenderMgrCC
  readonly simpleMode = new SimpleMode()
  /** Whether the first fight has loaded. */
  isLoadFinish = false
  /** For developers: the next fight uses a plain green map. */
  mapLv = false
  /** The parts of the mode that only the client has, such as waits and reports. */
  flow?: FightFlow
  /** The fight's log. */
  log = ""
  readonly #map: MapScene
  /** Runs in real time, also while the fight is paused. */
  readonly #timers = new TimerGroup("battle_main")
  /** The fight will be removed after the current frame is drawn. */
  #leaving: { bossModelId: number; next: boolean } | null = null
  #isHalted = true
  /** Whether the next fight starts as soon as it is received. */
  #isWaiting = false
  #isSkipping = false
  /** Seconds by which the fight is behind real time on a slow device. */
  #lag = 0

  constructor() {
    // The tables are set when the first fight starts.
    super({} as Tables)
    this.renderMgr = new RenderMgrCC(this)
    this.#map = new MapScene(this.renderMgr.map)
    SpineSkeleton.battleSpeed = () => (this.runState === RunState.Stop ? 0 : this.timeScale)
  }

  /** Whether no further fight starts until one is forced, because the screen shows a map with its own scene. */
  get isHalted(): boolean {
    return this.#isHalted
  }

  /** Opens the HUD and starts with the main chapter. */
  start(): void {
    this.#isHalted = false
    uiMgr.openView("BattleHubView")
    frame.on(FrameEvent.AfterDraw, this.#onDrawn, this)
    normalEvent.on(ChapterEventDefine.FIGHT_COMES, this.#checkNext, this)
    this.#awaitNext()
  }

  /** Leaves the fight, and starts the next one as soon as it is received. `bossModelId`: the boss to announce or 0. */
  enterChapter(bossModelId = 0, force = false): void {
    if (this.#isHalted && !force) return
    this.#isHalted = false
    // The result of the fight that is left must not request the main chapter in place of the next fight.
    this.#timers.clear()
    this.#leaving = { bossModelId, next: true }
  }

  /** Lets the player leave the fight early. The mode's flow decides what follows. */
  quit(): void {
    // The exit button is still shown in the frame after the fight.
    if (this.#leaving || !this.flow) return
    this.#timers.clear()
    this.flow.leave()
  }

  /** Leaves the fight and returns to the main chapter and the main screen. */
  goHome(): void {
    const { chapterType } = this.data
    ISN("ChapterControl").reqEnterChapter(0)
    this.enterChapter()
    if (chapterType !== ChapterType.Main) normalEvent.emit(ChapterEventDefine.BATTLE_STATE, chapterType, false)
  }

  /** Leaves the fight. No other fight starts until `enterChapter` forces it. */
  stopChapter(): void {
    this.#isHalted = true
    this.#leaving = { bossModelId: 0, next: false }
  }

  toResult(chapterId: number, type: ChapterType, result: number, timeout: boolean, source: RecordSource): void {
    const { runMode } = this
    normalEvent.emit(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, chapterId, type, result, runMode, timeout, source)
  }

  update(dt: number, force = false): void {
    this.#timers.update(dt)
    const isCovered = isFieldCovered()
    cameraMgr.battleCamera.enabled = !isCovered
    if (!force) {
      const isBeforeGame = IS(LoginDataCache).newRole !== 0 || mainGame.state !== GameState.Runing
      if (isBeforeGame || this.runState === RunState.Stop) return
    }
    if (this.data.chapterType === ChapterType.Main) this.simpleMode.watch()
    this.#flag(BattleFlag.UI_MASK, isCovered || uiMgr.openFullScreenNum.size > 0)
    this.#flag(BattleFlag.SIMP_MODEL, this.simpleMode.isOn)
    // A step runs at most two logic frames, which is too few for a long drawn frame.
    const steps = Math.min(Math.ceil(dt / LONGEST_STEP), STEPS_A_FRAME)
    this.#attempt(() => {
      for (let i = 0; i < steps; i++) this.gameLogic(dt / steps)
    })
  }

  override onGameLogicUpdate(dt: number): void {
    if (this.#isSkipping) return
    this.mapCamera.follow(this.flow?.shift ?? 0)
    // The camera uses the fight's time, or it would leave the hero behind on a slow device.
    const lag = Math.max(this._logicFrameTime - this.frameTime, 0)
    this.mapCamera.onUpdate(Math.max(dt + this.#lag - lag, 0))
    this.#lag = lag
    this.#map.onUpdate(dt)
    this.renderMgr.onUpdate(dt)
    this.flow?.onUpdate(dt)
  }

  /** Calls `done` after a delay in real time, unless the fight has been left before. */
  after(seconds: number, done: () => void): void {
    this.#timers.start(seconds, 1, done)
  }

  /** Runs logic frames without drawing, to catch up with a fight that started earlier. */
  skip(frames: number): void {
    const { timeScale, battleFlag } = this
    this.timeScale = 1
    this.battleFlag |= BattleFlag.UI_MASK
    this.#isSkipping = true
    try {
      for (let i = 0; i < frames && this.runState === RunState.Running; i++) this.gameLogic(this.frameTime)
    } finally {
      this.#isSkipping = false
      this.battleFlag = battleFlag
      this.timeScale = timeScale
    }
  }

  override onPartWon(chapterId: number): void {
    this.flow?.onPartWon(chapterId)
  }

  /** Handles the result. Later results are ignored. */
  override onDecided(result: number, timeout: boolean): void {
    if (this.runState !== RunState.Running) return
    this.runState = RunState.Pause
    this.unitMgr.battleOver()
    this.sendLog()
    const { flow } = this
    flow?.onDecided(result, timeout)
    this.after(RESULT_TIME, () => flow?.finish(result, timeout))
  }

  on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void {
    battleEvent.on(event, fn, target)
  }

  emit<E extends Event>(event: E, ...values: EventValues<E>): void {
    battleEvent.emit(event, ...values)
  }

  playSound(soundId: number): void {
    if (!(this.battleFlag & (BattleFlag.SIMP_MODEL | BattleFlag.UI_MASK))) audioMgr.playSoundById(soundId)
  }

  now(): number {
    return platform.now()
  }

  gc(): void {}

  override printLog(text: string, ...values: unknown[]): void {
    printLog(text, ...values)
    this.log += `${text}\n`
  }

  override printLogDebug(text: string, ...values: unknown[]): void {
    printLogDebug(text, ...values)
    this.log += `${text}\n`
  }

  /** Sends the log, with which developers compare the client's fight with the server's. */
  sendLog(): void {
    if (this.printLogFlag) ISN("GvGControl").reqLog(this.roleId ?? 0, this.log)
  }

  #flag(flag: BattleFlag, on: boolean): void {
    if (on) this.battleFlag |= flag
    else this.battleFlag &= ~flag
  }

  #onDrawn(): void {
    const leaving = this.#leaving
    if (!leaving) return
    this.#leaving = null
    this.#leave()
    if (!leaving.next) return
    const { bossModelId } = leaving
    if (bossModelId > 0) audioMgr.playSound("bossfight")
    normalEvent.emit(BattleHubEvent.BATTLE_MASK_CLOSE, bossModelId)
    this.after(bossModelId > 0 ? BOSS_PAUSE : PAUSE, () => this.#awaitNext())
  }

  #leave(): void {
    this.#timers.clear()
    this.#isWaiting = false
    this.flow?.destroy()
    this.flow = undefined
    if (this.chapter) this.stop()
    this.chapter = undefined
    battleEvent.clear()
    coroutine.stopGroup("battle")
    normalEvent.emit(BattleHubEvent.FIGHT_LEFT)
  }

  /** Starts the next fight as soon as it is received, or returns to the main chapter after a timeout. */
  #awaitNext(): void {
    this.runState = RunState.Loading
    this.#isWaiting = true
    this.#timers.start(FIGHT_TIMEOUT, -1, () => {
      // A fight that has arrived in this frame starts in the next one.
      if (this.#isWaiting && !chapterDataCache.battleData) this.#goBack()
    })
    this.#checkNext()
  }

  /** Checks in the next frame, because the caller that provides the fight may change it or call `enterChapter`. */
  #checkNext(): void {
    if (this.#isWaiting) this.after(0, () => this.#take())
  }

  #take(): void {
    if (!this.#isWaiting || this.#leaving || chapterDataCache.timeScale > MAX_TIME_SCALE) return
    const next = chapterDataCache.take()
    if (!next) return
    this.#timers.clear()
    this.#isWaiting = false
    if (next.chapterType === chapterDataCache.chapterType) this.#load(next)
    else {
      this.#goBack()
      this.#awaitNext()
    }
  }

  /** Requests the main chapter in place of a fight that wasn't received. */
  #goBack(): void {
    ISN("ChapterControl").reqEnterChapter(0, true)
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, ChapterType.Main, false)
  }

  /** Runs a part of the fight. If it throws an error, only the fight ends. */
  #attempt(part: () => void): void {
    try {
      part()
    } catch (error) {
      this.#giveUp(error)
    }
  }

  /** Ends a fight in which an error was thrown, so that the rest of the game continues. */
  #giveUp(error: unknown): void {
    printLogException(error, `fight ${this.data.chapterType}, chapter ${this.data.chapterId}`)
    this.#leave()
    this.#goBack()
    this.after(FIGHT_TIMEOUT, () => this.#awaitNext())
  }

  #load(pending: BattleData): void {
    this.data = pending
    this.#attempt(() => this.#prepare(pending))
  }

  #prepare(pending: BattleData): void {
    this.tables = ISN("ConfigMgr").tables
    this.random.seed = pending.seed ?? 0
    this.roleId = ISN("RoleDataCache").GetRoleId()
    this.battleFlag = BattleFlag.OPEN_GRAPHIC
    this.timeScale = chapterDataCache.timeScale
    this.#prepareCasts(pending)

    const mode = modes.get(pending.chapterType)
    if (!mode) throw new Error(`Fights of type ${pending.chapterType} can't be shown`)
    const chapter = new mode.rules(this)
    chapter.setChapter(pending.chapterId!, true)
    this.chapter = chapter
    this.flow = new mode.flow(this)
    this.runState = RunState.LoadMap
    const { path, move } = chapter.mapConfig
    const { flow } = this
    this.#map.load(this.mapLv ? GREEN_MAP : path, move, () => {
      // Another fight has replaced this one.
      if (!this.#leaving && flow === this.flow) this.#attempt(() => this.#begin())
    })
  }

  /** Sets whether skills are cast automatically, and which casts are recorded or repeated. */
  #prepareCasts({ chapterType, recordType, battleCheckout = 0, manualOperator, operators }: BattleData): void {
    const isByHand = this.tables.Chapter_type.getDataByKey(chapterType)?.manual_skill === 1
    this.runMode = recordType > 0 ? RunMode.Record : RunMode.Main
    this.playerAuto = recordType > 0 || !isByHand || !!ISN("GameSetting").Get(GameSettingKey.AUTO_SKILL)
    this.collectRecord = 0
    this.curRecord = undefined
    this.log = ""
    this.printLogFlag = GlobalDefine.BATTLE_LOG && battleCheckout >= BattleCheckout.CollectsCasts
    this.openLogCount = GlobalDefine.BATTLE_COUNT
    if (battleCheckout === BattleCheckout.RepeatsCasts) {
      this.runMode = RunMode.Check
      this.playerAuto = manualOperator !== 1
      this.curRecord = new Record(this)
      this.curRecord.fillCommand(operators ?? [], true)
    } else if (battleCheckout === BattleCheckout.CollectsCasts) {
      this.collectRecord = 1
      this.curRecord = new Record(this)
      this.curRecord.manual = !this.playerAuto
    }
  }

  #begin(): void {
    const { mapCamera } = this
    const chapter = this.chapter!
    const mode = modes.get(this.data.chapterType)!
    mapCamera.frame(mode.framing)
    mapCamera.nextPart((chapter.config.part || 1) - 1)
    mapCamera.startPartMove()
    this.renderMgr.init()
    this.renderMgr.hasBossPanel = hasBossPanel(mode)
    const [red = 255, green = 255, blue = 255] = chapter.mapConfig.color
    this.renderMgr.tint = (red << 16) | (green << 8) | blue
    this.runState = RunState.Running
    this.startChapter(chapter)
    this.#lag = 0
    this.flow!.onStart()
    this.isLoadFinish = true
    // Draws the first frame at once, because the fight may still be paused by the login.
    this.onGameLogicUpdate(0)
    normalEvent.emit(BattleHubEvent.FIGHT_STARTED)
  }
}
