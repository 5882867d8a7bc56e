/*
 * Shows the details of a fate card and offers the actions that fit its state. The first argument
 * decides the path: a FateItem is shown as an own card with buttons, a number as a template that
 * can only be read. Changes of cards or goods draw the whole view again. The buttons send a
 * request or emit an event and don't change the card themselves; new values arrive through the
 * cache and its event.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { CardMove } from "../../../config/contract/fate"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured, NEUTRAL } from "../../shared/colours"
import { confirm } from "../../shared/message/confirm"
import { firstOf, owned } from "../../shared/prices"
import { BagEventDefine } from "../bag/BagDefine"
import { FateEventDefine } from "./FateDefine"
import { FateItem } from "./FateItem"
import { CardLine, type Line, linesOf, showCard, showFusedSkill } from "./showCard"

/** What can be done with a card on the fusion tab. */
export enum FusionMode {
  /**
   * Set and Cancel are also sent as the operation of FateMergeSet, so their numbers must agree
   * with its listeners. No mode is 0, because #showOwn tests for it with `!mode`.
   */
  Set = 1,
  Cancel = 2,
  Look = 3,
}

/** Half the distance between the centres of two buttons. */
const BUTTON_OFFSET = 140

/** Details of a fate card. An own card can be levelled up, worn, reset, or selected for a fusion. */
export class FateInfoView extends BaseView {
  /** An own card and its mode on the fusion tab, or the template id and level of any card. */
  declare openArgs: [card: FateItem, mode?: FusionMode] | [template: number, level?: number]
  readonly #cache = ISN("FateDataCache")
  #lines!: UIList<CardLine>

  override onInit(): void {
    this.#lines = this.addList("root/body/lines", CardLine, { atOnce: true, scrolls: false })
    this.onClick("root/top/btnReset", () => this.#withCard(card => this.#reset(card)))
    this.onClick("root/actions/btnUp", () => this.#withCard(card => this.#levelUp(card)))
    this.onClick("root/actions/btnWear", () => this.#withCard(card => this.#wear(card)))
    this.onClick("root/actions/btnOff", () => this.#withCard(card => this.#takeOff(card)))
    this.onClick("root/actions/btnSet", () => this.#withCard(({ id }) => this.#setMaterial(id, FusionMode.Set)))
    this.onClick("root/actions/btnCancel", () => this.#withCard(({ id }) => this.#setMaterial(id, FusionMode.Cancel)))
  }

  override registerUpdateHandler(): void {
    // Both events matter: the first brings new levels and slots, the second changes whether the
    // next level can be paid.
    this.addEvent(FateEventDefine.OnFateInfoUpdate, this.#show)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const [first, second = 0] = this.openArgs
    // The second argument is a mode for an own card and a level for a template. A missing level
    // becomes 0 and then 1. An own card that has left the cache, for example after a fusion,
    // closes the view.
    if (!(first instanceof FateItem)) this.#showTemplate(first, second || 1)
    else if (this.#cache.GetFateItem(first.id)) this.#showOwn(first, second)
    else this.close()
  }

  #showTemplate(template: number, level: number): void {
    const card = configFate.getDataByKey(template)
    const row = configFate_level.getDataByKeys("fate_id", template, "level", level)
    showCard(this, this.need("root/top/card"), card)
    this.need("root/top/txtName", Label).text = card?.name ?? ""
    this.need("root/top/txtLevel", Label).text = `Lv.${row?.level ?? level}`
    // If the table has no row for this level, the label above still shows the requested level, but
    // the list stays empty.
    this.#lines.datas = row ? [levelLine(String(row.level)), ...linesOf(row)] : []
    // These parts need an own card, so they are hidden for a template.
    for (const part of ["root/top/btnReset", "root/body/skill", "root/body/cost", "root/actions"])
      this.need(part).active = false
  }

  #showOwn(card: FateItem, mode: FusionMode | 0): void {
    const { cfg, lv, lv_cfg, skill } = card
    // Undefined at the highest level. The level line then reads MAX, and the price and the raise
    // button are hidden.
    const next = configFate_level.getDataByKeys("fate_id", card.cfg_id, "level", lv + 1)
    showCard(this, this.need("root/top/card"), cfg)
    this.need("root/top/txtName", Label).text = cfg.name
    this.need("root/top/txtLevel", Label).text = `Lv.${lv}`
    // At level 1 there is nothing to reset, and cards below the configured quality can't be reset
    // at all.
    this.need("root/top/btnReset").active = cfg.quality >= ConfigGlobal.fate_reset_quality && lv > 1
    showFusedSkill(this.need("root/body/skill"), skill)
    const level = next ? levelLine(String(lv), String(next.level)) : levelLine("MAX")
    this.#lines.datas = lv_cfg ? [level, ...linesOf(lv_cfg, next)] : []
    const isWorn = this.#cache.GetWearPos(card.id) !== null
    // The price of the next level stands in the row of the current one. #levelUp reads it from the
    // same place.
    const [gtid, count] = firstOf(lv_cfg?.expend)
    const canPay = owned(gtid) >= count
    this.need("root/body/cost").active = !!next && !mode
    this.need("root/actions").active = true
    // The mode hides raising and wearing, but not taking out: a worn card opened from the fusion
    // tab still has that button.
    for (const [button, isShown] of Object.entries({
      btnUp: !mode && !!next,
      btnWear: !mode && !isWorn,
      btnOff: isWorn,
      btnSet: mode === FusionMode.Set,
      btnCancel: mode === FusionMode.Cancel,
    }))
      this.need(`root/actions/${button}`).active = isShown
    // Must follow the loop above, which decides what is visible.
    const shown = this.need("root/actions").children.filter(({ active }) => active)
    // Spreads the visible buttons evenly around the middle: one stands at 0, two at -140 and 140,
    // three at -280, 0 and 280.
    for (const [i, button] of shown.entries()) button.x = (2 * i + 1 - shown.length) * BUTTON_OFFSET
    this.need("root/actions/btnUp/red").active = canPay
    // At the highest level the price is already hidden, so its icon and text aren't filled in.
    if (!next) return
    this.loadGoodsIcon(this.need("root/body/cost/imgIcon", Sprite), gtid)
    const held = canPay ? owned(gtid) : coloured(owned(gtid), 0xc74a4a)
    // The inner colour applies to the held amount alone. With 3 of 10 the 3 is red, while the
    // slash and the 10 stay neutral.
    this.need("root/body/cost/txtCost", RichText).text = `<b>${coloured(`${held}/${count}`, NEUTRAL)}</b>`
  }

  /**
   * The handlers are registered once in onInit, so the card is read from the arguments at the time
   * of the tap. For a template nothing happens.
   */
  #withCard(act: (card: FateItem) => void): void {
    const [card] = this.openArgs
    if (card instanceof FateItem) act(card)
  }

  #levelUp({ id, lv_cfg }: FateItem): void {
    const [gtid, count] = firstOf(lv_cfg?.expend)
    // The button can be tapped without enough goods. It then opens the view for the missing goods,
    // and no request is sent.
    if (owned(gtid) >= count) ISN("FateControl").send_35_3(id)
    else uiMgr.openView("ItemGetWayView", gtid)
  }

  /** Replaces a worn card that excludes this one, or uses a free slot. Otherwise the player chooses the slot. */
  #wear({ id }: FateItem): void {
    // The slot of a rival comes before a free one, because the two cards can't be worn together.
    // With a rival in slot 3 and slot 5 empty, the card goes into 3.
    const place = this.#cache.CheckSameUseType(id) ?? this.#cache.GetEmptyPos()
    if (place !== null) ISN("FateControl").send_35_2(CardMove.PutOn, place, id)
    else normalEvent.emit(FateEventDefine.FateSelectWear, id)
    this.close()
  }

  #takeOff({ id }: FateItem): void {
    const place = this.#cache.GetWearPos(id)
    // The slot is looked up at the time of the tap. If the card is no longer worn, nothing is sent
    // and the view just closes.
    if (place !== null) ISN("FateControl").send_35_2(CardMove.TakeOff, place, id)
    this.close()
  }

  #setMaterial(id: number, operation: FusionMode.Set | FusionMode.Cancel): void {
    // Nothing is sent to the server here; the listeners of the event change the materials.
    normalEvent.emit(FateEventDefine.FateMergeSet, id, operation)
    this.close()
  }

  #reset({ id }: FateItem): void {
    const [gtid, price] = ConfigGlobal.fate_reset_expend
    confirm(textWith(Texts.ResetCard, price), () => {
      // Checked after the player has agreed, because the amount may have changed while the
      // question was open.
      if (owned(gtid) < price) tip(Texts.TooLittle)
      else ISN("FateControl").send_35_16(id)
    })
  }
}

/**
 * Gives the level the same shape as the effect lines, so it can head their list. Without `next`
 * the line has a single value, as with MAX.
 */
function levelLine(now: string, next?: string): Line {
  return { name: GetLanguage(Texts.LevelWord), now, next }
}
