import type { Event } from "../../../base/event"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"
import { frameOf } from "../widgets/frameOf"
import { type LookEntry, LookState, type Looks } from "./looks"

/** A view with a list of looks, of which one is selected. */
export interface LookChooser extends BaseView {
  readonly looks: Looks
  /** Id of the selected look. */
  readonly skinIDSel: number
  readonly usedLook: number
  /** Emitted on `normalEvent` when a look is tapped. */
  readonly chosenEvent: Event<[look: number]>
}

/** A look in a list. Its node is a `LookSlot`. */
export class LookCell<View extends LookChooser = LookChooser> extends ListItem<LookEntry, View> {
  override onRender({ skin, state }: LookEntry): void {
    const { view } = this
    const picture = view.looks.pictureOf(skin)
    const [frame, icon] = [this.need("imgFrame", Sprite), this.need("imgIcon", Sprite)]
    view.loadIcon(frame, ...frameOf(picture?.quality ?? 1))
    view.loadIcon(icon, "icon_item", picture?.icon_small ?? "")
    frame.grey = icon.grey = this.need("imgLock").active = state === LookState.NotOwned
    this.need("imgUsed").active = skin === view.usedLook
    this.need("imgSelected").active = skin === view.skinIDSel
  }

  override onTap(): void {
    normalEvent.emit(this.view.chosenEvent, this.data.skin)
  }
}
