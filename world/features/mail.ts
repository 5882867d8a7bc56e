/*
 * Stores the mails of a player and hands out the goods attached to them. `sendMail` creates a
 * mail, and claiming or expiry passes its goods through `takeFrom`, which gives them to the
 * player. The `is_attach` flag tells whether goods are still waiting; it guards against a second
 * claim and keeps a mail from being deleted by request. In claims and deletions, a `mail_id` of 0
 * stands for all mails that qualify.
 */
import { Goods } from "../../build/generated/goods"
import type { LangInfo, MailInfo } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { DAY } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { MailKind } from "../../src/config/contract/mail"
import { ArgumentKind } from "../../src/config/contract/text"
import { goodsPairs } from "../../src/config/pairs"
import { type GoodsPair, give, rewardsOf, summed, unpack } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { textOf } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    mail: { lastId: number; mails: MailInfo[] }
  }
}

interface MailParts {
  goods?: readonly GoodsPair[]
  /** Replaces the title of the row in `Mail`. */
  title?: string
  /** Replaces the text of the row in `Mail`. */
  content?: LangInfo
}

/**
 * Mails without their own text share this object, so it must not be changed in place.
 */
const NO_TEXT: LangInfo = { id: 0, arg_list: [] }

/** Returns a mail text with numbers as its arguments, such as a rank. */
export function placeText(id: Texts, ...numbers: readonly number[]): LangInfo {
  return { id, arg_list: numbers.map(v => ({ k: ArgumentKind.Number, v, name: "" })) }
}

/** Mails from the server to players, with or without attachments. */
export default feature({
  name: "mail",
  fresh: () => ({ lastId: 0, mails: [] }),

  onEnter(player) {
    // `lastId` is 0 until the first mail and never falls, so deleting the welcome mail doesn't
    // bring it back.
    if (!player.data("mail").lastId)
      sendMail(player, MailKind.Welcome, {
        goods: [
          [Goods.Diamond, 50],
          [Goods.Box, 5],
        ],
      })
    sendAll(player)
  },

  requests: {
    "mail.mail_list_c2s": sendAll,

    "mail.mail_read_c2s"(player, { mail_id }) {
      const mail = player.data("mail").mails.find(({ id }) => id === mail_id)
      if (mail) mail.is_read = 1
      player.send("mail.mail_read_s2c", { mail_id })
    },

    "mail.mail_claim_c2s"(player, { mail_id }) {
      const { mails } = player.data("mail")
      // Mails already claimed are left out, so repeating the request gives an empty list and no
      // goods.
      const claimed = mails.filter(({ id, is_attach }) => is_attach && (!mail_id || id === mail_id))
      const goods_list = rewardsOf(takeFrom(player, claimed))
      // Marking the mails as read as well makes them ready for deletion.
      for (const mail of claimed) update(mail, { is_read: 1, is_attach: 0 })
      player.send("mail.mail_claim_s2c", { claim_list: claimed.map(({ id }) => id), goods_list })
    },

    "mail.mail_delete_c2s"(player, { mail_id }) {
      const record = player.data("mail")
      const deleted = record.mails.filter(
        ({ id, is_read, is_attach }) => is_read && !is_attach && (!mail_id || id === mail_id),
      )
      record.mails = record.mails.filter(mail => !deleted.includes(mail))
      player.send("mail.mail_delete_s2c", { delete_list: deleted.map(({ id }) => id) })
    },

    "mail.mail_expired_reward_c2s"(player) {
      const record = player.data("mail")
      const { tables } = player.world
      const now = player.world.seconds()
      // With a `time` of 7, a mail expires once more than 7 * `DAY` seconds have passed since it
      // was sent. Without a row in `Mail`, the limit is 0 days.
      const expired = record.mails.filter(
        ({ cfg_id, send_time }) => send_time + (tables.Mail.getDataByKey(cfg_id)?.time ?? 0) * DAY < now,
      )
      record.mails = record.mails.filter(mail => !expired.includes(mail))
      if (expired.length) sendAll(player)
      // Goods still attached to expired mails aren't lost: the player gets them now, though the
      // mails are already gone from the list.
      const unclaimed = expired.filter(({ is_attach }) => is_attach)
      const reward_list = rewardsOf(takeFrom(player, unclaimed))
      player.send("mail.mail_expired_reward_s2c", { reward_list })
    },
  },

  console: {
    /** "mail" sends three sample mails. */
    mail(player) {
      const arg_list = [{ k: ArgumentKind.Name, v: 0, name: player.saved.name }]
      sendMail(player, MailKind.Welcome)
      sendMail(player, MailKind.HuntResult)
      sendMail(player, MailKind.News, {
        content: { id: Texts.MaintenanceMail, arg_list },
        goods: [
          [Goods.Gold, 500],
          [Goods.Diamond, 20],
          [Goods.Voucher, 150],
        ],
      })
    },
  },
})

/** Sends a mail to a player, who can be offline. Bots get no mails. */
export function sendMail(
  player: Player,
  kind: MailKind,
  { goods = [], title, content = NO_TEXT }: MailParts = {},
): void {
  if (!player.saved.uid) return
  const record = player.data("mail")
  // The id is raised before use, so ids start at 1 and 0 stays free to mean all mails. A custom
  // title travels as a name argument of text 0.
  const mail_info: MailInfo = {
    id: ++record.lastId,
    cfg_id: kind,
    send_time: player.world.seconds(),
    is_read: 0,
    is_attach: Number(goods.length > 0),
    title: title ? { id: 0, arg_list: [{ k: ArgumentKind.Name, v: 0, name: title }] } : NO_TEXT,
    content,
    goods_list: rewardsOf(goods),
  }
  record.mails.push(mail_info)
  player.send("mail.mail_new_s2c", { mail_info })
}

/** Sends goods that a player earned, but didn't claim in time. `name` is the text id of their event or pass. */
export function mailUnclaimed(player: Player, goods: readonly GoodsPair[], name: number): void {
  // Nothing is sent without goods, so callers can pass an empty list.
  if (goods.length) sendMail(player, MailKind.Unclaimed, { goods: summed(goods), title: textOf(player, name) })
}

function sendAll(player: Player): void {
  player.send("mail.mail_list_s2c", { mail_list: player.data("mail").mails })
}

/**
 * Merges equal goods of several mails, unpacks them and returns what was really given, for the
 * reply to show. The mails themselves stay unchanged: callers must clear `is_attach` or remove
 * them, or the goods could be taken twice.
 */
function takeFrom(player: Player, mails: readonly MailInfo[]): readonly GoodsPair[] {
  const attached = mails.flatMap(({ goods_list }) => goodsPairs(goods_list))
  const goods = unpack(player, summed(attached))
  give(player, goods)
  return goods
}
