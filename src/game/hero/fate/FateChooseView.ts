/*
 * Lets the player pick one of the fate cards offered by a choice item, and exchanges the item for
 * it. Opening fills the grid from the item's effect and selects the first card. A tap on a cell
 * goes back to the view, which stores the selection, redraws the cells and shows the details above
 * them. The cells read the selection from the view while rendering, so it must be stored before
 * they are redrawn.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"
import { confirm } from "../../shared/message/confirm"
import { CardLine, cardOfGoods, linesOf, showCard } from "./showCard"

class OptionCell extends ListItem<number, FateChooseView> {
  override onRender(gtid: number): void {
    const { card, level } = cardOfGoods(gtid)
    showCard(this.view, this.node, card)
    this.need("txtLevel", Label).text = `Lv.${level}`
    this.need("imgSelected").active = gtid === this.view.selectId
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** Exchanges a choice item for one of several fate cards. */
export class FateChooseView extends BaseView {
  declare openArgs: [gtid: number]
  /** The goods id of the selected card, or 0. */
  selectId = 0
  #options!: UIList<OptionCell>
  #lines!: UIList<CardLine>

  override onInit(): void {
    this.#options = this.addList("options", OptionCell, { atOnce: true })
    this.#lines = this.addList("lines", CardLine, { atOnce: true, scrolls: false })
    this.onClick("btnConfirm", () => this.#confirm())
  }

  override onAfterOpen(): void {
    const options = (configGoods.getDataByKey(this.openArgs[0])?.effect ?? []) as Pairs
    // Each entry starts with the goods id of an offered card. The rest of the entry isn't used
    // here.
    this.#options.datas = options.map(([gtid = 0]) => gtid)
    // With the ids 501 and 502 on offer, 501 starts out selected. An empty list selects 0, and
    // then #confirm does nothing.
    this.choose(options[0]?.[0] ?? 0)
  }

  override onBeforeClose(): void {
    this.selectId = 0
  }

  choose(gtid: number): void {
    this.selectId = gtid
    this.#options.updateAll()
    const { card, level } = cardOfGoods(gtid)
    // Without a card or a row for its level, the lines below are emptied, so none remain from the
    // previous selection.
    const row = card && configFate_level.getDataByKeys("fate_id", card.fate_id, "level", level)
    showCard(this, this.need("top/card"), card)
    this.need("top/txtName", Label).text = card?.name ?? ""
    this.need("top/txtLevel", Label).text = `Lv.${level}`
    this.#lines.datas = row ? linesOf(row) : []
  }

  #confirm(): void {
    const [gtid] = this.openArgs
    // Kept in a constant because selectId can change while the question is open, and closing the
    // view sets it to 0. The request must name the same card as the question.
    const chosen = this.selectId
    if (!chosen) return
    confirm(
      textWith(Texts.TakeCard, goodsName(chosen)),
      () => {
        ISN("BagControl").reqUseGoods(gtid, 1, chosen, 0)
        this.close()
      },
      { ensure: GetLanguage(Texts.Yes) },
    )
  }
}
