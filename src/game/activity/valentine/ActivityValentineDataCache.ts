import type { Messages, TanabataFlower, TanabataRole } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { FlowerList } from "../../../config/contract/eventGames"
import { COUPLE_PASS } from "../../../config/contract/tracks"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countReds } from "../../../ui/red/countRed"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { ActivityValentineEvent, type Couple, type FlowerBook, invitationsSeen } from "./ValentineDefine"

declare global {
  interface Singletons {
    ActivityValentineDataCache: ActivityValentineDataCache
  }
}

const FESTIVAL = ActivityType.Qixi
/** The day of each month on which the announcement isn't shown. */
const QUIET_DAY = 14
/** Used until the server has sent the state of the couple. */
const noCouple: Couple = {
  my_figure: undefined,
  my_value: 0,
  ta_id: 0,
  ta_value: 0,
  ta_name: "",
  ta_figure: undefined,
  reward_status: 0,
  ta_pay_status: 0,
  ta_pay_status_2: 0,
  gift_status: 0,
  gift_status_2: 0,
}

/** The received state of the partner festival: the couple, the flower histories and suggested players. */
export class ActivityValentineDataCache {
  /** The server time of the newest invitation, in seconds. */
  lastAskTime = 0
  /** Whether players without a partner see a red dot. False after they have tapped the button that finds one. */
  addRed = true
  /** 1 while the reward of both partners can be claimed. Set by ActivityValentinePassView. */
  canGetReward = 0
  #couple: Couple | undefined
  #suggested: readonly TanabataRole[] = []
  readonly #pages: Record<FlowerList, Map<number, readonly TanabataFlower[]>> = {
    [FlowerList.Sent]: new Map(),
    [FlowerList.Received]: new Map(),
  }
  readonly #books: Record<FlowerList, FlowerBook> = {
    [FlowerList.Sent]: { list: [], curPage: 0, isMax: false },
    [FlowerList.Received]: { list: [], curPage: 0, isMax: false },
  }

  constructor() {
    announceDaily("ActivityValentinePopView", FESTIVAL, "server", undefined, ({ day }) => day === QUIET_DAY)
  }

  updatePassInfo(couple: Couple): void {
    this.#couple = couple
    normalEvent.emit(ActivityValentineEvent.OnActivityValentinePassInfo)
  }

  updatePassExp({ my_value, ta_value }: Messages["act.act_tanabata_battlepass_exp_s2c"]): void {
    this.updatePassInfo({ ...(this.#couple ?? noCouple), my_value, ta_value })
  }

  updatePassReward({ reward_status }: Messages["act.act_tanabata_get_reward_s2c"]): void {
    this.updatePassInfo({ ...(this.#couple ?? noCouple), reward_status })
  }

  /** Adds a page to a flower history. The first page replaces the whole history. */
  updateRecordList({ type, page, num, history_list }: Messages["act.act_tanabata_flower_history_s2c"]): void {
    if (type !== FlowerList.Sent && type !== FlowerList.Received) return
    const pages = this.#pages[type]
    if (page === 1) pages.clear()
    pages.set(page, history_list)
    const list = [...pages].sort(([a], [b]) => a - b).flatMap(([, entries]) => entries)
    this.#books[type] = { list, curPage: page, isMax: page >= num }
    normalEvent.emit(ActivityValentineEvent.OnActivityValentineRecordList)
  }

  updateRecommendRoleList({ role_list }: Messages["act.act_valentine_role_info_s2c"]): void {
    this.#suggested = role_list
    normalEvent.emit(ActivityValentineEvent.OnActivityValentineRecommendList)
  }

  getPassInfo(): Couple | undefined {
    return this.#couple
  }

  getRecordList(): Readonly<Record<FlowerList, FlowerBook>> {
    return this.#books
  }

  /** Returns the role id of the partner, or 0 without a partner. */
  getPartnerId(): number {
    return this.#couple?.ta_id ?? 0
  }

  getRecRoleList(): readonly TanabataRole[] {
    return this.#suggested
  }

  /** The red number of the couple pass: level rewards, milestones and the reward of both partners. */
  getPassRedNum(): number {
    if (!isOpen(FESTIVAL)) return 0
    const passes = ISN("BattlePassDataCache")
    const levels = passes.checkRewardRP(COUPLE_PASS) >= 0 || passes.checkAddRewardRP(COUPLE_PASS) > 0
    return Number(levels) + passes.checkSpecialRewardRP(COUPLE_PASS) + this.canGetReward
  }

  /** The red number of the button that opens the couple pass. Adds 1 for players who haven't looked for a partner. */
  getPassEntryRed(): number {
    return this.getPassRedNum() + Number(isOpen(FESTIVAL) && this.addRed && !this.getPartnerId())
  }

  /** The number of new entries in a flower history. */
  getNewFlowers(book: FlowerList): number {
    return ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.Qixi_Record, book)
  }

  /** 1 if a player without a partner has received an invitation since the list was last opened. */
  getInvitationRed(): number {
    const isNew = StorageUtil.number(invitationsSeen()) < this.lastAskTime
    return Number(isOpen(FESTIVAL) && !this.getPartnerId() && isNew)
  }
}

countReds(
  () => [FlowerList.Sent, FlowerList.Received],
  book => `qixi_record/tab${book === FlowerList.Sent ? 2 : 3}`,
  book => ISN("ActivityValentineDataCache").getNewFlowers(book),
  () => isOpen(FESTIVAL),
)
