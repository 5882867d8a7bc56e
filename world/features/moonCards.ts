import type { CardMessage } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { Channel } from "../../src/config/contract/chat"
import { CardGift } from "../../src/config/contract/moonCards"
import { openEdition } from "../activities"
import { pickOne } from "../chance"
import { headOf } from "../character"
import { amountOf, give, pay, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { type Bot, Habit } from "../people/Bot"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { type MessageContent, publish, sendPrivate } from "./chat"
import { foundBy } from "./friend"

declare module "../Feature" {
  interface PlayerData {
    /** How often the player may still give and ask today. */
    moonCards: { gives: number; asks: number }
  }
}

/** A card that somebody gives away or asks for. */
interface Deal {
  id: number
  isAsk: boolean
  card: number
  from: number
  /** 0: all may answer. */
  to: number
  start: number
  end: number
  status: Status
}

enum Status {
  Waits = 0,
  Done = 1,
  Over = 2,
}
enum Asks {
  All = 0,
  One = 1,
}

const cards = [1045, 1046, 1047, 1048, 1049]
const [SHARE, CARD] = [3, 16]
const [OFFERED, WANTED] = [1, 0]
const [RECEIVED, SENT] = [0, 1]
const KEPT = 200

/** The moon festival's cards go from hand to hand: to one other, or to whoever answers in the chat. */
export default feature({
  name: "moonCards",
  fresh: () => today(),
  daily: today,

  counts: { [TaskKind.MoonCards]: player => cards.filter(card => amountOf(player, card)).length },

  /** What nobody has taken comes back. */
  due: player => offersOf(player).map(({ end }) => end),
  onDue(player) {
    for (const deal of offersOf(player)) {
      if (deal.end > player.world.seconds()) continue
      deal.status = Status.Over
      give(player, [[deal.card, 1]])
      sendBoth(player.world, deal)
    }
  },

  onNewDay: player => player.session && openEdition(player.world, ActivityType.AutumnCard) && tell(player),

  habits: {
    [Habit.Chat]: member =>
      openEdition(member.world, ActivityType.AutumnCard) && Math.random() < 0.3 && callOut(member),
  },

  requests: {
    "act.act_card_info_c2s": tell,

    "act.act_card_ask_c2s"(player, { card_id, type, role_id }) {
      if (refuseIfShut(player, ActivityType.AutumnCard)) return
      const record = player.data("moonCards")
      const other = type === Asks.One ? player.world.people.find(role_id) : undefined
      if (!isAllowed(player, card_id) || record.asks <= 0 || (type === Asks.One && (!other || other === player))) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.asks--
      player.send("act.act_card_ask_s2c", { ask_times: record.asks })
      const deal = begin(player, card_id, { isAsk: true, to: other?.id ?? 0 })
      if (other) {
        sendPrivate(player, other, cardFor(deal))
        other.ask(Habit.Accept, () => hand(other, deal))
      } else {
        publish(player, Channel.World, cardFor(deal))
        const [helper] = player.world.people.near(player, 1, member => member.isOnline)
        if (helper) player.world.after(8, () => hand(helper, deal))
      }
    },

    "act.act_card_send_c2s"(player, { card_id, type, role_id, id }) {
      if (refuseIfShut(player, ActivityType.AutumnCard)) return
      const record = player.data("moonCards")
      const { world } = player
      const asked = type === CardGift.Asker ? dealsOf(world).find(deal => deal.id === id) : undefined
      const other = type === CardGift.One ? world.people.find(role_id) : undefined
      const isPossible =
        type === CardGift.All ||
        (type === CardGift.Asker && asked?.card === card_id && isOpen(world, asked, player)) ||
        (type === CardGift.One && other && other !== player)
      if (!isAllowed(player, card_id) || record.gives <= 0 || !isPossible) {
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
        hand(player, asked)
        return
      }
      const deal = begin(player, card_id, { isAsk: false, to: other?.id ?? 0 })
      sendBoth(world, deal)
      if (other) other.ask(Habit.Accept, () => take(other, deal))
      else {
        publish(player, Channel.World, cardFor(deal))
        const [lucky] = world.people.near(player, 1, member => member.isOnline)
        if (lucky) world.after(20, () => take(lucky, deal))
      }
    },

    "act.act_card_recv_c2s"(player, { id }) {
      const deal = dealsOf(player.world).find(deal => deal.id === id && !deal.isAsk)
      if (!deal || !take(player, deal)) refuse(player, Refusal.AlreadyTaken)
    },

    "act.act_card_chat_status_c2s"(player) {
      const status_list = dealsOf(player.world).map(({ id, status }) => ({ k: id, v: Number(status !== Status.Waits) }))
      player.send("act.act_card_chat_status_s2c", { status_list })
    },

    "act.act_card_search_role_c2s"(player, { content }) {
      player.send("act.act_card_search_role_s2c", { role_list: foundBy(player, content) })
    },
  },
})

function today() {
  return { gives: ConfigGlobal.autumn_card_dailygift, asks: ConfigGlobal.autumn_card_dailyask }
}

function isAllowed(player: Player, card: number): boolean {
  return !!openEdition(player.world, ActivityType.AutumnCard) && cards.includes(card)
}

function dealsOf(world: World): Deal[] {
  return world.store.shared<Deal[]>("moonCards", () => [])
}

/** What the player gives away and nobody has taken yet. */
function offersOf(player: Player): Deal[] {
  return dealsOf(player.world).filter(
    ({ from, isAsk, status }) => from === player.id && !isAsk && status === Status.Waits,
  )
}

function begin({ world, id: from }: Player, card: number, way: Pick<Deal, "isAsk" | "to">): Deal {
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
    status: Status.Waits,
  }
  deals.push(deal)
  const old = deals.findIndex(({ end }) => end < start)
  if (deals.length > KEPT && old >= 0) deals.splice(old, 1)
  return deal
}

function cardFor({ id, card, isAsk, end }: Deal): MessageContent {
  return {
    type: SHARE,
    links: [{ pos: 1, type: CARD, args_list: [id, card, isAsk ? WANTED : OFFERED, end], string_list: [] }],
    lang_args: { id: Texts.MoonCardWanted, arg_list: [] },
  }
}

/** Whether somebody may answer. */
function isOpen(world: World, { status, end, from, to }: Deal, by: Player): boolean {
  return status === Status.Waits && end > world.seconds() && from !== by.id && (!to || to === by.id)
}

/** Somebody takes what was offered. */
function take(by: Player, deal: Deal): boolean {
  const { world } = by
  if (!isOpen(world, deal, by)) return false
  deal.status = Status.Done
  reward(by, [[deal.card, 1]])
  sendBoth(world, deal)
  return true
}

/** Somebody hands over what was asked for. Both find it among their messages. */
function hand(by: Player, asked: Deal): void {
  const { world } = by
  const asker = world.people.find(asked.from)
  if (!asker || !isOpen(world, asked, by)) return
  asked.status = Status.Done
  sendChat(world, asked)
  const deal = begin(by, asked.card, { isAsk: false, to: asker.id })
  deal.status = Status.Done
  reward(asker, [[asked.card, 1]])
  sendBoth(world, deal)
}

/** One of the cast has one too many, or too few. */
function callOut(member: Bot): void {
  publish(member, Channel.World, cardFor(begin(member, pickOne(cards), { isAsk: Math.random() < 0.5, to: 0 })))
}

function tell(player: Player): void {
  const { gives, asks } = player.data("moonCards")
  const given = dealsOf(player.world).filter(({ isAsk }) => !isAsk)
  player.send("act.act_card_info_s2c", {
    ...{ send_times: gives, ask_times: asks },
    recv_list: given.filter(({ to }) => to === player.id).map(deal => messageOf(player.world, deal, deal.from)),
    send_list: given.filter(({ from }) => from === player.id).map(deal => messageOf(player.world, deal, deal.to)),
  })
}

function messageOf(world: World, { id, card, start, end, status }: Deal, other: number): CardMessage {
  const somebody = world.people.find(other)
  return {
    ...{ id, role_id: other, card_id: card, start_time: start, end_time: end, status },
    name: somebody?.saved.name ?? "",
    head: somebody ? headOf(somebody) : { url: "", frame_id: 0 },
  }
}

function sendBoth(world: World, deal: Deal): void {
  const { from, to } = deal
  world.people.find(from)?.send("act.act_card_msg_update_s2c", { type: SENT, card_msg: messageOf(world, deal, to) })
  if (to)
    world.people
      .find(to)
      ?.send("act.act_card_msg_update_s2c", { type: RECEIVED, card_msg: messageOf(world, deal, from) })
  else sendChat(world, deal)
}

function sendChat(world: World, { id, status }: Deal): void {
  world.broadcast("act.act_card_chat_update_s2c", { chat_status: { k: id, v: Number(status !== Status.Waits) } })
}
