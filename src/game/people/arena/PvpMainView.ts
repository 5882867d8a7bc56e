import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseView } from "../../../ui/view/BaseView"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { TabRow } from "../../../ui/widgets/TabRow"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { ArenaPage } from "./ladder/ArenaPage"
import { PvpDataCache } from "./PvpDataCache"
import { Ladder, PvpEventDefine } from "./PvpDefine"
import { LAST_SEEN, TOURNAMENT_RED } from "./tournament/news"
import { TournamentPage } from "./tournament/TournamentPage"

/** Where heroes meet to fight: the arena of the realm, and the tournament of all realms. */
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
      if (tab === "Base") this.#turnTo(Ladder.Arena)
      else this.#lookAtTournament()
    })
  }

  override registerUpdateHandler(): void {
    this.#arena.listen()
    this.#tournament.listen()
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, id => {
      if (id === OpenFunction.FUNC_CROSS_PVP) this.#enterTournament()
    })
  }

  override onAfterOpen(): void {
    this.#arena.open()
    this.#tournament.open()
    this.#turnTo(this.openArgs[0] === Ladder.Tournament ? Ladder.Tournament : Ladder.Arena)
    this.addRedPoint(TOURNAMENT_RED, this.need("content/btnRank"), { x: 100, y: 30 })
    const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP)
    this.need("content/btnRank/lock").active = !isOpen
    if (!isOpen) return
    IS(PvpDataCache).initRankList()
    this.#enterTournament()
  }

  #enterTournament(): void {
    this.need("content/btnRank/lock").active = false
    ISN("PvpControl").reqCrossPvpInfo()
  }

  #lookAtTournament(): void {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP, true)) return
    this.#turnTo(Ladder.Tournament)
    StorageUtil.set(LAST_SEEN, TimeUtil.serverTime)
    normalEvent.emit(PvpEventDefine.CROSS_PVP_INFO_UPDATE)
  }

  #turnTo(ladder: Ladder): void {
    this.#tabs.choose(ladder === Ladder.Arena ? "Base" : "Rank")
    this.need("content/Node1").active = ladder === Ladder.Arena
    this.need("content/Node2").active = ladder === Ladder.Tournament
  }
}
