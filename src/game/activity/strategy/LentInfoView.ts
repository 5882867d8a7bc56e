/*
 * Shows one lent thing by its id and lets the player put it in use or take it out. Subclasses
 * supply `kind`, which answers all questions about the thing and sends the changes. `onAfterOpen`
 * stores the id before it calls `show`, since `show`, `remove` and `#wear` all read it.
 */
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { freePlace, type LentKind } from "./LentMainView"
import { LOCKED } from "./StrategyDefine"

/** All about something that the event lends its hero. Its prefab is a `LentInfoWindow`. */
export abstract class LentInfoView extends BaseView {
  declare openArgs: [id: number]
  protected abstract readonly kind: LentKind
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
    // A locked thing gets neither button, 0 gets `btnWear`, and a place such as 3 gets
    // `btnRemove`.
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
    this.kind.put([{ k: this.kind.placeOf(this.id), v: 0 }])
  }

  /** Without a free place the list behind asks which makes room. */
  #wear(): void {
    const place = freePlace(this.kind, this.id)
    if (place) this.kind.put([{ k: place, v: this.id }])
    else normalEvent.emit(this.kind.waits, this.id)
    // Closes in both cases, so that the list is in front when the player has to choose a place.
    this.close()
  }
}
