import type { FavorFriend, KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { update } from "../../../base/update"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { Invitation, MarryRelationState } from "../../../config/contract/marriage"
import { FavorRed } from "../../../config/contract/redDots"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { MarryEventDefine, MarryInitDialogStage, RING_RED, readStatusExt } from "./MarryDefine"
import { RingTrack } from "./ring/RingTrack"

declare global {
  interface Singletons {
    MarryDialogDataCache: MarryDialogDataCache
  }
}

/** The loaded pages of friends. */
interface FavorPage {
  /** Flowers that the player can still buy today. */
  left_times: number
  /** The last loaded page, counted from 1. */
  page: number
  total_num: number
  /** How often each level's reward can still be claimed. */
  reward_times: readonly KV[]
  friend_list: FavorFriend[]
}

/** How many wedding parties a couple can have. */
const MAX_PARTIES = 3

/** The received state of the player's relationship, friends and ring. */
export class MarryDialogDataCache {
  marryState = MarryRelationState.Single
  lover_id = 0
  /** The wedding that is paid for, by its id in `Marry`. 0: none. */
  wedding_type = 0
  /** The booked time, by its id in `Wedding_time`. 0: none. */
  wedding_time_id = 0
  /** The time that the player has chosen, booked or not. 0: none. */
  choose_wedding_time_id = 0
  lover_gender = 0
  /** 1 while the couple's party runs. */
  isWedding = 0
  /** When the booked wedding begins, in seconds of server time. 0: not booked. */
  weddingDate = 0
  /** Seconds until the pending divorce. 0: none is pending. */
  divorce_timeLeft = 0
  history_wedding: readonly number[] = []
  talk_stage = 0
  talk_options: readonly number[] = []
  favor_friend_info: FavorPage | undefined
  invite_info: Messages["marry.marry_invite_friend_s2c"] | undefined
  readonly ring_info = new RingTrack()
  #booked: ReadonlySet<number> = new Set()

  // The partner and the matchmaker

  UpdateMarryStatus({ state, lover_id, ext, his_party }: Messages["marry.marry_status_s2c"]): void {
    this.marryState = state
    this.lover_id = lover_id ?? 0
    this.wedding_type = this.wedding_time_id = 0
    update<MarryDialogDataCache>(this, readStatusExt(ext))
    this.choose_wedding_time_id = this.wedding_time_id
    this.history_wedding = his_party
    this.talk_stage = this.#stage ?? this.talk_stage
    this.#loadOptions()
    normalEvent.emit(MarryEventDefine.MARRY_STATUS_UPDATE)
    if (lover_id !== undefined && lover_id !== null) normalEvent.emit(MarryEventDefine.MARRY_DIALOG_STAGE_CHANGE)
  }

  UpdateMarryResp({ code, target_id }: Messages["marry.marry_resp_s2c"]): void {
    if (code === 0) this.lover_id = target_id
  }

  UpdateMarryPartyReserve({ code, cfg_id }: Messages["marry.marry_party_reserve_s2c"]): void {
    if (code !== 0) return
    this.wedding_time_id = this.choose_wedding_time_id = cfg_id
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_RESERVE_UPDATE)
  }

  UpdateMarryPartyReserveList({ cfg_id }: Messages["marry.marry_party_reserve_list_s2c"]): void {
    this.#booked = new Set(cfg_id)
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_RESERVE_LIST_UPDATE)
  }

  /** Shows another row of `Talk_stage`, until the next status arrives. */
  showStage(stage: number): void {
    this.talk_stage = stage
    this.#loadOptions()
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

  /** Returns the date of the booked time as a text. */
  GetWeddingTime(): string {
    return timeText(this.wedding_time_id)
  }

  GetChooseWeddingTime(): string {
    return timeText(this.choose_wedding_time_id)
  }

  /** Returns the date of the booked wedding for invitations, or "" if there is none. */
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

  /** Whether the partner has the player's gender. False if there is no partner. */
  get isSameGender(): boolean {
    return this.lover_gender !== 0 && this.lover_gender === ISN("RoleDataCache").GetGender()
  }

  /** Returns the text for the couple from a pair of ids: for different genders, and for the same gender. */
  textForCouple(texts: readonly number[]): string {
    return texts.length ? GetLanguage(texts[this.isSameGender ? 1 : 0] ?? texts[0]!) : ""
  }

  // Friends and guests

  UpdateFavorFriendInfo(answer: Messages["marry.favor_friend_info_s2c"]): void {
    const { left_times, page, num, reward_times, friend_list } = answer
    const loaded = page === 1 ? [] : (this.favor_friend_info?.friend_list ?? [])
    this.favor_friend_info = {
      left_times,
      page,
      total_num: num,
      reward_times,
      friend_list: [...loaded, ...friend_list],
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

  CheckInviteState(role: number): Invitation {
    return this.invite_info?.guest_list.find(({ k }) => k === role)?.v ?? Invitation.None
  }

  // The ring

  UpdateRingInfo(answer: Messages["marry.marry_ring_info_s2c"]): void {
    this.ring_info.take(answer)
    normalEvent.emit(MarryEventDefine.MARRY_RING_INFO_UPDATE)
  }

  /** Only sets the experience: after a new level, the server sends the ring's whole state. */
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

  // Red dots

  getFavorRedPoint(): number {
    return ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.System_Favor, FavorRed.Milestones)
  }

  getFavorWeedRedPoint(): number {
    const stateOf = (id: number) => ISN("TaskDataCache").GetTaskItem(TaskType.Marry, id)?.state
    return configMarry_task.rows.filter(({ id }) => stateOf(id) === TaskState.Complete).length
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
        if (this.history_wedding.length >= MAX_PARTIES) return MarryInitDialogStage.MarryFinish
        if (isDateMissing) return MarryInitDialogStage.MarryWeddingDate
        if (this.wedding_time_id) return MarryInitDialogStage.MarryWedding
        return this.divorce_timeLeft ? MarryInitDialogStage.Divore : MarryInitDialogStage.Marry
      default:
        return undefined
    }
  }

  #loadOptions(): void {
    this.talk_options = configTalk_stage.getDataByKey(this.talk_stage)?.options ?? this.talk_options
  }

  #changeFriend(id: number, changes: Partial<FavorFriend>): void {
    for (const friend of this.favor_friend_info?.friend_list ?? [])
      if (friend.role_id === id) Object.assign(friend, changes)
    normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE)
  }
}

/** Returns the next date of a wedding time, or a text that says there is none. */
function timeText(id: number): string {
  const slot = configWedding_time.getDataByKey(id)
  return slot ? TimeUtil.getFutureDateByDayTime(slot.week, slot.time) : GetLanguage(Texts.NoDayYet)
}

const cache = () => ISN("MarryDialogDataCache")
countRed("MainView/tab-4/marry", () => cache().getFavorRedPoint())
countRed(RING_RED, () => cache().checkUpgradeRP())
