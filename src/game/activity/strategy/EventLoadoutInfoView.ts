import { LOCKED } from "../../../config/contract/eventGames"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { EventLoadoutKind } from "./EventLoadoutView"
import { freePlace } from "./eventLoadout"

/** The details of a skill or pet of the event character. Its prefab is an `EventLoadoutInfoWindow`. */
export abstract class EventLoadoutInfoView extends BaseView {
  declare openArgs: [id: number]
  protected abstract readonly kind: EventLoadoutKind
  protected id = 0

  override onInit(): void {
    this.onClick("buttons/btnWear", () => this.#wear())
    this.onClick("buttons/btnRemove", () => this.remove())
  }

  override onAfterOpen(): void {
    this.id = this.openArgs[0]
    this.show()
  }

  protected show(): void {
    const place = this.kind.placeOf(this.id)
    const { nameStr, nameColor } = ISN("EquipModel").getEquipQualityNameAndColor(this.kind.qualityOf(this.id))
    const quality = this.need("show/txtQuality", Label)
    quality.text = nameStr
    quality.color = nameColor
    this.need("show/txtLevel", Label).text = `Lv.${this.kind.levelOf(this.id)}`
    this.need("buttons/btnWear").active = place === 0
    this.need("buttons/btnRemove").active = place !== 0 && place !== LOCKED
  }

  protected remove(): void {
    this.kind.changeSlots([{ k: this.kind.placeOf(this.id), v: 0 }])
  }

  /** Wears the skill or pet in a free slot. If there is none, the list view lets the player choose a slot. */
  #wear(): void {
    const place = freePlace(this.kind, this.id)
    if (place) this.kind.changeSlots([{ k: place, v: this.id }])
    else normalEvent.emit(this.kind.slotNeeded, this.id)
    this.close()
  }
}
