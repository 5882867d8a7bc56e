import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { confirm } from "../../shared/message/confirm"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { FateDataCache } from "./FateDataCache"
import { FateEventDefine } from "./FateDefine"
import { bestCardsFirst, type FateItem } from "./FateItem"
import { showCard } from "./showCard"

/** Cards of this quality and better are never torn. */
const PRECIOUS = 5

class BreakCell extends ListItem<FateItem, FateBreakView> {
  override onRender({ id, cfg, lv }: FateItem): void {
    showCard(this.view, this.node, cfg, lv)
    this.need("imgSelected").active = this.need("imgUsed").active = this.view.selectList.has(id)
  }

  override onItemClick(): void {
    this.view.toggle(this.data)
  }
}

/** What the filter of this page says: 0 lists whatever can be torn. */
export function filterName(quality: number): string {
  const name = ConfigGlobal.fate_quality[quality - 1]?.[1]
  return name ? format(GetLanguage(Texts.UpToQuality), GetLanguage(name)) : GetLanguage(Texts.All)
}

/** Tears cards that nobody wears into dust. */
export class FateBreakView extends BaseSubView {
  readonly selectList = new Set<number>()
  readonly #cache = IS(FateDataCache)
  #cards!: UIList<BreakCell>
  #loot!: UIList<GoodsCell>
  #curType = 0
  #all = false
  #listed: FateItem[] = []

  override onInit(): void {
    this.#cards = this.addUIList(this.need("cards", ScrollView), BreakCell, true, 0, 0)
    this.#cards.selectedMode = SelectedType.SINGLE
    this.#cards.repeatEventSingle = true
    this.#loot = this.addUIList(this.need("loot", ScrollView), GoodsCell, true, 0, 0)
    this.onClick("choices/btnAll", () => this.#toggleAll())
    this.onClick("choices/btnType", () =>
      uiMgr.openView("FateBreakTipsView", this.need("choices/btnType"), this.#curType),
    )
    this.onClick("btnBreak", () => this.#confirm())
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateInfoUpdate, () => this.#list())
    this.addEvent(FateEventDefine.FateSelectBreak, this.#choose)
  }

  override onAfterOpen(): void {
    this.#choose(0)
  }

  override onBeforeClose(): void {
    this.#curType = 0
  }

  toggle({ id }: FateItem): void {
    if (this.selectList.delete(id)) this.#mark(false)
    else this.selectList.add(id)
    this.#showChoice()
  }

  #choose(quality: number): void {
    this.#curType = quality
    this.need("choices/btnType/txtName", Label).text = filterName(quality)
    this.#list()
  }

  #list(): void {
    this.#mark(false)
    this.selectList.clear()
    this.#listed = [...this.#cache.fateList.values()]
      .filter(({ id, cfg }) => {
        const isListed = this.#curType ? cfg.quality <= this.#curType : cfg.quality < PRECIOUS
        return isListed && this.#cache.GetWearPos(id) === null
      })
      .sort(bestCardsFirst)
    this.#cards.datas = this.#listed
    this.need("nodeEmpty").active = !this.#listed.length
    this.#showChoice()
  }

  #mark(on: boolean): void {
    this.#all = on
    this.need("choices/btnAll/imgOn").active = on
  }

  #toggleAll(): void {
    this.#mark(!this.#all)
    this.selectList.clear()
    if (this.#all) for (const { id } of this.#listed) this.selectList.add(id)
    this.#showChoice()
  }

  #showChoice(): void {
    this.#cards.updateAll()
    const loot = new Map<number, number>()
    for (const id of this.selectList)
      for (const [gtid = 0, count = 0] of this.#cache.GetFateItem(id)?.lv_cfg?.breakdown_reward ?? [])
        loot.set(gtid, (loot.get(gtid) ?? 0) + count)
    this.#loot.datas = [...loot].sort(([a], [b]) => a - b)
  }

  #confirm(): void {
    const cards = [...this.selectList]
    const isRare = cards.some(id => (this.#cache.GetFateItem(id)?.cfg.quality ?? 0) >= ConfigGlobal.rare_fate)
    const tear = () => ISN("FateControl").send_35_8(cards)
    if (!cards.length) tip(Texts.ChooseCards)
    else if (!isRare) tear()
    // Yes stands where No stands elsewhere: nobody tears a rare card by habit.
    else
      confirm(GetLanguage(Texts.TearRareCard), tear, {
        exchange: true,
        ensure: GetLanguage(Texts.Cancel),
        cancel: GetLanguage(Texts.Yes),
      })
  }
}
