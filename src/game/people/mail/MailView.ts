/*
 * Lists the mails and offers to claim or delete them together. The data comes from `MailModel`.
 * Buttons and taps only send requests through `MailControl`, whose listeners update the model
 * first and then emit `MailInfoBack`, on which the list is drawn again.
 */
import type { MailInfo } from "../../../../build/generated/messages"
import { GuildRank } from "../../../config/contract/guild"
import { MailKind } from "../../../config/contract/mail"
import { LabelUtil } from "../../../core/util/LabelUtil"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { countText } from "../../shared/reward/rewards"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { MailDefine } from "./MailDefine"
import { sendTimeOf, titleOf } from "./mailText"

/** Lists the received mails. */
export class MailView extends BaseView {
  readonly #model = ISN("MailModel")
  #list!: UIList<MailRow>

  override onInit(): void {
    // The id 0 stands for all mails here and in the delete request below.
    this.onClick("btnClaim", () => ISN("MailControl").reqGetMailGood(0, 0))
    this.onClick("btnDelete", () => ISN("MailControl").reqDelMail(0, 0))
    this.#list = this.addList("mails/scroll", MailRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MailDefine.MailInfoBack, this.#show)
  }

  override onAfterOpen(): void {
    // The reply opens a separate view if there are rewards. It doesn't emit `MailInfoBack`, so the
    // list is drawn from the stored mails right away.
    ISN("MailControl").req_mail_expired_reward_c2s()
    this.#show()
  }

  #show(): void {
    const mails = this.#model.GetMailList()
    // `GetMailList` sorts the model's own array in place. The copy keeps a later sort from
    // reordering the array that the list holds.
    this.#list.datas = [...mails]
    this.need("mails/nodeEmpty").active = !mails.length
    // Looks at attachments only; unread mails without any don't light the mark on this button.
    this.need("btnClaim/red").active = this.#model.isHaveAttach()
  }
}

class MailRow extends ListItem<MailInfo> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.need("item"))
  }

  override onRender(mail: MailInfo): void {
    LabelUtil.showStart(this.need("txtTitle", Label), titleOf(mail))
    this.need("txtTime", Label).text = sendTimeOf(mail)
    this.need("read").active = !!mail.is_read
    this.need("imgNew").active = ISN("MailModel").IsNewMail(mail.id)
    const [first] = mail.goods_list
    this.#slot.node.active = !!first
    // Stops before the slot is filled, which is hidden by now. The slot shows only the first of
    // several goods.
    if (!first) return
    this.#slot.SetItemId(first.gtid)
    this.need("item/num", Label).text = countText(first)
    // Claiming sets `is_attach` to 0 but leaves `goods_list` as it is, so goods without
    // `is_attach` mean that they were taken.
    this.need("item/taken").active = !mail.is_attach
  }

  override onTap(): void {
    const { id, cfg_id } = this.data
    ISN("MailControl").reqReadMail(id)
    // Mails of this kind have no detail window; the tap sends a guild request instead.
    if (cfg_id === MailKind.HuntResult) ISN("GuildControl").send_29_20(GuildRank.Team, 1)
    else uiMgr.openView("MailDetailView", this.data)
  }
}
