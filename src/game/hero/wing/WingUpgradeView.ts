/*
 * Runs two parts of one page: the wings that the arrows leaf through, kept in `#showOrder`, and
 * the feather chosen in the list, kept in `selectedFeature`. Buttons just send requests and leave
 * levels and worn wings untouched here; the page redraws when the wing event arrives. That event
 * refreshes everything through `#show`, while a change of the bag refreshes just the stock through
 * `#showStock`. Levels, experience and unlock states are read from the wing cache at each drawing.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { FEATHER_ITEM } from "../../../config/contract/goods"
import { FeatherMeal } from "../../../config/contract/wings"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { attributeText } from "../../shared/attributes/attributeText"
import { coloured } from "../../shared/colours"
import { firstOf, owned, priceColour, showPurse } from "../../shared/prices"
import { showUse } from "../../shared/widgets/showUse"
import { BagEventDefine } from "../bag/BagDefine"
import { featherIds } from "./WingDataCache"
import { WingEvent } from "./WingDefine"

/**
 * Feather that is selected at each opening.
 */
const FIRST_FEATHER = 1001
const BOOK_DOT = "WingUpgradeView/btnBook"
/**
 * `addRedPoint` and `changeValue` both use this key, so the dot follows the value set in
 * `#showStock`.
 */
const RAISE_DOT = "WingUpgradeView/btnAll"

/**
 * A row keeps no state of its own. It reads the cache and the view's selection while rendering, so
 * a change of either shows up after `updateAll`.
 */
class FeatherItem extends ListItem<number, WingUpgradeView> {
  override onRender(id: number): void {
    const cache = ISN("WingDataCache")
    this.view.loadIcon(this.need("imgIcon", Sprite), "back", configBack_level.getDataByKey(id)?.icon_show ?? "")
    this.need("txtLevel", Label).text = String(cache.GetFeatureInfo(id).level)
    this.need("imgSelected").active = id === this.view.selectedFeature
    this.need("imgDot").active = cache.GetWingRedById(id) > 0
  }

  override onTap(): void {
    this.view.select(this.data)
  }
}

/** Raises the feathers' levels, and equips the wings that they unlock. */
export class WingUpgradeView extends BaseSubView {
  override poolTime = 3000
  selectedFeature = 0
  readonly #cache = ISN("WingDataCache")
  /** Index of the shown wings in `back_decoration_unlock`. */
  #showOrder = 0
  /**
   * Id of the wings whose name and effect are on screen, or 0 to force the next drawing.
   */
  #drawnWings = 0
  /**
   * Handle of the current effect, needed to remove it before the next one is added.
   */
  #effect = 0
  #list!: UIList<FeatherItem>

  override onInit(): void {
    this.#list = this.addList("feathers", FeatherItem, { atOnce: true })
    this.#list.lackCenter = true
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
    this.onClick("show/btnBook", () => uiMgr.openView("WingBookView"))
    // The id is read at the tap, so the request names the wings on show at that moment. The button
    // below sends 0 to take wings off.
    this.onClick("show/btnUse", () => ISN("WingControl").send_wing_use_c2s(this.#shownWings))
    this.onClick("show/btnCancel", () => ISN("WingControl").send_wing_use_c2s(0))
    this.onClick("detail/purse", () => ISN("BagModel").OpenItemTips(FEATHER_ITEM, this.need("detail/purse")))
    this.onClick("detail/buttons/btnOne", () => this.#feed(FeatherMeal.One))
    this.onClick("detail/buttons/btnAll", () => this.#feed(FeatherMeal.WholeLevel))
    this.addRedPoint(BOOK_DOT, this.need("show/btnBook"), { x: 24, y: 24 }, RedPointType.Dot)
    this.addRedPoint(RAISE_DOT, this.need("detail/buttons/btnAll"), { x: 114, y: 26 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(WingEvent.TYPE_WING_CHANGE, this.#show)
    this.addEvent(WingEvent.TYPE_WING_FEATURE_RED_CHANGE, () => this.#list.updateAll())
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showStock)
  }

  override onAfterOpen(): void {
    // Without this, an instance opened again with the same first wings would skip their name and
    // effect in `#showWings`.
    this.#drawnWings = 0
    this.#showOrder = 0
    // Set before the list gets its data, because rows compare their id with it.
    this.selectedFeature = FIRST_FEATHER
    this.#list.datas = featherIds()
    this.#show()
  }

  /**
   * Redraws the whole list, since both the old and the new row change their mark. The wings don't
   * depend on the selection and stay as they are.
   */
  select(id: number): void {
    if (id === this.selectedFeature) return
    this.selectedFeature = id
    this.#list.updateAll()
    this.#showFeather()
  }

  #show(): void {
    this.#list.updateAll()
    this.#showWings()
    this.#showFeather()
  }

  // Wings that feathers unlock

  get #shownWings(): number {
    return ConfigGlobal.back_decoration_unlock[this.#showOrder]?.[0] ?? 0
  }

  /**
   * Has no bounds check: `#showWings` hides the arrow at either end, which keeps the index within
   * the list.
   */
  #step(by: number): void {
    this.#showOrder += by
    this.#showWings()
  }

  #showWings(): void {
    const id = this.#shownWings
    const [isOpen, needed] = this.#cache.GetWingIsOpen(id)
    const isWorn = id === this.#cache.wing_id
    this.need("show/arrows/btnLeft").active = this.#showOrder > 0
    this.need("show/arrows/btnRight").active = this.#showOrder < ConfigGlobal.back_decoration_unlock.length - 1
    this.need("show/lock").active = !isOpen
    this.need("show/lock/txtLock", Label).text = textWith(Texts.OpensWithFeathers, needed)
    showUse(this.need("show/btnUse"), this.need("show/btnCancel"), isOpen, isWorn)
    const row = configBack_decoration.getDataByKey(id)
    // Arrows, lock and buttons above are refreshed at each call, but the effect is rebuilt only
    // for other wings, so a level-up doesn't restart it.
    if (id === this.#drawnWings || !row) return
    this.#drawnWings = id
    this.need("show/txtName", Label).text = row.name
    this.removeUIEffect(this.#effect)
    this.#effect = this.addUIEffect(row.path, this.need("show/effect"), -1, { x: 0, y: 0 }, 2)
  }

  // The selected feather

  #showFeather(): void {
    const id = this.selectedFeature
    const { level, exp } = this.#cache.GetFeatureInfo(id)
    const bonus = this.#cache.GetBookAddLev()
    const rows = configBack_level.getDataListByKey(id) ?? []
    // Falls back to the last row when the collection bonus leads past the table. If the rows end
    // at level 100, level 98 with a bonus of 5 uses row 100.
    const rowAt = (at: number) => configBack_level.getDataByKeys("id", id, "level", at) ?? rows.at(-1)
    const next = configBack_level.getDataByKeys("id", id, "level", level + 1)
    // A feather is at its top when no next row exists or when the next row has an `era_level` of
    // 1. Rows with an `era_level` don't count towards the displayed maximum either.
    const isTop = !next || next.era_level === 1
    const top = rows.filter(({ era_level }) => !era_level).length
    const attribute = configAttribute.getDataByKey(firstOf(rows[0]?.attr)[0])
    const textOf = (value: number) => attributeText(attribute?.show_type, value)

    this.need("detail/change/txtAttribute", Label).text = attribute?.name ?? ""
    // The bonus raises the displayed attribute, but a feather of level 0 gives 0 whatever the
    // bonus is.
    this.need("detail/change/txtNow", Label).text = textOf(level ? firstOf(rowAt(level + bonus)?.attr)[1] : 0)
    this.need("detail/change/txtNext", Label).text = isTop ? "" : textOf(firstOf(rowAt(level + 1 + bonus)?.attr)[1])
    this.need("detail/change/imgArrow").active = !isTop
    this.need("detail/buttons").active = !isTop
    this.need("detail/imgTop").active = isTop
    const bonusText = bonus ? coloured(`(+${bonus})`, 0x3e9e4c) : ""
    this.need("detail/txtLevel", RichText).text = `<b>${textWith(Texts.LevelOfLevels, level + bonusText, top)}</b>`

    // `expend_exp` and `exp` are running totals, so the start of the level is subtracted. With 200
    // at this level, 300 at the next and 250 gathered, the bar shows 50/100. The bonus must stay
    // out of this, as it isn't paid for with experience.
    const begin = level ? (rowAt(level)?.expend_exp ?? 0) : 0
    const span = isTop ? begin : next.expend_exp - begin
    const done = isTop ? begin : exp - begin
    this.need("detail/exp", ProgressBar).progress = isTop ? 1 : done / span
    this.need("detail/exp/txtExp", Label).text = `${done}/${span}`
    this.#showStock()
  }

  /**
   * Looks up the feather again instead of taking values from `#showFeather`, because the bag event
   * calls it alone.
   */
  #showStock(): void {
    const stock = owned(FEATHER_ITEM)
    const id = this.selectedFeature
    const { level, exp } = this.#cache.GetFeatureInfo(id)
    const next = configBack_level.getDataByKeys("id", id, "level", level + 1)
    const [one, all] = [this.need("detail/buttons/txtOne", Label), this.need("detail/buttons/txtAll", Label)]
    one.color = all.color = priceColour(stock > 0)
    one.text = "X1"
    // The smaller of the stock and the experience missing to the next level: with 250 of 300, a
    // stock of 30 gives X30 and a stock of 80 gives X50. Without a next level the buttons are
    // hidden, so the 1 isn't seen.
    all.text = `X${next ? Math.min(stock, next.expend_exp - exp) : 1}`
    showPurse(this, this.need("detail/purse"), FEATHER_ITEM)
    // The dot belongs to the selected feather and so changes with the selection.
    ISN("RedPointMgr").changeValue(RAISE_DOT, this.#cache.GetWingRedById(id))
  }

  #feed(type: FeatherMeal): void {
    // A single item is enough for both kinds of meal. With none, no request goes out and the
    // player is shown where to get the item.
    if (owned(FEATHER_ITEM) >= 1) {
      ISN("WingControl").send_wing_feather_level_up_c2s(this.selectedFeature, type)
      return
    }
    tip(Texts.TooLittle)
    uiMgr.openView("ItemGetWayView", FEATHER_ITEM)
  }
}
