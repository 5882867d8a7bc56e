import type { KV, Messages } from "../../../../build/generated/messages"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { MONSTER_OWNED } from "../../../config/contract/eventGames"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { heroKey } from "../../shared/heroKey"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import { DailyDot } from "../common/DailyDot"
import { eventDay } from "../common/eventDay"
import { isOpen } from "../common/gate"
import { supplyRed } from "../common/reds"
import { ActivityEventDefine, type ActivityInfo } from "../framework/ActivityDefine"
import { monsterOrder } from "./monsterOrder"
import { ActivityReverseEvent, type Monster, PLACES } from "./ReverseDefine"
import { nextStars, rewardMarks } from "./rewardMarks"

declare global {
  interface Singletons {
    ActivityReverseDataCache: ActivityReverseDataCache
  }
}

/** The last received state. Missing entries count as 0. */
interface ReverseWarInfo {
  /** The best stars, by chapter. */
  chapter_list: Map<number, number>
  /** 1 for unlocked monsters, by id. */
  monster_list: Map<number, number>
  /** The line-up: monsters by place. */
  equip_list: Map<number, number>
  /** Not 0 for claimed star rewards, by id. */
  day_rewards: Map<number, number>
  /** Stars by day of the event. */
  star_list: Map<number, number>
  /** When the next supply can be claimed, in server seconds. -1 until the server has sent it. */
  reward_time: number
}

const EVENT = ActivityType.Reverse

/** State and red dots of the reverse war, a tower defence in which the player sends the monsters. */
export class ActivityReverseDataCache {
  #info: ReverseWarInfo = {
    chapter_list: new Map(),
    monster_list: new Map(),
    equip_list: new Map(),
    day_rewards: new Map(),
    star_list: new Map(),
    reward_time: -1,
  }
  /** Places with a pending request. */
  readonly pending = new PendingSlots()
  readonly #shop = new DailyDot(EVENT, "ActivityReverseGiftRed", "device")
  readonly #dungeon = new DailyDot(EVENT, "ActivityReverseDungeonRed", "device")

  constructor() {
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.activityChange())
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, this.activityChange, this)
  }

  getInfo(): Readonly<ReverseWarInfo> {
    return this.#info
  }

  /** The day of the event, from 1. 0 without an event. */
  getOpenDay(): number {
    return eventDay(EVENT)
  }

  // Monsters and the line-up

  isOwned(monster: number): boolean {
    return this.#info.monster_list.get(monster) === MONSTER_OWNED
  }

  /** Returns all monsters in display order. */
  getMonsterList(): Monster[] {
    return monsterOrder(configReversion_war_chess.rows, id => this.isOwned(id), this.getOpenDay())
  }

  /** Returns a monster's place in the line-up. */
  monsterEquipPos(monster: number): number | undefined {
    return places.find(place => this.#info.equip_list.get(place) === monster)
  }

  /** Returns the first free place that isn't reserved for another monster. */
  getEmptyPos(monster: number): number | undefined {
    const free = places.filter(place => !this.#info.equip_list.get(place))
    return this.pending.find(monster, free)
  }

  // Star rewards

  starsOf(day: number): number {
    return this.#info.star_list.get(day) ?? 0
  }

  isClaimed(reward: number): boolean {
    return !!this.#info.day_rewards.get(reward)
  }

  /** Returns the stars that a day's next reward needs. */
  getRewardSche(day: number): number {
    const rows = configReversion_war_reward.rows
    return nextStars(
      rows.filter(row => row.day === day),
      id => this.isClaimed(id),
    )
  }

  // Red dots

  getSupplyRed(): number {
    return supplyRed(EVENT, this.#info.reward_time)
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

  /** 1 if the player owns free monsters that the list of monsters hasn't shown yet. */
  getMonsterRed(): number {
    if (!isOpen(EVENT)) return 0
    const seen = stored<boolean>(SEEN_MONSTERS)
    return this.#freeMonsters().some(({ unlock_day }) => !seen[unlock_day]) ? 1 : 0
  }

  /** Marks all owned free monsters as seen. */
  setMonsterRed(): void {
    if (!isOpen(EVENT)) return
    const seen: boolean[] = []
    for (const { unlock_day } of this.#freeMonsters()) seen[unlock_day] = true
    StorageUtil.set(keyOf(SEEN_MONSTERS), seen)
  }

  /** 1 if a reward of the day has a red dot. Without `day`, of any day. */
  getRewardRed(day?: number): number {
    if (!isOpen(EVENT)) return 0
    const red = stored<boolean>(REWARD_MARKS)
    return (day === undefined ? red.includes(true) : red[day]) ? 1 : 0
  }

  /** Marks a day's reward as seen. Free rewards keep their red dot until they are claimed. */
  setRewardRed(day: number): void {
    const red = stored<boolean>(REWARD_MARKS)
    const reward = configReversion_war_reward.getDataByKey(stored<number>(MARKED_REWARDS)[day] ?? 0)
    if (!isOpen(EVENT) || !red[day] || !reward?.get_way.length) return
    red[day] = false
    StorageUtil.set(keyOf(REWARD_MARKS), red)
  }

  // Replies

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

  updateReward(reward?: KV | null): void {
    if (reward) this.#info.day_rewards.set(reward.k, reward.v)
    this.#checkRewardRed()
    this.#emit()
  }

  updateTimeReward(time: number): void {
    this.#info.reward_time = time
    this.#emit()
  }

  activityChange(changed?: ActivityInfo): void {
    if (changed && changed.type !== EVENT) return
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(EVENT) ?? {}
    if (state === ActivityState.Open) ISN("ActivityReverseControl").send_24_110()
  }

  /** Updates the stored red dots of the star rewards. */
  #checkRewardRed(): void {
    if (!isOpen(EVENT)) return
    const { rewards, red } = rewardMarks(
      configReversion_war_reward.rows,
      day => this.starsOf(day),
      id => this.isClaimed(id),
      { rewards: stored<number>(MARKED_REWARDS), red: stored<boolean>(REWARD_MARKS) },
    )
    StorageUtil.set(keyOf(MARKED_REWARDS), rewards)
    StorageUtil.set(keyOf(REWARD_MARKS), red)
  }

  /** Owned monsters that have no price. */
  #freeMonsters(): Monster[] {
    return configReversion_war_chess.rows.filter(({ id, spend }) => !spend.length && this.isOwned(id))
  }

  #emit(): void {
    normalEvent.emit(ActivityReverseEvent.OnActivityReverseUpdate)
  }
}

const places = Array.from({ length: PLACES }, (_, i) => i + 1)

/** Storage keys of lists by day. Each round of the event has its own lists. */
const REWARD_MARKS = "ActivityReverseRewardRedList"
const MARKED_REWARDS = "ActivityReverseRewardRedInfo"
const SEEN_MONSTERS = "ActivityReverseMonsterRed"

function keyOf(name: string): string {
  return heroKey(`${ISN("ActivityDataCache").GetActivityInfo(EVENT)?.round ?? 0}${name}`)
}

function stored<T>(name: string): (T | null)[] {
  const list = StorageUtil.get(keyOf(name))
  return Array.isArray(list) ? list : []
}

function mapOf(pairs: readonly KV[]): Map<number, number> {
  return new Map(pairs.map(({ k, v }) => [k, v]))
}
