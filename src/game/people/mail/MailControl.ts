import { Texts } from "../../../../build/generated/texts"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { MailDefine } from "./MailDefine"
import { MailModel } from "./MailModel"

declare global {
  interface Singletons {
    MailControl: MailControl
  }
}

/** Speaks with the server about mails, whose list comes unasked after each login. */
export class MailControl implements Control {
  constructor() {
    const model = IS(MailModel)
    const back = () => normalEvent.emit(MailDefine.MailInfoBack)
    netManager.addEventListener("mail.mail_list_s2c", message => {
      model.SetMailInfo(message)
      back()
    })
    netManager.addEventListener("mail.mail_new_s2c", message => {
      model.NewMail(message)
      back()
    })
    netManager.addEventListener("mail.mail_read_s2c", message => {
      model.ReadMail(message)
      back()
    })
    netManager.addEventListener("mail.mail_claim_s2c", message => {
      model.AttachMail(message)
      back()
    })
    netManager.addEventListener("mail.mail_delete_s2c", message => {
      model.DelMail(message)
      back()
    })
    netManager.addEventListener("mail.mail_expired_reward_s2c", ({ reward_list }) => {
      if (reward_list.length)
        uiMgr.openView("GoodsGetView", reward_list, undefined, GetLanguage(Texts.GoodsOfExpiredMails))
    })
    controlMgr.addControl(this)
  }

  onLogin(): void {}
  onReconnect(): void {}

  reqMailList(mail_id: number): void {
    netManager.send("mail.mail_list_c2s", { mail_id })
  }

  reqReadMail(mail_id: number): void {
    netManager.send("mail.mail_read_c2s", { mail_id })
  }

  /** With 0 everything that waits in any mail. */
  reqGetMailGood(mail_id: number, type: number): void {
    netManager.send("mail.mail_claim_c2s", { mail_id, type })
  }

  /** With 0 all mails that the server lets go. */
  reqDelMail(mail_id: number, type: number): void {
    netManager.send("mail.mail_delete_c2s", { mail_id, type })
  }

  /** Asks for what mails held that are gone by now. */
  req_mail_expired_reward_c2s(): void {
    netManager.send("mail.mail_expired_reward_c2s", {})
  }
}
