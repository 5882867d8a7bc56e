import type { KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { RoleRedPointSystemEnum } from "../../hero/role/RoleDefine"
import { TaskState, TaskType } from "../../hub/task/TaskDefine"
import { MarryEventDefine, MarryInitDialogStage, MarryRelationState, RING_RED } from "./MarryDefine"
import { RingTrack } from "./ring/RingTrack"

declare global {
  interface Singletons {
    MarryDialogDataCache: MarryDialogDataCache
  }
}

export type FavorFriend = Messages["marry.favor_friend_info_s2c"]["friend_list"][number]

/** The pages of friends that have come so far. */
interface FavorPage {
  left_times: number
  page: number
  total_num: number
  reward_times: readonly KV[]
  friend_list: FavorFriend[]
}

/** What the pairs of a status mean. */
const statusFields: Readonly<Record<number, StatusField>> = {
  1: "wedding_time_id",
  2: "wedding_type",
  3: "divorce_timeLeft",
  4: "lover_gender",
  5: "isWedding",
  6: "weddingDate",
}
type StatusField =
  "wedding_time_id" | "wedding_type" | "divorce_timeLeft" | "lover_gender" | "isWedding" | "weddingDate"

const MILESTONES = 1
/** A row of `Talk_option`. */
const STAY_TOGETHER = 29
const MOST_PARTIES = 3

/** How the player stands to the partner, to friends and to the ring, as the server told it last. */
export class MarryDialogDataCache {
  marryState = MarryRelationState.Single
  lover_id = 0
  /** The wedding that is paid for, by its row of `Marry`. */
  wedding_type = 0
  wedding_time_id = 0
  /** What the player has chosen and not booked yet. */
  choose_wedding_time_id = 0
  lover_gender = 0
  isWedding = 0
  weddingDate = 0
  divorce_timeLeft = 0
  history_wedding: readonly number[] = []
  talk_stage = 0
  talk_options: readonly number[] = []
  favor_friend_info: FavorPage | undefined
  invite_info: Messages["marry.marry_invite_friend_s2c"] | undefined
  readonly ring_info = new RingTrack()
  #booked: ReadonlySet<number> = new Set()

  clear(): void {}

  // The partner and the matchmaker

  UpdateMarryStatus({ state, lover_id, ext, his_party }: Messages["marry.marry_status_s2c"]): void {
    this.marryState = state
    this.lover_id = lover_id ?? 0
    const chosen = this.wedding_time_id ? 0 : this.choose_wedding_time_id
    this.wedding_type = this.wedding_time_id = 0
    for (const { k, v } of ext) if (statusFields[k]) this[statusFields[k]] = v
    // What is chosen stays chosen until a time is booked.
    this.choose_wedding_time_id = this.wedding_time_id || (this.wedding_type && chosen)
    this.history_wedding = his_party
    this.talk_stage = this.#stage ?? this.talk_stage
    this.#showOptions()
    normalEvent.emit(MarryEventDefine.MARRY_STATUS_UPDATE)
    if (lover_id !== undefined && lover_id !== null) normalEvent.emit(MarryEventDefine.MARRY_DIALOG_STAGE_CHANGE)
  }

  UpdateMarryResp({ code, target_id }: Messages["marry.marry_resp_s2c"]): void {
    if (code === 0) this.lover_id = target_id
  }

  UpdateMarryPartyReserve({ code, cfg_id }: Messages["marry.marry_party_reserve_s2c"]): void {
    if (code === 0) this.wedding_time_id = this.choose_wedding_time_id = cfg_id
    // Where somebody was faster, the list of free hours is old.
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_RESERVE_UPDATE)
  }

  UpdateMarryPartyReserveList({ cfg_id }: Messages["marry.marry_party_reserve_list_s2c"]): void {
    this.#booked = new Set(cfg_id)
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_RESERVE_LIST_UPDATE)
  }

  /** The matchmaker goes on with another row of `Talk_stage`, until the server tells something new. */
  talkAbout(stage: number): void {
    this.talk_stage = stage
    this.#showOptions()
    normalEvent.emit(MarryEventDefine.MARRY_DIALOG_STAGE_CHANGE)
  }

  GetTalkStage(): number {
    return this.talk_stage
  }

  GetTalkOptions(): readonly number[] {
    return this.talk_options
  }

  GetWeddingType(): number {
    return this.wedding_type
  }

  GetWeddingTimeID(): number {
    return this.choose_wedding_time_id
  }

  changeChooseWeddingId(id: number): void {
    this.choose_wedding_time_id = id
  }

  /** When the wedding is, for those who read it. */
  GetWeddingTime(): string {
    return timeText(this.wedding_time_id)
  }

  GetChooseWeddingTime(): string {
    return timeText(this.choose_wedding_time_id)
  }

  /** The day and hour that stand in invitations; "" before there are any. */
  GetWeddingDate(): string {
    if (!this.weddingDate) return ""
    const { year, month, day, hour, minute } = TimeUtil.ServerDate(this.weddingDate * 1000)
    return format("%s/%s/%s %s:%s", year, month, day, hour, minute)
  }

  IsWeddingTimeDated(id: number): boolean {
    return this.#booked.has(id)
  }

  GetLoverId(): number {
    return this.lover_id
  }

  /** 0 unknown, 1 male, 2 female. */
  GetLoverGender(): number {
    return this.lover_gender
  }

  /** Two of one gender are spoken of in other words. */
  get isSameGender(): boolean {
    return this.lover_gender !== 0 && this.lover_gender === ISN("RoleDataCache").GetGender()
  }

  /** The wording that fits the couple: rows keep two texts side by side. */
  wordingOf(texts: readonly number[]): string {
    return texts.length ? GetLanguage(texts[this.isSameGender ? 1 : 0] ?? texts[0]!) : ""
  }

  // Friends and guests

  UpdateFavorFriendInfo(answer: Messages["marry.favor_friend_info_s2c"]): void {
    const { left_times, page, num, reward_times, friend_list } = answer
    const known = page === 1 ? [] : (this.favor_friend_info?.friend_list ?? [])
    this.favor_friend_info = {
      left_times,
      page,
      total_num: num,
      reward_times,
      friend_list: [...known, ...friend_list],
    }
    normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE)
  }

  UpdateFavorSingleFriendInfo({ update_info }: Messages["marry.favor_give_flower_s2c"]): void {
    const { role_id, favor_lv, favor } = update_info
    this.#changeFriend(role_id, { favor_lv, favor })
  }

  UpdateFavorRewardSingleFriendInfo(answer: Messages["marry.favor_reward_info_s2c"]): void {
    const { friend_id, list, reward_times } = answer
    this.#changeFriend(friend_id, { list, reward_times })
  }

  UpdateFlowerBuyCount({ left_times }: Messages["marry.favor_buy_flower_s2c"]): void {
    if (this.favor_friend_info) this.favor_friend_info.left_times = left_times
    normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE)
  }

  GetFavorFriendInfo(): FavorPage | undefined {
    return this.favor_friend_info
  }

  UpdateInviteFriendInfo(answer: Messages["marry.marry_invite_friend_s2c"]): void {
    this.invite_info = answer
    normalEvent.emit(MarryEventDefine.MARRY_INVITE_FRIEND_LIST_UPDATE)
  }

  GetInviteInfo(): Messages["marry.marry_invite_friend_s2c"] | undefined {
    return this.invite_info
  }

  /** -1 not invited, 0 invited, 1 comes, 2 doesn't. */
  CheckInviteState(role: number): number {
    return this.invite_info?.guest_list.find(({ k }) => k === role)?.v ?? -1
  }

  // The ring

  UpdateRingInfo(answer: Messages["marry.marry_ring_info_s2c"]): void {
    this.ring_info.take(answer)
    normalEvent.emit(MarryEventDefine.MARRY_RING_INFO_UPDATE)
  }

  /** Its level stays until the server tells all of it anew. */
  UpdateCurRingExp({ exp }: Messages["marry.marry_ring_levup_s2c"]): void {
    this.ring_info.curexp = exp
    normalEvent.emit(MarryEventDefine.MARRY_RING_ADD_EXP)
  }

  UpdateCurRingUse({ use }: Messages["marry.marry_ring_use_s2c"]): void {
    this.ring_info.ring_id = use
    normalEvent.emit(MarryEventDefine.MARRY_RING_USE_CHANGE)
  }

  UpdateCurRingUseSkill({ skill_use }: Messages["marry.marry_ring_use_skill_s2c"]): void {
    this.ring_info.skill_use = skill_use
    normalEvent.emit(MarryEventDefine.MARRY_RING_SKILL_USE_CHANGE)
  }

  GetRingInfo(): RingTrack {
    return this.ring_info
  }

  checkUpgradeRP(): number {
    return this.ring_info.checkUpgradeRP()
  }

  // What waits to be claimed

  getFavorRedPoint(): number {
    return ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.System_Favor, MILESTONES)
  }

  getFavorWeedRedPoint(): number {
    const stateOf = (id: number) => ISN("TaskDataCache").GetTaskItem(TaskType.Marry, id)?.state
    return (configMarry_task.getDatas() ?? []).filter(({ id }) => stateOf(id) === TaskState.Complete).length
  }

  get #stage(): MarryInitDialogStage | undefined {
    const isDateMissing = this.wedding_type && !this.wedding_time_id
    switch (this.marryState) {
      case MarryRelationState.Single:
        return MarryInitDialogStage.Normal
      case MarryRelationState.Dating:
        return MarryInitDialogStage.Dating
      case MarryRelationState.Engaged:
        if (this.isWedding) return MarryInitDialogStage.isWedding
        if (isDateMissing) return MarryInitDialogStage.WeddingDate
        return this.wedding_time_id ? MarryInitDialogStage.Wedding : MarryInitDialogStage.Engaged
      case MarryRelationState.Married:
        if (this.isWedding) return MarryInitDialogStage.isWedding
        if (this.history_wedding.length >= MOST_PARTIES) return MarryInitDialogStage.MarryFinish
        if (isDateMissing) return MarryInitDialogStage.MarryWeddingDate
        if (this.wedding_time_id) return MarryInitDialogStage.MarryWedding
        return this.divorce_timeLeft ? MarryInitDialogStage.Divore : MarryInitDialogStage.Marry
      default:
        return undefined
    }
  }

  /** "Stay together" is only offered while a divorce is pending. */
  #showOptions(): void {
    const options = configTalk_stage.getDataByKey(this.talk_stage)?.options
    if (options) this.talk_options = options.filter(id => id !== STAY_TOGETHER || this.divorce_timeLeft > 0)
  }

  #changeFriend(id: number, news: Partial<FavorFriend>): void {
    for (const friend of this.favor_friend_info?.friend_list ?? [])
      if (friend.role_id === id) Object.assign(friend, news)
    normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE)
  }
}

function timeText(id: number): string {
  const slot = configWedding_time.getDataByKey(id)
  return slot ? TimeUtil.getFutureDateByDayTime(slot.week, slot.time) : GetLanguage(Texts.NoDayYet)
}

const cache = () => ISN("MarryDialogDataCache")
countRed("MainView/tab-4/marry", () => cache().getFavorRedPoint() + cache().getFavorWeedRedPoint())
countRed(RING_RED, () => cache().checkUpgradeRP())
