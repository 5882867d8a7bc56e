/*
 * Switches between two pages that live in one window. The view creates a page object for each
 * board, passes on its own steps (create, listen, open) to them and then shows one board and hides
 * the other. The tournament depends on a function that the player may not have yet: until it
 * opens, its tab carries a lock and its data isn't requested.
 */
import { OpenFunction } from "../../../config/contract/functions"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { ArenaPage } from "./ladder/ArenaPage"
import { Ladder, PvpEventDefine, TOURNAMENT_RED } from "./PvpDefine"
import { TournamentPage } from "./tournament/TournamentPage"
import { lastSeen } from "./tournament/tournamentRed"

/** The arena of the player's server and the cross-server tournament, each on a tab. */
export class PvpMainView extends BaseView {
  declare openArgs: [tab?: Ladder]
  #arena!: ArenaPage
  #tournament!: TournamentPage
  #tabs!: TabRow<"Base" | "Rank">

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.#arena = new ArenaPage(this, this.need("content/Node1"))
    this.#tournament = new TournamentPage(this, this.need("content/Node2"))
    this.#tabs = new TabRow(this, "content/btn", ["Base", "Rank"], tab => {
      if (tab === "Base") this.#selectTab(Ladder.Arena)
      else this.#openTournament()
    })
  }

  override registerUpdateHandler(): void {
    this.#arena.listen()
    this.#tournament.listen()
    // The function can open while the window is showing. The lock then disappears and the data is
    // requested without reopening the view.
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, id => {
      if (id === OpenFunction.FUNC_CROSS_PVP) this.#loadTournament()
    })
  }

  override onAfterOpen(): void {
    this.#arena.open()
    this.#tournament.open()
    this.#selectTab(this.openArgs[0] === Ladder.Tournament ? Ladder.Tournament : Ladder.Arena)
    this.addRedPoint(TOURNAMENT_RED, this.need("content/btnRank"), { x: 100, y: 30 })
    const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP)
    this.need("content/btnRank/lock").active = !isOpen
    if (!isOpen) return
    // Must precede the request: the cached pages are dropped, so the ranking is built up again
    // from its first page.
    ISN("PvpDataCache").initRankList()
    this.#loadTournament()
  }

  #loadTournament(): void {
    this.need("content/btnRank/lock").active = false
    ISN("PvpControl").reqCrossPvpInfo()
  }

  /**
   * Runs on a tap on the tab. While the function is closed it returns early, so the shown page
   * stays. The visit is stored before the event goes out, so listeners that read it find the new
   * time.
   */
  #openTournament(): void {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP, true)) return
    this.#selectTab(Ladder.Tournament)
    StorageUtil.set(lastSeen(), TimeUtil.serverTime)
    normalEvent.emit(PvpEventDefine.CROSS_PVP_INFO_UPDATE)
  }

  #selectTab(ladder: Ladder): void {
    this.#tabs.choose(ladder === Ladder.Arena ? "Base" : "Rank")
    this.need("content/Node1").active = ladder === Ladder.Arena
    this.need("content/Node2").active = ladder === Ladder.Tournament
  }
}
