/*
 * Shows what each of the player's mounts would earn in a free spot, and starts the parking. The
 * mount stand holds the choice and calls back, upon which the status and the income are redrawn
 * from `chosen` and the shared cache. On opening, the spot is turned into a position for the whole
 * car park, which `#park` later sends or hands on.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { COIN, ParkExt, ParkKind } from "../../../../config/contract/parking"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { mayPay } from "../mayPay"
import { extOf } from "../ParkingDefine"
import { positionOf } from "../yard/spots"
import { CarStand, carRow, carsBy, ownsCar } from "./CarStand"

/** Lets the player choose a mount for a free spot, and shows its income there. */
export class ParkingHorseParkManageView extends BaseView {
  /**
   * The spot counts within the floor that the cache holds in `ceng`, so it is not enough for a
   * request by itself.
   */
  declare openArgs: [spot: number]
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")
  /** The position of the chosen spot in its car park, across all floors. */
  #position = 0
  #stand!: CarStand

  override onInit(): void {
    // Both parts depend on the chosen mount, so one callback redraws them together.
    const show = () => {
      this.#showStatus()
      this.#showIncome()
    }
    this.#stand = new CarStand(this, show, { isForSpot: true })
    this.onClick("status/btnPark", () => this.#park())
  }

  override onAfterOpen(): void {
    this.#position = positionOf(this.#data.type, this.#data.ceng, this.openArgs[0])
    const cars = carsBy(ownsCar)
    this.#stand.open(cars)
    const parked = this.#data.getParkingCarList()
    // The first mount that is not out yet is chosen in advance. If all of them are out, the stand
    // keeps its own choice.
    const free = cars.find(mount => !parked.includes(mount))
    if (free) this.#stand.choose(free)
    // Ticks do work only while the waiting notice is visible. The tick on which the wait ends
    // still finds it active, so that tick swaps it for the button or the other notice, and later
    // ones do nothing.
    this.every(1, () => this.need("status/wait").active && this.#showStatus())
  }

  /**
   * The wait comes first, then whether the mount is out already, and then the button. With a wait
   * of 5 only the notice shows, even for a parked mount; with 0 or less a free mount gets the
   * button. If no mount is chosen, all three stay hidden.
   */
  #showStatus(): void {
    const wait = extOf(this.#data.extInfo, ParkExt.waitUntil) - TimeUtil.serverTime
    const isParked = this.#data.getParkingCarList().includes(this.#stand.chosen)
    this.need("status/wait").active = wait > 0
    this.need("status/wait/txtWait", Label).text = (wait > 0 && TimeUtil.getTimeLeft(wait)) || ""
    this.need("status/parked").active = wait <= 0 && isParked
    this.need("status/btnPark").active = wait <= 0 && !isParked && this.#stand.chosen > 0
  }

  #showIncome(): void {
    // The entries are pairs of a name and a share, and a name that is missing counts as 0 below.
    const bonus = new Map(
      this.#data.type === ParkKind.Public ? ConfigGlobal.park_public_buff : this.#data.getDecGainBuffInfo(),
    )
    // The lore rate comes from the configuration and is the same for each mount, while the coin
    // rate belongs to the chosen one.
    const [lore, loreRate] = ConfigGlobal.park_exp_rate[0]
    const rows = [
      [COIN, carRow(this.#stand.chosen)?.rate ?? 0, bonus.get("coin") ?? 0],
      [lore, loreRate, bonus.get("exp") ?? 0],
    ] as const
    for (const [i, [gtid, rate, share]] of rows.entries()) {
      this.loadGoodsIcon(this.need(`income/income${i}/imgIcon`, Sprite), gtid)
      this.need(`income/income${i}/txtRate`, Label).text = `${rate}/min`
      // Shares are whole percentages, so 20 is passed on as 0.2. A share of 0 leaves the label
      // blank instead of showing a bonus of nothing.
      this.need(`income/income${i}/txtBonus`, Label).text = share > 0 ? `+${percent(share / 100)}` : ""
    }
    const finds = bonus.get("spec") ?? 0
    this.need("income/finds").active = finds > 0
    this.need("income/finds/txtSpec", Label).text = `+${percent(finds / 100)}`
  }

  /**
   * In the player's own car park, or where protection is not open, parking starts at once.
   * Elsewhere the player goes to the tax view if `mayPay` allows it, and otherwise has to confirm
   * parking without protection. The mount and the position are read before the question, so a
   * later change of the choice does not alter what is sent.
   */
  #park(): void {
    const { type, master_id, protect } = this.#data
    const position = this.#position
    const mount = this.#stand.chosen
    const start = () => ISN("ParkingControl").reqStartPark(type, master_id, mount, position, 0, 0)
    if (this.#data.isOwn || !protect.is_open) {
      this.#data.is_focus = true
      start()
    } else if (mayPay(master_id, protect.protect_type)) uiMgr.openView("ParkingPayTaxView", mount, position)
    else confirm(GetLanguage(Texts.ParkWithoutProtection), start)
  }
}
