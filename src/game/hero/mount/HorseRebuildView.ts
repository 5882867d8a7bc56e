import { BaseSubView } from "../../../ui/view/BaseSubView"
import { CarGrowth } from "../../places/parking/cars/CarGrowth"
import { carsBy, ownsCar } from "../../places/parking/cars/CarStand"
import { HorseDataCache } from "./HorseDataCache"

/** What mounts learn while they are parked. Those that the player has stand first. */
export class HorseRebuildView extends BaseSubView {
  override poolTime = 3000
  #cars!: CarGrowth

  override onInit(): void {
    this.#cars = new CarGrowth(this, false)
  }

  override onAfterOpen(): void {
    const shown = carsBy(mount => IS(HorseDataCache).checkHorseCanShow(mount))
    this.#cars.open([...shown.filter(ownsCar), ...shown.filter(mount => !ownsCar(mount))])
  }
}
