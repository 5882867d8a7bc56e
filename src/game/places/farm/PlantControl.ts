/*
 * Connects the farm screens with the server. The `req` methods send a message and return without
 * waiting; replies arrive at the listeners that the constructor adds. Handlers first bring
 * `PlantDataCache` up to date where the reply changes it, then mostly emit a `PlantEventDefine`
 * event, so views can read the new state from the cache. Fights and replays also pass through
 * `FightControl`, and between a request and its reply the controller remembers the field of the
 * fight and the source of the replay.
 */
import type { FarmLand, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import { ChapterType, RecordSource } from "../../../battle/enums"
import { HelpUpdate, TheftState } from "../../../config/contract/farm"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { showError } from "../../../ui/text/showError"
import { tip } from "../../../ui/text/tip"
import type { Opening } from "../../../ui/view/enterViews"
import { type OtherFarmInfo, PlantEventDefine } from "./PlantDefine"

declare global {
  interface Singletons {
    PlantControl: PlantControl
  }
}

const { Farm } = ChapterType

/** Sends requests about farms, and handles the replies. */
export class PlantControl {
  readonly #data = ISN("PlantDataCache")
  readonly #fights = ISN("FightControl")
  /** Where the last replay was requested. After a replay from the chat no views reopen. */
  #replaySource = RecordSource.default

  /**
   * Handlers that are private methods are passed together with `this`, since they use private
   * fields and would fail without their instance. The arrow functions keep it by themselves.
   */
  constructor() {
    netManager.addEventListener("home.home_farm_info_s2c", farm => this.#data.onHomeFarmInfoBack(farm))
    netManager.addEventListener("home.home_farm_plant_s2c", this.#onPlanted, this)
    // Fertilizing and picking share `#onLand`, because both replies are handled by their `code`,
    // `role_id` and `new_land` alone.
    netManager.addEventListener("home.home_farm_fertilize_s2c", this.#onLand, this)
    netManager.addEventListener("home.home_farm_pick_s2c", this.#onLand, this)
    netManager.addEventListener("home.home_farm_harvest_s2c", this.#onHarvest, this)
    netManager.addEventListener("home.home_farm_building_lev_up_s2c", this.#onBuilding, this)
    // Log pages are not cached. A page reaches only those who listen at the moment it arrives, and
    // the same holds for the battle reports below.
    netManager.addEventListener("home.home_farm_log_list_s2c", page =>
      normalEvent.emit(PlantEventDefine.FARM_LOG_DETAIL, page),
    )
    netManager.addEventListener("home.home_farm_battle_report_list_s2c", page =>
      normalEvent.emit(PlantEventDefine.FARM_LOG_BATTLE, page),
    )
    netManager.addEventListener("home.home_farm_battle_begin_s2c", this.#onFight, this)
    netManager.addEventListener("home.home_farm_battle_begin_fail_s2c", this.#onFightRefused, this)
    netManager.addEventListener("home.home_farm_battle_result_s2c", this.#onFightResult, this)
    netManager.addEventListener("home.home_farm_play_video_s2c", this.#onReplay, this)
    // The full list replaces both the search results and the earlier thieves. The refresh reply
    // below carries only search results, so it leaves `stealEnemyList` as it was.
    netManager.addEventListener("home.home_farm_search_list_s2c", ({ search_list, enemy_list, cd }) => {
      update(this.#data, {
        stealSearchList: search_list,
        stealEnemyList: enemy_list,
        stealSearchRefreshTime: cd,
      })
      normalEvent.emit(PlantEventDefine.FARM_STEAL_SEARCH_LIST)
    })
    netManager.addEventListener("home.home_farm_search_refresh_s2c", ({ search_list, cd }) => {
      update(this.#data, { stealSearchList: search_list, stealSearchRefreshTime: cd })
      normalEvent.emit(PlantEventDefine.FARM_STEAL_REFRESH_LIST)
    })
    netManager.addEventListener("home.home_farm_update_self_stolen_s2c", this.#onTheft, this)
    netManager.addEventListener("home.home_farm_robber_share_update_s2c", this.#onHelpRequests, this)
    // The received requests are dropped only when the server has confirmed, not when the player
    // asks for it.
    netManager.addEventListener("home.home_farm_robber_share_ignore_s2c", () => {
      this.#data.helpList.clear()
      normalEvent.emit(PlantEventDefine.FARM_HELP_LIST)
    })
  }

  /**
   * Requests a farm, by default the player's own. Other farms can be requested once a second; returns false if nothing
   * was sent.
   */
  reqFarmInfo(roleId = 0): boolean {
    // The player's own id is sent as 0, which also exempts it from the limit below.
    const role_id = roleId === ISN("RoleDataCache").GetRoleId() ? 0 : roleId
    const now = TimeUtil.serverTime
    // Requests for the own farm set `lastReqTime` too. After one at 100, another player's farm is
    // refused at 100.5 and allowed at 101.
    if (role_id && now - this.#data.lastReqTime < 1) return false
    this.#data.lastReqTime = now
    netManager.send("home.home_farm_info_c2s", { role_id })
    return true
  }

  // Fields

  reqHomeFarmPlant(seed_id: number, land_id: number): void {
    netManager.send("home.home_farm_plant_c2s", { seed_id, land_id })
  }

  /** `role_id`: the farm's owner, or 0 for the player. */
  reqHomeFarmFertilize(role_id: number, land_id: number, fertilizer_id: number, num: number): void {
    netManager.send("home.home_farm_fertilize_c2s", { role_id, land_id, fertilizer_id, num })
  }

  /** Starts the harvest of an own crop (`role_id` 0), or sends a thief to another player's crop. */
  reqHomeFarmPick(role_id: number, land_id: number): void {
    netManager.send("home.home_farm_pick_c2s", { role_id, land_id })
  }

  reqHomeFarmHarvest(land_id: number): void {
    netManager.send("home.home_farm_harvest_c2s", { land_id })
  }

  /**
   * Compares the stored field with the new one before storing it. The sowing event is emitted only
   * if the field was known and had no crop state, and the reply brings one. After `#store` that
   * difference could no longer be seen.
   */
  #onPlanted({ code, new_land }: Messages["home.home_farm_plant_s2c"]): void {
    showError(code)
    if (new_land) {
      const before = this.#data.landIdToInfo.get(new_land.id)
      if (before && !before.crop?.state && new_land.crop?.state)
        normalEvent.emit(PlantEventDefine.FARM_SEED_PLANT_ACTION, new_land.id)
    }
    this.#store(new_land)
    // Also emitted when the reply contains no field, so listeners must accept an empty `new_land`.
    normalEvent.emit(PlantEventDefine.ROLE_LAND_INFO_UPDATE, ISN("RoleDataCache").GetRoleId(), new_land)
  }

  /** Handles a changed field: the reply to a request, or an update from the server. */
  #onLand({ code, role_id, new_land }: Messages["home.home_farm_pick_s2c"]): void {
    showError(code)
    // The cache is keyed by field id alone, so storing a field of another farm would overwrite the
    // player's field with the same id. Such fields are only passed on in the event.
    if (role_id === ISN("RoleDataCache").GetRoleId()) this.#store(new_land)
    normalEvent.emit(PlantEventDefine.ROLE_LAND_INFO_UPDATE, role_id, new_land)
  }

  #onHarvest({ code, new_land, level, exp, reward_list }: Messages["home.home_farm_harvest_s2c"]): void {
    showError(code)
    // Must be worked out before the update below, which overwrites the old level: 5 against a
    // stored 4 is a level-up, while a missing level gives false.
    const isLevelUp = level > this.#data.farmLevel
    // Refusals may leave out the level.
    if (level) update(this.#data, { farmLevel: level, farmExp: exp })
    // Without a field there is nothing to show as harvested, but a level in the reply has been
    // stored by now.
    if (!new_land) return
    this.#store(new_land)
    normalEvent.emit(PlantEventDefine.FARM_LAND_HARVEST_FINISH, new_land.id, reward_list, isLevelUp)
  }

  /**
   * Replaces the whole entry of a field and ignores a missing one, so handlers can pass on a
   * reply's field unchecked.
   */
  #store(land: FarmLand | null | undefined): void {
    if (land) this.#data.landIdToInfo.set(land.id, land)
  }

  // Buildings

  reqHomeFarmBuildingLevUp(cfg_id: number): void {
    netManager.send("home.home_farm_building_lev_up_c2s", { cfg_id })
  }

  #onBuilding({ building }: Messages["home.home_farm_building_lev_up_s2c"]): void {
    const { cfg_id, level, end_time } = building
    // The old state is read before it is replaced, because both the sound and the finish event
    // depend on the difference. An end time that appears where there was none means that an
    // upgrade has begun. An unknown building counts as level 0, so its arrival at level 1 is
    // reported as finished.
    const before = this.#data.buildingIdToinfo.get(cfg_id)
    if (!before?.end_time && end_time) audioMgr.playSound("zhuangyuan_jianzhushengji")
    this.#data.buildingIdToinfo.set(cfg_id, building)
    normalEvent.emit(PlantEventDefine.FARM_BUILDING_UPDATE, cfg_id)
    if (level > (before?.level ?? 0)) normalEvent.emit(PlantEventDefine.FARM_BUILDING_UPGRADE_FINISH, cfg_id)
  }

  // Logs

  reqDetailLogList(page = 1): void {
    netManager.send("home.home_farm_log_list_c2s", { page })
  }

  reqBattleLogList(page = 1): void {
    netManager.send("home.home_farm_battle_report_list_c2s", { page })
  }

  // Thefts

  reqStealList(): void {
    netManager.send("home.home_farm_search_list_c2s", {})
  }

  reqUpdateStealList(): void {
    netManager.send("home.home_farm_search_refresh_c2s", {})
  }

  #onTheft({ type, self_stolen }: Messages["home.home_farm_update_self_stolen_s2c"]): void {
    // Thefts are matched by id. A theft that has begun is appended; any other type removes it. A
    // new array is assigned each time, so a list taken earlier doesn't change.
    const others = this.#data.stolenList.filter(({ id }) => id !== self_stolen.id)
    this.#data.stolenList = type === TheftState.Begun ? [...this.#data.stolenList, self_stolen] : others
    tip(
      type === TheftState.Begun
        ? Texts.YourThiefIsOnTheWay
        : type === TheftState.Succeeded
          ? Texts.ThiefBackWithLoot
          : Texts.YourThiefWasCaught,
    )
    normalEvent.emit(PlantEventDefine.FARM_STOLEN_INFO_UPDATE, type, self_stolen)
  }

  // Help requests

  /** Asks a friend for help against a thief. */
  req_home_farm_robber_share_c2s(target_id: number, land_id: number, robber_id: number, crop_id: number): void {
    netManager.send("home.home_farm_robber_share_c2s", { target_id, land_id, robber_id, crop_id })
  }

  req_home_farm_robber_share_update_c2s(): void {
    netManager.send("home.home_farm_robber_share_update_c2s", {})
  }

  /** Removes all received help requests. */
  req_home_farm_robber_share_ignore_c2s(): void {
    netManager.send("home.home_farm_robber_share_ignore_c2s", {})
  }

  /**
   * The map is changed in place. `Replace` clears it first, so an empty reply of that type leaves
   * no requests. `Add` overwrites a request with the same crop id, and `Remove` ignores unknown
   * ids.
   */
  #onHelpRequests({ type, robber_share }: Messages["home.home_farm_robber_share_update_s2c"]): void {
    const { helpList } = this.#data
    if (type === HelpUpdate.Replace) helpList.clear()
    for (const request of robber_share)
      if (type === HelpUpdate.Remove) helpList.delete(request.crop_id)
      else if (type === HelpUpdate.Replace || type === HelpUpdate.Add) helpList.set(request.crop_id, request)
    normalEvent.emit(PlantEventDefine.FARM_HELP_LIST)
  }

  // Fights with thieves

  /** Starts a fight against a thief. `farm` reopens after the fight; undefined for the player's own farm. */
  reqHomeFarmBattleBegin(crop_id: number, robber_id: number, farm: OtherFarmInfo | undefined, land: number): void {
    // Sending is handed over as a callback, so `FightControl` decides whether the request goes
    // out. The field is remembered only if it accepts, so a rejected request doesn't replace the
    // field of a running fight.
    const send = () => netManager.send("home.home_farm_battle_begin_c2s", { crop_id, robber_id })
    if (this.#fights.request(Farm, send, [["PlantMainView", farm, true]])) this.#data.curFightLandId = land
  }

  reqHomeFarmBattleResult(vid: number, win_role_id: number): void {
    netManager.send("home.home_farm_battle_result_c2s", { vid, win_role_id })
  }

  #onFight(reply: Messages["home.home_farm_battle_begin_s2c"]): void {
    // The callback reports the winner under the `vid` of this reply. The event follows only if
    // `decide` returns true.
    const isFought = this.#fights.decide(Farm, reply, ({ winner }) => this.reqHomeFarmBattleResult(reply.vid, winner))
    if (isFought) normalEvent.emit(PlantEventDefine.FARM_DEFEND_INFO_BACK, reply)
  }

  #onFightRefused({ code }: Messages["home.home_farm_battle_begin_fail_s2c"]): void {
    // A reply without an error code changes nothing.
    if (!code) return
    showError(code)
    // The field is forgotten only while the current load type is `Farm`, so a refusal that arrives
    // during another kind of fight leaves it alone.
    if (chapterDataCache.currentLoadType === Farm) this.#data.curFightLandId = undefined
    this.#fights.refuse(Farm)
    normalEvent.emit(PlantEventDefine.FARM_BATTLE_REQ_FAIL)
  }

  #onFightResult(reply: Messages["home.home_farm_battle_result_s2c"]): void {
    this.#fights.setResult(reply)
    // Every result is passed to `FightControl`, but only a win with a remembered field continues.
    // The id then moves to `waitShowDeafeatThiefLand`, so the same fight can't mark a defeat
    // twice.
    if (reply.is_win !== 1 || !this.#data.curFightLandId) return
    this.#data.waitShowDeafeatThiefLand = this.#data.curFightLandId
    this.#data.curFightLandId = undefined
  }

  /**
   * Requests the replay of a fight. Afterwards `farm` reopens with its log. The player's own id stands for the own farm.
   * Without `farm`, nothing reopens.
   */
  reqBattleRecordInfo(vid: number, farm?: OtherFarmInfo | number): void {
    const send = () => netManager.send("home.home_farm_play_video_c2s", { vid })
    // The farm screen comes before its log in the list. Since `farm` is tested for truth, 0 means
    // no farm here, unlike in the field requests.
    const reopen: Opening[] = farm
      ? [
          ["PlantMainView", farm, true],
          ["PlantLogView", 1, farm],
        ]
      : []
    // Set before the request, because the message carries only `vid` and `#onReplay` needs the
    // source when the reply arrives.
    this.#replaySource = farm ? RecordSource.default : RecordSource.chatShare
    this.#fights.requestReplay(Farm, send, reopen)
  }

  #onReplay(reply: Messages["home.home_farm_play_video_s2c"]): void {
    // A source in the reply takes precedence; the remembered one fills in only if it is missing or
    // 0.
    this.#fights.replay(Farm, { ...reply, source: reply.source || this.#replaySource })
  }
}
