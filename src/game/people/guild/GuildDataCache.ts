import type {
  GuildApplyInfo,
  GuildBriefInfo,
  GuildHelpInfo,
  GuildHelpStatus,
  GuildInfo,
  GuildLogInfo,
  GuildMemberInfo,
  GuildTreasureBox,
  Messages,
} from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Point } from "../../../base/V2"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { GuildSearch, HelpList, type HelpType, MemberUpdate, PermissionType } from "../../../config/contract/guild"
import { DEN_KEY } from "../../../config/contract/hunt"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { tip } from "../../../ui/text/tip"
import { Roster } from "../../shared/grounds/Roster"
import { randomEntrance } from "../../shared/grounds/randomEntrance"
import { GuildEventDefine } from "./GuildDefine"

declare global {
  interface Singletons {
    GuildDataCache: GuildDataCache
  }
}

interface GuildPages {
  guild_list: GuildBriefInfo[]
  page: number
  page_num: number
  isMax: boolean
}

const FLAG_PARTS = 8
const [, FULL_KEYS] = ConfigGlobal.league_solo_chapter_recover

/** The last received state of the player's guild. `RoleDataCache.HasGuild` tells whether there is one. */
export class GuildDataCache {
  guildInfo = noGuild()
  memberInfo = noMember()
  /** By role id. */
  memberList = new Map<number, GuildMemberInfo>()
  /** The received pages of the list of all guilds. `page` is the last one, or 0 before the first reply. */
  guild_list_info: GuildPages = { guild_list: [], page: 0, page_num: 0, isMax: false }
  apply_list: GuildApplyInfo[] = []
  /** Ids of the guilds that the player has applied to. */
  self_apply_list = new Set<number>()
  guildHelpList = new Map<number, GuildHelpInfo>()
  myHelpState: GuildHelpStatus[] = []
  dailyHelpCount = 0
  guildQuestion: Messages["guild.guild_question_s2c"] | undefined
  /** End of the dice round, in server seconds. After a throw: the time of the result. */
  guildDiceTime = 0
  /** Newest first. */
  guildLog: GuildLogInfo[] = []
  readonly grounds = new Roster()
  boxMap = new Map<number, GuildTreasureBox & { round: number }>()
  boxInfo: Messages["guild.guild_treasure_info_s2c"] | undefined
  /** By row of `Activity_schedule`. 1: the activity is running. */
  act_list: ReadonlyMap<number, number> = new Map()
  /** The player's position on the grounds. */
  enterPos: Point = randomEntrance()

  GetGuildInfo = () => this.guildInfo
  GetMemberInfo = () => this.memberInfo
  GetMemberList = () => this.memberList
  GetGuildList = () => this.guild_list_info
  GetApplyList = () => this.apply_list
  GetSelfApplyList = () => this.self_apply_list
  GetLog = () => this.guildLog
  getHelpList = () => this.guildHelpList
  GetGuildQuestion = () => this.guildQuestion
  GetGuildDiceTime = () => this.guildDiceTime

  IsGuildMember(roleId: number): boolean {
    return this.memberList.has(roleId)
  }

  /** Members who are online first, then those who were online last. */
  get members(): GuildMemberInfo[] {
    return [...this.memberList.values()].sort(
      (a, b) =>
        b.is_online - a.is_online ||
        (a.is_online ? 0 : b.offline_time - a.offline_time) ||
        this.CompareCareer(a.career, b.career) ||
        a.role_id - b.role_id,
    )
  }

  /** All members except the player. */
  get companions(): GuildMemberInfo[] {
    const own = ISN("RoleDataCache").GetRoleId()
    return this.members.filter(({ role_id }) => role_id !== own)
  }

  /** Number of the player's donations today. */
  GetDonateNum(): number {
    return this.memberInfo.donate_count
  }

  // Careers

  CheckPermissioByType(permission: PermissionType): boolean {
    return !!configGuild_career.getDataByKey(this.memberInfo.career)?.permissions.includes(permission)
  }

  /** Returns −1 if the first career is above the second, and 1 in both directions if neither is. */
  CompareCareer(a: number, b: number): number {
    if (a === b) return 0
    return configGuild_career.getDataByKey(a)?.low_job.includes(b) ? -1 : 1
  }

  CheckLowerSelfCareer = (career: number) => this.#ownCareerNames("low_job", career)
  CheckCanExpelCareer = (career: number) => this.#ownCareerNames("expel", career)
  CheckCanChangeCareer = (career: number) => this.#ownCareerNames("recall", career)

  // The guild

  UpdateGuildInfo({ member_list, ...info }: GuildInfo): void {
    const own = ISN("RoleDataCache")
    this.guildInfo = info
    this.memberList = new Map(member_list.map(member => [member.role_id, member]))
    this.memberInfo = this.memberList.get(own.GetRoleId()) ?? this.memberInfo
    own.UpdateGuideInfo(info)
    normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
  }

  /** Applies changed fields, which the server sends by name. */
  UpdateGuildInfoAdd({ update_list }: Messages["guild.guild_info_update_s2c"]): void {
    if (update_list.id === this.guildInfo.guild_id) {
      const fields = this.guildInfo as Record<string, unknown>
      for (const { name, val, str, list } of update_list.up_list) {
        if (typeof fields[name] === "number") fields[name] = val
        else if (typeof fields[name] === "string") fields[name] = str
        // A flag can't be removed, so an empty list means that the flag hasn't changed.
        else if (name === "guild_flag" && list.length) fields[name] = list
      }
    }
    normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
  }

  UpdateMemberInfo({ change_type, member_list }: Messages["guild.guild_members_change_s2c"]): void {
    const isPresent = change_type === MemberUpdate.New || change_type === MemberUpdate.Changed
    for (const member of member_list) {
      if (!isPresent) this.memberList.delete(member.role_id)
      else {
        this.memberList.set(member.role_id, member)
        if (member.role_id === ISN("RoleDataCache").GetRoleId()) this.memberInfo = member
      }
    }
    normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
  }

  QuitGuild(): void {
    this.guildInfo = noGuild()
    this.memberInfo = noMember()
    this.memberList.clear()
    this.apply_list = []
    this.guildLog = []
    this.guildHelpList.clear()
    this.myHelpState = []
    this.boxMap = new Map()
    this.boxInfo = undefined
    normalEvent.emit(GuildEventDefine.GUILD_BOX_SHOW)
  }

  SetGuildList({ type, guild_list, page, page_num }: Messages["guild.guild_search_s2c"]): void {
    if (type === GuildSearch.ByText && !guild_list.length) {
      tip(Texts.NoGuildFound)
      return
    }
    if (type !== GuildSearch.All) {
      normalEvent.emit(GuildEventDefine.GUILD_SEARCH_UPDATE, guild_list)
      return
    }
    const known = this.guild_list_info
    if (page > 1 && (!known.page || known.page === page)) return
    const before = page > 1 ? known.guild_list : []
    this.guild_list_info = { guild_list: [...before, ...guild_list], page, page_num, isMax: page === page_num }
    normalEvent.emit(GuildEventDefine.GUILD_LIST_UPDATE)
  }

  UpdateGuildLog({ log_list }: Messages["guild.guild_log_s2c"]): void {
    const held = new Set(this.guildLog.map(({ guild_log_id }) => guild_log_id))
    this.guildLog.push(...log_list.filter(({ guild_log_id }) => !held.has(guild_log_id)))
    this.guildLog.sort((a, b) => b.log_time - a.log_time || b.guild_log_id - a.guild_log_id)
    normalEvent.emit(GuildEventDefine.GUILD_LOG_UPDATE)
  }

  // Help

  UpdateGuildHelpList({ type, daily_count, help_list }: Messages["guild.guild_help_info_s2c"]): void {
    this.dailyHelpCount = daily_count
    if (type === HelpList.Guild) this.guildHelpList.clear()
    for (const help of help_list) this.guildHelpList.set(help.id, help)
    normalEvent.emit(GuildEventDefine.GUILD_HELP_UPDATE)
  }

  /** Whether the player has already requested this help. */
  IsAskHelp(type: HelpType, subType: number): boolean {
    return this.myHelpState.find(state => state.type === type && state.sub_type === subType)?.status === 1
  }

  /** Whether the player has already helped. Undefined for a request that no longer exists. */
  isHelp(help: number): boolean | undefined {
    return this.guildHelpList.get(help)?.helpers.includes(ISN("RoleDataCache").GetRoleId())
  }

  /** The requests of members that the player can help with, oldest first. */
  openHelps(): GuildHelpInfo[] {
    const limit = configGuild_level.getDataByKey(this.guildInfo.level)?.help_limit ?? 0
    const own = ISN("RoleDataCache").GetRoleId()
    return [...this.guildHelpList.values()]
      .filter(
        ({ role_id, help_num, end_time, helpers }) =>
          role_id !== own &&
          this.memberList.has(role_id) &&
          help_num < limit &&
          end_time > TimeUtil.serverTime &&
          !helpers.includes(own),
      )
      .sort((a, b) => a.id - b.id)
  }

  IsHelpMaxReward(): boolean {
    return this.dailyHelpCount >= ConfigGlobal.guild_help_reward_limit
  }

  // Red dots

  HasApplyList(): boolean {
    return this.CheckPermissioByType(PermissionType.Apply) && this.apply_list.length > 0
  }

  /** Whether the guild has no flag yet and the player may choose it. */
  needsFlag(): boolean {
    return this.CheckPermissioByType(PermissionType.Flag) && this.guildInfo.guild_flag.length < FLAG_PARTS
  }

  GetGuildHelpRed(): number {
    return Number(this.openHelps().length > 0)
  }

  GetGuildRedNum(): number {
    const canDonate = ISN("RoleDataCache").HasGuild() && !this.GetDonateNum()
    return Number(this.HasApplyList()) + Number(canDonate) + Number(this.needsFlag()) + this.GetGuildHelpRed()
  }

  GetGuildBossRedNum(): number {
    const hasKeys = ISN("BagModel").getGoodsCountByGoodsGtid(DEN_KEY) >= FULL_KEYS
    return Number(hasKeys) + ISN("GuildWarDataCache").getBoxRedPoint()
  }

  /** Leaves out help requests once the day's rewards for helping are used up. Returns 0 without a guild. */
  GetMainRedNum(): number {
    if (!ISN("RoleDataCache").HasGuild()) return 0
    const unpaid = this.IsHelpMaxReward() ? this.GetGuildHelpRed() : 0
    return this.GetGuildBossRedNum() + this.GetGuildRedNum() - unpaid
  }

  #ownCareerNames(list: "low_job" | "expel" | "recall", career: number): boolean {
    return !!configGuild_career.getDataByKey(this.memberInfo.career)?.[list].includes(career)
  }
}

function noGuild(): Omit<GuildInfo, "member_list"> {
  return {
    guild_id: 0,
    create_time: 0,
    name: "",
    notice: "",
    leader_id: 0,
    is_auto_join: 0,
    join_limit_lv: 0,
    level: 0,
    exp: 0,
    member_num: 0,
    guild_flag: [],
    country: 0,
    gvg_notice: "",
  }
}

function noMember(): GuildMemberInfo {
  return {
    role_id: 0,
    role_name: "",
    role_head: { url: "", frame_id: 0 },
    career: 0,
    is_online: 0,
    offline_time: 0,
    donate_sum: 0,
    donate_week: 0,
    donate_count: 0,
    join_time: 0,
  }
}

countRed("GuildMainView/btnInfo", () => ISN("GuildDataCache").GetGuildRedNum())
countRed("guild_single_boss", () => ISN("GuildDataCache").GetGuildBossRedNum())
