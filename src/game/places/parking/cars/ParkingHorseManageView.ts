import { BaseView } from "../../../../ui/view/BaseView"
import { CarGrowth } from "./CarGrowth"
import { carsBy, ownsCar } from "./CarStand"

/** The player's mounts as cars, and which of them stands on the stage of the yard. */
export class ParkingHorseManageView extends BaseView {
  override poolTime = 3000
  #cars!: CarGrowth

  override onInit(): void {
    this.#cars = new CarGrowth(this, true)
  }

  override onAfterOpen(): void {
    this.#cars.open(carsBy(ownsCar))
  }
}
