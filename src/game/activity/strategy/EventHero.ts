import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { heroIn } from "../../shared/loadouts/heroModel"

/** Weapon, hat and mask. */
const VISIBLE = [1, 2, 3]

/** The event's hero as it stands on a screen, in its own pieces. */
export class EventHero {
  #model = 0
  #look = ""

  constructor(
    private readonly view: BaseView,
    private readonly place: Node,
    private readonly scale: number,
  ) {}

  /** Nobody stands there until the server has told who it is. */
  show(): void {
    const hero = ISN("ActivityStrategyDataCache")
    const worn = VISIBLE.map(location => hero.getShowEquipCfgIdByLocation(location))
    const look = [hero.job, ...worn].join()
    if (look === this.#look && this.view.getUnitModel(this.#model)) return
    this.view.removeUnitModel(this.#model)
    this.#look = look
    if (!hero.job) return
    const model = { ...heroIn(this.place, worn), job: hero.job, dressId: 0 }
    this.#model = this.view.addUnitModel(model, { x: 0, y: 0 }, this.scale)
  }
}
