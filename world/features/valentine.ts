import type { TanabataFlower, TanabataPerson, TanabataRole } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { Candidates, FlowerList, InvitationAnswer, PartnerState, Tier } from "../../src/config/contract/eventGames"
import { Relation } from "../../src/config/contract/friends"
import { COUPLE_PASS, PassTrack, UnlockFor } from "../../src/config/contract/tracks"
import type { Row } from "../../src/config/Tables"
import { daysRun, openEdition } from "../activities"
import { figureOf, headOf } from "../character"
import { type GoodsPair, pay, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import { guildOf, membersOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { isCount, Refusal, refuse, refuseWith } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { foundBy, presenceOf, relationOf } from "./friend"
import { finishPass, grantTrack, holdsTrack, setPassExperience, type Track } from "./pass"

declare module "../Feature" {
  interface PlayerData {
    partners: Editions<Partnership>
  }
}

interface Partnership {
  partner: number
  /** The player's affection. The affection of both partners fills the couple pass. */
  value: number
  /** Whether the player has claimed the reward of both partners. */
  isPaid: boolean
  /** Tiers from the partner that haven't been announced to the player yet. */
  gifts: Tier[]
  /** Role ids of the players whom the player has invited. */
  invited: number[]
  /** Received invitations, the newest first. */
  asks: { id: number; time: number }[]
  /** The last day on which bots sent invitations. */
  askedOn: number
  sent: Given[]
  received: Given[]
  /** The scores of the ranks of given and of received flowers. */
  given: number
  got: number
  /** The number of new entries in the history of received flowers. */
  news: number
}

interface Given {
  id: number
  flower: number
  num: number
  time: number
}

const trackOf: Readonly<Record<Tier, Track>> = { [Tier.High]: PassTrack.First, [Tier.Middle]: PassTrack.Second }

// Rows of `Ranktype`
const RECEIVED = 3025
const GIVEN = 3026
/** The first value of `conditon` in the bundles of the couple pass. */
const PASS_BUNDLE = "fairybattlepass"
/** Entries on a page of a flower history. */
const PAGE_SIZE = 10
const HOURS = 24
/** Spreads whole numbers evenly between 0 and 1. */
const GOLDEN = 0.618034
const fresh = (): Partnership => ({
  partner: 0,
  value: 0,
  isPaid: false,
  gifts: [],
  invited: [],
  asks: [],
  askedOn: 0,
  sent: [],
  received: [],
  given: 0,
  got: 0,
  news: 0,
})

/** The partner festival: players find a partner, fill a pass together and send flowers. */
export default feature({
  name: "partners",
  fresh: () => ({}),
  /** Partnerships end with the festival. */
  editions: { types: [ActivityType.Qixi], fresh },

  scores: { [RECEIVED]: player => scoreOf(player, "got"), [GIVEN]: player => scoreOf(player, "given") },

  onEnter(player) {
    if (!isOpen(player)) return
    sendPass(player)
    sendInvitations(player)
    sendNewFlowers(player)
  },

  onNewDay: player => player.session && isOpen(player) && sendInvitations(player),

  /** Both partners can pay for a tier, but only one of them has to. */
  isBundleUnlocked(player, row) {
    const [kind, pass, who] = row.conditon
    if (kind !== PASS_BUNDLE || pass !== COUPLE_PASS) return false
    const owner = who === UnlockFor.Partner ? partnerOf(player) : player
    return !owner || holdsTier(owner, tierOf(player, row))
  },

  onBundleBought(player, row) {
    const [kind, pass, who] = row.conditon
    if (kind !== PASS_BUNDLE || pass !== COUPLE_PASS) return
    if (who === UnlockFor.SelfWithPartner) grantTrack(player, COUPLE_PASS, PassTrack.First)
    const partner = partnerOf(player)
    if (who === UnlockFor.Partner && partner) {
      const tier = tierOf(player, row)
      grantTrack(partner, COUPLE_PASS, trackOf[tier])
      recordOf(partner).gifts.push(tier)
      sendPass(partner)
    }
    sendPass(player)
  },

  claimRest(player, type) {
    if (type !== ActivityType.Qixi) return []
    // The affection of bots has grown since the player's last visit.
    const levels = partnerOf(player) instanceof Bot ? finishPass(player, COUPLE_PASS, passExperienceOf(player)) : []
    const goods = claimJointReward(player)
    if (goods) sendPass(player)
    return [...levels, ...(goods ?? [])]
  },

  console: {
    /** "partner Ida": makes Ida the player's partner. Without a name: a bot of similar combat power. */
    partner(player, [name]) {
      const other = findByName(player, name)
      if (other) pair(player, other)
    },
    /** "invite Ida": lets Ida invite the player. Without a name: a bot of similar combat power. */
    invite(player, [name]) {
      const other = findByName(player, name)
      if (other) recordOf(player).asks.unshift({ id: other.id, time: player.world.seconds() })
      sendInvitations(player)
    },
    /** "gift 1": unlocks the high tier as a gift from the partner, "gift 2" the middle tier. */
    gift(player, [tier]) {
      const given = Number(tier) === Tier.High ? Tier.High : Tier.Middle
      grantTrack(player, COUPLE_PASS, trackOf[given])
      recordOf(player).gifts.push(given)
      sendPass(player)
    },
    /** "lovers 200 199": sets the affection of the player and of the partner. */
    lovers(player, [own, theirs]) {
      recordOf(player).value = Number(own)
      const partner = partnerOf(player)
      if (partner) recordOf(partner).value += Number(theirs) - affectionOf(partner)
      sendPass(player)
    },
  },

  requests: {
    "act.act_tanabata_battlepass_info_c2s": sendPass,

    "act.act_tanabata_search_teammate_c2s"(player, { type }) {
      const teammate_list = candidates(player, type).map(other => personFor(player, other))
      player.send("act.act_tanabata_search_teammate_s2c", { type, teammate_list })
    },

    "act.act_tanabata_ask_teammate_c2s"(player, { role_id }) {
      if (refuseIfShut(player, ActivityType.Qixi)) return
      const other = player.world.people.find(role_id)
      const { invited, partner, asks } = recordOf(player)
      if (!other || other === player || partner || recordOf(other).partner) {
        refuseWith(player, Texts.AlreadyInCompany)
        return
      }
      if (asks.some(({ id }) => id === role_id)) pair(other, player)
      else if (!invited.includes(role_id)) {
        invited.push(role_id)
        recordOf(other).asks.unshift({ id: player.id, time: player.world.seconds() })
        if (other.session) sendInvitations(other)
        other.ask(Habit.Accept, () => pair(other, player))
      }
      player.send("act.act_tanabata_ask_teammate_s2c", { role_id })
    },

    "act.act_tanabata_ask_list_c2s": sendInvitations,

    "act.act_tanabata_deal_ask_c2s"(player, { role_id, type }) {
      const record = recordOf(player)
      const other = player.world.people.find(role_id)
      const isKnown = record.asks.some(({ id }) => id === role_id)
      record.asks = record.asks.filter(({ id }) => id !== role_id)
      const isDone = isKnown && (type !== InvitationAnswer.Accept || (!!other && isOpen(player) && pair(player, other)))
      player.send("act.act_tanabata_deal_ask_s2c", { code: isDone ? 0 : 1, role_id, type })
    },

    "act.act_tanabata_get_reward_c2s"(player) {
      const goods = claimJointReward(player)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_tanabata_get_reward_s2c", { reward_status: 1 })
      reward(player, goods)
    },

    "act.act_tanabata_gift_tips_c2s"(player, { gift_type }) {
      const record = recordOf(player)
      record.gifts = record.gifts.filter(tier => tier !== gift_type)
    },

    "act.act_tanabata_flower_search_c2s"(player, { uid }) {
      const found = foundBy(player, uid).flatMap(({ role_id }) => player.world.people.find(role_id) ?? [])
      player.send("act.act_tanabata_flower_search_s2c", { code: found.length ? 0 : 1, role: found.map(roleOf) })
    },

    "act.act_valentine_role_info_c2s"(player) {
      const partner = partnerOf(player)
      const others = player.world.people.near(player, 8, member => member !== partner)
      player.send("act.act_valentine_role_info_s2c", {
        role_list: [...(partner ? [partner] : []), ...others].map(roleOf),
      })
    },

    "act.act_tanabata_give_flower_c2s"(player, { role_id, flower_id, num }) {
      if (refuseIfShut(player, ActivityType.Qixi)) return
      const other = player.world.people.find(role_id)
      const row = player.world.tables.Tanabata_flower.getDataByKey(flower_id)
      if (!other || other === player || !row?.is_show || !isCount(num)) {
        refuse(player, Refusal.Invalid)
        return
      }
      if (!pay(player, [[flower_id, num]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      const record = recordOf(player)
      const [old_give_flower, old_value] = [record.given, record.value]
      giveFlowers(player, other, flower_id, num)
      const { given: give_flower, value: new_value } = record
      player.send("act.act_tanabata_give_flower_s2c", { old_give_flower, give_flower, old_value, new_value })
      sendValues(player)
      // Friendly bots send a flower back.
      other.ask(Habit.Accept, () => {
        giveFlowers(other, player, flower_id, 1)
        sendNewFlowers(player)
      })
    },

    "act.act_tanabata_flower_history_c2s"(player, { type, page }) {
      const record = recordOf(player)
      const book = type === FlowerList.Sent ? record.sent : record.received
      const history_list = book.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).flatMap(entry => entryOf(player, entry))
      player.send("act.act_tanabata_flower_history_s2c", {
        type,
        page,
        num: Math.ceil(book.length / PAGE_SIZE),
        history_list,
      })
      if (type === FlowerList.Received && record.news) {
        record.news = 0
        sendNewFlowers(player)
      }
    },
  },
})

/** Returns the player with that name, or else a bot of similar combat power without a partner. */
function findByName(player: Player, name: string | undefined): Player | undefined {
  const { people } = player.world
  return (
    people.all.find(({ saved }) => saved.name === name) ??
    people.near(player, 20).find(other => !recordOf(other).partner)
  )
}

/** Returns possible partners. */
function candidates(player: Player, type: Candidates): Player[] {
  const { people } = player.world
  if (type === Candidates.Equals) return people.near(player, 10)
  if (type !== Candidates.Guild) return [...people.all].sort((a, b) => b.power - a.power).slice(0, 20)
  const guild = guildOf(player)
  return guild ? membersOf(player.world, guild).filter(other => other !== player) : []
}

function isOpen({ world }: Player): boolean {
  return !!openEdition(world, ActivityType.Qixi)
}

function recordOf(player: Player): Partnership {
  return player.edition("partners", ActivityType.Qixi)
}

function partnerOf(player: Player): Player | undefined {
  return player.world.people.find(recordOf(player).partner)
}

/** Returns the tier that a bundle of the couple pass unlocks. The cheaper of two bundles unlocks the middle tier. */
function tierOf({ world }: Player, { price, conditon: [, , who] }: Row<"Pay_mall">): Tier {
  if (who === UnlockFor.SelfWithPartner) return Tier.High
  const isDearer = world.tables.Pay_mall.rows.some(
    ({ price: other, conditon: [kind, pass, whose] }) =>
      kind === PASS_BUNDLE && pass === COUPLE_PASS && whose === who && other < price,
  )
  return isDearer ? Tier.High : Tier.Middle
}

/** Bots lose their passes each day, but keep the gifts of their partner. */
function holdsTier(player: Player, tier: Tier): boolean {
  return holdsTrack(player, COUPLE_PASS, trackOf[tier]) || recordOf(player).gifts.includes(tier)
}

/** Returns what a bot has gathered since the start of the festival. Each bot has its own rate. 0 for players. */
function growthOf(player: Player, perHour: number): number {
  if (!(player instanceof Bot)) return 0
  const rate = 0.4 + ((player.number * GOLDEN) % 1) * 1.2
  return Math.floor(daysRun(player.world, ActivityType.Qixi) * HOURS * perHour * rate)
}

function affectionOf(player: Player): number {
  return recordOf(player).value + growthOf(player, 1.2)
}

function scoreOf(player: Player, what: "got" | "given"): number {
  return recordOf(player)[what] + growthOf(player, what === "got" ? 0.12 : 0.9)
}

/** Claims the reward for the affection of both partners. Returns its goods, or undefined if it can't be claimed. */
function claimJointReward(player: Player): readonly GoodsPair[] | undefined {
  const record = recordOf(player)
  const [goal, goods] = ConfigGlobal.tanabata_battlepass_limited_reward
  const partner = partnerOf(player)
  if (record.isPaid || !partner || affectionOf(player) < goal || affectionOf(partner) < goal) return undefined
  record.isPaid = true
  return goods
}

/** Makes two players partners. Returns false if one of them already has a partner, or if the festival is over. */
function pair(one: Player, other: Player): boolean {
  if (one === other || !isOpen(one) || recordOf(one).partner || recordOf(other).partner) return false
  for (const [player, partner] of [
    [one, other],
    [other, one],
  ] as const) {
    recordOf(player).partner = partner.id
    recordOf(player).asks = []
  }
  sendPass(one)
  sendPass(other)
  return true
}

/** Flowers from blocked players aren't announced, but count, so that the sender sees no difference. */
function giveFlowers(from: Player, to: Player, flower: number, num: number): void {
  const row = from.world.tables.Tanabata_flower.getDataByKey(flower)
  if (!row) return
  const time = from.world.seconds()
  const [giver, receiver] = [recordOf(from), recordOf(to)]
  giver.sent.unshift({ id: to.id, flower, num, time })
  giver.given += row.giftflower_number * num
  giver.value += (row.lovesickness_number[0] ?? 0) * num
  receiver.got += row.flower_number * num
  if (relationOf(to, from.id) === Relation.Blocked) return
  receiver.received.unshift({ id: from.id, flower, num, time })
  receiver.news++
  if (to.session) sendNewFlowers(to)
}

function personFor(player: Player, other: Player): TanabataPerson {
  const isInvited = recordOf(player).invited.includes(other.id)
  const status = recordOf(other).partner ? PartnerState.Taken : isInvited ? PartnerState.Invited : PartnerState.Free
  const { is_online, offline_time: left } = presenceOf(player, other)
  const offline_time = is_online || left
  return { role_id: other.id, name: other.saved.name, power: other.power, offline_time, head: headOf(other), status }
}

function roleOf(player: Player): TanabataRole {
  return { belong_id: player.id, name: player.saved.name, score: scoreOf(player, "got"), figure: figureOf(player) }
}

function entryOf({ world }: Player, { id, flower, num, time }: Given): TanabataFlower[] {
  const other = world.people.find(id)
  if (!other) return []
  return [{ belong_id: id, role_id: id, name: other.saved.name, head: headOf(other), cfg_id: flower, num, time }]
}

function sendPass(player: Player): void {
  if (!player.session) return
  const partner = partnerOf(player)
  const { isPaid, gifts } = recordOf(player)
  const holds = (tier: Tier) => Number(!!partner && holdsTier(partner, tier))
  updatePass(player)
  player.send("act.act_tanabata_battlepass_info_s2c", {
    my_figure: figureOf(player),
    my_value: affectionOf(player),
    ta_id: partner?.id ?? 0,
    ta_value: partner ? affectionOf(partner) : 0,
    ta_name: partner?.saved.name ?? "",
    ta_figure: partner && figureOf(partner),
    reward_status: Number(isPaid),
    ta_pay_status: holds(Tier.High),
    ta_pay_status_2: holds(Tier.Middle),
    gift_status: Number(gifts.includes(Tier.High)),
    gift_status_2: Number(gifts.includes(Tier.Middle)),
  })
}

function updatePass(player: Player): void {
  setPassExperience(player, COUPLE_PASS, passExperienceOf(player))
}

/** The experience of a player's pass is the affection of both partners. */
function passExperienceOf(player: Player): number {
  const partner = partnerOf(player)
  return affectionOf(player) + (partner ? affectionOf(partner) : 0)
}

function sendValues(player: Player): void {
  const partner = partnerOf(player)
  for (const one of partner ? [player, partner] : [player]) {
    const other = partnerOf(one)
    updatePass(one)
    one.send("act.act_tanabata_battlepass_exp_s2c", {
      my_value: affectionOf(one),
      ta_value: other ? affectionOf(other) : 0,
    })
  }
}

/** Sends the invitations, except from blocked players. Each day two bots invite players without a partner. */
function sendInvitations(player: Player): void {
  const { world } = player
  const record = recordOf(player)
  if (isOpen(player) && !record.partner && record.askedOn !== world.day()) {
    record.askedOn = world.day()
    const free = world.people.near(player, 2, member => {
      return !recordOf(member).partner && !record.asks.some(({ id }) => id === member.id)
    })
    record.asks.unshift(...free.map(({ id }) => ({ id, time: world.seconds() })))
  }
  const asks = record.asks.filter(({ id }) => relationOf(player, id) !== Relation.Blocked)
  player.send("act.act_tanabata_ask_list_s2c", {
    ask_list: asks.flatMap(({ id }) => {
      const other = world.people.find(id)
      return other ? [personFor(player, other)] : []
    }),
    time: asks[0]?.time ?? 0,
  })
}

/** Sends the number of new entries in the history of received flowers. */
function sendNewFlowers(player: Player): void {
  player.send("role.role_red_point_change_s2c", {
    red_point_info: {
      system: RoleRedPointSystemEnum.Qixi_Record,
      detail_list: [{ module: 2, num: recordOf(player).news }],
    },
  })
}
