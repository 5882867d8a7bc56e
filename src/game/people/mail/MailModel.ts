import type { MailInfo, Messages } from "../../../../build/generated/messages"
import { update } from "../../../base/update"
import { countRed } from "../../../ui/red/countRed"

declare global {
  interface Singletons {
    MailModel: MailModel
  }
}

/** Stores the received mails. */
export class MailModel {
  /** Undefined before the first list was received. */
  mail_list: MailInfo[] | undefined
  /** The ids of mails that have arrived since the start of the game and are unread. */
  readonly new_mail_list = new Set<number>()

  /** Returns the mails: unread mails first, then by time, the newest first. */
  GetMailList(): readonly MailInfo[] {
    const isRead = ({ is_read }: MailInfo) => Number(!!is_read)
    return this.mail_list?.sort((a, b) => isRead(a) - isRead(b) || b.send_time - a.send_time) ?? []
  }

  isHaveAttach(): boolean {
    return !!this.mail_list?.some(({ is_attach }) => is_attach)
  }

  IsNewMail(id: number): boolean {
    return this.new_mail_list.has(id)
  }

  /** Returns the number of mails that are unread or have unclaimed attachments. */
  GetMailRed(): number {
    return this.mail_list?.filter(({ is_read, is_attach }) => !is_read || is_attach).length ?? 0
  }

  SetMailInfo({ mail_list }: Messages["mail.mail_list_s2c"]): void {
    this.mail_list = mail_list
  }

  NewMail({ mail_info }: Messages["mail.mail_new_s2c"]): void {
    if (!mail_info) return
    this.mail_list = [...(this.mail_list ?? []), mail_info]
    this.new_mail_list.add(mail_info.id)
  }

  ReadMail({ mail_id }: Messages["mail.mail_read_s2c"]): void {
    this.new_mail_list.delete(mail_id)
    const mail = this.mail_list?.find(({ id }) => id === mail_id)
    if (mail) mail.is_read = 1
  }

  AttachMail({ claim_list, goods_list }: Messages["mail.mail_claim_s2c"]): void {
    for (const mail of this.mail_list ?? []) {
      if (!claim_list.includes(mail.id)) continue
      update(mail, { is_read: 1, is_attach: 0 })
      this.new_mail_list.delete(mail.id)
    }
    if (goods_list.length) uiMgr.openView("GoodsGetView", goods_list)
  }

  DelMail({ delete_list }: Messages["mail.mail_delete_s2c"]): void {
    if (!this.mail_list) return
    this.mail_list = this.mail_list.filter(({ id }) => !delete_list.includes(id))
    for (const id of delete_list) this.new_mail_list.delete(id)
  }
}

countRed("mail_red", () => ISN("MailModel").GetMailRed())
