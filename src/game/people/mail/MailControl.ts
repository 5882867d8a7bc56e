import { Texts } from "../../../../build/generated/texts"
import { MailDefine } from "./MailDefine"

declare global {
  interface Singletons {
    MailControl: MailControl
  }
}

/** Sends requests about mails and handles the replies. The server sends the list after each login. */
export class MailControl {
  constructor() {
    const model = ISN("MailModel")
    const notify = (message: object) => normalEvent.emit(MailDefine.MailInfoBack, message)
    netManager.addEventListener("mail.mail_list_s2c", message => {
      model.SetMailInfo(message)
      notify(message)
    })
    netManager.addEventListener("mail.mail_new_s2c", message => {
      model.NewMail(message)
      notify(message)
    })
    netManager.addEventListener("mail.mail_read_s2c", message => {
      model.ReadMail(message)
      notify(message)
    })
    netManager.addEventListener("mail.mail_claim_s2c", message => {
      model.AttachMail(message)
      notify(message)
    })
    netManager.addEventListener("mail.mail_delete_s2c", message => {
      model.DelMail(message)
      notify(message)
    })
    netManager.addEventListener("mail.mail_expired_reward_s2c", ({ reward_list }) => {
      if (reward_list.length)
        uiMgr.openView("GoodsGetView", reward_list, undefined, GetLanguage(Texts.GoodsOfExpiredMails))
    })
  }

  reqMailList(mail_id: number): void {
    netManager.send("mail.mail_list_c2s", { mail_id })
  }

  reqReadMail(mail_id: number): void {
    netManager.send("mail.mail_read_c2s", { mail_id })
  }

  /** Claims the attachments of a mail, or of all mails if the id is 0. */
  reqGetMailGood(mail_id: number, type: number): void {
    netManager.send("mail.mail_claim_c2s", { mail_id, type })
  }

  /** Deletes a mail. If the id is 0, deletes all read mails without attachments. */
  reqDelMail(mail_id: number, type: number): void {
    netManager.send("mail.mail_delete_c2s", { mail_id, type })
  }

  /** Claims the attachments of expired mails. */
  req_mail_expired_reward_c2s(): void {
    netManager.send("mail.mail_expired_reward_c2s", {})
  }
}
