import type { Player } from "../../../../world/Player"

export const samples = {
  MailView: [],
  MailDetailView: () => [
    ISN("MailModel")
      .GetMailList()
      .find(({ goods_list }) => goods_list.length > 2),
  ],
}

/** Sends sample mails to the hero. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  player.world.command(player, "mail")
}
