/*
 * Drives one debuff badge. `show` stores the state and redraws everything, while `everySecond`
 * only renews the time and hides the badge when `hasDebuff` no longer holds. No timer is started
 * here, so the owner has to call `everySecond`.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import type { DebuffType } from "../../../config/contract/parking"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** Fills a `Debuff` with the number of fights and the time until it ends. After a defeat it shows the recovery. */
export class DebuffBadge {
  #count = 0
  #until = 0
  #wornOutUntil = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly type: DebuffType,
  ) {
    // The text is built at the moment of the click, so it fits the state at that time.
    view.onClick(node, () => uiMgr.openView("CommonPopTipsView", this.#text, node))
  }

  show(count: number, until: number, wornOutUntil = 0): void {
    this.#count = count
    this.#until = until
    this.#wornOutUntil = wornOutUntil
    this.node.active = !this.#isHidden
    if (this.#isHidden) return
    const icon = need(this.node, "imgIcon", Sprite)
    this.view.loadIcon(icon, "parking", this.#isWornOut ? "gg_ui_debuff02" : "gg_ui_debuff")
    need(this.node, "txtNum", Label).text = this.#isWornOut || !count ? "" : String(count)
    this.everySecond()
  }

  everySecond(): void {
    // Only hides: a hidden badge comes back through `show`.
    if (this.#isHidden) this.node.active = false
    // During the recovery its end replaces the end of the debuff.
    const end = this.#isWornOut ? this.#wornOutUntil : this.#until
    need(this.node, "txtTime", Label).text = TimeUtil.getTimeLeft(end - TimeUtil.serverTime) ?? ""
  }

  get #isWornOut(): boolean {
    return this.#wornOutUntil > TimeUtil.serverTime
  }

  get #isHidden(): boolean {
    return !hasDebuff(this.type, this.#count, this.#until, this.#wornOutUntil)
  }

  get #text(): string {
    // Rows are found by the number of fights and the type together. Without a matching row the
    // recovery text is used.
    const row = configPark_pvp_debuff.getDataByKeys("num", this.#count, "type", this.type)
    if (this.#isWornOut || !row) return GetLanguage(Texts.RecoveryAfterDefeat)
    return format(row.debuff_desc, ...row.desc_parm)
  }
}

/** Whether there is a debuff. `count`: recent fights. `until`, `wornOutUntil`: in server seconds. */
export function hasDebuff(type: DebuffType, count: number, until: number, wornOutUntil = 0): boolean {
  // A count without a row for this type means no debuff, whatever the times are. This also holds
  // for a count of 0 during the recovery.
  const isKnown = !!configPark_pvp_debuff.getDataByKeys("num", count, "type", type)
  return isKnown && (count > 0 || until > 0 || wornOutUntil > TimeUtil.serverTime)
}
