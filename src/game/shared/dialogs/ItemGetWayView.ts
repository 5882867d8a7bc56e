/*
 * Turns a goods id into rows of the source table and lets the player jump to one of them.
 * `onAfterOpen` resolves and filters the sources, and each `SourceRow` draws one. A tap goes back
 * to the view's `go`, which closes the dialog only if `followSource` succeeds.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import type { ViewName } from "../../../ui/view/enterViews"
import { ItemGrid } from "../widgets/ItemGrid"
import { followSource, isSourceOpen } from "./followSource"

type Source = Row<"Goods_source">

/** Views that would cover the screen to which a source leads. */
const inTheWay: readonly ViewName[] = [
  "BoxUpgradeView",
  "FateInfoView",
  "RelicMainView",
  "RelicEditView",
  "MarryRingUpgradeView",
]

class SourceRow extends ListItem<Source, ItemGetWayView> {
  override onInit(): void {
    this.onClick("btnGo", () => this.view.go(this.data))
  }

  override onRender(source: Source, index: number): void {
    // Asked without `showsReason`, because drawing a locked row must not bring up a message.
    // `followSource` asks again with it when `go` runs.
    const isOpen = isSourceOpen(source)
    this.need("txtDesc", Label).text = source.desc
    // The first source that passes the chapter filter gets the mark, so the order of ids in the
    // goods row decides which one it is.
    this.need("recommend").active = index === 0
    this.view.loadIcon(this.need("imgIcon", Sprite), source.icon_atlas, source.icon)
    // A scale of 0 or none counts as 1, otherwise the icon would shrink to nothing.
    this.need("imgIcon").setScale(source.icon_scale || 1)
    this.need("btnGo", Button).grey = !isOpen
    this.need("btnGo/Label", Label).text = GetLanguage(isOpen ? Texts.Go : Texts.Locked)
  }
}

/** Lists the sources of an item that the player has reached, each with a button that opens it. */
export class ItemGetWayView extends BaseView {
  declare openArgs: [gtid: number]
  #slot!: ItemGrid
  #list!: UIList<SourceRow>

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("itemGrid"))
    this.#list = this.addList("scroll", SourceRow)
  }

  override onAfterOpen(): void {
    const [gtid] = this.openArgs
    const goods = configGoods.getDataByKey(gtid)
    this.#slot.SetItemId(gtid)
    this.need("txtName", Label).text = goods?.name ?? ""
    // An id without a row becomes `[]`, which `flatMap` drops, so the list gets no undefined
    // entries.
    const sources = (goods?.getItems ?? []).flatMap(id => configGoods_source.getDataByKey(id) ?? [])
    // The comparison is strict: in chapter 5, a source with `chapter_id` 4 is listed and one with
    // 5 is not.
    this.#list.datas = sources.filter(source => source.chapter_id < chapterDataCache.curChapterId)
    this.need("nodeEmpty").active = !this.#list.datas.length
  }

  go(source: Source): void {
    // On failure the dialog and the views below stay open, so the player can choose another
    // source.
    if (!followSource(source)) return
    for (const name of inTheWay) uiMgr.close(name)
    this.close()
  }
}
