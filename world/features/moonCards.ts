import { Goods } from "../../build/generated/goods"
import type { CardMessage } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { Channel, ChatContentType, ServerCard } from "../../src/config/contract/chat"
import { CardItemList } from "../../src/config/contract/eventGoods"
import { Relation } from "../../src/config/contract/friends"
import { CardGift, CardReceivers, CardTab, DealState } from "../../src/config/contract/moonCards"
import { openEdition } from "../activities"
import { pickOne } from "../chance"
import { headOf } from "../character"
import { amountOf, give, pay, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { type MessageContent, publish, sendPrivate } from "./chat"
import { foundBy, relationOf } from "./friend"

declare module "../Feature" {
  interface PlayerData {
    /** The numbers of cards that the player can still give away, request, and take from the chat today. */
    moonCards: { gives: number; asks: number; takes: number }
  }
}

/** An offer of a card, or a request for one. */
interface Deal {
  id: number
  /** True for a request, false for an offer. */
  isAsk: boolean
  card: number
  from: number
  /** The id of the player who can answer. 0 if everybody can. */
  to: number
  start: number
  end: number
  status: DealState
}

// The kinds of links to cards
const OFFERED = 1
const WANTED = 0
/** The rarest card. Bots neither give nor offer it. */
const NIGHT_CARD = Goods.NightCard
/** The number of cards that a player can take from offers in the chat each day. Bots offer dozens. */
const TAKES = 3
/** Expired deals are removed when there are more deals than this. */
const KEPT = 200

/** Trades of the moon festival's cards between two players, or with the first player who answers in the chat. */
export default feature({
  name: "moonCards",
  fresh: () => dailyLimits(),
  daily: dailyLimits,

  counts: { [TaskKind.MoonCards]: player => CardItemList.filter(card => amountOf(player, card)).length },

  /** Cards that nobody has taken return to their owner. */
  due: player => offersOf(player).map(({ end }) => end),
  onDue(player) {
    for (const deal of offersOf(player)) {
      if (deal.end > player.world.seconds()) continue
      deal.status = DealState.Over
      give(player, [[deal.card, 1]])
      sendBoth(player.world, deal)
    }
  },

  onNewDay: player => player.session && openEdition(player.world, ActivityType.AutumnCard) && sendInfo(player),

  habits: {
    [Habit.Chat]: bot => openEdition(bot.world, ActivityType.AutumnCard) && Math.random() < 0.3 && postDeal(bot),
  },

  requests: {
    "act.act_card_info_c2s": sendInfo,

    "act.act_card_ask_c2s"(player, { card_id, type, role_id }) {
      if (refuseIfShut(player, ActivityType.AutumnCard)) return
      const record = player.data("moonCards")
      const other = type === CardReceivers.One ? player.world.people.find(role_id) : undefined
      if (
        !isAllowed(player, card_id) ||
        record.asks <= 0 ||
        (type === CardReceivers.One && (!other || other === player))
      ) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.asks--
      player.send("act.act_card_ask_s2c", { ask_times: record.asks })
      const deal = createDeal(player, card_id, { isAsk: true, to: other?.id ?? 0 })
      if (other) {
        sendPrivate(player, other, linkTo(deal))
        other.ask(Habit.Accept, () => fulfil(other, deal))
      } else {
        publish(player, Channel.World, linkTo(deal))
        const [helper] = player.world.people.near(player, 1, bot => bot.isOnline)
        if (helper) player.world.after(8, () => fulfil(helper, deal))
      }
    },

    "act.act_card_send_c2s"(player, { card_id, type, role_id, id }) {
      if (refuseIfShut(player, ActivityType.AutumnCard)) return
      const record = player.data("moonCards")
      const { world } = player
      const asked = type === CardGift.Asker ? dealsOf(world).find(deal => deal.id === id) : undefined
      const other = type === CardGift.One ? world.people.find(role_id) : undefined
      const isValid =
        type === CardGift.All ||
        (type === CardGift.Asker && asked?.card === card_id && isOpen(world, asked, player)) ||
        (type === CardGift.One && other && other !== player)
      if (!isAllowed(player, card_id) || record.gives <= 0 || !isValid) {
        refuse(player, Refusal.Invalid)
        return
      }
      if (!pay(player, [[card_id, 1]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      record.gives--
      player.send("act.act_card_send_s2c", { send_times: record.gives })
      if (asked) {
        fulfil(player, asked)
        return
      }
      const deal = createDeal(player, card_id, { isAsk: false, to: other?.id ?? 0 })
      sendBoth(world, deal)
      if (other) other.ask(Habit.Accept, () => take(other, deal))
      else {
        publish(player, Channel.World, linkTo(deal))
        const [receiver] = world.people.near(player, 1, bot => bot.isOnline)
        if (receiver) world.after(20, () => take(receiver, deal))
      }
    },

    "act.act_card_recv_c2s"(player, { id }) {
      const record = player.data("moonCards")
      const deal = dealsOf(player.world).find(deal => deal.id === id && !deal.isAsk)
      if (deal && !deal.to && record.takes <= 0) refuseWith(player, Texts.NoMoreToday)
      else if (!deal || !take(player, deal)) refuse(player, Refusal.AlreadyTaken)
      else if (!deal.to) record.takes--
    },

    "act.act_card_chat_status_c2s"(player) {
      const status_list = dealsOf(player.world).map(({ id, status }) => ({
        k: id,
        v: Number(status !== DealState.Waits),
      }))
      player.send("act.act_card_chat_status_s2c", { status_list })
    },

    "act.act_card_search_role_c2s"(player, { content }) {
      player.send("act.act_card_search_role_s2c", { role_list: foundBy(player, content) })
    },
  },
})

function dailyLimits() {
  return { gives: ConfigGlobal.autumn_card_dailygift, asks: ConfigGlobal.autumn_card_dailyask, takes: TAKES }
}

function isAllowed(player: Player, card: number): boolean {
  return !!openEdition(player.world, ActivityType.AutumnCard) && CardItemList.includes(card)
}

function dealsOf(world: World): Deal[] {
  return world.store.shared<Deal[]>("moonCards", () => [])
}

/** Returns the player's open offers. */
function offersOf(player: Player): Deal[] {
  return dealsOf(player.world).filter(
    ({ from, isAsk, status }) => from === player.id && !isAsk && status === DealState.Waits,
  )
}

function createDeal({ world, id: from }: Player, card: number, way: Pick<Deal, "isAsk" | "to">): Deal {
  const deals = dealsOf(world)
  const start = world.seconds()
  const id = (deals.at(-1)?.id ?? 0) + 1
  const deal = {
    ...way,
    id,
    card,
    from,
    start,
    end: start + ConfigGlobal.autumn_card_validity_period,
    status: DealState.Waits,
  }
  deals.push(deal)
  if (deals.length > KEPT) {
    const old = deals.findIndex(deal => deal.end < start && !isOwed(world, deal))
    if (old >= 0) deals.splice(old, 1)
  }
  return deal
}

/** Whether a deal still holds a player's card, which returns to them when they are online. */
function isOwed(world: World, { isAsk, status, from }: Deal): boolean {
  return !isAsk && status === DealState.Waits && !(world.people.find(from) instanceof Bot)
}

function linkTo({ id, card, isAsk, end }: Deal): MessageContent {
  return {
    type: ChatContentType.Share,
    links: [
      { pos: 1, type: ServerCard.MoonCard, args_list: [id, card, isAsk ? WANTED : OFFERED, end], string_list: [] },
    ],
    lang_args: { id: Texts.MoonCardWanted, arg_list: [] },
  }
}

/** Whether a player can answer a deal. */
function isOpen(world: World, { status, end, from, to }: Deal, by: Player): boolean {
  return status === DealState.Waits && end > world.seconds() && from !== by.id && (!to || to === by.id)
}

/** Gives an offered card to a player. Returns false if the offer is no longer open to them. */
function take(by: Player, deal: Deal): boolean {
  const { world } = by
  if (!isOpen(world, deal, by)) return false
  deal.status = DealState.Done
  reward(by, [[deal.card, 1]])
  sendBoth(world, deal)
  return true
}

/** Gives a requested card to the player who asked for it. Both players get a message. */
function fulfil(by: Player, asked: Deal): void {
  const { world } = by
  const asker = world.people.find(asked.from)
  if (!asker || !isOpen(world, asked, by) || (by instanceof Bot && asked.card === NIGHT_CARD)) return
  asked.status = DealState.Done
  sendChat(world, asked)
  const deal = createDeal(by, asked.card, { isAsk: false, to: asker.id })
  deal.status = DealState.Done
  reward(asker, [[asked.card, 1]])
  sendBoth(world, deal)
}

/** Offers or requests a random card in the chat for a bot. */
function postDeal(bot: Bot): void {
  const card = pickOne(CardItemList)
  const isAsk = card === NIGHT_CARD || Math.random() < 0.5
  publish(bot, Channel.World, linkTo(createDeal(bot, card, { isAsk, to: 0 })))
}

function sendInfo(player: Player): void {
  const { gives, asks } = player.data("moonCards")
  const given = dealsOf(player.world).filter(({ isAsk }) => !isAsk)
  player.send("act.act_card_info_s2c", {
    send_times: gives,
    ask_times: asks,
    recv_list: given.filter(deal => isShownTo(player, deal)).map(deal => messageOf(player.world, deal, deal.from)),
    send_list: given.filter(({ from }) => from === player.id).map(deal => messageOf(player.world, deal, deal.to)),
  })
}

function messageOf(world: World, { id, card, start, end, status }: Deal, other: number): CardMessage {
  const player = world.people.find(other)
  return {
    id,
    role_id: other,
    card_id: card,
    start_time: start,
    end_time: end,
    status,
    name: player?.saved.name ?? "",
    head: player ? headOf(player) : { url: "", frame_id: 0 },
  }
}

/** Whether a card was offered to the player. Offers of blocked players aren't shown, and return when they expire. */
function isShownTo(player: Player, { from, to }: Deal): boolean {
  return to === player.id && relationOf(player, from) !== Relation.Blocked
}

function sendBoth(world: World, deal: Deal): void {
  const { from, to } = deal
  const receiver = world.people.find(to)
  world.people
    .find(from)
    ?.send("act.act_card_msg_update_s2c", { type: CardTab.Sent, card_msg: messageOf(world, deal, to) })
  if (!to) sendChat(world, deal)
  else if (receiver && isShownTo(receiver, deal))
    receiver.send("act.act_card_msg_update_s2c", { type: CardTab.Received, card_msg: messageOf(world, deal, from) })
  // The receiver's list may contain the offer if the sender was blocked after it.
  else if (receiver) sendInfo(receiver)
}

function sendChat(world: World, { id, status }: Deal): void {
  world.broadcast("act.act_card_chat_update_s2c", { chat_status: { k: id, v: Number(status !== DealState.Waits) } })
}
