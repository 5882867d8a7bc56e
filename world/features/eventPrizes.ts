/*
 * Closes an event for the whole world. onEventEnd first mails unclaimed goods to the heroes who
 * can see this edition, then looks up the prize rows for the event's term and pays the heroes
 * whose place falls in a row's range. mailRest collects leftovers by asking the features through
 * claimRest, while pay picks the goods for a place; both hand them over as mail.
 */
import { Texts } from "../../build/generated/texts"
import type { ActivityType } from "../../src/config/contract/activities"
import { Career } from "../../src/config/contract/guild"
import { MailKind } from "../../src/config/contract/mail"
import type { Row } from "../../src/config/Tables"
import { editionsOf, nameOf, termOf } from "../activities"
import { feature } from "../Feature"
import { guard } from "../guard"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { textOf } from "../refuse"
import { isVisibleTo } from "./activity"
import { mailUnclaimed, placeText, sendMail } from "./mail"
import { placesIn } from "./rank"

declare module "../Feature" {
  interface PlayerData {
    eventPrizes: object
  }
}

/** Sends mails when an event ends: unclaimed rewards, and the prizes for ranks. */
export default feature({
  name: "eventPrizes",
  fresh: () => ({}),

  onEventEnd(world, type) {
    const edition = editionsOf(world)[type]!
    const heroes = world.store.roles.map(role => world.player(role))
    for (const player of heroes) if (isVisibleTo(player, [type, edition])) mailRest(player, type)
    const { rank_id, group_id } = termOf(world, type) ?? {}
    // Both type and group_id must match. Without a term both ids are undefined, and the missing
    // rank_id ends the method below.
    const prizes = world.tables.Activity_rank_reward.rows.filter(row => row.type === type && row.group_id === group_id)
    if (!rank_id || !prizes.length) return
    const title = Number(world.tables.Ranktype.getDataByKey(rank_id)?.name)
    // Prizes can change scores, so all places are read first.
    const placeOf = placesIn(rank_id)
    const placed = heroes.map(player => ({ player, place: placeOf(player) }))
    for (const { player, place } of placed) {
      // Both ends of a range count, and the first matching row wins: with ranges 1 to 1 and 2 to
      // 5, place 5 gets the second.
      const row = prizes.find(({ rank_range: [first = 0, last = 0] }) => first <= place && place <= last)
      if (row) pay(player, place, row, textOf(player, title))
    }
  },
  requests: {},
})

/** Sends what a player has earned in an ended event, but not claimed. */
export function mailRest(player: Player, type: ActivityType): void {
  const { world } = player
  // A feature without claimRest gives undefined, which becomes an empty list, so it adds nothing.
  const goods = world.features.flatMap(each => guard(each, () => each.claimRest?.(player, type)) ?? [])
  mailUnclaimed(player, goods, nameOf(world, type))
}

function pay(player: Player, place: number, prize: Row<"Activity_rank_reward">, title: string): void {
  const { rank_reward, rank_reward_spec } = prize
  const isLeader = guildOf(player)?.members[player.id]?.career === Career.Leader
  // A guild leader gets the special goods only if the row has some; otherwise the usual ones
  // apply.
  const goods = isLeader && rank_reward_spec.length ? rank_reward_spec : rank_reward
  sendMail(player, MailKind.EventRank, { goods, title, content: placeText(Texts.EventPlaceMail, place) })
}
