import type { GuildBossHpState, Messages, RoleSnapshot } from "../../../../build/generated/messages"
import { ChapterType, EventDefine, UnityType } from "../../../battle/enums"
import type { BattleData, PlayerData } from "../../../battle/runner/BattleData"
import { AttribDefine } from "../../../config/contract/attributes"
import { PlayerAttr } from "../../../config/contract/character"
import { CampEntry, type Chest, HuntSignUp, Stage } from "../../../config/contract/hunt"
import { type Control, controlMgr } from "../../../core/controlMgr"
import type { ViewName } from "../../../ui/view/enterViews"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { TeamEvent } from "../../fight/team/TeamDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { fightOf } from "../../shared/fights/fightOf"
import { GuildBossEventDefine } from "./GuildBossDefine"

declare global {
  interface Singletons {
    GuildWarControl: GuildWarControl
  }
}

const { Main, Team20 } = ChapterType
/** Views that stay open when the camp opens. Players also come to it from the map of the war between realms. */
const keptOpen: readonly ViewName[] = [...MAIN_SCREEN, "MultiWaitView", "CrosswarMapSceneView", "CrossWarMapOverView"]

/** Sends requests about the guild's bosses and handles the replies. The hunt is calculated by the server. */
export class GuildWarControl implements Control {
  readonly #data = ISN("GuildWarDataCache")
  /** The fight that is about to start. */
  #fight?: BattleData
  /** Whether the next reply opens the hunt's entry page. Otherwise it only updates the open page. */
  #opensPage = false

  constructor() {
    netManager.addEventListener("guild_boss.guild_boss_info_s2c", info => {
      this.#data.setInfo(info)
      if (this.#opensPage) uiMgr.openView("MultiEnterView")
      this.#opensPage = false
    })
    netManager.addEventListener("guild_boss.guild_boss_sign_up_s2c", this.#onSignUp, this)
    netManager.addEventListener("guild_boss.guild_boss_enter_s2c", this.#onEnter, this)
    netManager.addEventListener("guild_boss.guild_boss_exit_s2c", this.#onExit, this)
    netManager.addEventListener("guild_boss.guild_boss_start_s2c", this.#onStart, this)
    netManager.addEventListener("guild_boss.guild_boss_combat_acc_s2c", this.#onJoiners, this)
    netManager.addEventListener("guild_boss.guild_boss_combat_s2c", this.#onCombat, this)
    netManager.addEventListener("guild_boss.guild_boss_skill_s2c", this.#onSkill, this)
    netManager.addEventListener("guild_boss.guild_boss_rank_s2c", ranks => uiMgr.openView("MultiRankView", ranks))
    netManager.addEventListener("guild_boss.guild_boss_result_s2c", result => uiMgr.openView("MultiRewardView", result))
    netManager.addEventListener("guild_boss.guild_boss_stage_s2c", info => {
      Object.assign(this.#data, info)
      // A hunt has ended, and with it the sign-up.
      if (info.stage === Stage.SignUp) this.#updatePage()
    })
    netManager.addEventListener("dungeon.dungeon_league_solo_info_s2c", info => this.#data.initBoxInfo(info))
    netManager.addEventListener("dungeon.dungeon_league_solo_update_box_s2c", ({ box_info }) =>
      this.#data.updateBoxList(box_info),
    )
    // The chests belong to the guild.
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, changed => {
      if (PlayerAttr.ROLE_ATTR_GUILD_ID in changed) this.reqSoloBossInfo()
    })
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqSoloBossInfo()
    this.#updatePage()
  }

  onReconnect(): void {
    this.reqSoloBossInfo()
    this.#updatePage()
    // The hunt may have begun during the lost connection.
    if (uiMgr.getOpenView("MultiWaitView")) this.reqGuildBossEnter()
  }

  /** The reply opens the hunt's entry page. */
  reqGuildBossInfo(): void {
    this.#opensPage = true
    netManager.send("guild_boss.guild_boss_info_c2s", {})
  }

  #updatePage(): void {
    if (uiMgr.getOpenView("MultiEnterView")) netManager.send("guild_boss.guild_boss_info_c2s", {})
  }

  reqGuildBossSignUp(): void {
    netManager.send("guild_boss.guild_boss_sign_up_c2s", {})
  }

  /** Enters the camp, or returns to the running fight. */
  reqGuildBossEnter(): void {
    netManager.send("guild_boss.guild_boss_enter_c2s", {})
  }

  /** Requests the damage ranks of a past hunt. */
  reqGuildBossRankInfo(report_id: number, page: number): void {
    netManager.send("guild_boss.guild_boss_rank_c2s", { report_id, page })
  }

  reqGuildBossExit(): void {
    netManager.send("guild_boss.guild_boss_exit_c2s", {})
    this.#data.popTips = false
  }

  reqSoloBossInfo(): void {
    netManager.send("dungeon.dungeon_league_solo_info_c2s", {})
  }

  reqGetSoloBoxReward(type: Chest): void {
    netManager.send("dungeon.dungeon_league_solo_get_reward_c2s", { type })
  }

  #onSignUp({ num, code }: Messages["guild_boss.guild_boss_sign_up_s2c"]): void {
    this.#data.num = num
    if (code) return
    this.#data.is_join = HuntSignUp.SignedUp
    normalEvent.emit(GuildBossEventDefine.TYPE_GUILD_WAR_SINGUP_SUCCESS)
  }

  /** The player or other members have entered the camp. */
  #onEnter({ is_force, member_list }: Messages["guild_boss.guild_boss_enter_s2c"]): void {
    const data = this.#data
    const isOwn = is_force === CampEntry.Player
    const wasInCamp = !!uiMgr.getOpenView("MultiWaitView")
    data.memberList = isOwn ? member_list : [...data.memberList, ...member_list]
    if (isOwn && data.stage === Stage.Camp && !wasInCamp) uiMgr.openView("MultiWaitView")
    else normalEvent.emit(GuildBossEventDefine.TYPE_GUILD_WAR_WAIT_UPDATE, member_list)
    if (isOwn && !wasInCamp) uiMgr.closeAllView(keptOpen)
  }

  #onExit(): void {
    this.#leaveCamp()
    if (chapterDataCache.chapterType !== Team20) return
    // Forced, because the fight may have arrived but not begun.
    ISN("ChapterControl").reqEnterChapter(0, true)
    battleMain.enterChapter()
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, Team20, false)
  }

  #leaveCamp(): void {
    uiMgr.close("MultiWaitView")
    uiMgr.close("MultiEnterView")
  }

  // The fight

  /** The fight while it is loading. Updates are stored in it until it starts. */
  get #pending(): BattleData | undefined {
    return this.#data.collectCombat ? this.#fight : undefined
  }

  #onStart(start: Messages["guild_boss.guild_boss_start_s2c"]): void {
    const { chapterType, currentLoadType } = chapterDataCache
    // A pending request for the next part of the main chapter doesn't prevent the hunt. Its reply is ignored.
    const isFree = chapterType === Main && [0, Main].includes(currentLoadType)
    if (chapterType !== Team20 && !isFree) return
    const data = this.#data
    data.sratBattleTime = start.start_time
    data.endBattleTime = start.end_time
    const boss = start.hp_state_list.findLast(({ unit_type }) => unit_type === UnityType.Boss)
    data.bossCurHp = boss?.hp ?? 0
    data.bossIndex = boss?.unit_index ?? 0
    const fight = fightOf(Team20, start.level, start.random_seed, start.roles)
    for (const side of fight.playerList.values()) heal(side, start.hp_state_list)
    fight.combatList = start.hp_state_list
      .filter(({ unit_type, hp }) => unit_type !== UnityType.Boss && hp <= 0)
      .map(({ role_id }) => ({ def_type: UnityType.Player, def_id: role_id, hurt: 0, type: 1, is_kill: 1 }))
    this.#fight = fight
    data.collectCombat = true
    ISN("FightControl").show(fight)
    normalEvent.emit(TeamEvent.TEAM_CLOSE)
    this.#leaveCamp()
  }

  #onJoiners({ add_role }: Messages["guild_boss.guild_boss_combat_acc_s2c"]): void {
    if (chapterDataCache.chapterType !== Team20) return
    for (const role of add_role) {
      const { playerList } = this.#pending ?? {}
      if (playerList?.has(role.id)) continue
      const side = sideOf(role)
      if (playerList) playerList.set(side.id, side)
      else battleEvent.emit(EventDefine.T20AddPlayer, side)
    }
  }

  /** Stores updates until the fight has loaded, and replays them then. */
  #onCombat({ combat_list, hp_state_list }: Messages["guild_boss.guild_boss_combat_s2c"]): void {
    if (chapterDataCache.chapterType !== Team20) return
    const pending = this.#pending
    if (pending) {
      pending.combatList = [...(pending.combatList ?? []), ...combat_list]
      pending.hpSateList = [...(pending.hpSateList ?? []), ...hp_state_list]
    } else {
      if (combat_list.length) battleEvent.emit(EventDefine.T20CombatList, combat_list)
      if (hp_state_list.length) battleEvent.emit(EventDefine.T20HpState, hp_state_list)
    }
  }

  #onSkill({ user_id, skill_id }: Messages["guild_boss.guild_boss_skill_s2c"]): void {
    if (chapterDataCache.chapterType === Team20) battleEvent.emit(EventDefine.T20BossSkill, user_id, skill_id)
  }
}

function sideOf(role: RoleSnapshot): PlayerData {
  const side = fightOf(Team20, 0, 0, [role]).playerList.get(role.id)!
  heal(side)
  return side
}

/** Sets a hero's hit points: those of `states`, or full hit points if it isn't listed. */
function heal({ id, units: [hero] }: PlayerData, states: readonly GuildBossHpState[] = []): void {
  if (!hero) return
  const state = states.find(({ role_id }) => role_id === id)
  hero.currenHp = state?.hp ?? hero.getAttribByInt(AttribDefine.hp)
}
