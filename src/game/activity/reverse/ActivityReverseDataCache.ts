import type { KV, Messages } from "../../../../build/generated/messages"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import { DailyDot } from "../common/DailyDot"
import { eventDay } from "../common/eventDay"
import { isOpen } from "../common/gate"
import { supplyRed } from "../common/reds"
import { isFree } from "../common/steps/ways"
import { ActivityEventDefine, type ActivityInfo, ActivityState, ActivityType } from "../framework/ActivityDefine"
import { beastOrder } from "./beastOrder"
import { ActivityReverseEvent, type Beast, PLACES } from "./ReverseDefine"
import { nextStars, rewardMarks } from "./rewardMarks"

declare global {
  interface Singletons {
    ActivityReverseDataCache: ActivityReverseDataCache
  }
}

/** What the server said last of the war. What isn't in a list counts as 0. */
interface ReverseWarInfo {
  /** By chapter: the best stars. */
  chapter_list: Map<number, number>
  /** By beast: 1 for those that the player has. */
  monster_list: Map<number, number>
  /** By place: the beast that stands there. */
  equip_list: Map<number, number>
  /** By step of the days' rewards. */
  day_rewards: Map<number, number>
  /** By day of the event. */
  star_list: Map<number, number>
  /** When the next supply can be claimed; −1 until the server tells it. */
  reward_time: number
}

const WAR = ActivityType.Reverse
const OWNED = 1

/** The war in which the player leads the beasts: how it stands, and what there is to do. */
export class ActivityReverseDataCache {
  #info: ReverseWarInfo = {
    chapter_list: new Map(),
    monster_list: new Map(),
    equip_list: new Map(),
    day_rewards: new Map(),
    star_list: new Map(),
    reward_time: -1,
  }
  /** Where beasts are on their way to. */
  readonly ahead = new PendingSlots()
  readonly #shop = new DailyDot(WAR, "ActivityReverseGiftRed", "device")
  readonly #dungeon = new DailyDot(WAR, "ActivityReverseDungeonRed", "device")

  constructor() {
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.activityChange())
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, this.activityChange, this)
  }

  getInfo(): Readonly<ReverseWarInfo> {
    return this.#info
  }

  /** From 1; 0 without an event. */
  getOpenDay(): number {
    return eventDay(WAR)
  }

  // Beasts and their places

  isOwned(monster: number): boolean {
    return this.#info.monster_list.get(monster) === OWNED
  }

  getMonsterList(): Beast[] {
    return beastOrder(configReversion_war_chess.getDatas() ?? [], id => this.isOwned(id), this.getOpenDay())
  }

  monsterEquipPos(monster: number): number | undefined {
    return places.find(place => this.#info.equip_list.get(place) === monster)
  }

  /** The first free place that no other beast is on its way to. */
  getEmptyPos(monster: number): number | undefined {
    const free = places.filter(place => !this.#info.equip_list.get(place))
    return this.ahead.find(monster, free)
  }

  // The days' rewards

  starsOf(day: number): number {
    return this.#info.star_list.get(day) ?? 0
  }

  isClaimed(step: number): boolean {
    return !!this.#info.day_rewards.get(step)
  }

  /** The stars that the next step of a day asks for. */
  getRewardSche(day: number): number {
    const rows = configReversion_war_reward.getDatas() ?? []
    return nextStars(
      rows.filter(row => row.day === day),
      id => this.isClaimed(id),
    )
  }

  // What there is to do

  getSupplyRed(): number {
    return supplyRed(WAR, this.#info.reward_time)
  }

  getShopRed(): number {
    return this.#shop.red
  }

  setShopRed(): void {
    this.#shop.look()
  }

  getDungeonRed(): number {
    return this.#dungeon.red
  }

  setDungeonRed(): void {
    this.#dungeon.look()
  }

  /** 1 when a beast has come by itself on a day whose beasts the player hasn't looked at. */
  getMonsterRed(): number {
    if (!isOpen(WAR)) return 0
    const seen = stored<boolean>(MONSTERS)
    return this.#guests().some(({ unlock_day }) => !seen[unlock_day]) ? 1 : 0
  }

  setMonsterRed(): void {
    if (!isOpen(WAR)) return
    const seen: boolean[] = []
    for (const { unlock_day } of this.#guests()) seen[unlock_day] = true
    StorageUtil.set(keyOf(MONSTERS), seen)
  }

  /** Whether a reward of this day calls, or of any day when none is named. */
  getRewardRed(day?: number): number {
    if (!isOpen(WAR)) return 0
    const red = stored<boolean>(REWARDS)
    return (day === undefined ? red.includes(true) : red[day]) ? 1 : 0
  }

  /** The player looks at a day: what has to be paid for stops calling. */
  setRewardRed(day: number): void {
    const red = stored<boolean>(REWARDS)
    const step = configReversion_war_reward.getDataByKey(stored<number>(STEPS)[day] ?? 0)
    if (!isOpen(WAR) || !red[day] || !step || isFree(step.get_way)) return
    red[day] = false
    StorageUtil.set(keyOf(REWARDS), red)
  }

  // What the server tells

  updateInfo(message: Messages["act.act_reverse_war_info_s2c"]): void {
    this.#info = {
      chapter_list: mapOf(message.chapter_list),
      monster_list: mapOf(message.monster_list),
      equip_list: mapOf(message.equip_list),
      day_rewards: mapOf(message.day_rewards),
      star_list: mapOf(message.star_list),
      reward_time: message.reward_time,
    }
    this.#checkRewardRed()
    this.#emit()
  }

  updateChapter({ update_info, update_star }: Messages["act.act_reverse_war_chapter_pass_s2c"]): void {
    const { chapter_list, star_list } = this.#info
    if (update_info) chapter_list.set(update_info.k, Math.max(update_info.v, chapter_list.get(update_info.k) ?? 0))
    if (update_star) star_list.set(update_star.k, update_star.v)
    this.#checkRewardRed()
    this.#emit()
  }

  updateMonster(monster?: KV | null): void {
    if (monster) this.#info.monster_list.set(monster.k, monster.v)
    this.#emit()
  }

  updateEquip(list: readonly KV[]): void {
    this.#info.equip_list = mapOf(list)
    this.#emit()
  }

  updateReward(step?: KV | null): void {
    if (step) this.#info.day_rewards.set(step.k, step.v)
    this.#checkRewardRed()
    this.#emit()
  }

  updateTimeReward(time: number): void {
    this.#info.reward_time = time
    this.#emit()
  }

  activityChange(changed?: ActivityInfo): void {
    if (changed && changed.type !== WAR) return
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(WAR) ?? {}
    if (state === ActivityState.Open) ISN("ActivityReverseControl").send_24_110()
  }

  #checkRewardRed(): void {
    if (!isOpen(WAR)) return
    const { steps, red } = rewardMarks(
      configReversion_war_reward.getDatas() ?? [],
      day => this.starsOf(day),
      id => this.isClaimed(id),
      { steps: stored<number>(STEPS), red: stored<boolean>(REWARDS) },
    )
    StorageUtil.set(keyOf(STEPS), steps)
    StorageUtil.set(keyOf(REWARDS), red)
  }

  /** Beasts that have come without a price. */
  #guests(): Beast[] {
    return (configReversion_war_chess.getDatas() ?? []).filter(({ id, spend }) => !spend.length && this.isOwned(id))
  }

  #emit(): void {
    normalEvent.emit(ActivityReverseEvent.OnActivityReverseUpdate)
  }
}

const places = Array.from({ length: PLACES }, (_, i) => i + 1)

/** What the device remembers in lists by day, anew for each edition of the event. */
const REWARDS = "ActivityReverseRewardRedList"
const STEPS = "ActivityReverseRewardRedInfo"
const MONSTERS = "ActivityReverseMonsterRed"

function keyOf(name: string): string {
  return `${ISN("ActivityDataCache").GetActivityInfo(WAR)?.round ?? 0}${name}${ISN("RoleDataCache").GetRoleId()}`
}

function stored<T>(name: string): (T | null)[] {
  const list = StorageUtil.get(keyOf(name))
  return Array.isArray(list) ? list : []
}

function mapOf(pairs: readonly KV[]): Map<number, number> {
  return new Map(pairs.map(({ k, v }) => [k, v]))
}
