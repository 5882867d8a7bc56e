/*
 * Lets the player found a group for an offer, which costs a payment, or go on to the groups that
 * wait. Either way the offer's id is handed on and this window closes.
 */
import { BaseView } from "../../../ui/view/BaseView"
import { askToPay } from "./groups"
import { GroupBuyWay } from "./RobCaseDefine"

const OPEN_FOR = 201186

/** Whether the player founds a group for an offer, or looks for one. */
export class RobCaseBuyTipsView extends BaseView {
  declare openArgs: [offer: number]

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.onClick("btn1", () => {
      const [offer] = this.openArgs
      // The request and the closing both sit in the callback, so nothing is sent before askToPay
      // calls it.
      askToPay(offer, OPEN_FOR, () => {
        ISN("RobCaseControl").send_24_77(GroupBuyWay.Open, offer)
        this.close()
      })
    })
    this.onClick("btn2", () => {
      uiMgr.openView("RobCaseBuyInfoView", this.openArgs[0])
      this.close()
    })
  }
}
