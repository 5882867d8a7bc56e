/*
 * Lists the decorations of one position and opens the details of the one that is tapped. Opening,
 * data events, taps and tab changes share one path: the list is rebuilt from the cache and the
 * config, and no row is updated by itself. A row hands its id to the view, which keeps the choice
 * and emits an event that it also listens to.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { firstOf, owned } from "../../../shared/prices"
import { DEC_TYPE, ParkingEventDefine, TYPE_TO_TEXT } from "../ParkingDefine"
import { designText } from "./designText"

const positions = [
  DEC_TYPE.TYPE_DOOR,
  DEC_TYPE.TYPE_FLOOR,
  DEC_TYPE.TYPE_FANCE,
  DEC_TYPE.TYPE_LIGHT,
  DEC_TYPE.TYPE_DEC,
] as const

interface Entry {
  id: number
  level: number
  canBuild: boolean
  isChosen: boolean
  isUsed: boolean
}

class Decoration extends ListItem<Entry, ParkingDecorateView> {
  override onRender({ id, level, canBuild, isChosen, isUsed }: Entry): void {
    const icon = this.need("imgIcon", Sprite)
    this.view.loadIcon(icon, "icon_item", designText(id, level, "icon"))
    // Greys the picture and the frame together, when the level is 0 and `canBuild` is false.
    icon.grey = this.need("imgFrame", Sprite).grey = !level && !canBuild
    this.need("txtName", Label).text = designText(id, level, "name")
    this.need("lock").active = !level
    this.need("selected").active = isChosen
    this.need("used").active = isUsed
    this.need("dot").active = canBuild
  }

  override onTap(): void {
    this.view.choose(this.data.id)
  }
}

/** The decorations of the player's car park, by position. */
export class ParkingDecorateView extends BaseView {
  readonly #data = ISN("ParkingDataCache")
  #tabs!: TabRow<DEC_TYPE>
  /**
   * The chosen id. 0 means none, and the next rebuild then picks one.
   */
  #chosen = 0
  #list!: UIList<Decoration>

  override onInit(): void {
    this.#list = this.addList("scroll", Decoration)
    const choose = (position: DEC_TYPE) => this.#choosePosition(position)
    this.#tabs = new TabRow(this, "positions/position", positions, choose, choose)
    for (const position of positions) this.#tabs.title(position, GetLanguage(TYPE_TO_TEXT[position]!))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_CHANGE_CUR_SEL_DECORATE, this.#show)
    for (const event of [
      ParkingEventDefine.PARKING_SKIN_INFO_CHANGE,
      ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE,
    ])
      this.addEvent(event, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  choose(id: number): void {
    this.#chosen = id
    normalEvent.emit(ParkingEventDefine.PARKING_CHANGE_CUR_SEL_DECORATE)
    uiMgr.openView("ParkingDecorateDetailView", id)
  }

  #choosePosition(position: DEC_TYPE): void {
    // Returns before the tab or the choice changes, so the list stays at its position.
    if (position === DEC_TYPE.TYPE_DEC) {
      tip(Texts.NotAvailableYet)
      return
    }
    // The tab must change before the event is emitted, because the rebuild filters by the current
    // tab. The choice is cleared in between, or it would keep an id from the old position.
    this.#tabs.choose(position)
    this.#chosen = 0
    normalEvent.emit(ParkingEventDefine.PARKING_CHANGE_CUR_SEL_DECORATE)
  }

  #show(): void {
    const data = this.#data
    const used = [...data.getDecUsingInfo().values()]
    const rows = (configParking_design.getDataByList("level", 0) ?? []).filter(
      ({ position }) => position === this.#tabs.current,
    )
    // Takes the first row in config order, before the sort, so the default needn't be the top row
    // of the list. Without rows it stays 0.
    this.#chosen ||= rows[0]?.id ?? 0
    this.#list.datas = rows
      .map(({ id }) => ({
        id,
        level: data.skinLevel(id),
        canBuild: data.canBuild(id),
        isChosen: id === this.#chosen,
        isUsed: used.includes(id),
      }))
      .sort((a, b) => rankOf(a) - rankOf(b))
    for (const position of positions)
      this.need(`positions/position${position}/dot`).active = data.skinRedPointList.has(position)
  }
}

/** Returns the sort key: locked decorations with a first item for them, affordable ones, owned ones, the rest. */
export function rankOf({ id, level, canBuild }: Pick<Entry, "id" | "level" | "canBuild">): number {
  const [goods] = firstOf(configParking_design.getDataByKeys("id", id, "level", level)?.expend)
  // Level 0 with one such item owned gives -2, even if `canBuild` is false. Level 3 gives -1 with
  // `canBuild` and 0 without it. Level 0 with neither gives 1.
  if (!level && goods && owned(goods) > 0) return -2
  if (canBuild) return -1
  return level ? 0 : 1
}
