import type { Messages, TanabataFlower, TanabataRole } from "../../../../build/generated/messages"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countReds } from "../../../ui/red/countRed"
import { RoleRedPointSystemEnum } from "../../hero/role/RoleDefine"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityValentineEvent, ASKS_SEEN, Book, COUPLE_PASS, type Couple, type FlowerBook } from "./ValentineDefine"

declare global {
  interface Singletons {
    ActivityValentineDataCache: ActivityValentineDataCache
  }
}

const FESTIVAL = ActivityType.Qixi
/** Whoever has no partner is left in peace on this day of each month. */
const QUIET_DAY = 14

/** What the server said of the festival for two: the couple, their flowers, and who might become one. */
export class ActivityValentineDataCache {
  lastAskTime = 0
  /** Calls for a partner until the player has looked for one. */
  addRed = true
  /** 1 while what both get together waits; the couple's pass finds out. */
  canGetReward = 0
  #couple: Couple | undefined
  #suggested: readonly TanabataRole[] = []
  readonly #pages: Record<Book, Map<number, readonly TanabataFlower[]>> = {
    [Book.Sent]: new Map(),
    [Book.Received]: new Map(),
  }
  readonly #books: Record<Book, FlowerBook> = {
    [Book.Sent]: { list: [], curPage: 0, isMax: false },
    [Book.Received]: { list: [], curPage: 0, isMax: false },
  }

  constructor() {
    announceDaily("ActivityValentinePopView", FESTIVAL, "server", undefined, ({ day }) => day === QUIET_DAY)
  }

  updatePassInfo(couple: Couple): void {
    this.#couple = couple
    normalEvent.emit(ActivityValentineEvent.OnActivityValentinePassInfo)
  }

  updatePassExp({ my_value, ta_value }: Messages["act.act_tanabata_battlepass_exp_s2c"]): void {
    if (this.#couple) this.updatePassInfo({ ...this.#couple, my_value, ta_value })
  }

  updatePassReward({ reward_status }: Messages["act.act_tanabata_get_reward_s2c"]): void {
    if (this.#couple) this.updatePassInfo({ ...this.#couple, reward_status })
  }

  /** A first page begins its book anew. */
  updateRecordList({ type, page, num, history_list }: Messages["act.act_tanabata_flower_history_s2c"]): void {
    if (type !== Book.Sent && type !== Book.Received) return
    const pages = this.#pages[type]
    if (page === 1) pages.clear()
    pages.set(page, history_list)
    const list = [...pages].sort(([a], [b]) => a - b).flatMap(([, lines]) => lines)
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

  getRecordList(): Readonly<Record<Book, FlowerBook>> {
    return this.#books
  }

  /** 0: the player is alone. */
  getPartnerId(): number {
    return this.#couple?.ta_id ?? 0
  }

  getRecRoleList(): readonly TanabataRole[] {
    return this.#suggested
  }

  /** How many kinds of things wait in the couple's pass. */
  getPassRedNum(): number {
    if (!isOpen(FESTIVAL)) return 0
    const passes = ISN("BattlePassDataCache")
    const levels = passes.checkRewardRP(COUPLE_PASS) >= 0 || passes.checkAddRewardRP(COUPLE_PASS) > 0
    return Number(levels) + passes.checkSpecialRewardRP(COUPLE_PASS) + this.canGetReward
  }

  /** How many kinds of things wait in the couple's pass, and whether a partner is wanted. */
  getCallNum(): number {
    return this.getPassRedNum() + Number(isOpen(FESTIVAL) && this.addRed && !this.getPartnerId())
  }

  /** Flowers that the player hasn't seen in a book. */
  getNewsNum(book: Book): number {
    return ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.Qixi_Record, book)
  }

  /** 1 while somebody has asked since the invitations were looked at, and the player is alone. */
  getAskRed(): number {
    const isNew = Number(StorageUtil.get(ASKS_SEEN) || 0) < this.lastAskTime
    return Number(isOpen(FESTIVAL) && !this.getPartnerId() && isNew)
  }
}

countReds(
  () => [Book.Sent, Book.Received],
  book => `qixi_record/tab${book === Book.Sent ? 2 : 3}`,
  book => ISN("ActivityValentineDataCache").getNewsNum(book),
  () => isOpen(FESTIVAL),
)
