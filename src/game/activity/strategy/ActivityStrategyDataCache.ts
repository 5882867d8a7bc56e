/*
 * Holds what the server last sent about the strategy event and answers the views' questions about
 * it. Messages come in through the update methods, which store the new state before they emit an
 * event, so listeners can read it from here at once. Attributes of type 1 are the exception: they
 * pass through without being stored. When the activity changes, the cache requests its state again
 * or resets the milestones. Red dots are worked out when asked for, from this state and from the
 * daily dots.
 */
import type {
  AttrObject,
  KV,
  Messages,
  StrategyEquip,
  StrategyPet,
  StrategySkill,
} from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import type { AttribDefine } from "../../../config/contract/attributes"
import { BonusTarget } from "../../../config/contract/character"
import type { FigurePart } from "../../../config/contract/equipment"
import { LOCKED } from "../../../config/contract/eventGames"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { tip } from "../../../ui/text/tip"
import { withBonuses } from "../../shared/attributes/withBonuses"
import { DailyDot } from "../common/DailyDot"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { supplyRed } from "../common/reds"
import { ActivityEventDefine, type ActivityInfo } from "../framework/ActivityDefine"
import { clearedChapters } from "./chapters"
import { Milestones } from "./Milestones"
import { ActivityStrategyEvent } from "./StrategyDefine"

declare global {
  interface Singletons {
    ActivityStrategyDataCache: ActivityStrategyDataCache
  }
}

type Attributes = Map<number, number>

const EVENT = ActivityType.Strategy
/** The pet id of bonuses that apply to all pets. */
const ALL_PETS = 0

/** Keeps the received state of the event character, and counts the event's red dots. */
export class ActivityStrategyDataCache {
  level = 0
  /** 0 until the server has sent it. */
  job = 0
  /**
   * Replaced as a whole on each update and not changed in place, so a list taken earlier keeps its
   * old pieces.
   */
  equipList: readonly StrategyEquip[] = []
  /**
   * Keyed by skill id. It also holds skills that are in no slot, so use `getSkillByPos` to find
   * the one in a slot.
   */
  readonly skillIdToInfo = new Map<number, StrategySkill>()
  readonly petIdToInfo = new Map<number, StrategyPet>()
  /**
   * The attributes for fights, by attribute id. Those of the detail view are not kept here.
   */
  readonly attrIdToValue: Attributes = new Map()
  /**
   * Bonuses by pet id, then by attribute id. The key `ALL_PETS` holds the shared ones.
   */
  readonly petCfgIdToAttr = new Map<number, Attributes>()
  readonly skillIdToAttr = new Map<number, Attributes>()
  /** The id of the next milestone to claim. */
  battle_pass_id = 0
  /** The chapter whose `extra_supply` is added to the next supply. 0: none. */
  hour_reward_id = 0
  /** When the next supply can be claimed, in server seconds. */
  hour_reward_next_time = 0

  /**
   * Takes a function instead of the number, because `battle_pass_id` changes with later messages.
   */
  readonly #milestones = new Milestones(() => this.battle_pass_id)
  readonly #shop = new DailyDot(EVENT, "ActivityStrategyShopRed", "server")
  readonly #dungeon = new DailyDot(EVENT, "ActivityStrategyDungeonRed", "server")

  constructor() {
    announceDaily("ActivityStrategyPopView", EVENT, "server", [LoginEventDefine.LOGIN_SUCCESS])
    // Drops the event's arguments, so an update of the list refreshes the state whatever it
    // contained. The listener below passes the changed activity on and can skip others.
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.activityChange())
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, this.activityChange, this)
  }

  // Equipment

  getEquipByLocation(location: FigurePart): StrategyEquip | undefined {
    return this.equipList.find(piece => piece.location === location)
  }

  /**
   * Returns 0 for an empty location.
   */
  getShowEquipCfgIdByLocation(location: FigurePart): number {
    return this.getEquipByLocation(location)?.config_id ?? 0
  }

  getEquipWearCountBySuitId(suitId: number): number {
    // A piece whose location is 0 does not count, nor does one without a config row.
    return this.equipList.filter(
      ({ location, config_id }) => location && configEquipment.getDataByKey(config_id)?.suitId === suitId,
    ).length
  }

  /**
   * Finds the price of one rebuild, which depends on the chapters cleared so far. The highest cost
   * among the reached rows applies, so the order of the rows does not matter: if rows with costs 5
   * and 8 are reached, the price is 8.
   */
  getCurEquipRebuildCostNum(): number {
    const reached = configStrategy_activity_level.rows.filter(
      ({ chapter_progress }) => chapter_progress <= clearedChapters(),
    )
    // The 0 covers the case that no row is reached, where `Math.max` without arguments would give
    // -Infinity.
    return Math.max(0, ...reached.map(({ refresh_cost }) => refresh_cost))
  }

  // Skills and pets

  getSkillInfoBySkillId(skill: number): StrategySkill | undefined {
    return this.skillIdToInfo.get(skill)
  }

  getPetInfoByPetId(pet: number): StrategyPet | undefined {
    return this.petIdToInfo.get(pet)
  }

  getSkillByPos(place: number): StrategySkill | undefined {
    // Searches by value because the map is keyed by skill id. If several skills had the same
    // `pos_id`, the first one in the map would win.
    return [...this.skillIdToInfo.values()].find(({ pos_id }) => pos_id === place)
  }

  getPetByPos(place: number): StrategyPet | undefined {
    return [...this.petIdToInfo.values()].find(({ pos }) => pos === place)
  }

  getSortAllSkillList(): number[] {
    // Spreading the keys makes a new array, so the sort leaves the map's own order alone.
    return byQuality([...this.skillIdToInfo.keys()], id => configSkill.getDataByKey(id)?.quality)
  }

  getSortAllPetList(unlockedOnly = false): number[] {
    // By default every pet passes. With `unlockedOnly`, those whose `pos` is `LOCKED` drop out.
    const pets = [...this.petIdToInfo.values()].filter(({ pos }) => !unlockedOnly || pos !== LOCKED)
    return byQuality(
      pets.map(({ pet_id }) => pet_id),
      id => configPet.getDataByKey(id)?.quality,
    )
  }

  // Attributes

  getRoleAttrById(attribute: number): number {
    return this.attrIdToValue.get(attribute) ?? 0
  }

  /** Adds the bonuses of a pet and of all pets to a base value, then applies the percentages. */
  getPetFactAttrValue(base: number, pet: number, attribute: AttribDefine): number {
    const [own, shared] = [pet, ALL_PETS].map(id => this.petCfgIdToAttr.get(id))
    // Adds both bonuses for each attribute id that `withBonuses` asks about, and a missing one
    // counts as 0. With 30 for this pet and 20 for all pets, it gets 50.
    return withBonuses(base, attribute, id => (own?.get(id) ?? 0) + (shared?.get(id) ?? 0))
  }

  // Red dots

  /** 1 if the character can change its job. */
  GetJobRed(): number {
    // `change_times` of the current job serves as the index into the list of required levels: a
    // job with 1 is checked against entry 1. A job without a config row, or one past the end of
    // the list, has no required level and gives no dot.
    const times = configJobs.getDataByKey(this.job)?.change_times
    const needed = times === undefined ? undefined : ConfigGlobal.transfer_job_level[times]
    return isOpen(EVENT) && needed !== undefined && this.level >= needed ? 1 : 0
  }

  GetDungeonRed(): number {
    return this.#dungeon.red
  }

  /**
   * Marks today's dungeon dot as looked at. The dungeon view calls this when it closes.
   */
  setDungeonRed(): void {
    this.#dungeon.look()
  }

  GetShopRed(): number {
    return this.#shop.red
  }

  setShopRed(): void {
    this.#shop.look()
  }

  GetTimeRewardRed(): number {
    // Depends on the time as well as on the state, so the result can change without a message.
    return supplyRed(EVENT, this.hour_reward_next_time)
  }

  /** 1 if a milestone has a red dot, else 0. Without an id, checks the next milestone to claim. */
  GetMillionStoneRed(milestone?: number): number {
    return this.#milestones.redOf(milestone)
  }

  GetMillionStoneUnLock(milestone: number): boolean {
    return this.#milestones.isReached(milestone)
  }

  SetMillionStoneShowRedData(): void {
    this.#milestones.markSeen()
  }

  // Received state

  updateInfo({ level, job, equip_list, skill_list, pet_list }: Messages["act.act_strategy_tab_info_s2c"]): void {
    // Copies the fields by name. The server's `equip_list` is stored as `equipList`, so it has to
    // be renamed here.
    Object.assign(this, { level, job, equipList: equip_list })
    // This message replaces both collections, so old entries must go first. `updateSkills` and
    // `updatePets` merge into them instead.
    this.skillIdToInfo.clear()
    this.petIdToInfo.clear()
    for (const skill of skill_list) this.skillIdToInfo.set(skill.skill_id, skill)
    for (const pet of pet_list) this.petIdToInfo.set(pet.pet_id, pet)
    normalEvent.emit(ActivityStrategyEvent.OnStrategyInfoBack)
  }

  updateLevel(level: number): void {
    this.level = level
    normalEvent.emit(ActivityStrategyEvent.OnStrategyLevelUpdate)
  }

  updateJob(job: number): void {
    this.job = job
    normalEvent.emit(ActivityStrategyEvent.OnStrategyJobUpdate)
  }

  updateEquips(list: readonly StrategyEquip[]): void {
    // An empty list leaves the equipment as it is and emits nothing.
    if (!list.length) return
    this.equipList = list
    normalEvent.emit(ActivityStrategyEvent.OnStrategyEquipListUpdate)
  }

  /**
   * Puts rebuilt pieces in place of the old ones at the same location. The list's length and order
   * stay the same.
   */
  updateRebuilt(list: readonly StrategyEquip[]): void {
    if (!list.length) return
    // The empty array makes `flatMap` skip pieces that were not rebuilt. A received piece for a
    // location that the character has nothing in is ignored: with pieces at 1 and 2, a list for 2
    // and 3 changes just 2.
    const changed = this.equipList.flatMap(old => list.find(({ location }) => location === old.location) ?? [])
    this.equipList = this.equipList.map(old => changed.find(({ location }) => location === old.location) ?? old)
    // Comes after the assignment above, so that listeners find the new pieces.
    for (const { location } of changed) normalEvent.emit(ActivityStrategyEvent.OnStrategyEquipUpdate, location)
    if (changed.length) tip(Texts.ThePieceHasBeenRebuilt)
    normalEvent.emit(ActivityStrategyEvent.OnStrategyEquipListUpdate)
  }

  updateSkills(list: readonly StrategySkill[]): void {
    for (const skill of list) this.skillIdToInfo.set(skill.skill_id, skill)
    // A second loop, so that the whole list is stored before the first listener runs.
    for (const { skill_id } of list) normalEvent.emit(ActivityStrategyEvent.OnStrategySkillUpdate, skill_id)
    if (list.length) normalEvent.emit(ActivityStrategyEvent.OnStrategySkillListUpdate)
  }

  updatePets(list: readonly StrategyPet[]): void {
    for (const pet of list) this.petIdToInfo.set(pet.pet_id, pet)
    // Separate from the storing loop for the same reason as in `updateSkills`.
    for (const { pet_id } of list) normalEvent.emit(ActivityStrategyEvent.OnStrategyPetUpdate, pet_id)
    if (list.length) normalEvent.emit(ActivityStrategyEvent.OnStrategyPetListUpdate)
  }

  /** Type 0 updates the attributes for fights. Type 1 is only passed on to the detail view. */
  updateAttributes({ type, list, attr_obj }: Messages["act.act_strategy_total_sp_info_s2c"]): void {
    if (type === 1) normalEvent.emit(ActivityStrategyEvent.OnStrategySpInfoBack, list)
    else if (type === 0) {
      // Merges by id: an attribute that is not in the list keeps its old value.
      for (const { k, v } of list) this.attrIdToValue.set(k, v)
      normalEvent.emit(ActivityStrategyEvent.OnStrategyAttrListUpdate)
    }
    // Runs for either type, since the bonuses of pets and skills come in their own field.
    for (const object of attr_obj) this.#updateBonus(object)
  }

  updateProgress({ battle_pass_id, hour_reward_id, next_time }: Messages["act.act_strategy_dungeon_info_s2c"]): void {
    // `next_time` gets a longer name in this class, so it cannot be copied by its own name.
    Object.assign(this, { battle_pass_id, hour_reward_id, hour_reward_next_time: next_time })
    normalEvent.emit(ActivityStrategyEvent.OnStrategyInfoUpdate)
  }

  updateMilestone(next: number): void {
    this.battle_pass_id = next
    normalEvent.emit(ActivityStrategyEvent.OnStrategyBattlePassUpdate)
  }

  updateSupply({ hour_reward_id, next_time }: Messages["act.act_strategy_hour_reward_claim_s2c"]): void {
    Object.assign(this, { hour_reward_id, hour_reward_next_time: next_time })
    normalEvent.emit(ActivityStrategyEvent.OnStrategyHoureRewardUpdate)
  }

  /**
   * Refreshes the state when the event may have opened, changed or ended. Called without an
   * argument, it does not filter by activity.
   */
  activityChange(changed?: ActivityInfo): void {
    if (changed && changed.type !== EVENT) return
    // An activity that is not known counts as `Null`, the same as one that is over.
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(EVENT) ?? {}
    // During the preview nothing is requested and nothing is reset.
    if (state === ActivityState.Preview) return
    if (state === ActivityState.Null) this.#milestones.reset()
    else {
      // The state comes in two replies: one for the character, one for chapters, milestones and
      // supplies.
      ISN("ActivityStrategyControl").reqActStrategyTabInfo()
      ISN("ActivityStrategyControl").send_act_strategy_dungeon_info_c2s()
    }
  }

  #updateBonus({ type, id, attr_list }: AttrObject): void {
    // Skips empty lists and targets other than pets and skills, so no empty map is created and no
    // event is emitted for them.
    if (!attr_list.length || (type !== BonusTarget.Pet && type !== BonusTarget.Skill)) return
    const bonuses = type === BonusTarget.Pet ? this.petCfgIdToAttr : this.skillIdToAttr
    // Reuses the existing map, so bonuses that this message does not mention stay.
    const bonus: Attributes = bonuses.get(id) ?? new Map()
    for (const { k, v } of attr_list as readonly KV[]) bonus.set(k, v)
    // Needed for the first bonus of an id, whose map was created just now.
    bonuses.set(id, bonus)
    const { OnStrategyPetAttrUpdate, OnStrategySkillAttrUpdate } = ActivityStrategyEvent
    normalEvent.emit(type === BonusTarget.Pet ? OnStrategyPetAttrUpdate : OnStrategySkillAttrUpdate, id)
  }
}

function byQuality(ids: number[], qualityOf: (id: number) => number | undefined): number[] {
  // Sorts from low to high quality, and by id where the quality is equal. A missing quality counts
  // as 0. Ids 12 and 7 of quality 2 and id 9 of quality 1 become 9, 7, 12. The array is sorted in
  // place, so callers pass a fresh one.
  return ids.sort((a, b) => (qualityOf(a) ?? 0) - (qualityOf(b) ?? 0) || a - b)
}
