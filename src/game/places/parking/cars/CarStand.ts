import { Texts } from "../../../../../build/generated/texts"
import { MINUTE } from "../../../../base/seconds"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import { LookState } from "../../../shared/looks/looks"
import { isAboveItsRider } from "../../../shared/profile"
import { frameOf } from "../../../shared/widgets/frameOf"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { ParkingEventDefine } from "../ParkingDefine"
import { LIMIT, parkedSeconds } from "../parked"

/** Minutes per day after which a mount earns half. */
const FULL_INCOME_MINUTES = 720
const SCALE = 1.6
/** Scale of mounts that are too tall for the picture otherwise. */
const TALL_SCALE = 0.55

interface Entry {
  mount: number
  isOwned: boolean
  isChosen: boolean
  isParked: boolean
}

class CarCell extends ListItem<Entry> {
  override onRender({ mount, isOwned, isChosen, isParked }: Entry): void {
    const { quality = 1, icon_small = "" } = configMount.getDataByKey(mount) ?? {}
    const [frame, icon] = [this.need("imgFrame", Sprite), this.need("imgIcon", Sprite)]
    this.view.loadIcon(frame, ...frameOf(quality))
    this.view.loadIcon(icon, "icon_item", icon_small)
    frame.grey = icon.grey = this.need("imgLock").active = !isOwned
    this.need("imgSelected").active = isChosen
    this.need("imgUsed").active = isParked
    this.need("imgDot").active = false
  }

  override onTap(): void {
    normalEvent.emit(ParkingEventDefine.PARKING_CHANGE_CUR_SEL_CAR, this.data.mount)
  }
}

export function ownsCar(mount: number): boolean {
  return ISN("HorseDataCache").getAllHorseState(mount) !== LookState.NotOwned
}

/** Returns the ids of the mounts that can be parked, highest quality first. */
export function carsBy(isListed: (mount: number) => boolean): number[] {
  const mounts = (configParking_mount.getDataByList("level", 1) ?? []).map(({ id }) => id).filter(isListed)
  const quality = (mount: number) => configMount.getDataByKey(mount)?.quality ?? 0
  return mounts.sort((a, b) => quality(b) - quality(a))
}

/** Returns the row of a mount's parking level. `initial`: the level of mounts without a record. */
export function carRow(mount: number, initial = 1) {
  const { car_lev = initial } = ISN("ParkingDataCache").car_list.get(mount) ?? {}
  return configParking_mount.getDataByKeys("id", mount, "level", car_lev)
}

interface StandOptions {
  /** Whether a mount's `mount_location_adjust` moves it. */
  hasHeights?: boolean
  /** The level whose finds are shown for mounts without a record; 0 by default. */
  initialLevel?: number
  /** Whether the player chooses a mount for a spot. Parked mounts then have a mark, and new data is shown later. */
  isForSpot?: boolean
}

/** Fills a `Stand`, and keeps the selected mount. */
export class CarStand {
  readonly #cars: UIList<CarCell>
  readonly #finds: ItemSlots
  #mounts: readonly number[] = []
  readonly #height: number
  #effect = 0
  /** The mount whose picture is shown. */
  #shown = 0
  chosen = 0

  constructor(
    readonly view: BaseView,
    /** Runs when another mount is selected, and when new data is shown. */
    readonly onChange: () => void,
    readonly options: StandOptions = {},
  ) {
    this.#height = view.need("stand/show/car").y
    this.#cars = view.addList("stand/cars", CarCell)
    this.#finds = new ItemSlots(view, view.need("stand/finds/rewards"))
    view.onClick("stand/show/arrows/btnLeft", () => this.#step(-1))
    view.onClick("stand/show/arrows/btnRight", () => this.#step(1))
  }

  /** Call it at each opening. `mounts`: the ids of the listed mounts. */
  open(mounts: readonly number[]): void {
    this.#mounts = mounts
    this.#shown = 0
    this.chosen = mounts[0] ?? 0
    ISN("ParkingControl").reqCarListInfo()
    this.view.addEvent(ParkingEventDefine.PARKING_CHANGE_CUR_SEL_CAR, mount => this.choose(mount), this)
    if (!this.options.isForSpot) this.view.addEvent(ParkingEventDefine.PARKING_CAR_LIST_UPDATE, () => this.show(), this)
    this.view.every(1, () => this.#everySecond())
    this.show()
  }

  choose(mount: number): void {
    this.chosen = mount
    this.show()
  }

  show(): void {
    const { view, chosen } = this
    const index = this.#mounts.indexOf(chosen)
    const { isForSpot, initialLevel = 0 } = this.options
    const parked = isForSpot ? ISN("ParkingDataCache").getParkingCarList() : []
    this.#cars.datas = this.#mounts.map(mount => ({
      mount,
      isOwned: ownsCar(mount),
      isChosen: mount === chosen,
      isParked: parked.includes(mount),
    }))
    view.need("stand/show/arrows/btnLeft").active = index > 0
    view.need("stand/show/arrows/btnRight").active = index >= 0 && index < this.#mounts.length - 1
    if (chosen !== this.#shown) this.#showMount()
    this.#finds.show((carRow(chosen, initialLevel)?.drop_show ?? []).map(gtid => [gtid, 0]))
    this.#showMinutes()
    this.onChange()
  }

  #step(by: number): void {
    const next = this.#mounts[this.#mounts.indexOf(this.chosen) + by]
    if (next) this.choose(next)
  }

  #showMount(): void {
    const { view } = this
    this.#shown = this.chosen
    view.removeUIEffect(this.#effect)
    const row = configMount.getDataByKey(this.chosen)
    view.need("stand/show/txtName", Label).text = row?.name ?? ""
    view.need("stand/show/car").y = (this.options.hasHeights && row?.mount_location_adjust) || this.#height
    const scale = isAboveItsRider(this.chosen) ? TALL_SCALE : SCALE
    if (row) this.#effect = view.addUIEffect(row.path, view.need("stand/show/car"), -1, { x: 0, y: 0 }, scale)
  }

  #everySecond(): void {
    const start = ISN("ParkingDataCache").car_list.get(this.chosen)?.parking_data.start_time ?? 0
    if (start && parkedSeconds(start) % MINUTE === 0) this.#showMinutes()
  }

  #showMinutes(): void {
    const minutes = minutesToday(this.chosen)
    this.view.need("stand/show/minutes/txtMinutes", Label).text =
      minutes < FULL_INCOME_MINUTES ? textWith(Texts.OutTodayMinutes, minutes) : GetLanguage(Texts.MountEarnsHalf)
  }
}

/** Returns for how many minutes a mount has been parked since the server's midnight. */
function minutesToday(mount: number): number {
  const car = ISN("ParkingDataCache").car_list.get(mount)
  const start = car?.parking_data.start_time
  if (!car || !start) return car?.minute ?? 0
  const now = TimeUtil.serverTime
  const { year, month, day } = TimeUtil.ServerDate(now * 1000)
  const midnight = TimeUtil.getLocalTimeToUTC8(year, month, day)
  const seconds = Math.min(now - Math.max(start, midnight), LIMIT)
  return car.minute + Math.floor(Math.max(seconds, 0) / MINUTE)
}
