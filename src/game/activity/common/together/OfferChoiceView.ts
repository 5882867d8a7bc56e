import { Texts } from "../../../../../build/generated/texts"
import { GroupBuyWay } from "../../../../config/contract/groupBuys"
import { BaseView } from "../../../../ui/view/BaseView"
import type { GroupBuy } from "./GroupBuyDefine"
import { askToPay } from "./groups"

/** Lets the player open a group for an offer or look for an existing one. Its prefab is an `OfferChoice`. */
export abstract class OfferChoiceView extends BaseView {
  declare openArgs: [offer: number]
  abstract readonly rules: GroupBuy

  override onInit(): void {
    const { type, showGroups } = this.rules
    this.onClick("btn1", () => {
      const [offer] = this.openArgs
      askToPay(offer, Texts.OpenAGroupFor, () => {
        ISN("GroupBuys").send_24_77(type, GroupBuyWay.Open, offer)
        this.close()
      })
    })
    this.onClick("btn2", () => {
      showGroups(this.openArgs[0])
      this.close()
    })
  }
}
