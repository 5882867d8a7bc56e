/*
 * Keeps two stores: each player's own unsent envelopes, and the sent ones, which the whole world
 * shares. `addEnvelope` fills the first. A send request moves an entry to the second through
 * `post`, which splits the sum into shares and tells the players in the same channel and room.
 * `grab` then pays out one share per player, for requests and bots alike, and refreshes the lists.
 * Expiry is checked against server seconds when envelopes are read, so expired ones can still be
 * in a store.
 */
import type { RedBagInfo, RedBagRole } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { HOUR } from "../../src/base/seconds"
import {
  Channel,
  ChatContentType,
  OWN_ENVELOPE,
  RedBagReply,
  RedBagState,
  RedBagType,
  ServerCard,
} from "../../src/config/contract/chat"
import { ArgumentKind } from "../../src/config/contract/text"
import { shuffled } from "../chance"
import { headOf } from "../character"
import { type GoodsPair, give } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Habit } from "../people/Bot"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { publish, roomOf } from "./chat"

declare module "../Feature" {
  interface PlayerData {
    redEnvelopes: {
      /** Envelopes that aren't sent yet. `kind` is the row in `Red_packet`. */
      own: { id: number; kind: number; expires: number }[]
    }
  }
}

/** An envelope that was sent. */
interface Sent {
  id: number
  kind: number
  owner: number
  /** Players in this channel and room can grab a share. */
  channel: Channel
  /**
   * The owner's room at the time of sending. `canSee` compares it with a player's current room, so
   * a player who changes rooms sees other envelopes.
   */
  room: string
  sentAt: number
  expires: number
  /** The amounts of the shares that are left. */
  shares: number[]
  /**
   * Those who got a share, in the order of their grabs. The amounts here and in `shares` add up to
   * the whole sum.
   */
  roles: RedBagRole[]
}

/**
 * The number of sent envelopes that the world keeps. `post` drops the oldest ones beyond it, even
 * if shares are left.
 */
const MOST_KEPT = 40
/** Bots send at most one envelope an hour, because envelopes contain diamonds. */
const PAUSE = HOUR

/** Red envelopes. Each player gets one a day to send, and bots send some, too. */
export default feature({
  name: "redEnvelopes",
  fresh: () => ({ own: [] }),

  onNewDay(player) {
    // Alternates between rows 1 and 2: day 3 gives 3 % 2 + 1 = 2, and day 4 gives 1.
    addEnvelope(player, (player.world.openDay() % 2) + 1)
  },

  /** Announces the newest envelope, because most players are offline when they get it. */
  onEnter(player) {
    const record = player.data("redEnvelopes")
    record.own = record.own.filter(({ expires }) => expires > player.world.seconds())
    // New envelopes are appended, so the last one is the newest.
    const newest = record.own.at(-1)
    if (newest) player.send("red.red_pop_s2c", { type: OWN_ENVELOPE, red: ownInfo(newest, player) })
  },

  habits: {
    [Habit.Envelope](member) {
      const now = member.world.seconds()
      // Counts envelopes of all senders, so one that a player sent also holds the bots back.
      if (sentIn(member.world).some(({ sentAt }) => now - sentAt < PAUSE)) return
      const kinds = kindsOf(member.world).filter(({ type }) => type === 1)
      // The clock chooses the row. Without rows the index is NaN and `kind` is undefined, so
      // nothing is sent.
      const kind = kinds[now % kinds.length]
      if (kind) post(member, nextId(member.world), kind.id, kind.quantity_limit + 3)
    },
  },

  requests: {
    "red.red_all_list_c2s": player => player.send("red.red_all_list_s2c", listsOf(player)),
    "red.red_brief_list_c2s": player => player.send("red.red_brief_list_s2c", listsOf(player)),

    "red.red_send_c2s"(player, { id, num }) {
      const record = player.data("redEnvelopes")
      const now = player.world.seconds()
      const own = record.own.find(envelope => envelope.id === id && envelope.expires > now)
      const kind = kindsOf(player.world).find(row => row.id === own?.kind)
      // Without an unexpired envelope of this id, `kind` is undefined and the request is refused
      // below. The sender chooses the number of shares within the limits of the row, both
      // included.
      const isFitting = !!kind && Number.isInteger(num) && num >= kind.quantity_limit && num <= kind.quantity_max
      if (!own || !isFitting || !roomOf(player, channelOf(kind))) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Must come before `post`, which sends the lists to online players: the owner's list would
      // otherwise still show the envelope as unsent.
      record.own = record.own.filter(envelope => envelope !== own)
      const red = infoOf(post(player, id, own.kind, num), player)
      player.send("red.red_send_s2c", { code: RedBagReply.Done, id, red })
    },

    "red.red_grab_c2s"(player, { id }) {
      const envelope = sentIn(player.world).find(sent => sent.id === id && canSee(player, sent))
      if (!envelope || envelope.expires <= player.world.seconds()) {
        // The client still gets an envelope with the id that it asked for, filled in as an empty
        // one.
        player.send("red.red_grab_s2c", {
          code: RedBagReply.Gone,
          red_envelope: ownInfo({ id, kind: 0, expires: 0 }, player),
        })
        return
      }
      // `TooLate` covers both reasons for a failed grab: no share is left, or the player already
      // has one.
      const code = grab(envelope, player) ? RedBagReply.Done : RedBagReply.TooLate
      player.send("red.red_grab_s2c", { code, red_envelope: infoOf(envelope, player) })
    },
  },

  console: {
    /** "envelope 2" gives the player an envelope of row 2 of `Red_packet`. */
    envelope: (player, [kind = "1"]) => addEnvelope(player, Number(kind)),
  },
})

function addEnvelope(player: Player, kind: number): void {
  const row = kindsOf(player.world).find(({ id }) => id === kind)
  if (!row) return
  // The id stays the same when the envelope is sent. `valid_period` limits the time for sending
  // it; `valid_period2` starts to count in `post`.
  const own = { id: nextId(player.world), kind, expires: player.world.seconds() + row.valid_period }
  player.data("redEnvelopes").own.push(own)
  player.send("red.red_pop_s2c", { type: OWN_ENVELOPE, red: ownInfo(own, player) })
}

/** Sends an envelope to its channel. Some bots in it who are online grab shares after a few seconds. */
function post(owner: Player, id: number, kind: number, num: number): Sent {
  const { world } = owner
  const row = kindsOf(world).find(row => row.id === kind)!
  const channel = channelOf(row)
  const sent: Sent = {
    id,
    kind,
    owner: owner.id,
    roles: [],
    channel,
    room: roomOf(owner, channel),
    sentAt: world.seconds(),
    expires: world.seconds() + row.valid_period2,
    shares: split(row.amount[1] ?? 0, num),
  }
  const all = sentIn(world)
  all.push(sent)
  // With 41 envelopes this removes the oldest one. With fewer than 40 the count is negative, which
  // `splice` treats as 0.
  all.splice(0, all.length - MOST_KEPT)
  const card = { pos: 1, type: ServerCard.RedBag, args_list: [id, kind], string_list: [] }
  publish(owner, channel, {
    type: ChatContentType.Share,
    links: [card],
    lang_args: { id: Texts.RedEnvelopeCard, arg_list: [] },
  })
  // The owner is left out, because the answer to the send request already contains the envelope.
  for (const { player } of world.sessions)
    if (player && player !== owner && canSee(player, sent))
      player.send("red.red_pop_s2c", { type: 0, red: infoOf(sent, player) })
  sendLists(world, sent)
  const mayGrab = (member: Player) => member.isOnline && member !== owner && canSee(member, sent)
  // At most `num - 2` bots grab early, so that shares remain for others: with 5 shares, 3 bots try
  // after 6, 13 and 20 seconds. A bot that comes too late just gets nothing.
  const quick = shuffled(world.people.near(owner, 12, mayGrab)).slice(0, num - 2)
  for (const [i, member] of quick.entries()) world.after(6 + 7 * i, () => void grab(sent, member))
  return sent
}

/** Gives a share to a player. Returns false if none is left, or if the player already has one. */
function grab(envelope: Sent, player: Player): boolean {
  const { kind, shares, roles } = envelope
  // The check for an earlier grab comes before `pop`, so a repeated request doesn't use up a
  // share. `pop` changes the array of the stored envelope, and gives undefined when it is empty.
  const num = roles.some(({ role_id }) => role_id === player.id) ? undefined : shares.pop()
  if (num === undefined) return false
  const { saved, world } = player
  const [gtid = 0] = kindsOf(world).find(({ id }) => id === kind)?.amount ?? []
  // Must come before `sendLists` and `announceLuckiest`, which read the roles.
  roles.push({ role_id: player.id, name: saved.name, head: headOf(player), num })
  give(player, [[gtid, num]] satisfies GoodsPair[])
  sendLists(world, envelope)
  if (!shares.length) announceLuckiest(envelope, world)
  return true
}

/** Updates the lists of all players who can see the envelope. */
function sendLists(world: World, changed: Sent): void {
  // Each player gets a list of their own, because the state of an envelope depends on who looks at
  // it.
  for (const player of world.online) if (canSee(player, changed)) player.send("red.red_brief_list_s2c", listsOf(player))
}

function canSee(player: Player, { channel, room }: Sent): boolean {
  return roomOf(player, channel) === room
}

function announceLuckiest({ owner, channel, roles }: Sent, world: World): void {
  const sender = world.people.find(owner)
  // Needs at least one role, which `grab` has just added. On a tie the earliest grab wins, because
  // only a larger amount replaces the best.
  const luckiest = roles.reduce((best, one) => (one.num > best.num ? one : best))
  const links = [{ pos: 1, type: ServerCard.RedBagTip, args_list: [], string_list: [] }]
  const arg_list = [
    { k: ArgumentKind.Name, v: 0, name: luckiest.name },
    { k: ArgumentKind.Plain, v: luckiest.num, name: "" },
  ]
  if (sender)
    publish(sender, channel, {
      type: ChatContentType.Share,
      links,
      lang_args: { id: Texts.LuckiestOfEnvelope, arg_list },
    })
}

/** Splits a sum into random shares of at least 1. */
function split(sum: number, count: number): number[] {
  // Cuts the range from 0 to `sum` at distinct whole numbers. For a sum of 10 and 3 shares, the
  // cuts 7 and 3 give the ends 0, 3, 7, 10 and so the shares 3, 4, 3. Distinct cuts keep each
  // share at 1 or more, which needs a sum of at least `count`; a smaller sum gives fewer shares.
  const cuts = shuffled(Array.from({ length: sum - 1 }, (_, i) => i + 1)).slice(0, count - 1)
  const ends = [0, ...cuts.sort((a, b) => a - b), sum]
  return ends.slice(1).map((end, i) => end - ends[i]!)
}

function listsOf(player: Player): { send_list: RedBagInfo[]; grab_list: RedBagInfo[] } {
  const now = player.world.seconds()
  return {
    send_list: player
      .data("redEnvelopes")
      .own.filter(({ expires }) => expires > now)
      .map(own => ownInfo(own, player)),
    grab_list: sentIn(player.world)
      .filter(sent => sent.expires > now && canSee(player, sent))
      .map(sent => infoOf(sent, player)),
  }
}

function infoOf({ id, kind, owner, expires, shares, roles }: Sent, player: Player): RedBagInfo {
  const sender = player.world.people.find(owner)
  const has = roles.some(({ role_id }) => role_id === player.id)
  // If 3 of 10 was grabbed and shares of 4 and 3 are left, this is 7, while `goods_sum` is 10 and
  // `red_sum` is 3.
  const goods_remain = shares.reduce((sum, share) => sum + share, 0)
  return {
    id,
    cfg_id: kind,
    expiry_time: expires,
    roles,
    min: 0,
    max: 0,
    goods_remain,
    state: has ? RedBagState.Received : shares.length ? RedBagState.UnClaimed : RedBagState.FinishEd,
    name: sender?.saved.name ?? "",
    head: sender ? headOf(sender) : { url: "", frame_id: 0 },
    red_sum: shares.length + roles.length,
    goods_sum: goods_remain + roles.reduce((sum, { num }) => sum + num, 0),
  }
}

/**
 * Also serves for envelopes that are gone: if no row matches `kind`, the limits and the sum are 0.
 */
function ownInfo({ id, kind, expires }: { id: number; kind: number; expires: number }, player: Player): RedBagInfo {
  const row = kindsOf(player.world).find(row => row.id === kind)
  return {
    id,
    cfg_id: kind,
    state: RedBagState.UnSent,
    expiry_time: expires,
    roles: [],
    red_sum: 0,
    min: row?.quantity_limit ?? 0,
    max: row?.quantity_max ?? 0,
    name: player.saved.name,
    head: headOf(player),
    goods_remain: 0,
    goods_sum: row?.amount[1] ?? 0,
  }
}

function channelOf({ type }: { type: number }): Channel {
  return type === RedBagType.News ? Channel.News : Channel.Guild
}

function kindsOf(world: World) {
  return world.tables.Red_packet.rows
}

/**
 * Callers change the returned array in place and don't store it again.
 */
function sentIn(world: World): Sent[] {
  return world.store.shared<Sent[]>("redEnvelopes", () => [])
}

/**
 * Unsent and sent envelopes share this counter, so an id stays unique when an envelope moves from
 * one store to the other. The first id is 1.
 */
function nextId(world: World): number {
  const counter = world.store.shared("redEnvelopeCount", () => ({ last: 0 }))
  return ++counter.last
}
