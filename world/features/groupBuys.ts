/*
 * Runs purchases that several players share. The groups lie in one list shared by the whole world,
 * while the number of purchases is kept per player and per edition of the event. Starting or
 * joining takes the player's share and ends in `join`, which hands out the goods and removes the
 * group once it is full. While a player waits, `due` and `onDue` let bots join at the time in
 * `next`. Since full groups are gone at once, a group found in the list can still be joined or
 * left.
 */
import type { GroupBuyBundle, GroupBuyGroup } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { ActivityType } from "../../src/config/contract/activities"
import { Channel, ChatContentType, ServerCard } from "../../src/config/contract/chat"
import { GroupBuyWay } from "../../src/config/contract/groupBuys"
import { MailKind } from "../../src/config/contract/mail"
import type { Row } from "../../src/config/Tables"
import { dayOf, lastEdition, openEdition } from "../activities"
import { shuffled } from "../chance"
import { headOf } from "../character"
import { give, pay, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse, refuseWith, SOLD_OUT, TOO_LATE } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { publish } from "./chat"
import { sendMail } from "./mail"

declare module "../Feature" {
  interface PlayerData {
    /** The number of purchases of each offer. */
    groupBuys: Editions<{ bought: Record<number, number> }>
  }
}

/** Players who buy an offer together. They get the goods when the group is full. */
interface Group {
  id: number
  offer: number
  /**
   * Player ids, including those of bots.
   */
  members: number[]
  /** When the next bot joins, in seconds. 0 while no player is waiting. */
  next: number
}

type Offer = Row<"Halloween_group_buy">

/** The events with group purchases. */
const events = [ActivityType.HalloweenBuy, ActivityType.RobCaseBuy]
/** The number of groups of bots for each offer. */
const WAITING = 3
/** Seconds until the next bot joins after a group was shared. */
const SOON = 4
/** Seconds until the next bot joins after another player. */
const LATER = 15

/** Group purchases: each member pays a share, and gets the goods when the group is full. */
export default feature({
  name: "groupBuys",
  fresh: () => ({}),
  editions: { types: events, fresh: () => ({ bought: {} }) },

  due: player => ownGroups(player).map(({ next }) => next),

  onDue(player) {
    // `ownGroups` returns a new list, so `join` may remove a full group while this loop runs.
    for (const group of ownGroups(player)) {
      if (!group.next || group.next > player.world.seconds()) continue
      // The list is shuffled, so the first one is a random pick. If nobody is near, the group
      // tries again after `LATER` seconds.
      const [friend] = strangersTo(player, group)
      if (friend) join(friend, group)
      group.next = player.world.seconds() + LATER
    }
  },

  /** The list contains the day of the event. */
  onNewDay(player) {
    // Without a session there is nobody to send the list to.
    for (const event of events) if (player.session && openEdition(player.world, event)) sendOffers(player, event)
  },

  requests: {
    "act.act_halloween_group_buy_info_c2s": (player, { act_type }) => sendOffers(player, act_type),

    "act.act_halloween_group_buy_chat_status_c2s"(player) {
      const id_num_list = groupsIn(player.world).map(group => ({ k: group.id, v: placesIn(player.world, group) }))
      player.send("act.act_halloween_group_buy_chat_status_s2c", { id_num_list })
    },

    "act.act_halloween_group_buy_start_c2s"(player, { act_type, type, group_buy_id }) {
      if (refuseIfShut(player, act_type)) return
      const { world } = player
      const group = type === GroupBuyWay.Join ? groupsIn(world).find(({ id }) => id === group_buy_id) : undefined
      // `group_buy_id` means an offer when a group is opened, and a group when one is joined.
      const asked = offerOf(world, type === GroupBuyWay.Open ? group_buy_id : (group?.offer ?? 0))
      // The offer must belong to the event that was just checked. Otherwise a request could name
      // an open event and buy from a closed one.
      const offer = asked?.type === act_type ? asked : undefined
      // A player can be in one group per offer at a time.
      const isIn = ownGroups(player).some(other => other.offer === offer?.id)
      // The first test that fails decides the answer, so a group that has filled up in the
      // meantime is reported as too late and not as invalid. Payment is tried last, after all
      // other checks have passed.
      if (type === GroupBuyWay.Join && !group) refuseWith(player, TOO_LATE)
      else if (offer && !leftOf(player, offer)) refuseWith(player, SOLD_OUT)
      else if (!offer || isIn) refuse(player, Refusal.Invalid)
      else if (!pay(player, [offer.expend])) refuse(player, Refusal.NotEnough)
      else {
        const { bought } = recordOf(player, offer)
        bought[offer.id] = (bought[offer.id] ?? 0) + 1
        // A new group starts empty; `join` adds the player to it as to any other.
        const joined = group ?? addGroup(world, offer)
        joined.next = world.seconds() + LATER
        // Comes before the reply, so that the bundle shows the group with the player in it, or no
        // group if this purchase filled it.
        join(player, joined)
        player.send("act.act_halloween_group_buy_start_s2c", { bundle: bundleOf(player, offer) })
      }
    },

    "act.act_halloween_group_buy_quit_c2s"(player, { group_buy_id }) {
      // Full groups have left the list, so a share can't be refunded once the goods were handed
      // out.
      const group = ownGroups(player).find(({ id }) => id === group_buy_id)
      const offer = group && offerOf(player.world, group.offer)
      if (!offer) {
        refuse(player, Refusal.Invalid)
        return
      }
      group.members = group.members.filter(id => id !== player.id)
      // A group in which others remain stays open to join, even if they are all bots.
      if (!group.members.length) remove(player.world, group)
      sendPlaces(player.world, group)
      const { bought } = recordOf(player, offer)
      // The group may be from the event's last edition, whose purchases no longer count.
      bought[offer.id] = Math.max((bought[offer.id] ?? 0) - 1, 0)
      give(player, [offer.expend])
      player.send("act.act_halloween_group_buy_quit_s2c", { bundle: bundleOf(player, offer) })
    },

    "act.act_halloween_group_buy_share_c2s"(player, { group_buy_id }) {
      const group = ownGroups(player).find(({ id }) => id === group_buy_id)
      if (!group) {
        refuse(player, Refusal.Invalid)
        return
      }
      const card = { pos: 1, type: ServerCard.GroupBuy, args_list: [group.id, group.offer], string_list: [] }
      publish(player, Channel.World, {
        type: ChatContentType.Share,
        links: [card],
        lang_args: { id: Texts.GroupPurchaseCard, arg_list: [] },
      })
      // Sharing brings the next bot forward, or back if it was due sooner: the time is set to 4
      // seconds from now in either case.
      group.next = player.world.seconds() + SOON
    },

    "act.act_halloween_group_buy_data_c2s"(player, { type, group_buy_id }) {
      const group = groupsIn(player.world).find(({ id }) => id === group_buy_id)
      const num = group ? placesIn(player.world, group) : 0
      // 0 means the group can be joined: it exists, has a free place and doesn't include the
      // player. An unknown group has no places and so is invalid.
      const code = num && !group?.members.includes(player.id) ? 0 : Refusal.Invalid
      player.send("act.act_halloween_group_buy_data_s2c", { type, code, cfg_id: group?.offer ?? 0, group_buy_id, num })
    },

    "act.act_halloween_group_bundle_data_c2s"(player, { cfg_id }) {
      const { world } = player
      const offer = offerOf(world, cfg_id)
      // Has to run before the groups are read, so that the reply contains the ones it adds.
      if (offer) gather(player, offer)
      const group_buy = groupsIn(world)
        .filter(group => group.offer === cfg_id && !group.members.includes(player.id))
        .map(group => infoOf(world, group))
      player.send("act.act_halloween_group_bundle_data_s2c", { group_buy })
    },
  },
})

/**
 * The state shared by all players: the groups still open, and the last id given to one.
 */
interface Groups {
  last: number
  groups: Group[]
}

function shelfOf(world: World): Groups {
  return world.store.shared<Groups>("groupBuys", () => ({ last: 0, groups: [] }))
}

function groupsIn(world: World): readonly Group[] {
  return shelfOf(world).groups
}

/**
 * The groups that still wait for members and include the player, across all offers and events.
 */
export function ownGroups(player: Player): Group[] {
  return groupsIn(player.world).filter(({ members }) => members.includes(player.id))
}

function offerOf(world: World, id: number): Offer | undefined {
  return world.tables.Halloween_group_buy.getDataByKey(id)
}

function recordOf(player: Player, { type }: Offer) {
  return player.edition("groupBuys", type)
}

function leftOf(player: Player, offer: Offer): number {
  return offer.times - (recordOf(player, offer).bought[offer.id] ?? 0)
}

function placesIn(world: World, { offer, members }: Group): number {
  // An offer that is no longer in the table has 0 places, so its groups count as full.
  return Math.max((offerOf(world, offer)?.members ?? 0) - members.length, 0)
}

function addGroup(world: World, { id: offer }: Offer, members: number[] = []): Group {
  const shelf = shelfOf(world)
  // `last` keeps rising when groups are removed, so an old card in the chat can't point to a newer
  // group. With `next` at 0, no bot joins until a player does.
  const group = { id: ++shelf.last, offer, members, next: 0 }
  shelf.groups.push(group)
  return group
}

function remove(world: World, group: Group): void {
  const shelf = shelfOf(world)
  // Puts a new list in place instead of changing the old one, so a loop over the old list isn't
  // disturbed.
  shelf.groups = shelf.groups.filter(other => other !== group)
}

/** Adds a member. A full group is removed, and its members get the goods, by mail if they are offline. */
function join(who: Player, group: Group): void {
  const { world } = who
  // The new member is added before the places are counted. In an offer for 3 with two members,
  // this makes 3, leaves 0 places and completes the group.
  group.members.push(who.id)
  const members = group.members.flatMap(id => world.people.find(id) ?? [])
  const { type = 0, reward: goods = [] } = offerOf(world, group.offer) ?? {}
  if (!placesIn(world, group)) {
    // Removed before anything is sent, so the lists that go out below no longer show the group.
    remove(world, group)
    for (const member of members) {
      if (member.isOnline) reward(member, goods)
      else sendMail(member, MailKind.GroupPurchase, { goods })
    }
  }
  sendPlaces(world, group)
  // The one who joined is left out, because the start request sends that player a reply of its
  // own.
  for (const member of members) if (member !== who) sendOffers(member, type)
}

/** Updates the number of missing members on cards in the chat. */
function sendPlaces(world: World, group: Group): void {
  // An empty group has been removed and must show 0. `placesIn` would report all its places as
  // free.
  const v = group.members.length ? placesIn(world, group) : 0
  world.broadcast("act.act_halloween_group_buy_chat_status_s2c", { id_num_list: [{ k: group.id, v }] })
}

/** Adds groups of bots, so that each offer always has some to join. */
function gather(player: Player, offer: Offer): void {
  const { world } = player
  // Groups the player is in don't count, since the player can't join them again.
  const waiting = groupsIn(world).filter(group => group.offer === offer.id && !group.members.includes(player.id))
  for (let i = waiting.length; i < WAITING; i++) {
    // Varies the size and leaves at least one place free: for an offer of 4 members, the groups
    // with `i` 0, 1 and 2 get up to 1, 2 and 3 bots.
    const members = shuffled(world.people.near(player, 20)).slice(0, 1 + (i % (offer.members - 1)))
    addGroup(
      world,
      offer,
      members.map(({ id }) => id),
    )
  }
}

function strangersTo(player: Player, { members }: Group): Player[] {
  return shuffled(player.world.people.near(player, 20, ({ id }) => !members.includes(id)))
}

function infoOf(world: World, { id, members }: Group): GroupBuyGroup {
  // Members who can't be found any more are left out of the list, though they still take up a
  // place.
  const role_list = members.flatMap(member => {
    const who = world.people.find(member)
    return who ? [{ id: member, head: headOf(who) }] : []
  })
  return { id, role_list }
}

function bundleOf(player: Player, offer: Offer): GroupBuyBundle {
  // Undefined if the player has no open group for this offer, which is also the case right after
  // one was completed.
  const own = ownGroups(player).find(group => group.offer === offer.id)
  return {
    cfg_id: offer.id,
    remain_cnt: leftOf(player, offer),
    group_buy_info: own ? infoOf(player.world, own) : undefined,
  }
}

function sendOffers(player: Player, event: ActivityType): void {
  const { world } = player
  const isOpen = !!openEdition(world, event)
  // A closed event sends an empty list, but still its day and end time.
  const offers = isOpen ? (world.tables.Halloween_group_buy.getDataByList("type", event) ?? []) : []
  player.send("act.act_halloween_group_buy_info_s2c", {
    act_day: dayOf(world, event),
    end_time: lastEdition(world, event)?.show ?? 0,
    bundle_list: offers.map(offer => bundleOf(player, offer)),
  })
}
