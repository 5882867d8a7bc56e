import type { Messages, ParkTax } from "../../../../build/generated/messages"
import { update } from "../../../base/update"
import { ChapterType, RecordSource } from "../../../battle/enums"
import type { ParkingListName, ParkKind } from "../../../config/contract/parking"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { viewRequests } from "../../../core/viewRequests"
import type { Opening } from "../../../ui/view/enterViews"
import type { DuelResult } from "../../shared/fights/FightControl"
import { type Report, reportOf } from "../../shared/fights/report"
import { ParkingEventDefine } from "./ParkingDefine"

declare global {
  interface Singletons {
    ParkingControl: ParkingControl
  }
}

const { ParkPvp } = ChapterType

/** Sends and receives the messages of car parks, parked mounts and robberies. */
export class ParkingControl implements Control {
  readonly #data = ISN("ParkingDataCache")
  readonly #fights = ISN("FightControl")
  /** The id of the report that is being replayed. */
  #replayed = 0

  constructor() {
    const data = this.#data
    netManager.addEventListener("car_park.car_park_info_s2c", reply => data.setPark(reply))
    netManager.addEventListener("car_park.car_park_car_info_s2c", ({ car_list }) => data.initCarList(car_list))
    netManager.addEventListener("car_park.car_park_car_up_s2c", ({ update_car }) => data.updateCarList(update_car))
    netManager.addEventListener("car_park.car_park_parking_start_s2c", this.#onStart, this)
    netManager.addEventListener("car_park.car_park_parking_stop_s2c", this.#onStop, this)
    netManager.addEventListener("car_park.car_park_combat_s2c", reply =>
      this.#fights.decide(ParkPvp, reply, ({ winner, defenderHp }) => this.reqParkResult(winner, defenderHp)),
    )
    netManager.addEventListener("car_park.car_park_result_s2c", reply => this.#fights.setResult(reply))
    netManager.addEventListener("car_park.car_park_parking_help_s2c", () => uiMgr.close("ParkingRobView"))
    netManager.addEventListener("car_park.car_park_video_play_s2c", this.#onReplay, this)
    netManager.addEventListener("car_park.car_park_history_s2c", ({ record_list }) => {
      data.record_list = [...record_list].reverse()
      normalEvent.emit(ParkingEventDefine.PARKING_LOG_UPDATE)
    })
    netManager.addEventListener("car_park.car_park_report_s2c", ({ history_list }) => {
      data.history_list = [...history_list].reverse()
      normalEvent.emit(ParkingEventDefine.PARKING_RECORD_UPDATE)
    })
    netManager.addEventListener("car_park.car_park_look_s2c", () =>
      normalEvent.emit(ParkingEventDefine.PARKING_RECORD_READ),
    )
    netManager.addEventListener("car_park.car_park_search_s2c", this.#onSearch, this)
    netManager.addEventListener("car_park.car_park_protect_s2c", this.#onTax, this)
    netManager.addEventListener("car_park.car_park_rename_s2c", this.#onRename, this)
    netManager.addEventListener("car_park.car_park_mount_id_s2c", this.#onShowCar, this)
    netManager.addEventListener("car_park.car_park_skin_use_s2c", reply => data.mergeSkins(reply.type, reply.skin_list))
    netManager.addEventListener("car_park.car_park_skin_up_s2c", reply => data.mergeSkins(reply.type, reply.skin_list))
    netManager.addEventListener("car_park.car_park_collect_s2c", this.#onCollect, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqCarListInfo()
  }

  onReconnect(): void {
    this.reqCarListInfo()
  }

  // Car parks

  /** Requests a car park. `ceng`: the floor of a public one; 0 lets the server choose. */
  reqParkingInfo(type: ParkKind, master_id: number, ceng = 0): void {
    const body = { type, master_id, ceng }
    netManager.send("car_park.car_park_info_c2s", body)
    viewRequests.replace({ name: "car_park.car_park_info_c2s", body, json: false })
  }

  reqParkSearch(type: ParkingListName, park_name: string): void {
    netManager.send("car_park.car_park_search_c2s", { type, park_name })
  }

  /** Adds the car park of a player to the favourites (`code` 1) or removes it (0). */
  reqParkCollect(code: number, role_id: number): void {
    netManager.send("car_park.car_park_collect_c2s", { role_id, code })
  }

  reqTaxSetting(protect: ParkTax): void {
    netManager.send("car_park.car_park_protect_c2s", { protect })
  }

  reqParkRename(name: string): void {
    netManager.send("car_park.car_park_rename_c2s", { name })
  }

  /** Shows a mount on the stage of the player's car park; 0 removes it. */
  reqShowCar(mount_id: number): void {
    netManager.send("car_park.car_park_mount_id_c2s", { mount_id })
  }

  /** Unlocks or upgrades a decoration. */
  reqSkinUp(type: ParkKind, skin_id: number): void {
    netManager.send("car_park.car_park_skin_up_c2s", { type, skin_id })
  }

  /** Puts a decoration to use (`is_use` 1) or removes it (0). */
  reqParkSkinUse(type: ParkKind, skin_id: number, is_use: number): void {
    netManager.send("car_park.car_park_skin_use_c2s", { type, skin_id, is_use, pos: { x: 0, y: 0 } })
  }

  #onTax({ protect }: Messages["car_park.car_park_protect_s2c"]): void {
    this.#data.protect = protect
    uiMgr.close("ParkingTaxSettingView")
  }

  #onRename({ name }: Messages["car_park.car_park_rename_s2c"]): void {
    this.#data.name = name
    normalEvent.emit(ParkingEventDefine.PARKING_NAME_ROOT_INFO_CHANGE)
  }

  #onShowCar({ mount_id }: Messages["car_park.car_park_mount_id_s2c"]): void {
    this.#data.show_car = mount_id
    normalEvent.emit(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE)
  }

  #onSearch({ null_space, collect_space }: Messages["car_park.car_park_search_s2c"]): void {
    update(this.#data, { null_space, collect_space })
    normalEvent.emit(ParkingEventDefine.PARKING_SPACE_UPDATE)
  }

  #onCollect({ role_id, code }: Messages["car_park.car_park_collect_s2c"]): void {
    if (role_id !== this.#data.master_id) return
    this.#data.is_collect = code
    normalEvent.emit(ParkingEventDefine.PARKING_NAME_ROOT_INFO_CHANGE)
  }

  // Fights

  /** Requests a robbery. Returns false if no fight can start now. */
  reqParkCombat(type: number, master_id: number, pos: number): boolean {
    const send = () => netManager.send("car_park.car_park_combat_c2s", { type, master_id, pos })
    return this.#fights.request(ParkPvp, send, this.#viewsAfterFight)
  }

  reqParkResult(win_id: number, hp: number): void {
    netManager.send("car_park.car_park_result_c2s", { win_id, hp })
  }

  /** Sends home another player's mount that has reached the time limit. */
  reqHelpStop(car_role_id: number, pos: number): void {
    netManager.send("car_park.car_park_parking_help_c2s", { car_role_id, pos })
  }

  /** Requests a replay. `source`: where the player started it. */
  reqParkVideoPlay(vid: number, source: RecordSource): void {
    const send = () => netManager.send("car_park.car_park_video_play_c2s", { vid, source })
    const reopen = source === RecordSource.default ? this.#viewsAfterFight : []
    if (this.#fights.requestReplay(ParkPvp, send, reopen)) this.#replayed = vid
  }

  /** Starts the replay, and sets the result that is shown after it. */
  #onReplay(reply: Messages["car_park.car_park_video_play_s2c"]): void {
    if (!this.#fights.replay(ParkPvp, reply)) return
    const report = this.#data.history_list.find(({ vid }) => vid === this.#replayed)
    if (report) this.#fights.result = outcomeOf(reportOf(report))
  }

  /** The views that open again after a fight. */
  get #viewsAfterFight(): readonly Opening[] {
    const { type, master_id } = this.#data
    return [["ParkingMainView", type, master_id]]
  }

  // Logs

  reqParkHistory(): void {
    netManager.send("car_park.car_park_history_c2s", {})
  }

  reqParkReport(): void {
    netManager.send("car_park.car_park_report_c2s", {})
  }

  /** Marks log entries as read. */
  sendReadList(nid_list: number[]): void {
    netManager.send("car_park.car_park_read_c2s", { nid_list })
  }

  /** Marks fight reports as seen. */
  sendLookList(vid_list: number[]): void {
    netManager.send("car_park.car_park_look_c2s", { vid_list })
  }

  // The player's mounts

  reqCarListInfo(): void {
    netManager.send("car_park.car_park_car_info_c2s", {})
  }

  /** `is_protect`: the protection tax in percent, 0 for none. `is_replace`: 1 if the car park's owner defends it. */
  reqStartPark(
    type: ParkKind,
    master_id: number,
    mount_id: number,
    pos: number,
    is_protect: number,
    is_replace: number,
  ): void {
    const request = { type, master_id, mount_id, pos, is_protect, is_replace }
    netManager.send("car_park.car_park_parking_start_c2s", request)
  }

  /** Spends experience books on a mount. `cost_num`: the number of books. */
  reqCarLevelUp(mount_id: number, cost_num: number): void {
    netManager.send("car_park.car_park_car_up_c2s", { mount_id, cost_num })
  }

  reqParkStop(mount_id: number): void {
    netManager.send("car_park.car_park_parking_stop_c2s", { mount_id })
  }

  #onStart({ master_id, space }: Messages["car_park.car_park_parking_start_s2c"]): void {
    if (master_id === this.#data.master_id) {
      this.#data.space_list = [...this.#data.space_list, space]
      normalEvent.emit(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE)
    }
    uiMgr.close("ParkingPayTaxView")
    uiMgr.close("ParkingHorseParkManageView")
  }

  #onStop({ master_id, space }: Messages["car_park.car_park_parking_stop_s2c"]): void {
    const data = this.#data
    if (master_id === data.master_id) {
      const isSame = (known: typeof space) => known.role_id === space.role_id && known.mount_id === space.mount_id
      data.space_list = data.space_list.map(known => (isSame(known) ? space : known))
      normalEvent.emit(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE)
    }
    this.reqParkingInfo(data.type, data.master_id)
  }
}

/** Returns the result of a fight, with the player or the player's defender first. */
function outcomeOf({ atk_role, def_role, win_id }: Report): DuelResult {
  const own = ISN("RoleDataCache").GetRoleId()
  const [first, second] = atk_role.id === own ? [atk_role, def_role] : [def_role, atk_role]
  const sideOf = ({ name, head }: Report["atk_role"]) => ({ name, head: head?.url ?? "" })
  return { isWin: win_id === first.id, objs: [sideOf(first), sideOf(second)] }
}
