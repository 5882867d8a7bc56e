/*
 * Shows one loadout at a time, which need not be the one in use, and draws its places, name and
 * state from `RelicModel` and `RelicDataCache`. `showPlan` is the way in for both the opening and
 * a tap in the list: it sets `#shownLoadout` first, since the drawing methods read it. Taps on the
 * find and use buttons only send requests. The events that follow redraw just the parts they
 * affect.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../config/contract/character"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { firstOf, owned, showPrice, showPurse } from "../../shared/prices"
import { RoleEventDefine } from "../role/RoleDefine"
import { showRelicSlot } from "./public/showRelicSlot"
import { rowOf } from "./RelicDataCache"
import { RELIC_PLACES, RelicEventDefine } from "./RelicDefine"

const SHARDS = PlayerAttr.ROLE_RELIC_FRAG

/**
 * A row of the loadout picker. Its data is the loadout's number, and a tap hands that to
 * `showPlan`, which also closes the list.
 */
class PlanRow extends ListItem<number, RelicMainView> {
  override onRender(tab: number, index: number): void {
    this.need("line").active = index > 0
    this.need("txtName", Label).text = ISN("RelicModel").getTabName(tab)
  }

  override onTap(): void {
    this.view.showPlan(this.data)
  }
}

/** Shows the player's loadouts of relics, of which one is in use, and finds new relics. */
export class RelicMainView extends BaseView {
  override poolTime = 3000
  readonly #model = ISN("RelicModel")
  readonly #cache = ISN("RelicDataCache")
  readonly #places = new Map<number, Node>()
  #plans!: UIList<PlanRow>
  /**
   * The loadout on screen. The one in use is `curTab` in the cache, and `#showUse` compares the
   * two.
   */
  #shownLoadout = 1

  override onInit(): void {
    for (const place of RELIC_PLACES) {
      // Places 1 to 4 are on the upper shelf and 5 to 7 on the lower, as the prefab has them.
      const slot = this.need(`shelves/${place < 5 ? "upper" : "lower"}/slot${place}`)
      this.#places.set(place, slot)
      this.onClick(slot, () => this.#openPlace(place))
      this.addRedPoint(`relicequip-${place}`, slot, { x: 58, y: 80 }, RedPointType.Dot)
      need(slot, "txtName", Label).text = configRelic_pos.getDataByKey(place)!.name
    }
    this.#plans = this.addList("plans/list/scroll", PlanRow, { atOnce: true, scrolls: false })
    this.onClick("top/purse", () => uiMgr.openView("ItemGetWayView", SHARDS))
    this.onClick("top/btnBook", () => uiMgr.openView("RelicBookView"))
    this.onClick("top/btnRename", () => uiMgr.openView("TabRenameView", this.#shownLoadout, "relic"))
    this.onClick("top/btnPlan", () => this.#showPlans(!this.need("plans").active))
    this.onClick("plans/mask", () => this.#showPlans(false))
    this.onClick("find/btnFind", () => this.#find())
    this.onClick("use/btnSwitch", () => ISN("RelicControl").reqRelicChooseTab(this.#shownLoadout))
    this.addRedPoint("relic_find", this.need("find/btnFind"), { x: 118, y: 22 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, id => id === SHARDS && this.#showShards())
    this.addEvent(RelicEventDefine.RELIC_LIST_UPDATE, () => {
      this.#showPlaces()
      this.#showShards()
      this.#showSum()
    })
    // A find emits no RELIC_LIST_UPDATE, so the counts and the price are refreshed here as well.
    // `place` is undefined if the relic has no row, and then no slot is redrawn.
    this.addEvent(RelicEventDefine.RELIC_INFO_ADD, place => {
      if (place) this.#showPlace(place)
      this.#showShards()
      this.#showSum()
    })
    this.addEvent(RelicEventDefine.RELIC_CUR_TAB_CHANGE, this.#showUse)
    // A change to a loadout that isn't on screen needs no redraw.
    this.addEvent(RelicEventDefine.RELIC_TAB_INFO_UPDATE, tab => {
      if (tab !== this.#shownLoadout) return
      this.#showPlaces()
      this.#showNames()
    })
  }

  override onAfterOpen(): void {
    this.#showShards()
    this.#showSum()
    // Each opening starts at the loadout in use, whatever was shown before.
    this.showPlan(this.#model.getCurTab())
  }

  showPlan(tab: number): void {
    this.#shownLoadout = tab
    this.#showPlans(false)
    this.#showNames()
    this.#showUse()
    this.#showPlaces()
  }

  #showPlans(on: boolean): void {
    this.need("plans").active = on
    this.need("top/btnPlan/imgArrow").angle = on ? 180 : 0
    if (on) this.need("plans/list", Clip).play()
  }

  #showNames(): void {
    this.need("top/btnPlan/txtName", Label).text = this.#model.getTabName(this.#shownLoadout)
    const tabs = Array.from({ length: ConfigGlobal.relic_tab_num }, (_, i) => i + 1)
    // The list offers only the other loadouts: with three of them and the second shown, it holds 1
    // and 3.
    this.#plans.datas = tabs.filter(tab => tab !== this.#shownLoadout)
  }

  #showUse(): void {
    const isUsed = this.#shownLoadout === this.#cache.curTab
    this.need("use/imgUsed").active = isUsed
    this.need("use/btnSwitch").active = !isUsed
  }

  #showShards(): void {
    showPurse(this, this.need("top/purse"), SHARDS)
    // Once every relic is found the whole `find` node goes, so no price is looked up past the last
    // find.
    const hasAll = this.#model.getFindCount() >= this.#model.getMaxRelicCount()
    this.need("find").active = !hasAll
    if (!hasAll) showPrice(this, this.need("find/price"), ...this.#priceOfFind)
  }

  /**
   * The price depends on how many relics are found: after 2 finds, the row with key 3 holds the
   * cost of the next.
   */
  get #priceOfFind(): readonly [number, number] {
    return firstOf(configRelic_get.getDataByKey(this.#model.getFindCount() + 1)?.cost)
  }

  #showPlaces(): void {
    for (const place of RELIC_PLACES) this.#showPlace(place)
  }

  #showPlace(place: number): void {
    // `onInit` stores a node for each of `RELIC_PLACES`, so the lookup succeeds for those places
    // only.
    showRelicSlot(this, this.#places.get(place)!, this.#shownLoadout, place)
  }

  /** Shows the sum of the attributes that all owned relics give, equipped or not. */
  #showSum(): void {
    const count = this.#model.getFindCount()
    // Goes over all stored relics whatever their `location`, and adds the amount of the first
    // entry in `own` of the row for their current level.
    const total = [...this.#cache.relicIdToInfo.values()].reduce((sum, relic) => sum + firstOf(rowOf(relic)?.own)[1], 0)
    this.need("sum/txtFound", Label).text = `${count}/${this.#model.getMaxRelicCount()}`
    this.need("sum/txtEmpty").active = !count
    this.need("sum/effect").active = count > 0
    // The total is in hundredths of a percent point's unit for `percent`: 250 is passed on as 2.5.
    this.need("sum/effect/txtEffect", Label).text = `+${percent(total / 100)}`
  }

  /**
   * A place opens only after a relic for it was found. Until then a tap shows a tip.
   */
  #openPlace(place: number): void {
    if (this.#model.checkRelicTypeUnlock(place)) uiMgr.openView("RelicEditView", place, this.#shownLoadout)
    else tip(Texts.FindRelicForPlace)
  }

  /**
   * Checks the count and the price again at the tap, and sends the request only if the player owns
   * enough. Otherwise it opens the ways to get shards, with a tip.
   */
  #find(): void {
    if (this.#model.getFindCount() >= this.#model.getMaxRelicCount()) return
    const [gtid, count] = this.#priceOfFind
    if (owned(gtid) >= count) ISN("RelicControl").reqRelicFind()
    else {
      uiMgr.openView("ItemGetWayView", SHARDS)
      tip(Texts.TooFewShards)
    }
  }
}
