/*
 * Shows each wing collection with its bonus, its wings and its progress or activation button. All
 * state is read from `WingDataCache` while rendering; a tap only sends a request, and
 * `TYPE_WING_CHANGE` sorts and renders the list again.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured } from "../../shared/colours"
import { LookState } from "../../shared/looks/looks"
import { frameOf } from "../../shared/widgets/frameOf"
import { WingEvent } from "./WingDefine"

type Book = Row<"Back_book">

/**
 * Relies on the order of `LookState`: each state above `NotOwned` counts as held.
 */
const isHeld = (wing: number) => ISN("WingDataCache").getWingState(wing) > LookState.NotOwned

class WingItem extends ListItem<number> {
  override onRender(id: number): void {
    const wing = configBack_decoration.getDataByKey(id)
    // An id without a row gets the frame of quality 1.
    this.view.loadIcon(this.need("imgFrame", Sprite), ...frameOf(wing?.quality ?? 1))
    this.view.loadIcon(this.need("imgIcon", Sprite), "icon_item", wing?.icon_small ?? "")
    this.need("imgMask").active = !isHeld(id)
  }
}

class BookRow extends ListItem<Book, WingBookView> {
  #wings!: UIList<WingItem>

  override onInit(): void {
    // The inner list is created once for each row; `onRender` only gives it new data.
    this.#wings = this.view.addList(this.need("wings", ScrollView), WingItem, { atOnce: true, scrolls: false })
    // The id is read at the tap, so it belongs to the collection that the row shows by then.
    this.onClick("btnActive", () => ISN("WingControl").send_wing_collection_active_c2s(this.data.id))
  }

  override onRender({ id, condition, level }: Book): void {
    const cache = ISN("WingDataCache")
    const [isActive, isReady] = [cache.GetCollectionIsActive(id), cache.GetCollectionRedById(id)]
    const bonus = textWith(Texts.FeatherLevelBonus, coloured(`+${level}`, 0x00a100))
    this.need("txtBonus", RichText).text = `<b>${bonus}</b>`
    this.#wings.datas = condition
    this.need("imgReceived").active = isActive
    this.need("btnActive").active = isReady
    // With two of three wings held the text is "(2/3)". It is emptied when the tick or the button
    // takes its place.
    this.need("txtProgress", Label).text =
      isActive || isReady ? "" : format("(%s/%s)", condition.filter(isHeld).length, condition.length)
  }
}

/** Lists the collections of wings. An activated collection adds levels to every feather. */
export class WingBookView extends BaseView {
  override poolTime = 3000
  #list!: UIList<BookRow>

  override onInit(): void {
    this.#list = this.addList("scroll", BookRow, { atOnce: true })
  }

  override registerUpdateHandler(): void {
    this.addEvent(WingEvent.TYPE_WING_CHANGE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  /** Collections that can be activated come first, activated ones last. */
  #show(): void {
    const cache = ISN("WingDataCache")
    const rank = ({ id }: Book) => (cache.GetCollectionRedById(id) ? 0 : cache.GetCollectionIsActive(id) ? 2 : 1)
    // Sorts a copy, because the rows belong to the shared table. Equal ranks are ordered by id: if
    // 7 can be activated, 2 and 4 are incomplete and 1 is active, the order is 7, 2, 4, 1.
    this.#list.datas = [...configBack_book.rows].sort((a, b) => rank(a) - rank(b) || a.id - b.id)
  }
}
