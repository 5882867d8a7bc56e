import { VISIBLE_PIECES } from "../../../config/contract/equipment"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { heroIn } from "../../shared/loadouts/heroModel"

/** The model of the event character with its equipment. */
export class EventCharacterModel {
  #model = 0
  #look = ""

  constructor(
    private readonly view: BaseView,
    private readonly place: Node,
    private readonly scale: number,
  ) {}

  /** Updates the model. Shows none until the server has sent the character's job. */
  show(): void {
    const cache = ISN("ActivityStrategyDataCache")
    const worn = VISIBLE_PIECES.map(location => cache.getShowEquipCfgIdByLocation(location))
    const look = [cache.job, ...worn].join()
    if (look === this.#look && this.view.getUnitModel(this.#model)) return
    this.view.removeUnitModel(this.#model)
    this.#look = look
    if (!cache.job) return
    const model = { ...heroIn(this.place, worn), job: cache.job, dressId: 0 }
    this.#model = this.view.addUnitModel(model, { x: 0, y: 0 }, this.scale)
  }
}
