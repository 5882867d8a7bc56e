import { type ChapterType, RecordSource, RunMode } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import type { RoleSnapshot } from "../../../battle/runner/BattleDataFill"
import { BattleMainServer } from "../../../battle/runner/BattleMainServer"
import { showError } from "../../../ui/text/showError"
import type { Opening } from "../../../ui/view/enterViews"
import { isOneOf, MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { fightOf } from "./fightOf"
import { directFights, type DuelRow, duelRow } from "./fightRows"

declare global {
  interface Singletons {
    FightControl: FightControl
  }
}

/** What the server answers to the request for a duel. */
interface DuelReply {
  readonly code?: number
  readonly seed: number
  readonly atk_data?: RoleSnapshot | null
  readonly def_data?: RoleSnapshot | null
}

/** A stored duel. */
interface ReplayReply extends DuelReply {
  /** 0: nobody has won. */
  readonly winner_id: number
  readonly source: number
  /** 1: the defender is shown on the player's side. */
  readonly if_change?: number
}

/** How a duel ends, known before it is shown. */
export interface Decision {
  /** The winner's role id. */
  readonly winner: number
  /** Side 1 has won. */
  readonly isWon: boolean
  /** Hit points that the defender has left, the pets' aside. */
  readonly defenderHp: number
}

interface Duelist {
  readonly name: string
  /** The picture's address; "": none. */
  readonly head: string
  readonly score?: number
  readonly scoreChange?: number
  readonly rank?: number
}

/** What the server made of the last duel: first the player, then the opponent. */
export interface DuelResult {
  readonly isWin: boolean
  readonly objs: readonly [Duelist, Duelist]
}

/** `ErrorInfo`: not now. */
const BUSY = 172
const COLLECTS_CASTS = 2

/**
 * The one road to the field for duels and for fights that somebody announces. A feature asks with `request` or
 * `requestReplay`, hands the answer to `decide` or `replay`, and is done: `fightRows` says the rest.
 */
export class FightControl {
  #result?: DuelResult
  /** The window that waits for a result which is late. */
  #resultView?: Opening
  /** What opens again when the fight is over. */
  #reopen: readonly Opening[] = []

  constructor() {
    normalEvent.on(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, this.#onEnd, this)
  }

  /** Unset from the moment a duel is decided until the server's word comes. */
  get result(): DuelResult | undefined {
    return this.#result
  }

  set result(result: DuelResult | undefined) {
    const view = this.#resultView
    this.#resultView = undefined
    this.#result = result
    if (result && view) uiMgr.openAs(view)
  }

  /** Sends the request for a duel and clears the field for it. False, and nothing sent, while another is on its way. */
  request(type: ChapterType, send: () => void, reopen: readonly Opening[] = []): boolean {
    if (!this.#reserve(type, reopen)) return false
    send()
    battleMain.enterChapter()
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, type, true)
    return true
  }

  /** Asks for a stored duel. What runs goes on until it is there. */
  requestReplay(type: ChapterType, send: () => void, reopen: readonly Opening[] = []): boolean {
    if (!this.#reserve(type, reopen)) return false
    send()
    return true
  }

  /**
   * The server's answer to `request`: decides the duel, has it reported and shows it. False when it was refused or comes
   * too late.
   */
  decide(type: ChapterType, reply: DuelReply, report: (decision: Decision) => void): boolean {
    const row = rowOf(type)
    if (chapterDataCache.currentLoadType !== type) return false
    const { code, seed, atk_data, def_data } = reply
    if (code || !atk_data || !def_data) {
      if (code && row.saysWhy) showError(code)
      this.refuse(type)
      return false
    }
    chapterDataCache.release()
    clearField(row)
    const fill = () => fightOf(type, row.chapterId, seed, [atk_data, def_data])
    const runner = new BattleMainServer(ISN("ConfigMgr").tables, seed)
    runner.start(fill())
    const isWon = runner.runToEnd() === 0
    const defenderHp = runner.playerCtrs[1]!.player!.data.currenHp
    // The last duel's result must not be taken for this one's.
    this.result = undefined
    report({ winner: (isWon ? atk_data : def_data).id as number, isWon, defenderHp })
    runner.stop()

    const shown = fill()
    if (row.collectsCasts) shown.battleCheckout = COLLECTS_CASTS
    shown.playerImage = !!row.ownLeft && isOwn(def_data)
    chapterDataCache.fill(shown)
    return true
  }

  /** The server's answer to `requestReplay`. False when the duel isn't there any more. */
  replay(type: ChapterType, reply: ReplayReply & { readonly vid?: number }): boolean {
    if (chapterDataCache.currentLoadType !== type) return false
    if (reply.code || reply.vid === 0 || !reply.atk_data || !reply.def_data) {
      chapterDataCache.withdraw(type)
      this.#reopen = []
      return false
    }
    chapterDataCache.release()
    this.showReplay(type, rowOf(type).chapterId, reply)
    return true
  }

  /** Shows a stored duel that nobody has asked for. */
  showReplay(type: ChapterType, chapterId: number, reply: ReplayReply): void {
    const { seed, winner_id, source, if_change, atk_data, def_data } = reply
    const row = duelRow(type)
    if (source === RecordSource.chatShare) {
      uiMgr.close("ChatView")
      // The chat may have been opened over a page; that comes back afterwards.
      uiMgr.HideAllView(MAIN_SCREEN)
    } else clearField(row)
    const data = fightOf(type, chapterId, seed, [atk_data!, def_data!])
    data.recordType = 1
    const [attacker, defender] = data.playerList.values()
    data.recordWin = winner_id === 0 ? 0 : (winner_id === atk_data!.id ? attacker : defender)!.id
    data.source = source
    data.isDefender = if_change === 1 || isOwn(def_data!)
    data.playerImage = if_change === 1 || (!!row?.ownLeft && data.isDefender)
    this.#enter(data, 0)
  }

  /** The server refuses the duel that was asked for: the road goes on. */
  refuse(type: ChapterType): void {
    if (!chapterDataCache.release(type)) return
    ISN("ChapterControl").reqEnterChapter(0)
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, type, false)
    if (rowOf(type).reopensRefused) {
      uiMgr.closeAllView(MAIN_SCREEN)
      this.#openAgain(type)
    }
    this.#reopen = []
  }

  /** Begins a fight that is there already, whatever else was asked for. A boss enters first. */
  show(data: BattleData, bossModel = 0): void {
    this.#reopen = []
    const { hidesScreens, isOnWarMap } = directFights[data.chapterType] ?? {}
    if (hidesScreens) uiMgr.HideAllView(MAIN_SCREEN)
    // What the fight before has brought would lie over this one.
    else if (isOnWarMap) uiMgr.close("GoodsGetView")
    else uiMgr.closeAllView(MAIN_SCREEN)
    this.#enter(data, bossModel)
  }

  /** The result of a duel whose answer names only the opponent. */
  setResult({ is_win, e_name, e_head }: { is_win: number; e_name: string; e_head?: { url: string } | null }): void {
    const role = ISN("RoleDataCache")
    const own = { name: role.GetRoleName(), head: role.GetHeadUrl() }
    this.result = { isWin: is_win === 1, objs: [own, { name: e_name, head: e_head?.url ?? "" }] }
  }

  #reserve(type: ChapterType, reopen: readonly Opening[]): boolean {
    // On a map of its own the runner is halted, and nothing would be seen.
    if (battleMain.isHalted) {
      showError(BUSY)
      return false
    }
    if (!chapterDataCache.reserve(type)) return false
    this.#reopen = reopen
    return true
  }

  #enter(data: BattleData, bossModel: number): void {
    const { chapterType, chapterId = 0 } = data
    const { isOnWarMap = false } = directFights[chapterType] ?? {}
    const cache = chapterDataCache
    // It goes before whatever else was asked for.
    cache.release()
    cache.reserve(chapterType)
    cache.curDungeonId = chapterId
    cache.fill(data)
    battleMain.enterChapter(bossModel, isOnWarMap)
    if (!isOnWarMap || !ISN("CrossWarSceneDataCache").currenSceneType)
      normalEvent.emit(ChapterEventDefine.BATTLE_STATE, chapterType, true)
  }

  /** However a shown duel ends: back to where it was asked for, and the result over it. */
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
    // Who came from the chat stays where the chat was.
    if (!isReplay || source !== RecordSource.chatShare) {
      this.#openAgain(type)
      if (row.result && !isReplay && !this.#result) this.#resultView = row.result
      else if (row.result && (!isReplay || row.resultOfReplay)) uiMgr.openAs(row.result)
    }
    this.#reopen = []
  }

  #openAgain(type: ChapterType): void {
    const { tab } = rowOf(type)
    if (tab && this.#reopen.length) ISN("MainViewModel").TryJumpToMainViewPanel(tab)
    const news = uiMgr.openList.filter(view => !isOneOf(view, MAIN_SCREEN))
    for (const opening of this.#reopen) uiMgr.openAs(opening)
    // What has come up during the fight isn't buried under where it leads back to.
    for (const view of news) uiMgr.OpenViewSortIdx(view)
  }
}

function rowOf(type: ChapterType): DuelRow {
  const row = duelRow(type)
  if (!row) throw new Error(`Fights of type ${type} are no duels that a player may ask for`)
  return row
}

function clearField(row?: DuelRow): void {
  uiMgr.closeAllView(MAIN_SCREEN)
  if (row?.leavesTab) uiMgr.getOpenView("MainView")?.setIndex(0)
}

function isOwn({ id }: RoleSnapshot): boolean {
  return id === ISN("RoleDataCache").GetRoleId()
}
