/*
 * Shows the parking level, income rate, attributes and experience of the mount selected in a
 * CarStand. The stand owns the selection and calls back when it changes or new data is shown, also
 * during open; the panel is then filled again from ParkingDataCache. The stage buttons only send
 * requests, so their effect shows once the server's reply has updated the cache and emitted its
 * event.
 */
import { Texts } from "../../../../../build/generated/texts"
import { BOOK, COIN } from "../../../../config/contract/parking"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { AttributeChange } from "../../../shared/tracks/LevelTrackView"
import { ParkingEventDefine } from "../ParkingDefine"
import { CarStand, carRow, ownsCar } from "./CarStand"

/** Fills a `Stand` and the `Growth` below it with the mounts' parking levels, which experience books raise. */
export class CarGrowth {
  readonly #data = ISN("ParkingDataCache")
  readonly #stand: CarStand
  readonly #attributes: UIList<AttributeChange>
  /** The level that is shown for mounts without a record. */
  readonly #initialLevel: number

  constructor(
    readonly view: BaseView,
    /** Whether there is a button that removes the mount from the stage of the player's car park. */
    readonly clearsStage: boolean,
  ) {
    this.#initialLevel = clearsStage ? 0 : 1
    // The callback reads #stand, which is still unset while CarStand is being constructed. This
    // works because that constructor only stores the callback; the first call comes from open.
    this.#stand = new CarStand(view, () => this.#show(), {
      hasHeights: !clearsStage,
      initialLevel: this.#initialLevel,
    })
    this.#attributes = view.addList("growth/attributes", AttributeChange, { atOnce: true })
    view.onClick("growth/exp/btnAdd", () => {
      if (ownsCar(this.#stand.chosen)) uiMgr.openView("ParkingHorseExpAddView", BOOK, this.#stand.chosen)
      else tip(Texts.YouDontHaveThisMountYet)
    })
    view.onClick("growth/buttons/btnUse", () => ISN("ParkingControl").reqShowCar(this.#stand.chosen))
    view.onClick("growth/buttons/btnCancel", () => ISN("ParkingControl").reqShowCar(0))
  }

  /** Call it at each opening. `mounts`: the ids of the listed mounts. */
  open(mounts: readonly number[]): void {
    this.view.addEvent(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE, () => this.#showButtons(), this)
    this.view.need("growth").active = mounts.length > 0
    this.#stand.open(mounts)
  }

  #show(): void {
    const { view } = this
    const mount = this.#stand.chosen
    const car = this.#data.car_list.get(mount)
    const { car_lev = this.#initialLevel, car_exp = 0 } = car ?? {}
    view.loadGoodsIcon(view.need("growth/rate/imgIcon", Sprite), COIN)
    view.need("growth/rate/txtRate", Label).text = `${carRow(mount)?.rate ?? 0}/min`
    // The buttons need no level row, so they are set before the return that skips the rest when
    // the row is missing.
    this.#showButtons()
    const now = configParking_mount.getDataByKeys("id", mount, "level", car_lev)
    if (!now) return
    const next = configParking_mount.getDataByKeys("id", mount, "level", car_lev + 1)
    view.need("growth/level/txtLevel", Label).text = `Lv.${car_lev}`
    view.need("growth/level/txtNext", Label).text = next ? `Lv.${car_lev + 1}` : ""
    view.need("growth/level/imgArrow").active = !!next
    // Values are paired by index, so consecutive levels must list the same attributes in the same
    // order.
    this.#attributes.datas = now.own_attrs.map(([id, value], i) => ({
      id,
      now: value,
      next: next?.own_attrs[i]?.[1],
    }))

    // Here expend is a running total like car_exp: with 100 for this level, 250 for the next and
    // 180 gained, the bar shows 80/150. At the last level both numbers are this level's total, so
    // the bar is full.
    const needed = next ? next.expend - now.expend : now.expend
    const gained = next ? car_exp - now.expend : needed
    view.need("growth/exp/btnAdd").active = !!next
    view.need("growth/exp/ProgressBar").active = !!car
    view.need("growth/exp/ProgressBar", ProgressBar).progress = needed ? gained / needed : 1
    view.need("growth/exp/ProgressBar/txtExp", Label).text = `${gained}/${needed}`
  }

  #showButtons(): void {
    const isOnStage = this.#data.show_car === this.#stand.chosen
    // Both ids are 0 if no mount is listed and the stage is empty, but open has hidden the buttons
    // then.
    this.view.need("growth/buttons/btnCancel").active = this.clearsStage && isOnStage
  }
}
