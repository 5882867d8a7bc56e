/*
 * Shows one mail in full and lets the player claim its attachments. The mail arrives as the open
 * argument, and `onAfterOpen` writes all of its parts into the nodes that `onInit` has prepared.
 * Claiming only sends a request through `MailControl`. The reply changes the stored mail in
 * `MailModel`, which also opens the view with the received goods.
 */
import type { MailInfo, Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogWarn } from "../../../base/log"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { NodeEvent } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { UIRichText } from "../../../ui/text/UIRichText"
import { BaseView } from "../../../ui/view/BaseView"
import { countText, sortRewards } from "../../shared/reward/rewards"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { contentOf, sendTimeOf, titleOf } from "./mailText"

/** Height of the text with attachments below it. */
const SHORT = 212
/** Height of the text without attachments. */
const LONG = 320

/** Shows a mail with its attachments. */
export class MailDetailView extends BaseView {
  declare openArgs: [mail: MailInfo]
  #goods!: UIList<GoodsRow>

  override onInit(): void {
    // The mail is read from `openArgs` at the time of the click, so the handler, which is
    // registered once, uses the mail that is open then.
    this.onClick("btnClaim", () => {
      const [{ id, is_attach }] = this.openArgs
      // The grey button still reacts to clicks. A mail with goods whose `is_attach` is 0 has been
      // claimed already, so the player gets a tip and no request is sent.
      if (!is_attach) {
        tip(Texts.AllClaimed)
        return
      }
      ISN("MailControl").reqGetMailGood(id, 0)
      // Closes without waiting for the reply, so nothing here has to redraw the button as claimed.
      this.close()
    })
    const text = this.need("letter/scroll/view/content/txtText")
    this.addComponentCallbackListener(text, NodeEvent.Link, (address: string) => {
      // Other schemes could run scripts or start apps.
      if (/^https?:\/\//i.test(address)) NativeToJs.openURL(address)
      else printLogWarn(`a mail links to ${address}`)
    })
    this.#goods = this.addList("letter/goods/list", GoodsRow)
    this.#goods.lackCenter = true
  }

  override onAfterOpen(): void {
    const [mail] = this.openArgs
    this.need("letter/txtTitle", Label).text = titleOf(mail)
    this.need("letter/txtTime", Label).text = sendTimeOf(mail)
    const hasGoods = mail.goods_list.length > 0
    this.need("letter/goods").active = hasGoods
    // Without goods the row below is hidden and the text takes more room: 320 instead of 212.
    this.need("letter/scroll").height = hasGoods ? SHORT : LONG
    this.need("letter/scroll/view/content/txtText", UIRichText).text = contentOf(mail)
    // Comes after the new height and text, so that a long mail starts at its first line.
    this.need("letter/scroll", ScrollView).scrollToTop()
    this.#goods.datas = sortRewards(mail.goods_list)
    this.need("btnClaim/Label", Label).text = GetLanguage(mail.is_attach ? Texts.Take : Texts.Claimed)
    this.need("btnClaim", Button).grey = !mail.is_attach
    // Depends on the goods and not on `is_attach`: a claimed mail keeps its button, grey and with
    // the other caption, while a mail without goods has none.
    this.need("btnClaim").active = hasGoods
  }
}

class GoodsRow extends ListItem<Reward> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.node)
  }

  override onRender(goods: Reward): void {
    this.#slot.SetItemId(goods.gtid)
    this.need("num", Label).text = countText(goods)
  }
}
