/*
 * Supplies open arguments and sample mails for showing the mail views.
 */
import { sendMail } from "../../../../world/features/mail"
import type { Player } from "../../../../world/Player"
import { HOUR } from "../../../base/seconds"
import { MailKind } from "../../../config/contract/mail"

export const samples = {
  MailView: [],
  // A function, so the model is searched when the arguments are needed and not when this module
  // loads.
  MailDetailView: () => [
    ISN("MailModel")
      .GetMailList()
      .find(({ goods_list }) => goods_list.length > 2),
  ],
}

/** Sends sample mails to the hero. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  sendMail(player, MailKind.GroupPurchase, { goods: [[1003, 5]] })
  sendMail(player, MailKind.Unclaimed, { goods: [[2, 60]] })
  sendMail(player, MailKind.GuildWar, { goods: [[7003, 80]] })
  player.world.command(player, "mail")
  const { mails } = player.data("mail")
  // Spreads the mails over time, the last one staying the newest. With 3 mails they move back by
  // 21, 14 and 7 hours.
  for (const [i, mail] of mails.entries()) mail.send_time -= (mails.length - i) * 7 * HOUR
}
