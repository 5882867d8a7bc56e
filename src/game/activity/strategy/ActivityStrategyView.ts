import { eventHub } from "../common/eventHub"
import { EventHero } from "./EventHero"
import { hub } from "./rows"
import { ActivityStrategyEvent } from "./StrategyDefine"

/** Where the hero for a week waits for its player. */
export class ActivityStrategyView extends eventHub(hub) {
  #figure!: EventHero

  override onInit(): void {
    super.onInit()
    this.#figure = new EventHero(this, this.need("model"), 3.4)
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    for (const event of [ActivityStrategyEvent.OnStrategyInfoBack, ActivityStrategyEvent.OnStrategyEquipListUpdate])
      this.addEvent(event, () => this.#figure.show())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#figure.show()
  }
}
