import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { CarGrowth } from "./CarGrowth"
import { carsBy, ownsCar } from "./CarStand"

/** The parking levels as a page of `HorseView`. It lists the player's mounts first, and then the others. */
export class HorseRebuildView extends BaseSubView {
  override poolTime = 3000
  #cars!: CarGrowth

  override onInit(): void {
    this.#cars = new CarGrowth(this, false)
  }

  override onAfterOpen(): void {
    const shown = carsBy(mount => ISN("HorseDataCache").checkHorseCanShow(mount))
    this.#cars.open([...shown.filter(ownsCar), ...shown.filter(mount => !ownsCar(mount))])
  }
}
