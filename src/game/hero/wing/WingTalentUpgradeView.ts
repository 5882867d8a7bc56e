/*
 * Shows one talent and requests its next level. #show reads the level from the wing cache, takes
 * the rows for this level and the next from the table, and fills the window; a missing next row
 * means that the talent is at its top. #showPrice then decides whether the button is offered and
 * keeps the result of the price check in #canPay, which #upgrade tests. A request changes nothing
 * here by itself: the window is drawn again when a talent event arrives.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { TALENT_ITEM } from "../../../config/contract/goods"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { firstOf, owned, showPrice, showPurse } from "../../shared/prices"
import { WingColorIcon, WingEvent } from "./WingDefine"

type Talent = Row<"Back_talent">

const RED = 0xca1414
const GREEN = 0x00a100
/**
 * The red dot is added under this key in onInit and switched by it in #showPrice, so both must use
 * the same one.
 */
const DOT = "WingTalentUpgradeView/btnUpgrade"

/** Shows a talent's effect now and at its next level, and what it needs. */
export class WingTalentUpgradeView extends BaseView {
  declare openArgs: [id: number]
  override poolTime = 3000
  readonly #cache = ISN("WingDataCache")
  #id = 0
  #canPay = false

  override onInit(): void {
    this.onClick("pay/btnUpgrade", () => this.#upgrade())
    this.addRedPoint(DOT, this.need("pay/btnUpgrade"), { x: 118, y: 26 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(WingEvent.TYPE_WING_TALENT_CHANGE, this.#show)
    this.addEvent(WingEvent.TYPE_WING_TALENT_RED_CHANGE, this.#show)
  }

  override onAfterOpen(): void {
    this.#id = this.openArgs[0]
    this.#show()
  }

  #show(): void {
    const id = this.#id
    const level = this.#cache.GetTalentInfo(id)
    const rowAt = (at: number) => configBack_talent.getDataByKeys("id", id, "level", at)
    // An unlearned talent has level 0 and borrows the row of level 1 for its name, icon and text.
    // The next row is then that same row.
    const row = rowAt(Math.max(level, 1))
    const next = rowAt(level + 1)
    if (!row) {
      this.close()
      return
    }
    // The number of rows for the id serves as the top level, so levels must run from 1 without
    // gaps. Five rows at level 2 give LV.2/5.
    const top = configBack_talent.getDataListByKey(id)?.length ?? 0
    this.loadIcon(this.need("talent/imgBack", Sprite), "back", WingColorIcon[row.color_type] ?? "")
    this.loadIcon(this.need("talent/imgIcon", Sprite), "back", row.icon)
    this.need("talent/txtName", Label).text = row.name
    this.need("talent/txtLevel", Label).text = `LV.${level}/${top}`
    this.need("about/single").active = !next
    this.need("about/both").active = !!next
    this.need("about/single/txtDesc", RichText).text = effectOf(row)
    // At level 0 this is the row of level 1, so its values are shown as 0 here, while txtNext
    // shows the real ones.
    this.need("about/both/txtNow", RichText).text = effectOf(row, !level)
    this.need("about/both/txtNext", RichText).text = next ? effectOf(next) : ""
    const unlock = this.need("pay/txtUnlock", Label)
    // A lock matters just at level 0. A learned talent can be raised further without asking
    // whether it is active.
    const isLocked = !!next && !level && !this.#cache.GetTalentIsActive(id)
    unlock.text = next ? (isLocked ? this.#lockReasonOf(row) : "") : GetLanguage(Texts.FullyGrown)
    unlock.color = next ? RED : GREEN
    this.#showPrice(next, isLocked)
  }

  #showPrice(next: Talent | undefined, isLocked: boolean): void {
    const [, count] = firstOf(next?.cost)
    // Owning exactly the price is enough.
    this.#canPay = owned(TALENT_ITEM) >= count
    // The button and its price vanish together, both at the top level and while the talent is
    // locked, which leaves their place to txtUnlock.
    this.need("pay/btnUpgrade").active = this.need("pay/price").active = !!next && !isLocked
    this.need("pay/btnUpgrade", Button).grey = !this.#canPay
    showPrice(this, this.need("pay/price"), TALENT_ITEM, count)
    this.need("pay/price/txtPrice", Label).color = this.#canPay ? GREEN : RED
    showPurse(this, this.need("pay/purse"), TALENT_ITEM)
    ISN("RedPointMgr").changeValue(DOT, !!next && this.#canPay)
  }

  #lockReasonOf({ id, condition_1 }: Talent): string {
    // An empty list has to be handled first, because the last line reads the first condition
    // without a check.
    if (!condition_1.length) return GetLanguage(Texts.FinishBranchFirst)
    if (!this.#cache.GetTalentlevIsFull(id)) return GetLanguage(Texts.FinalTalentsFull)
    return textWith(Texts.NeedsPreviousTalent, condition_1[0]![1])
  }

  #upgrade(): void {
    // The row is needed just for its job_type, so it is looked up by id without a level.
    const row = configBack_talent.getDataByKey(this.#id)
    if (row && this.#canPay) ISN("WingControl").send_wing_talent_lev_up_c2s(row.job_type, this.#id)
  }
}

/** Returns the effect of a level. An unlearned talent shows 0 for every value. */
function effectOf({ describe, desc_parm }: Talent, isUnlearned = false): string {
  // Replacing the values and not dropping them keeps their number, so each one still has its place
  // in the text: [5, 10] becomes [0, 0].
  return format(describe, ...desc_parm.map(value => (isUnlearned ? 0 : value)))
}
