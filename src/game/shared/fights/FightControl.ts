import { type DuelType, duelChapters } from "../../../battle/duelChapters"
import { ChapterType, RecordSource, RunMode } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import type { RoleSnapshot } from "../../../battle/runner/BattleDataFill"
import { BattleMainServer } from "../../../battle/runner/BattleMainServer"
import { ErrorId } from "../../../config/contract/errors"
import { BattleCheckout } from "../../../config/contract/fights"
import { GameState } from "../../../core/MainGame"
import { viewRequests } from "../../../core/viewRequests"
import { showError } from "../../../ui/text/showError"
import type { Opening } from "../../../ui/view/enterViews"
import { isOneOf, MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { fightOf } from "./fightOf"
import { type DuelRow, directFights, duelRow, type ResultView } from "./fightRows"
import { openResult } from "./openResult"

declare global {
  interface Singletons {
    FightControl: FightControl
  }
}

/** The server's reply to a request for a duel. */
interface DuelReply {
  readonly code?: number
  readonly seed: number
  readonly atk_data?: RoleSnapshot | null
  readonly def_data?: RoleSnapshot | null
}

/** A stored duel. */
interface ReplayReply extends DuelReply {
  /** Role id. 0: nobody has won. */
  readonly winner_id: number
  readonly source: RecordSource
  /** 1: the defender is shown on the player's side. */
  readonly if_change?: number
}

/** A duel's result, which is calculated before the duel is shown. */
export interface Decision {
  /** The winner's role id. */
  readonly winner: number
  /** Side 1 has won. */
  readonly isWon: boolean
  /** The defender's remaining hit points, without those of pets. */
  readonly defenderHp: number
}

interface Duelist {
  readonly name: string
  /** URL of the picture. "": none. */
  readonly head: string
  readonly score?: number
  readonly scoreChange?: number
  readonly rank?: number
}

/** A duel's result from the server. `objs`: the player, then the opponent. */
export interface DuelResult {
  readonly isWin: boolean
  readonly objs: readonly [Duelist, Duelist]
}

/** Seconds after which a replay is given up. Until then, no other fight can be requested. */
const REPLAY_TIMEOUT = 10

/**
 * Starts duels, replays, and fights for which no request is needed. A feature calls `request` or `requestReplay`, and
 * passes the reply to `decide` or `replay`. `fightRows` holds the settings for each type of fight.
 */
export class FightControl {
  /** The last duel's result. Undefined from the duel's start until the server sends it. */
  #result?: DuelResult
  /** The result view that opens as soon as a late result arrives. */
  #resultView?: ResultView
  /** Views that reopen after the fight. */
  #reopen: readonly Opening[] = []
  /** The type of the last requested duel whose reply hasn't arrived. 0: none. */
  #awaited: ChapterType | 0 = 0
  /** Id of the timer that runs from the last request for a replay. */
  #replayTimer = 0

  constructor() {
    normalEvent.on(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, this.#onEnd, this)
  }

  /** The last duel's result. It is shown after the duel. */
  set result(result: DuelResult) {
    this.#result = result
    this.#openResult()
  }

  /** Requests a duel and ends the current fight. Returns false, and sends nothing, while another duel is pending. */
  request(type: ChapterType, send: () => void, reopen: readonly Opening[] = []): boolean {
    if (!this.#reserve(type, reopen)) return false
    this.#awaited = type
    send()
    battleMain.enterChapter()
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, type, true)
    return true
  }

  /** Requests a stored duel. The current fight continues until the reply arrives. */
  requestReplay(type: ChapterType, send: () => void, reopen: readonly Opening[] = []): boolean {
    if (!this.#reserve(type, reopen, true)) return false
    send()
    this.#startTimeout(type)
    return true
  }

  /**
   * Handles the reply to `request`: calculates the duel, reports its result and shows it. Returns false if the server
   * has refused it, or if another fight has replaced it.
   */
  decide(type: DuelType, reply: DuelReply, report: (decision: Decision) => void): boolean {
    const row = rowOf(type)
    const { code, seed, atk_data, def_data } = reply
    if (this.#awaited === type) {
      // The main chapter has been requested in place of a late duel, which may have cost a ticket. It may already run.
      const isLate = chapterDataCache.chapterType === ChapterType.Main
      if (isLate && atk_data && def_data) this.request(type, () => {}, this.#reopen)
      this.#awaited = 0
    }
    if (chapterDataCache.currentLoadType !== type) return false
    if (code || !atk_data || !def_data) {
      if (code && row.showsError) showError(code)
      this.refuse(type)
      return false
    }
    chapterDataCache.release()
    closeScreens(row)
    const fill = () => fightOf(type, duelChapters[type], seed, [atk_data, def_data])
    const runner = new BattleMainServer(ISN("ConfigMgr").tables, seed)
    runner.start(fill())
    const isWon = runner.runToEnd() === 0
    const defenderHp = runner.playerCtrs[1]!.player!.data.currenHp
    // The previous duel's result must not be shown for this duel.
    this.#result = this.#resultView = undefined
    report({ winner: (isWon ? atk_data : def_data).id as number, isWon, defenderHp })
    runner.stop()

    const shown = fill()
    if (row.collectsCasts) shown.battleCheckout = BattleCheckout.CollectsCasts
    shown.playerImage = !!row.ownLeft && isOwn(def_data)
    chapterDataCache.fill(shown)
    return true
  }

  /** Handles the reply to `requestReplay`. Returns false if the duel is no longer stored. */
  replay(type: DuelType, reply: ReplayReply & { readonly vid?: number }): boolean {
    // After a timeout, a duel of the same type may be pending.
    if (chapterDataCache.pendingReplay !== type) return false
    if (reply.code || reply.vid === 0 || !reply.atk_data || !reply.def_data) {
      this.#withdrawReplay(type)
      return false
    }
    chapterDataCache.release()
    this.showReplay(type, duelChapters[type], reply)
    return true
  }

  /** Shows a stored duel without a request. */
  showReplay(type: ChapterType, chapterId: number, reply: ReplayReply): void {
    const { seed, winner_id, source, if_change, atk_data, def_data } = reply
    const row = duelRow(type)
    if (source === RecordSource.chatShare) {
      uiMgr.close("ChatView")
      // Views below the chat are only hidden, and shown again afterwards.
      uiMgr.HideAllView(MAIN_SCREEN)
    } else closeScreens(row)
    const data = fightOf(type, chapterId, seed, [atk_data!, def_data!])
    data.recordType = 1
    const [attacker, defender] = data.playerList.values()
    data.recordWin = winner_id === 0 ? 0 : (winner_id === atk_data!.id ? attacker : defender)!.id
    data.source = source
    data.isDefender = if_change === 1 || isOwn(def_data!)
    data.playerImage = if_change === 1 || (!!row?.ownLeft && data.isDefender)
    this.#enter(data, 0)
  }

  /** Handles a refused duel: the main chapter continues. */
  refuse(type: ChapterType): void {
    if (!chapterDataCache.release(type)) return
    ISN("ChapterControl").reqEnterChapter(0)
    const { reopensRefused } = rowOf(type)
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, reopensRefused ? ChapterType.Main : type, false)
    if (reopensRefused) {
      uiMgr.closeAllView(MAIN_SCREEN)
      this.#openAgain(type)
    }
    this.#reopen = []
  }

  /** Starts a fight from complete data, and drops pending requests. `bossModel`: the boss that enters first. */
  show(data: BattleData, bossModel = 0): void {
    this.#keepResult()
    this.#reopen = []
    const { hidesScreens, isOnWarMap } = directFights[data.chapterType] ?? {}
    if (hidesScreens) uiMgr.HideAllView(MAIN_SCREEN)
    // The previous fight's rewards would cover this fight.
    else if (isOnWarMap) uiMgr.close("GoodsGetView")
    else uiMgr.closeAllView(MAIN_SCREEN)
    this.#enter(data, bossModel)
  }

  /** Sets the result of a duel whose reply only names the opponent. */
  setResult({ is_win, e_name, e_head }: { is_win: number; e_name: string; e_head?: { url: string } | null }): void {
    const role = ISN("RoleDataCache")
    const own = { name: role.GetRoleName(), head: role.GetHeadUrl() }
    this.result = { isWin: is_win === 1, objs: [own, { name: e_name, head: e_head?.url ?? "" }] }
  }

  #reserve(type: ChapterType, reopen: readonly Opening[], isReplay = false): boolean {
    // On maps with their own scene a duel would not be visible, or would replace a fight of the war before its report.
    if (battleMain.isHalted || directFights[chapterDataCache.chapterType]?.isOnWarMap) {
      showError(ErrorId.NotNow)
      return false
    }
    if (!chapterDataCache.reserve(type, isReplay)) return false
    this.#reopen = reopen
    return true
  }

  /** Opens the result of the running duel, if there is one, after the fight that replaces it. */
  #keepResult(): void {
    const { battleData, chapterType, currentLoadType } = chapterDataCache
    const { recordType } = battleData ?? battleMain.data
    if (!currentLoadType && !recordType) this.#openResult(duelRow(chapterType)?.result)
  }

  /** Opens a duel's result once the server has sent it, or after another fight that has begun. */
  #openResult(view = this.#resultView): void {
    this.#resultView = this.#result ? undefined : view
    if (!view || !this.#result) return
    const [name, ...args] = view(this.#result)
    openResult(name, ...args)
  }

  /** Gives up a replay that the server doesn't send. A request that was lost with the connection is sent again. */
  #startTimeout(type: ChapterType): void {
    const { reconnects } = viewRequests
    normalTimer.stop(this.#replayTimer)
    this.#replayTimer = normalTimer.start(REPLAY_TIMEOUT, 1, () => {
      if (chapterDataCache.pendingReplay !== type) return
      const isConnected = mainGame.state === GameState.Runing && viewRequests.reconnects === reconnects
      if (isConnected) this.#withdrawReplay(type)
      else this.#startTimeout(type)
    })
  }

  #withdrawReplay(type: ChapterType): void {
    chapterDataCache.withdraw(type)
    // The request may have replaced that for the main chapter. A running fight continues.
    if (!battleMain.chapter && !battleMain.isHalted) ISN("ChapterControl").reqEnterChapter(0)
    this.#reopen = []
  }

  #enter(data: BattleData, bossModel: number): void {
    const { chapterType, chapterId = 0 } = data
    const { isOnWarMap = false } = directFights[chapterType] ?? {}
    const cache = chapterDataCache
    // This fight takes precedence over a pending request.
    cache.release()
    cache.reserve(chapterType)
    cache.curDungeonId = chapterId
    cache.fill(data)
    // A map or a preview may have halted the main chapter.
    battleMain.enterChapter(bossModel, true)
    if (!isOnWarMap || !ISN("CrossWarSceneDataCache").currenSceneType)
      normalEvent.emit(ChapterEventDefine.BATTLE_STATE, chapterType, true)
  }

  /** After a duel or replay, reopens the views from which it was requested, then opens the result view. */
  #onEnd(
    _chapter: number,
    type: ChapterType,
    _result: number,
    runMode: RunMode,
    _timeout: boolean,
    source: RecordSource,
  ) {
    const row = duelRow(type)
    if (!row) return
    const isReplay = runMode === RunMode.Record
    // Nothing reopens after a replay from the chat.
    if (!isReplay || source !== RecordSource.chatShare) {
      this.#openAgain(type)
      if (!isReplay || row.resultOfReplay) this.#openResult(row.result)
    }
    this.#reopen = []
  }

  #openAgain(type: ChapterType): void {
    const { tab } = rowOf(type)
    if (tab && this.#reopen.length) ISN("MainViewModel").TryJumpToMainViewPanel(tab)
    const newViews = uiMgr.openList.filter(view => !isOneOf(view, MAIN_SCREEN))
    for (const opening of this.#reopen) uiMgr.openAs(opening)
    // Views that opened during the fight stay above the reopened ones.
    for (const view of newViews) uiMgr.OpenViewSortIdx(view)
  }
}

function rowOf(type: ChapterType): DuelRow {
  const row = duelRow(type)
  if (!row) throw new Error(`Fights of type ${type} are no duels that a player may ask for`)
  return row
}

function closeScreens(row?: DuelRow): void {
  uiMgr.closeAllView(MAIN_SCREEN)
  if (row?.leavesTab) uiMgr.getOpenView("MainView")?.setIndex(0)
}

function isOwn({ id }: RoleSnapshot): boolean {
  return id === ISN("RoleDataCache").GetRoleId()
}
