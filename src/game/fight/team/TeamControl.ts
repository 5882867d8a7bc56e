import type { KV, Messages } from "../../../../build/generated/messages"
import { ChapterType } from "../../../battle/enums"
import { ChatLinkType } from "../../../config/contract/chat"
import { ROPE } from "../../../config/contract/goods"
import { SceneKind } from "../../../config/contract/realmWar"
import { DEFENCE_KEY } from "../../../config/contract/team"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { showError } from "../../../ui/text/showError"
import { ChatEventDefine, type ChatMessage } from "../../people/chat/ChatDefine"
import { fightOf } from "../../shared/fights/fightOf"
import { openResult } from "../../shared/fights/openResult"
import { owned } from "../../shared/prices"
import { TeamEvent } from "./TeamDefine"

declare global {
  interface Singletons {
    TeamControl: TeamControl
  }
}

/** Seconds after which the result view opens above the team room. */
const RESULT_DELAY = 0.1

/** Sends the requests of teams, handles the replies, and starts team fights. */
export class TeamControl implements Control {
  readonly #data = ISN("TeamDataCache")
  /** Whether the next list of invited players opens the friend list. */
  #opensFriends = false

  constructor() {
    netManager.addEventListener("team.team_info_s2c", info => {
      this.#data.setInfo(info)
      normalEvent.emit(TeamEvent.TEAM_INFO_CHANGE)
    })
    netManager.addEventListener("team.team_create_s2c", ({ code }) =>
      normalEvent.emit(TeamEvent.TEAM_CREATE_CALLBACK, code),
    )
    netManager.addEventListener("team.team_match_s2c", () => normalEvent.emit(TeamEvent.TEAM_MATCH_CALLBACK))
    netManager.addEventListener("team.team_join_s2c", this.#onJoin, this)
    netManager.addEventListener("team.team_exit_s2c", () => {
      uiMgr.close("MakeTeamView")
      normalEvent.emit(TeamEvent.TEAM_EXIT_CALLBACK)
    })
    netManager.addEventListener("team.team_ready_s2c", () => normalEvent.emit(TeamEvent.TEAM_READY_CALLBACK))
    netManager.addEventListener("team.team_choose_pet_s2c", () => normalEvent.emit(TeamEvent.TEAM_PET_CHOOSE_CALLBACK))
    netManager.addEventListener("team.team_combat_s2c", this.#onCombat, this)
    netManager.addEventListener("team.team_result_s2c", this.#onResult, this)
    netManager.addEventListener("team.team_apply_s2c", this.#onInvited, this)
    normalEvent.on(ChatEventDefine.InsertNewMsg, this.updateMessage, this)
    controlMgr.addControl(this)
  }

  /** After a reconnect, the server sends the team info without a request. */
  onLogin(): void {
    this.reqTeamInfo()
  }

  reqTeamInfo(): void {
    netManager.send("team.team_info_c2s", {})
  }

  reqTeamCreate(type: ChapterType): void {
    netManager.send("team.team_create_c2s", { type, args: [] })
  }

  /** Searches for members for a level. 0: stops the search. */
  reqTeamMatch(diff: number): void {
    netManager.send("team.team_match_c2s", { diff })
  }

  reqTeamJoin(team_id: number): void {
    netManager.send("team.team_join_c2s", { team_id })
  }

  reqTeamExit(): void {
    netManager.send("team.team_exit_c2s", {})
  }

  reqTeamReady(is_ready: number): void {
    netManager.send("team.team_ready_c2s", { is_ready })
  }

  reqTeamChoosePet(pet_list: KV[]): void {
    netManager.send("team.team_choose_pet_c2s", { pet_list })
  }

  /** Reports the result of a team fight (0: won) and the gate's remaining defence. */
  reqTeamResult(result: number, defence = 0): void {
    netManager.send("team.team_result_c2s", { result, manual_operators: 0, ext: [{ k: DEFENCE_KEY, v: defence }] })
  }

  /**
   * Requests a running team fight to return to it. Does nothing while another fight is pending. If the team's fight is
   * over, the server doesn't reply, so other fights can be requested meanwhile.
   */
  reqTeamCombat(): void {
    if (!chapterDataCache.isTaken) netManager.send("team.team_combat_c2s", {})
  }

  /** Requests the ids of invited players. The reply updates the friend list, and opens it if `opensFriends` is set. */
  reqTeamApply(opensFriends = false): void {
    this.#opensFriends ||= opensFriends
    netManager.send("team.team_apply_c2s", {})
  }

  reqChooseDiff(diff: number): void {
    netManager.send("team.team_choose_diff_c2s", { diff })
  }

  /** Sets the red dot of an invitation into another team. */
  updateMessage({ links }: Pick<ChatMessage, "links">): void {
    const [link] = links
    if (link?.type !== ChatLinkType.MakeTeam) return
    const [, team] = link.args_list
    if (team && team !== this.#data.team_id) ISN("RedPointMgr").changeValue(`team_${team}`, 1)
  }

  #onJoin({ code }: Messages["team.team_join_s2c"]): void {
    if (code) {
      showError(code)
      return
    }
    uiMgr.openView("MakeTeamView")
    normalEvent.emit(TeamEvent.TEAM_JOIN_CALLBACK)
  }

  #onCombat({ dun_id, random_seed, pass_ms, roles }: Messages["team.team_combat_s2c"]): void {
    this.#data.cacheMember_list = this.#data.member_list
    const data = fightOf(ChapterType.Team3, dun_id, random_seed, roles)
    data.passTime = pass_ms
    ISN("FightControl").show(data)
    normalEvent.emit(TeamEvent.TEAM_CLOSE)
  }

  #onResult({ result, reward_type, reward_list, defence }: Messages["team.team_result_s2c"]): void {
    const members = this.#data.cacheMember_list
    const show = () => {
      if (owned(ROPE) && chapterDataCache.chapterType === ChapterType.Main) uiMgr.openView("MakeTeamView")
      normalTimer.start(RESULT_DELAY, 1, () => {
        if (result) openResult("DungeonDefeatView")
        else openResult("RewardGetView", reward_type, reward_list, members, defence)
      })
    }
    // A fight of the war may follow at once. The battle map shows the result when it is visible.
    const isOnWarMap = ISN("CrossWarSceneDataCache").currenSceneType === SceneKind.Battle
    if (isOnWarMap) ISN("CrossWarDataCache").rewardActions.push(show)
    else show()
  }

  #onInvited({ apply_list }: Messages["team.team_apply_s2c"]): void {
    this.#data.apply_list = apply_list
    if (uiMgr.getOpenView("FriendInviteView")) normalEvent.emit(TeamEvent.TEAM_APPLY_INFO)
    else if (this.#opensFriends) uiMgr.openView("FriendInviteView")
    this.#opensFriends = false
  }
}
