import type { PrivilegeCard } from "../../build/generated/messages"
import { type CardEffect, cards } from "../../content/privileges/cards"
import { DAY } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { GiftBundle } from "../../src/config/contract/bundles"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { PRIVILEGE_REMOVED, Privilege, PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { type GoodsPair, reward, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { mailUnclaimed } from "./mail"
import { claimFree, renewBundle } from "./payment"

declare module "../Feature" {
  interface PlayerData {
    privilege: {
      /** The end of each privilege in server seconds, by id. 0: permanent. */
      owned: Record<number, number>
      /**
       * By card id. `until` is the end in server seconds, 0 for permanent cards. `isFetched` tells whether today's gift
       * was given. `unpaid` is the first day whose gift wasn't given by last midnight. Older files lack it.
       */
      cards: Record<number, { until: number; isFetched: boolean; unpaid?: number }>
    }
  }
}

/** Privileges and privilege cards, permanent or for a limited time. */
export default feature({
  name: "privilege",
  fresh: () => ({ owned: {}, cards: {} }),

  adRewards: {
    [ADS_TYPE.AD_BATTLE_SPEED_UP](player, seconds) {
      const { owned } = player.data("privilege")
      owned[Privilege.SPEED_ADS] = Math.max(owned[Privilege.SPEED_ADS] ?? 0, player.world.seconds()) + seconds
      sendPrivilege(player, Privilege.SPEED_ADS)
    },
  },

  onBundleBought(player, { id }) {
    const record = player.data("privilege")
    if (player.world.tables.Privilege.rows.some(row => row.id === Privilege.NO_ADS && row.bundle_id === id)) {
      record.owned[Privilege.NO_ADS] = 0
      sendPrivilege(player, Privilege.NO_ADS)
    }
    const card = cards.find(({ bundle }) => bundle === id)
    if (!card) return
    // Today's tickets and keys were given without the card.
    if (!record.cards[card.id]) reward(player, card.effects.flatMap(ticketsOf))
    const { until = 0 } = record.cards[card.id] ?? {}
    // The remaining days are kept.
    const end = card.days && Math.max(until, player.world.midnight(0) - 1) + card.days * DAY
    record.cards[card.id] = { until: end, isFetched: false, unpaid: player.world.day() }
    sendCards(player)
  },

  onEnter: mailGifts,
  onDayEnd: mailGifts,

  onNewDay(player) {
    for (const [id, card] of Object.entries(player.data("privilege").cards)) {
      // If the clock was ahead and has been set back, today's gift may already have been mailed.
      card.isFetched = (card.unpaid ?? 0) > player.saved.day
      const row = cards.find(row => row.id === +id)!
      if (isWaiting(player, row)) card.until = Math.max(card.until, player.world.midnight(row.days) - 1)
    }
    if (player.session) sendCards(player)
  },

  due(player) {
    const record = player.data("privilege")
    return [...Object.values(record.owned), ...Object.values(record.cards).map(({ until }) => until)]
  },

  onDue(player) {
    const record = player.data("privilege")
    const now = player.world.seconds()
    if (record.owned[Privilege.SPEED_ADS] && record.owned[Privilege.SPEED_ADS] <= now) {
      delete record.owned[Privilege.SPEED_ADS]
      player.send("privilege.privilege_update_s2c", {
        update_privilege: { id: Privilege.SPEED_ADS, end_time: 0 },
        type: PRIVILEGE_REMOVED,
      })
    }
    const over = Object.entries(record.cards).filter(([, { until }]) => until && until <= now)
    if (over.length) mailGifts(player)
    for (const [id] of over) {
      delete record.cards[+id]
      renewBundle(player, cards.find(card => card.id === +id)!.bundle)
    }
    if (over.length) sendCards(player)
  },

  console: {
    /** "card 1 0" ends card 1 now. */
    card(player, [id, days]) {
      const card = player.data("privilege").cards[Number(id)]
      if (!card) return "no such card"
      card.until = player.world.seconds() + Number(days) * DAY - 1
      sendCards(player)
    },
  },

  requests: {
    "privilege.privilege_info_c2s"(player) {
      const { owned } = player.data("privilege")
      const privilege_list = Object.entries(owned).map(([id, end_time]) => ({ id: +id, end_time }))
      player.send("privilege.privilege_info_s2c", { privilege_list })
    },

    "privilege.privilege_card_info_c2s": sendCards,

    "privilege.privilege_card_reward_c2s"(player, { id }) {
      if (fetch(player, [id]).length) player.send("privilege.privilege_card_reward_s2c", { id })
      else refuse(player, Refusal.AlreadyTaken)
    },

    "privilege.privilege_card_get_all_c2s"(player) {
      const ids = Object.keys(player.data("privilege").cards).map(Number)
      player.send("privilege.privilege_card_get_all_s2c", { id: fetch(player, ids) })
      claimFree(player, GiftBundle.Daily)
    },
  },
})

export function hasPrivilege(player: Player, privilege: Privilege): boolean {
  return privilege in player.data("privilege").owned
}

/** Returns how many of the given cards a player owns. */
export function cardsOf(player: Player, ids: readonly number[]): number {
  return ids.filter(id => id in player.data("privilege").cards).length
}

/** Returns the value of an effect of a player's cards, 0 for none. `about` is the sub type, 0 for any. */
export function cardValue(player: Player, effect: PrivilegeCardEffect, about = 0): number {
  return effectsOf(player).find(([type, sub]) => type === effect && (!sub || !about || sub === about))?.[2] ?? 0
}

function effectsOf(player: Player) {
  const owned = player.data("privilege").cards
  // The client uses the first match, so the strongest effect comes first.
  return cards
    .filter(({ id }) => id in owned)
    .flatMap(({ effects }) => effects)
    .sort((a, b) => b[2] - a[2])
}

/** Returns the arena tickets or dungeon keys that an effect adds each day. */
function ticketsOf([effect, mode, count]: CardEffect): GoodsPair[] {
  if (effect === PrivilegeCardEffect.CHALLENGE) return [[ItemIdDefine.ArenaTicket, count]]
  const keys = effect === PrivilegeCardEffect.SCRIPT && ConfigGlobal.res_chapter.find(([type]) => type === mode)
  return keys ? [[keys[2][0], count]] : []
}

/** Gives the daily rewards of the given cards. Returns the ids of the cards whose reward was still unclaimed. */
function fetch(player: Player, ids: readonly number[]): number[] {
  const owned = player.data("privilege").cards
  const due = cards.filter(({ id, daily }) => ids.includes(id) && daily.length && owned[id] && !owned[id].isFetched)
  for (const { id } of due) owned[id]!.isFetched = true
  reward(player, summed(due.flatMap(({ daily }) => daily)))
  return due.map(({ id }) => id)
}

/** Mails the gifts that weren't fetched on their days. Offline players get all of them at the next login. */
function mailGifts(player: Player): void {
  const { world, saved } = player
  const owned = player.data("privilege").cards
  for (const row of cards) {
    const card = owned[row.id]
    if (!card) continue
    const { until, isFetched, unpaid = saved.day } = card
    const next = isFetched ? Math.max(unpaid, saved.day + 1) : unpaid
    const first = isWaiting(player, row) ? world.day() : next
    // A card ends in the last second of its last day, so that day counts as over.
    const end = until && until <= world.seconds() ? world.day(until) + 1 : world.day()
    const days = player.isOnline ? Math.max(0, end - first) : 0
    card.unpaid = first + days
    card.isFetched = card.unpaid > saved.day
    const goods = days ? row.daily.map(([gtid, count]) => [gtid, days * count]) : []
    mailUnclaimed(player, goods, Number(world.tables.Privilege_cardtype.getDataByKey(row.id)?.name_language_id))
  }
}

/** Whether a card was paid while the player was offline. Its days begin at the next login. */
function isWaiting(player: Player, { bundle, days }: (typeof cards)[number]): boolean {
  return days > 0 && player.data("payment").waiting.some(order => order.bundle === bundle)
}

function sendPrivilege(player: Player, id: Privilege): void {
  const end_time = player.data("privilege").owned[id] ?? 0
  player.send("privilege.privilege_update_s2c", { update_privilege: { id, end_time }, type: 1 })
}

function sendCards(player: Player): void {
  const owned = Object.entries(player.data("privilege").cards)
  const card_info: PrivilegeCard[] = owned.map(([id, { until, isFetched }]) => ({
    id: +id,
    status: isFetched ? 1 : 0,
    end_time: until,
  }))
  const effect_list = effectsOf(player).map(([type, sub_type, value]) => ({ type, sub_type, value }))
  player.send("privilege.privilege_card_info_s2c", { card_info, effect_list })
}
