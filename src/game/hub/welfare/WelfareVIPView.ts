/*
 * Shows a text and a list of rewards, both from configuration, and a button that opens the support
 * page. It sends nothing to the server and claims nothing; its one effect on the game's state is
 * to clear VIPRedPoint in WelfareDataCache.
 */
import { Texts } from "../../../../build/generated/texts"
import { deployment } from "../../../base/deployment"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { RichText } from "../../../engine/components/RichText"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"

/** Tab that leads customers who spend the most to their support page. */
export class WelfareVIPView extends BaseSubView {
  #rewards!: UIList<GoodsCell>

  override onInit(): void {
    this.#rewards = this.addList("rewards", GoodsCell, { atOnce: true })
    this.#rewards.lackCenter = true
    this.onClick("btnVerify", () => {
      // The cache counts this value into the red dots of the tab and of the whole welfare centre,
      // so the tap removes its share from both.
      ISN("WelfareDataCache").VIPRedPoint = 0
      NativeToJs.openURL(deployment.facebookPage)
    })
  }

  override onAfterOpen(): void {
    this.need("txtDesc", RichText).text = GetLanguage(Texts.DeskForBestCustomers)
    this.#rewards.datas = ConfigGlobal.vip_identify_reward
    // Read on opening, so the button's dot shows the state at that moment.
    this.need("btnVerify/red").active = ISN("WelfareDataCache").VIPRedPoint > 0
  }
}
