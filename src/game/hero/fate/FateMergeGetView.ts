/*
 * Presents a freshly fused card. The first argument is the id of an owned card, not of a template,
 * so the cache must already hold the card for its art, name and skill to appear.
 */
import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showCard, showFusedSkill } from "./showCard"

/** Shows the card that a fusion has produced, and the refunded goods after closing. */
export class FateMergeGetView extends BaseView {
  declare openArgs: [card: number, refund?: readonly Reward[]]
  override poolTime = 3000

  override onInit(): void {
    this.closesOn("card")
  }

  override onAfterOpen(): void {
    const card = ISN("FateDataCache").GetFateItem(this.openArgs[0])
    showCard(this, this.need("card"), card?.cfg)
    this.need("txtName", Label).text = card?.cfg.name ?? ""
    showFusedSkill(this.need("skill"), card?.skill)
  }

  override onBeforeClose(): void {
    // The refund is optional; if it is absent or empty, no second view opens.
    const [, refund = []] = this.openArgs
    if (refund.length) uiMgr.openView("GoodsGetView", refund)
  }
}
