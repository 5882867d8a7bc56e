import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseView } from "../../../ui/view/BaseView"
import { OpenFunction } from "../../../ui/view/OpenFunction"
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
  #tab?: Ladder

  override onInit(): void {
    this.closesOn("imgMask", "content/btnClose")
    this.#arena = new ArenaPage(this, this.need("content/Node1"))
    this.#tournament = new TournamentPage(this, this.need("content/Node2"))
    this.onClick("content/btnBase", () => this.#turnTo(Ladder.Arena))
    this.onClick("content/btnRank", () => this.#lookAtTournament())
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
    if (this.#tab === Ladder.Tournament) return
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP, true)) return
    this.#turnTo(Ladder.Tournament)
    StorageUtil.set(LAST_SEEN, TimeUtil.serverTime)
    normalEvent.emit(PvpEventDefine.CROSS_PVP_INFO_UPDATE)
  }

  #turnTo(tab: Ladder): void {
    this.#tab = tab
    for (const [ladder, button, page] of [
      [Ladder.Arena, "btnBase", "Node1"],
      [Ladder.Tournament, "btnRank", "Node2"],
    ] as const) {
      this.need(`content/${button}/normal`).active = tab !== ladder
      this.need(`content/${button}/selected`).active = tab === ladder
      this.need(`content/${page}`).active = tab === ladder
    }
  }
}
