/*
 * Runs wedding parties on top of bookings. A booked wedding comes in through `due` and `onDue`,
 * others through the bot hours or the console command, and `celebrate` turns each booking into a
 * `Party` with three callbacks. While it runs, the requests find it with `partyIn` and pass their
 * work on to it; the callbacks announce changes, marry the couple and finally clear the booking.
 * The guest list is part of the booking, so invitations can be sent and answered before the party
 * exists.
 */
import type { RoleFigure } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { MINUTE } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { ChatLinkType } from "../../src/config/contract/chat"
import { MailKind } from "../../src/config/contract/mail"
import {
  Invitation,
  MarryAnswer,
  MarryPhotoExtElemDefine,
  MarryRelationState,
  MarryStateExtElemDefine,
  PartyAction,
  WeddingStage,
} from "../../src/config/contract/marriage"
import { coupleOf, paidWeddingOf, partnerOf } from "../bonds"
import { shuffled } from "../chance"
import { feature } from "../Feature"
import { isPicture } from "../http/pictures"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { isCount, Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { albumOf } from "../wedding/album"
import { type Booking, bookingOf, bookingsIn, cancelBooking, canStillStart, noteMissedDates } from "../wedding/bookings"
import { extOf } from "../wedding/extOf"
import { bridesOf, isWeddingOf, Party, partyFigure, partyIn } from "../wedding/Party"
import { sayText } from "./chat"
import { Cosmetic, grant } from "./cosmetics"
import { sendMail } from "./mail"
import { marry, sendCoupleStatus } from "./marry"

/**
 * Merges the entry into the shared `PlayerData`, which gives `player.data("wedding")` its type.
 */
declare module "../Feature" {
  interface PlayerData {
    wedding: {
      /** The look that the player has chosen for weddings. */
      figure?: RoleFigure
    }
  }
}

/** The title for a wedding with a party. */
const HAPPILY_FOLDED = 59
/**
 * Result codes in the reply to a party action. That reply is sent after a refusal too.
 */
const ACCEPTED = 0
const REFUSED = 1

/** Wedding parties: invitations, the hall, the looks of the guests, and the photo album. */
export default feature({
  name: "wedding",
  // `figure` stays unset until the player sends one.
  fresh: () => ({}),

  onEnter(player) {
    partyIn(player.world)?.sendHall(player)
  },

  onResume(world, stoppedAt) {
    // This comes before the check of the running party, and also when there is none.
    noteMissedDates(world, stoppedAt)
    // If the computer has slept during a party, the couple can start it again.
    const party = partyIn(world)
    if (party?.isOverdue) {
      // The time is noted on the booking itself, and `marryBots` reads it: for one `MINUTE` after
      // it, bots hold back while this booking can still start.
      party.booking.resumedAt = world.seconds()
      party.cancel()
    }
  },

  /** A booked party starts when one of the couple is online and no other party is running. */
  due(player) {
    const { world } = player
    const booking = bookingOf(player)
    if (!booking || isWeddingOf(player)) return 0
    // 0 means that there is nothing to wait for. A running party holds back a booking that can
    // still start, but one that is too late is reported even then, so that `onDue` can let it
    // lapse.
    return partyIn(world) && canStillStart(world, booking) ? 0 : booking.at
  },

  /** If neither of the couple came in time, the date lapses. They keep the payment and choose a new date. */
  onDue(player) {
    const { world } = player
    const booking = bookingOf(player)
    if (!booking) return
    if (canStillStart(world, booking)) celebrate(world, booking)
    else {
      // The booking goes first, so that the status sent next already shows the couple without it.
      cancelBooking(player)
      sendCoupleStatus(player)
      for (const one of coupleOf(player)) sendMail(one, MailKind.MissedWedding)
    }
  },

  /** Bots marry at these times, and all players can come. */
  hours: { "12:30": marryBots, "18:30": marryBots, "21:30": marryBots },

  onChatCard(from, to, type) {
    // False leaves the card unhandled here: it is of another kind, or the sender has no booking.
    const guests = bookingOf(from)?.guests
    if (type !== ChatLinkType.WeddingInvite || !guests) return false
    const row = from.world.tables.Marry.getDataByKey(paidWeddingOf(from))
    // Guests who refused stay in the list, so they still take up a place and can't be invited
    // again. With an `invite_num` of 2 and two entries, a third card adds nobody but still counts
    // as handled. Without a row the limit is 0.
    if (to.id in guests || Object.keys(guests).length >= (row?.invite_num ?? 0)) return true
    // `answerInvitation` accepts an answer only while the entry is `Sent`, so this must be set
    // before the guest is asked.
    guests[to.id] = Invitation.Sent
    to.ask(
      Habit.Accept,
      () => answerInvitation(to, from, true),
      () => answerInvitation(to, from, false),
    )
    return true
  },

  requests: {
    "marry.marry_party_info_c2s": sendParty,

    "marry.marry_invite_friend_c2s": sendGuests,

    "marry.marry_party_resp_invite_c2s"(player, { target_id, resp }) {
      const host = player.world.people.find(target_id)
      // An answer fails if the host is unknown or has no open invitation for this player, which
      // includes a second answer to the same one.
      if (!host || !answerInvitation(player, host, resp === MarryAnswer.Yes)) refuse(player, Refusal.Invalid)
    },

    "marry.marry_party_figure_c2s"(player, { figure }) {
      // A request without a figure changes nothing and just asks for the current look.
      if (figure) player.data("wedding").figure = figure
      player.send("marry.marry_party_figure_s2c", { figure: partyFigure(player) })
    },

    "marry.marry_scene_status_c2s"(player) {
      // The code is 0 if the player may enter, `NoParty` if there is no party or it is ending, and
      // `PartyFull` in the remaining case.
      const party = partyIn(player.world)
      player.send("marry.marry_scene_status_s2c", {
        code: party?.canEnter(player) ? 0 : !party || party.isEnding ? Refusal.NoParty : Refusal.PartyFull,
      })
    },

    "marry.marry_scene_enter_c2s"(player, { pos }) {
      const party = partyIn(player.world)
      party?.enter(player, pos)
      // Checked after `enter`, so that `hasGuest` reflects that call. While a party is ending, its
      // guests aren't refused here, but newcomers are.
      if (!party || (party.isEnding && !party.hasGuest(player))) refuse(player, Refusal.NoParty)
    },

    // Players who leave the hall remain guests.
    "marry.marry_scene_exit_c2s": player => player.send("marry.marry_scene_exit_s2c", {}),

    "marry.marry_scene_move_c2s": (player, { pos_list }) => partyIn(player.world)?.move(player, pos_list),

    "marry.marry_scene_box_open_c2s"(player, { n, round }) {
      // Without a party the result is undefined, which is refused in the same way as a failed
      // opening.
      if (!partyIn(player.world)?.openBox(player, n, round)) refuse(player, Refusal.AlreadyTaken)
    },

    "marry.marry_party_stage_c2s"(player) {
      const party = partyIn(player.world)
      if (party) {
        // Only players in the hall request the stage. After a stop of the world, the party has begun again without them.
        if (!party.hasGuest(player) && party.isInvited(player)) party.enter(player)
        party.sendStage(player)
        return
      }
      // Without a party the client still gets an answer: no boxes and the stage `Over`, which
      // closes the round for it.
      player.send("marry.marry_scene_box_info_s2c", { round: 0, box_list: [], my_open: 0, countdown: 0 })
      player.send("marry.marry_party_stage_s2c", { stage: WeddingStage.Over, stage_time: 0 })
    },
    "marry.marry_party_main_question_c2s": player => partyIn(player.world)?.sendQuestion(player),
    "marry.marry_party_main_answer_c2s": (player, { answer }) => partyIn(player.world)?.answer(player, answer),

    "marry.marry_party_action_c2s"(player, { action, is_buy, num }) {
      const party = partyIn(player.world)
      // Becomes a number only on success. A cheer gives 1 or a value that isn't a number, and
      // fireworks give the result of `light`, after `num` has passed `isCount`.
      const left =
        action !== PartyAction.Fireworks
          ? party?.cheer(player) && 1
          : isCount(num)
            ? party?.light(player, num, is_buy === 1)
            : undefined
      // Tests the type and not the truth of the value, because 0 fireworks left is still a
      // success.
      const isDone = typeof left === "number"
      if (!isDone) refuse(player, party?.stage === WeddingStage.SubMain ? Refusal.NotEnough : Refusal.NoParty)
      player.send("marry.marry_party_action_s2c", { code: isDone ? ACCEPTED : REFUSED, action, num: isDone ? left : 0 })
    },

    "marry.marry_party_photo_c2s"(player, { wedding_id, photo, word }) {
      const party = partyIn(player.world)
      // Only the couple of the running party can add a photo, and only for that party.
      const isOwn = party?.id === wedding_id && party.couple.includes(player)
      if (!isOwn || !isPicture(photo)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const album = albumOf(player.world)
      const known = album.findIndex(({ wedding }) => wedding === wedding_id)
      // An album holds one photo per wedding. The old entry is removed and the new one goes to the
      // front, so a replaced photo moves to page 1. The id of the wedding also serves as its time.
      if (known >= 0) album.splice(known, 1)
      album.unshift({ wedding: wedding_id, photo, word, time: wedding_id, couple: bridesOf(party.couple) })
      player.send("marry.marry_party_photo_s2c", { code: 0 })
      // Update the album if the other partner has it open.
      for (const one of party.couple) if (one !== player) sendAlbum(one)
    },

    "marry.marry_photo_album_c2s": (player, { page }) => sendAlbum(player, page),
  },

  console: {
    /** "wedding" starts the player's wedding, or one of two bots. "wedding next" skips to the party's next stage. */
    wedding(player, [word]) {
      const { world } = player
      const party = partyIn(world)
      // While a party runs, the command never starts another, whatever the word is.
      if (party) {
        if (word === "next") party.skipStage()
        return
      }
      const booking = bookingOf(player)
      const partner = partnerOf(player)
      const couple = partner ? [player, partner] : world.people.near(player, 2)
      // With two bots as the couple, the player is entered as a guest who has accepted.
      const guests = partner ? {} : { [player.id]: Invitation.Accepted }
      const ids = couple.map(({ id }) => id)
      // An existing booking is used as it is. Otherwise "wedding 2" gives type 2, and no word or
      // one that isn't a number gives type 3.
      celebrate(world, booking ?? { slot: 0, at: world.seconds(), type: Number(word) || 3, couple: ids, guests })
    },
  },
})

/** Marries two bots. Earlier marriages between bots end, so that most bots are free for players and later weddings. */
function marryBots(world: World): void {
  // Right after a start, a party of bots that was missed gives way to those of players.
  const isAwaited = (booking: Booking) =>
    world.seconds() < (booking.resumedAt ?? 0) + MINUTE && canStillStart(world, booking)
  // This must come before the marriages are reset, or a skipped wedding would still divorce the
  // bots.
  if (partyIn(world) || bookingsIn(world).some(isAwaited)) return
  const bots = world.people.guilds.flatMap(({ members }) => members)
  // Only marriages of two bots are dissolved. A bot that is married to a player keeps its partner.
  for (const bot of bots)
    if (partnerOf(bot) instanceof Bot)
      update(bot.data("marry"), { bond: MarryRelationState.Single, partner: 0, parties: [] })
  const couple = shuffled(bots.filter(bot => bot.isOnline && !bot.data("marry").partner)).slice(0, 2)
  const [one, other] = couple
  // With fewer than two free bots online there is no wedding this time.
  if (!one || !other) return
  // Both records must point at each other, and the bond must be `Engaged` before the party,
  // because `married` only calls `marry` for an engaged couple.
  for (const [bot, partner] of [
    [one, other],
    [other, one],
  ] as const)
    update(bot.data("marry"), { bond: MarryRelationState.Engaged, partner: partner.id })
  celebrate(world, { slot: 0, at: world.seconds(), type: 2, couple: couple.map(({ id }) => id), guests: {} })
}

/**
 * Starts the party for a booking. The callbacks close over `booking`, so `over` removes this very
 * object.
 */
function celebrate(world: World, booking: Booking): void {
  const party = new Party(world, booking, {
    changed: () => {
      // Each player gets a message of their own, since the invitation card in it differs. Sessions
      // without a player are skipped.
      for (const { player } of world.sessions) if (player) sendParty(player)
    },
    married({ couple }) {
      const [one, other] = couple
      // A couple that is already married can celebrate again: they skip `marry` but still receive
      // the title.
      if (one && other && one.data("marry").bond === MarryRelationState.Engaged) marry(one, other)
      for (const partner of couple) grant(partner, Cosmetic.Title, HAPPILY_FOLDED)
    },
    over({ id, couple }) {
      const bookings = bookingsIn(world)
      // The console and `marryBots` pass bookings made on the spot, so the booking may not be in
      // the list.
      if (bookings.includes(booking)) bookings.splice(bookings.indexOf(booking), 1)
      // If both have paid for a wedding, the other payment is kept for the next one.
      const payer = couple.find(one => one.data("marry").paid === booking.type)
      // If both have paid for type 2, `find` stops at the first, whose payment becomes 0, while
      // the other keeps 2.
      if (payer) payer.data("marry").paid = 0
      // Both lists are completed before the first status goes out.
      for (const one of couple) one.data("marry").parties.push(id)
      for (const one of couple) sendCoupleStatus(one)
    },
  })
  for (const one of party.couple) sendCoupleStatus(one)
}

function sendParty(player: Player): void {
  const party = partyIn(player.world)
  // A party in the stage `NotStart` is sent like no party at all, with zeros and no couple.
  const isAnnounced = !!party && party.stage !== WeddingStage.NotStart
  player.send("marry.marry_party_info_s2c", {
    stage: isAnnounced ? party.stage : 0,
    stage_time: isAnnounced ? party.until : 0,
    bride_list: isAnnounced ? bridesOf(party.couple) : [],
    guest_num: isAnnounced ? party.guestCount : 0,
    party_type: isAnnounced ? party.row.id : 0,
    ext: extOf(MarryStateExtElemDefine, {
      invitationCard: Number(isAnnounced && (party.isInvited(player) || party.hasGuest(player))),
    }),
  })
}

function sendGuests(player: Player): void {
  // Without a booking the list is empty. The ids are keys of an object and thus strings, so they
  // are turned back into numbers below.
  const { guests = {} } = bookingOf(player) ?? {}
  player.send("marry.marry_invite_friend_s2c", {
    min: Object.keys(guests).length,
    max: player.world.tables.Marry.getDataByKey(paidWeddingOf(player))?.invite_num ?? 0,
    guest_list: Object.entries(guests).map(([id, v]) => ({ k: Number(id), v })),
  })
}

function answerInvitation(player: Player, host: Player, isYes: boolean): boolean {
  const guests = bookingOf(host)?.guests
  // Only an open invitation can be answered, so nobody can answer twice or without being invited.
  if (guests?.[player.id] !== Invitation.Sent) return false
  guests[player.id] = isYes ? Invitation.Accepted : Invitation.Refused
  if (player instanceof Bot) sayText(player, isYes ? Texts.ComesToWedding : Texts.CantComeToWedding, host)
  // The couple gets the new list, and the guest gets the party again because their invitation card
  // depends on the answer.
  for (const one of coupleOf(host)) sendGuests(one)
  sendParty(player)
  return true
}

/** Sends a page of the album. Page 0 is that of the player's own wedding. */
function sendAlbum(player: Player, page = 0): void {
  const album = albumOf(player.world)
  const own = album.findIndex(({ couple }) => couple.some(({ role_id }) => role_id === player.id)) + 1
  // In an album of 5 with the player's wedding third, page 0 shows 3 and page 9 shows 5. Without a
  // wedding of their own, page 0 shows 1. An empty album also gives page 1, with empty fields and
  // a `max_page` of 0.
  const shown = Math.min(page || own || 1, Math.max(album.length, 1))
  const found = album[shown - 1]
  player.send("marry.marry_photo_album_s2c", {
    page: shown,
    max_page: album.length,
    photo: found?.photo ?? "",
    word: found?.word ?? "",
    start_time: found?.time ?? 0,
    bride_list: found?.couple ?? [],
    ext: extOf(MarryPhotoExtElemDefine, { haveMy: Number(own > 0) }),
  })
}
