import { BaseView } from "../../../../ui/view/BaseView"
import { CarGrowth } from "./CarGrowth"
import { carsBy, ownsCar } from "./CarStand"

/** The parking levels of the player's mounts, and the choice of the mount on the stage of the car park. */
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
