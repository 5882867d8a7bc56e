import type {
  KV,
  Messages,
  ParkCar,
  ParkLogEntry,
  ParkReport,
  ParkSkin,
  ParkSpace,
  ParkSummary,
  ParkTax,
  PlayerInfoList,
} from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { ParkExt, ParkKind } from "../../../config/contract/parking"
import { ParkingRed } from "../../../config/contract/redDots"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { tip } from "../../../ui/text/tip"
import { firstOf, owned } from "../../shared/prices"
import { DEC_TYPE, ParkingEventDefine } from "./ParkingDefine"

declare global {
  interface Singletons {
    ParkingDataCache: ParkingDataCache
  }
}

/** The parked mount that a chat card links to. */
interface SharedCar {
  pos: number
  type: number
  master_id: number
  role_id: number
  ceng: number
}

/** The car park that is shown, the player's mounts, and the results of the last search. */
export class ParkingDataCache {
  type = ParkKind.Private
  master_id = 0
  ceng = 0
  name = ""
  /** The mount on the stage; 0 for none. */
  show_car = 0
  space_num = 0
  space_list: ParkSpace[] = []
  skin_list: ParkSkin[] = []
  protect: ParkTax = { is_open: 0, protect_ratio: 0, protect_type: 0 }
  /** The player's state in this car park, by the keys of `ParkExt`. */
  extInfo: KV[] = []
  is_collect = 0
  /** The car park's owner. */
  info_list: PlayerInfoList = { kv: [], ks: [] }
  readonly car_list = new Map<number, ParkCar>()
  null_space: ParkSummary[] = []
  /** The player's favourites. */
  collect_space: ParkSummary[] = []
  /** Log entries, newest first. */
  record_list: ParkLogEntry[] = []
  /** Fight reports, newest first. */
  history_list: ParkReport[] = []
  robCache: SharedCar | undefined
  /** Whether the next public floor that is shown scrolls to the player's own mount. */
  is_focus = false

  get isOwn(): boolean {
    return this.type === ParkKind.Private && this.master_id === ISN("RoleDataCache").GetRoleId()
  }

  setPark(reply: Messages["car_park.car_park_info_s2c"]): void {
    const { ext, ...park } = reply
    Object.assign(this, park)
    this.extInfo = ext
    this.is_collect = ext.find(({ k }) => k === ParkExt.favourite)?.v ?? this.is_collect
    normalEvent.emit(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE)
    this.checkOpenRobView()
  }

  // The player's mounts

  initCarList(cars: readonly ParkCar[]): void {
    for (const car of cars) this.car_list.set(car.mount_id, car)
    normalEvent.emit(ParkingEventDefine.PARKING_CAR_LIST_UPDATE)
  }

  updateCarList(car: ParkCar): void {
    this.initCarList([car])
  }

  /** Returns the ids of the parked mounts, sorted. */
  getParkingCarList(): number[] {
    const parked = [...this.car_list.values()].filter(({ parking_data }) => parking_data.start_time)
    return parked.map(({ mount_id }) => mount_id).sort((a, b) => a - b)
  }

  // Decorations

  /** Replaces changed decorations and adds new ones, if their car park is shown. */
  mergeSkins(type: number, changed: readonly ParkSkin[]): void {
    if (type !== this.type) return
    const known = this.skin_list.filter(({ skin_id }) => !changed.some(skin => skin.skin_id === skin_id))
    this.skin_list = [...changed, ...known]
    normalEvent.emit(ParkingEventDefine.PARKING_SKIN_INFO_CHANGE)
  }

  /** Returns the decoration in use at each position: the initial one, if no other replaces it. */
  getDecUsingInfo(): Map<number, number> {
    const used = new Map<number, number>()
    for (let position = DEC_TYPE.TYPE_DOOR; position <= DEC_TYPE.TYPE_DEC; position++) used.set(position, 0)
    for (const { id, position, if_initial } of configParking_design.rows) if (if_initial === 1) used.set(position, id)
    for (const { skin_id, pos } of this.skin_list) if (pos) used.set(pos, skin_id)
    return used
  }

  /** Returns what the decorations add to the income, by "coin", "exp" and "spec". 10,000 is 100 %. */
  getDecGainBuffInfo(): Map<string, number> {
    return this.#sumOf(row => row.effect)
  }

  /** Returns the battle bonuses of the decorations by attribute id, in hundredths of a percent. */
  getDecGainBattleBuffInfo(): Map<number, number> {
    return this.#sumOf(row => row.pvp_effect)
  }

  #sumOf<K>(
    pairsOf: (
      row: NonNullable<ReturnType<typeof configParking_design.getDataByKeys>>,
    ) => readonly (readonly [K, number])[],
  ): Map<K, number> {
    const sums = new Map<K, number>()
    for (const { skin_id, skin_lev } of this.skin_list) {
      const row = configParking_design.getDataByKeys("id", skin_id, "level", skin_lev)
      for (const [key, value] of row ? pairsOf(row) : []) sums.set(key, (sums.get(key) ?? 0) + value)
    }
    return sums
  }

  // Red dots

  /** Returns 1 for an unseen fight report, a mount at the time limit or an affordable decoration, otherwise 0. */
  getParkingRedPoint(): number {
    const role = ISN("RoleDataCache")
    if (!role.CheckFuncOpen(OpenFunction.FUNC_PARKING)) return 0
    if (role.getRedNumByModule(RoleRedPointSystemEnum.System_Parking, ParkingRed.Reports) > 0) return 1
    const limit = 60 * ConfigGlobal.park_time_limit
    const isFull = (mount: number) => TimeUtil.serverTime - this.car_list.get(mount)!.parking_data.start_time >= limit
    return this.getParkingCarList().some(isFull) ? 1 : this.checkDecRP()
  }

  /** Returns 1 if a decoration is affordable. It knows this only while the player's own car park is shown. */
  checkDecRP(): number {
    if (this.master_id !== ISN("RoleDataCache").GetRoleId()) return 0
    return Number([...this.skinRedPointList].some(position => position <= DEC_TYPE.TYPE_DEC))
  }

  /** The positions with an affordable unlock or upgrade. */
  get skinRedPointList(): ReadonlySet<number> {
    const rows = configParking_design.getDataByList("level", 0) ?? []
    return new Set(rows.flatMap(({ id, position }) => (this.canBuild(id) ? position : [])))
  }

  /** Whether the player can pay the next level of a decoration. */
  canBuild(id: number): boolean {
    const row = configParking_design.getDataByKeys("id", id, "level", this.skinLevel(id))
    const [goods, count] = firstOf(row?.expend)
    return goods > 0 && owned(goods) >= count
  }

  skinLevel(id: number): number {
    return this.skin_list.find(({ skin_id }) => skin_id === id)?.skin_lev ?? 0
  }

  /** Opens the parked mount that a chat card links to, if it is still there. */
  checkOpenRobView(): void {
    const target = this.robCache
    if (!target) return
    this.robCache = undefined
    const { pos, type, master_id, role_id } = target
    if (role_id === ISN("RoleDataCache").GetRoleId()) {
      tip(Texts.ThisIsYourOwnMount)
      return
    }
    const isShown = type === this.type && master_id === this.master_id
    if (isShown && this.space_list.some(space => space.pos === pos && space.role_id === role_id))
      uiMgr.openView("ParkingRobView", pos, type, master_id, 1)
    else tip(Texts.ItIsOver)
  }
}

const cache = () => ISN("ParkingDataCache")
const unread = (module: ParkingRed) =>
  ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.System_Parking, module)
countRed("MainView/tab-4/parking", () => cache().getParkingRedPoint())
countRed("ParkingMainView/btnReport", () => unread(ParkingRed.Log) + unread(ParkingRed.Reports))
countRed("ParkingMainView/btnDec", () => cache().checkDecRP())
