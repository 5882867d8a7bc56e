import { Texts } from "../../build/generated/texts"
import { HOUR, sinceMidnight, WEEK } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ChatLinkType } from "../../src/config/contract/chat"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { MailKind } from "../../src/config/contract/mail"
import {
  BreakUpReply,
  MarryAnswer,
  MarryRelationState,
  MarryStatusExtElemDefine,
  QUIET_WEDDING,
} from "../../src/config/contract/marriage"
import type { Row } from "../../src/config/Tables"
import { bondOf, coupleOf, paidWeddingOf, partnerOf } from "../bonds"
import { pay, reward } from "../economy"
import { feature } from "../Feature"
import { favorLevel, favorOf } from "../favor"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { Refusal, refuse } from "../refuse"
import { book, bookedSlots, bookingOf, cancelBooking } from "../wedding/bookings"
import { extOf } from "../wedding/extOf"
import { isWeddingOf } from "../wedding/Party"
import { sayText, sendCard } from "./chat"
import { addFavor, sendFavor } from "./favor"
import { sendMail } from "./mail"

declare module "../Feature" {
  interface PlayerData {
    marry: {
      bond: MarryRelationState
      /** 0: none. */
      partner: number
      /** When the couple married. */
      since: number
      /** When the next anniversary reward is due. */
      rewardAt: number
      /** The paid wedding that hasn't taken place yet, by its id in `Marry`. 0: none. */
      paid: number
      /** When the pending divorce takes effect. 0: none is pending. */
      partsAt: number
      /** When a divorced player may marry again. */
      freeAt: number
      /** The couple's past parties. */
      parties: number[]
      /** The unanswered requests by sender. */
      asked: Record<number, ChatLinkType>
    }
  }
}

const { DateApply, MarryApply, DivoreApply } = ChatLinkType
/** The chat cards that request a change of the relationship. */
const requests: readonly number[] = [DateApply, MarryApply, DivoreApply]
// The `code` of other replies
const ACCEPTED = 0
const REFUSED = 1

/** Relationships: dates, engagements, marriages and divorces. */
export default feature({
  name: "marry",
  fresh: () => ({
    bond: MarryRelationState.Single,
    partner: 0,
    since: 0,
    rewardAt: 0,
    paid: 0,
    partsAt: 0,
    freeAt: 0,
    parties: [],
    asked: {},
  }),

  /** Moves a booked party if the hour of its row in `Wedding_time` has changed. */
  adapt(player) {
    const { world } = player
    const booking = bookingOf(player)
    const time = booking && world.tables.Wedding_time.getDataByKey(booking.slot)?.time
    if (time) booking.at = world.midnight(world.day(booking.at) - world.day()) + sinceMidnight(time)
  },

  due(player) {
    const { partsAt, rewardAt } = player.data("marry")
    return [partsAt, rewardAt]
  },

  onDue(player) {
    const record = player.data("marry")
    const partner = partnerOf(player)
    const now = player.world.seconds()
    if (partner) sendWeeklyGifts(player, partner, Math.min(record.partsAt || now, now))
    if (record.partsAt && record.partsAt <= now && partner) {
      separate(player, partner)
      for (const one of [player, partner]) {
        one.data("marry").freeAt = now + ConfigGlobal.marry_cd * HOUR
        sendMail(one, MailKind.Divorce)
      }
      const kept = Math.min(favorOf(player, partner), ConfigGlobal.divorce_favorability_remain)
      addFavor(player, partner, kept - favorOf(player, partner))
    }
  },

  onEnter: sendStatus,

  /** Remembers requests sent as chat cards, because only these can be answered. Bots answer them. */
  onChatCard(from, to, type) {
    if (!requests.includes(type)) return false
    to.data("marry").asked[from.id] = type
    if (type === DivoreApply) {
      const agree = () => {
        if (answerDivorce(to, true)) sendBotLine(to, from, Texts.AgreesToDivorce)
        else if (isWeddingOf(from)) refuse(from, Refusal.PartyIsOn)
      }
      to.ask(Habit.Accept, agree, agree)
      return true
    }
    const obstacle = obstacleTo(to, from, type)
    to.ask(
      Habit.Accept,
      () => {
        sendBotLine(to, from, obstacle ?? (type === DateApply ? Texts.AcceptsDate : Texts.AcceptsProposal))
        answer(to, from, !obstacle)
      },
      () => {
        sendBotLine(to, from, obstacle ?? Texts.DeclinesProposal)
        answer(to, from, false)
      },
    )
    return true
  },

  /** A player pays for the next wedding only after the paid one has taken place. */
  isBundleUnlocked: (player, { id }) => player.data("marry").paid > 0 && !!weddingFor(player, id),

  /** Remembers the wedding that a bundle pays for. A couple that buys one doesn't divorce. */
  onBundleBought(player, { id }) {
    const wedding = weddingFor(player, id)
    if (!wedding) return
    player.data("marry").paid = Math.max(player.data("marry").paid, wedding.id)
    cancelDivorce(player)
    sendCoupleStatus(player)
  },

  requests: {
    "marry.marry_status_c2s": sendStatus,

    "marry.marry_resp_c2s"(player, { target_id, resp }) {
      const other = player.world.people.find(target_id)
      const card = player.data("marry").asked[target_id]
      const isAgreed = !!other && answer(player, other, resp === MarryAnswer.Yes)
      player.send("marry.marry_resp_s2c", { code: isAgreed ? ACCEPTED : REFUSED, target_id })
      if (isAgreed && card) sayText(player, card === DateApply ? Texts.AcceptsDate : Texts.AcceptsProposal, other)
    },

    "marry.marry_break_up_c2s"(player) {
      const partner = partnerOf(player)
      const canLeave = !!partner && player.data("marry").bond < MarryRelationState.Married && !isWeddingOf(player)
      if (canLeave) separate(player, partner)
      else if (isWeddingOf(player)) refuse(player, Refusal.PartyIsOn)
      player.send("marry.marry_break_up_s2c", { code: canLeave ? BreakUpReply.Done : BreakUpReply.Failed })
    },

    "marry.marry_direct_c2s"(player) {
      const [, price] = player.world.tables.Marry.getDataByKey(QUIET_WEDDING)!.spend
      const partner = partnerOf(player)
      if (!partner || player.data("marry").bond !== MarryRelationState.Engaged) refuse(player, Refusal.Invalid)
      else if (!pay(player, [price as readonly number[]])) refuse(player, Refusal.NotEnough)
      else {
        marry(player, partner)
        for (const one of [player, partner]) reward(one, player.world.tables.Marry.getDataByKey(QUIET_WEDDING)!.reward)
      }
    },

    "marry.marry_divorce_resp_c2s"(player, { choose }) {
      const partner = partnerOf(player)
      if (answerDivorce(player, choose === MarryAnswer.Yes) && partner) sayText(player, Texts.AgreesToDivorce, partner)
    },

    "marry.marry_divorce_force_c2s"(player) {
      const { bond, partsAt } = player.data("marry")
      const isMarried = bond === MarryRelationState.Married && !isWeddingOf(player)
      // If the partner was faster, the divorce is already pending and costs nothing more.
      const isDone = isMarried && (partsAt > 0 || pay(player, [[ItemIdDefine.Diamond, ConfigGlobal.divorce_cost]]))
      if (!isDone)
        refuse(player, isWeddingOf(player) ? Refusal.PartyIsOn : isMarried ? Refusal.NotEnough : Refusal.Invalid)
      else if (!partsAt) beginDivorce(player)
      player.send("marry.marry_divorce_force_s2c", { code: isDone ? BreakUpReply.Done : BreakUpReply.Failed })
    },

    "marry.marry_cancel_divorce_c2s"(player) {
      cancelDivorce(player)
      sendCoupleStatus(player)
    },

    "marry.marry_mark_info_c2s"(player) {
      const { since, rewardAt } = player.data("marry")
      player.send("marry.marry_mark_info_s2c", { start_time: since, next_reward_time: rewardAt })
    },

    "marry.marry_party_reserve_list_c2s": sendBookedTimes,

    "marry.marry_party_reserve_c2s"(player, { cfg_id }) {
      const couple = coupleOf(player)
      const { bond, partsAt } = player.data("marry")
      const canMarry = couple.length > 1 && bond >= MarryRelationState.Engaged && paidWeddingOf(player) > 0 && !partsAt
      // If the partner has already booked a time, that one counts.
      const booked = bookingOf(player)?.slot
      const code = booked || (canMarry && book(couple, paidWeddingOf(player), cfg_id)) ? ACCEPTED : REFUSED
      if (code === REFUSED) {
        const isTaken = canMarry && bookedSlots(player.world).includes(cfg_id)
        refuse(player, partsAt ? Refusal.DivorcePending : isTaken ? Refusal.TimeBooked : Refusal.Invalid)
        sendBookedTimes(player)
      }
      player.send("marry.marry_party_reserve_s2c", { code, cfg_id: booked || cfg_id })
      if (code === ACCEPTED) sendCoupleStatus(player)
    },

    "marry.marry_cancel_wedding_c2s"(player) {
      if (!isWeddingOf(player)) cancelBooking(player)
      sendCoupleStatus(player)
    },
  },

  console: {
    /** "date Ida" has Ida request a date, or propose if she is the player's partner. */
    date(player, [name]) {
      const other = player.world.people.all.find(({ saved }) => saved.name === name)
      if (!other) return
      const card = bondOf(player, other) === MarryRelationState.Dating ? MarryApply : DateApply
      const link = { type: card, args_list: [other.id], string_list: [requestTexts[card]] }
      sendCard(other, player, link, card === MarryApply ? Texts.AProposal : Texts.ADate)
    },

    /** "bond 3 Ida" sets the relationship with Ida: 0 none, 1 dating, 2 engaged, 3 married. */
    bond(player, [bond, name]) {
      const other = player.world.people.all.find(({ saved }) => saved.name === name)
      const partner = partnerOf(player)
      if (partner) separate(player, partner)
      if (!other || !Number(bond)) return
      join(player, other, Number(bond) === MarryRelationState.Married ? MarryRelationState.Engaged : Number(bond))
      if (Number(bond) === MarryRelationState.Married) marry(player, other)
    },
  },
})

/** The texts of requests that the console command `date` sends. */
const requestTexts = {
  [DateApply]: "I found two tickets for the lantern boats. Would you come with me?",
  [MarryApply]: "I have folded you a thousand cranes. Will you marry me?",
}

export function sendCoupleStatus(player: Player): void {
  for (const one of coupleOf(player)) sendStatus(one)
}

export function marry(player: Player, partner: Player): void {
  const now = player.world.seconds()
  for (const one of [player, partner])
    update(one.data("marry"), { bond: MarryRelationState.Married, since: now, rewardAt: now + WEEK })
  sendCoupleStatus(player)
  sendFavor(player, partner)
}

function sendStatus(player: Player): void {
  const { bond, partner, partsAt, parties } = player.data("marry")
  const now = player.world.seconds()
  const booking = bookingOf(player)
  const ext = {
    wedding_time_id: booking?.slot ?? 0,
    // With a paid wedding, the client would ask for a date instead of offering to cancel the divorce.
    wedding_type: partsAt ? 0 : paidWeddingOf(player),
    divorce_timeLeft: partsAt && Math.max(partsAt - now, 1),
    lover_gender: partnerOf(player)?.data("role").gender ?? 0,
    isWedding: Number(isWeddingOf(player)),
    weddingDate: booking?.at ?? 0,
  }
  player.send("marry.marry_status_s2c", {
    state: bond,
    lover_id: partner,
    ext: extOf(MarryStatusExtElemDefine, ext),
    his_party: parties,
  })
}

function sendBookedTimes(player: Player): void {
  player.send("marry.marry_party_reserve_list_s2c", { cfg_id: bookedSlots(player.world) })
}

/** Returns the wedding that a bundle pays for. */
function weddingFor(player: Player, bundle: number): Row<"Marry"> | undefined {
  return player.world.tables.Marry.rows.find(({ spend: [kind, id] }) => kind === 2 && id === bundle)
}

/** Sends both partners a gift for each week of their marriage that ended by a time, in server seconds. */
function sendWeeklyGifts(player: Player, partner: Player, until: number): void {
  const goods = player.world.tables.Favorability_level.getDataByKey(favorLevel(player, partner))?.reward
  for (const one of [player, partner]) {
    const record = one.data("marry")
    for (; record.rewardAt && record.rewardAt <= until; record.rewardAt += WEEK)
      sendMail(one, MailKind.Anniversary, { goods })
  }
}

/** Returns the reason why a request can't be accepted, as the text with which bots decline. */
function obstacleTo(player: Player, asker: Player, card: ChatLinkType): Texts | undefined {
  const [own, theirs] = [player.data("marry"), asker.data("marry")]
  const level = favorLevel(player, asker)
  if (card === DateApply) {
    if (own.partner || theirs.partner) return Texts.IsTaken
    const areFriends = player.data("friend").friends.includes(asker.id)
    return areFriends && level >= ConfigGlobal.attach_level_limit ? undefined : Texts.WantsToWait
  }
  if (bondOf(player, asker) !== MarryRelationState.Dating) return Texts.IsTaken
  if (!canMarryAgain(player, asker)) return Texts.WaitsAfterDivorce
  return level >= ConfigGlobal.marry_level_limit ? undefined : Texts.WantsToWait
}

/** Whether none of the players was divorced too recently to marry. */
function canMarryAgain(...players: readonly Player[]): boolean {
  return players.every(player => player.data("marry").freeAt <= player.world.seconds())
}

/** Answers a date request or a proposal. Returns whether the two are now a couple of the requested kind. */
function answer(player: Player, asker: Player, isYes: boolean): boolean {
  const { asked, partner, bond } = player.data("marry")
  const card = asked[asker.id]
  // Both had sent a request, and the other player has already accepted.
  const isSettled =
    partner === asker.id && (card === MarryApply ? bond >= MarryRelationState.Engaged : card !== DivoreApply)
  if (isYes && isSettled) {
    delete asked[asker.id]
    return true
  }
  if (card !== DateApply && card !== MarryApply) {
    refuse(player, Refusal.Invalid)
    return false
  }
  const obstacle = obstacleTo(player, asker, card)
  // A request that can't be accepted yet can be accepted later.
  if (!isYes || !obstacle) delete asked[asker.id]
  if (!isYes) return false
  if (obstacle) {
    if (obstacle === Texts.IsTaken) refuse(player, Refusal.Invalid)
    else refuse(player, obstacle === Texts.WaitsAfterDivorce ? Refusal.RecentlyDivorced : Refusal.AffectionTooLow)
    return false
  }
  join(player, asker, card === DateApply ? MarryRelationState.Dating : MarryRelationState.Engaged)
  return true
}

function join(player: Player, other: Player, bond: MarryRelationState): void {
  player.data("marry").partner = other.id
  other.data("marry").partner = player.id
  deleteRequests(player, other)
  for (const one of [player, other]) one.data("marry").bond = bond
  sendCoupleStatus(player)
  sendFavor(player, other)
}

function separate(player: Player, partner: Player): void {
  cancelBooking(player)
  deleteRequests(player, partner)
  const single = { bond: MarryRelationState.Single, partner: 0, since: 0, rewardAt: 0, partsAt: 0, parties: [] }
  for (const one of [player, partner]) {
    update(one.data("marry"), { ...single, parties: [] })
    sendStatus(one)
  }
  sendFavor(player, partner)
}

/** Deletes the two players' requests to each other, which are void once their relationship has changed. */
function deleteRequests(one: Player, other: Player): void {
  delete one.data("marry").asked[other.id]
  delete other.data("marry").asked[one.id]
}

/** Answers the partner's request for a divorce. Returns whether the divorce begins. */
function answerDivorce(player: Player, isAgreed: boolean): boolean {
  const partner = partnerOf(player)
  const { asked, bond } = player.data("marry")
  if (!partner || bond !== MarryRelationState.Married || asked[partner.id] !== DivoreApply) {
    refuse(player, Refusal.Invalid)
    return false
  }
  if (isAgreed && isWeddingOf(player)) {
    refuse(player, Refusal.PartyIsOn)
    return false
  }
  delete asked[partner.id]
  if (isAgreed) beginDivorce(player)
  return isAgreed
}

function beginDivorce(player: Player): void {
  const partsAt = player.world.seconds() + ConfigGlobal.divorce_time * HOUR
  cancelBooking(player)
  for (const one of coupleOf(player)) one.data("marry").partsAt = partsAt
  sendCoupleStatus(player)
}

/** Cancels a pending divorce and the requests for one. */
function cancelDivorce(player: Player): void {
  const partner = partnerOf(player)
  if (partner) deleteRequests(player, partner)
  for (const one of coupleOf(player)) one.data("marry").partsAt = 0
}

/** Sends a chat line from a bot. */
function sendBotLine(from: Player, to: Player, line: Texts): void {
  if (from instanceof Bot) sayText(from, line, to)
}
