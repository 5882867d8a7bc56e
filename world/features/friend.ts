/*
 * Manages who knows whom: requests, friendships, blocks, recommendations and daily gifts. A
 * relation isn't stored as such but derived by relationOf from the id lists of one player, so it
 * can differ between the two sides. Requests and friendships are kept in the lists of both players
 * and must be changed on both, which befriend, endRequest and endFriendship do. Blocking is stored
 * on the blocker's side alone. After a change, the players concerned get a new row or gift count.
 */
import type { FriendRoleInfo, KV, Messages, OtherRoleInfo, Reward } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import {
  FRIENDS_PER_PAGE,
  FriendAnswer,
  FriendChange,
  FriendDealType,
  FriendListType,
  GiftState,
  NO_FARM,
  Relation,
  SERVER_KEY,
} from "../../src/config/contract/friends"
import { OpenFunction } from "../../src/config/contract/functions"
import { partnerOf } from "../bonds"
import { figureOf, headOf, publicInfoOf } from "../character"
import { give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { theftStateOf } from "../farm/targets"
import { favorBonus, favorOf } from "../favor"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Habit } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import { totalsOf } from "../strength"
import { wornBy } from "./equip"
import { roadGold } from "./mainChapter"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    /** All lists contain role ids. */
    friend: {
      /**
       * The stored order matters: it is sorted by power when the first page is requested, and
       * later pages are cut from it.
       */
      friends: number[]
      blocked: number[]
      /** Senders of received requests, and receivers of sent requests. */
      requests: number[]
      /**
       * Mirrors the requests list of the receiver. The exception is a request to someone who has
       * blocked the sender, which stands only here.
       */
      asked: number[]
      recommended: number[]
      /** The time from which new recommendations can be requested, in seconds. */
      refreshAt: number
      /** Senders of unclaimed gifts, receivers of today's gifts, and the number of gifts claimed today. */
      gifts: number[]
      given: number[]
      /**
       * Counts claims rather than gifts received, and limits them through friend_gift_limit.
       */
      taken: number
    }
  }
}

const RECOMMENDED = 10
const MOST_FOUND = 20
/**
 * Below this number of friends, a player can get a request from the Accept habit.
 */
const FEW = 5
/** A gift is worth the gold that the road gives in this time, in minutes. */
const GIFT_MINUTES = 10

/**
 * Gifts waiting to be claimed aren't part of this, so they outlast the day on which they were
 * sent.
 */
const daily = () => ({ given: [], taken: 0 })

/** Friends, friend requests, recommendations, blocked players, and gifts between friends. */
export default feature({
  name: "friend",

  fresh: () => ({
    friends: [],
    blocked: [],
    requests: [],
    asked: [],
    recommended: [],
    refreshAt: 0,
    gifts: [],
    ...daily(),
  }),
  daily,

  onEnter: sendGifts,

  onNewDay(player) {
    if (!player.session) return
    // Whether a friend can get a gift depends on the daily list of given gifts, so all states are
    // sent again. The message is the one for giving and claiming, here without rewards.
    const friend_gift_state = player.data("friend").friends.map(id => giftOf(player, id))
    player.send("friend.friend_give_and_claim_gift_s2c", { friend_gift_state, reward_list: [] })
    sendGifts(player)
  },

  habits: {
    /** Sends gifts to friends, and a friend request to a player who has few friends. */
    [Habit.Accept](member) {
      // giveGift does nothing for friends who already got today's gift, so the habit can run
      // repeatedly.
      for (const id of member.data("friend").friends) giveGift(member, id)
      const stranger = [...member.world.sessions]
        .flatMap(({ player }) => player ?? [])
        .find(player => {
          const { friends, requests } = player.data("friend")
          const needsFriends =
            friends.length < FEW && !requests.length && functionsOf(player).includes(OpenFunction.FUNC_FRIEND)
          // The negation relies on Relation.None being 0. It rules out friends, blocked players
          // and open requests.
          return needsFriends && areNeighbours(player, member) && !relationOf(player, member.id)
        })
      if (stranger) sendFriendRequest(member, stranger)
    },
  },

  requests: {
    "role.role_others_c2s"(player, { role_id }) {
      // The Set drops repeated ids, and ids without a player are skipped. The request is refused
      // only if nobody is left.
      const others = [...new Set(role_id)].flatMap(id => player.world.people.find(id) ?? [])
      if (others.length) player.send("role.role_others_s2c", { other_role_info: others.map(o => profileOf(player, o)) })
      else refuse(player, Refusal.Invalid)
    },

    "friend.friend_list_c2s": sendList,

    "friend.friend_deal_c2s"(player, { type, target_id }) {
      const other = player.world.people.find(target_id)
      // A partner can't be removed as a friend, and this case has a refusal of its own. It must be
      // tested before deal, which would end the friendship.
      if (other && type === FriendDealType.DelFriend && other === partnerOf(player)) {
        refuse(player, Refusal.Couple)
        return
      }
      // deal carries out the change as part of this condition, so it must stay last, after the
      // checks for a missing player and for the player's own id.
      if (!other || other === player || !deal(player, other, type)) {
        refuse(player, other && type === FriendDealType.AddFriend ? errorOf(player, other) : Refusal.Invalid)
        return
      }
      player.send("friend.friend_deal_s2c", { type, target_id })
    },

    "friend.friend_req_deal_c2s"(player, { deal_list }) {
      // This is the stored list itself, from which befriend and endRequest remove ids. A second
      // answer to the same request is therefore skipped.
      const { requests } = player.data("friend")
      // Keeps the first error. The remaining answers are still carried out, and the refusal is
      // sent once at the end.
      let error = 0
      for (const { k, v } of deal_list) {
        const other = player.world.people.find(k)
        if (!other || !requests.includes(k)) continue
        if (v !== FriendAnswer.Accept) endRequest(player, other)
        else if (!befriend(player, other)) error ||= errorOf(player, other)
      }
      if (error) refuse(player, error)
    },

    "friend.friend_refresh_recommend_c2s"(player) {
      const record = player.data("friend")
      // Before refreshAt the player gets the same recommendations again, along with the time to
      // wait for.
      if (player.world.seconds() >= record.refreshAt) recommend(player)
      player.send("friend.friend_refresh_recommend_s2c", {
        recommend_list: rowsOf(player, record.recommended),
        refresh_time: record.refreshAt,
      })
    },

    "friend.friend_search_c2s"(player, { content }) {
      player.send("friend.friend_search_s2c", { role_list: foundBy(player, content) })
    },

    "friend.friend_give_gift_c2s"(player, { id }) {
      // giveGift reports both a repeated gift and a stranger as false, so the list of friends
      // decides which refusal fits.
      if (giveGift(player, id)) player.send("friend.friend_give_gift_s2c", { friend_gift_state: giftOf(player, id) })
      else if (player.data("friend").friends.includes(id)) refuseWith(player, Texts.GiftsDoneForToday)
      else refuse(player, Refusal.Invalid)
    },

    "friend.friend_claim_gift_c2s"(player, { id }) {
      const reward_list = takeGifts(player, [id])
      if (!reward_list.length) {
        refuseWith(player, Texts.NoMoreToday)
        return
      }
      player.send("friend.friend_claim_gift_s2c", { friend_gift_state: giftOf(player, id), reward_list })
      sendGifts(player)
    },

    "friend.friend_give_and_claim_gift_c2s"(player) {
      const { friends, gifts } = player.data("friend")
      const reward_list = takeGifts(player, [...gifts])
      // The filter also does the giving: it sends a gift to each friend who can still get one and
      // keeps the ids that worked.
      const given = friends.filter(id => giveGift(player, id))
      if (!given.length && !reward_list.length) refuseWith(player, Texts.GiftsDoneForToday)
      player.send("friend.friend_give_and_claim_gift_s2c", {
        friend_gift_state: friends.map(id => giftOf(player, id)),
        reward_list,
      })
      sendGifts(player)
    },
  },

  console: {
    /** "friends Rowan" sends a friend request from Rowan, "friends" from all players. */
    friends(player, [name]) {
      // Uses ordinary requests, so full lists, blocks and the rule about neighbours apply here
      // too.
      for (const other of player.world.people.all)
        if (other !== player && (!name || other.saved.name === name)) sendFriendRequest(other, player)
    },
  },
})

/** Returns a player's public profile. */
export function profileOf(player: Player, other: Player): OtherRoleInfo {
  // Only friend_type depends on the viewer. The rest describes the other player.
  return {
    role_id: other.id,
    info_list: publicInfoOf(other),
    other_equip_list: wornBy(other),
    figure: figureOf(other),
    head: headOf(other),
    friend_type: relationOf(player, other.id),
    ext: [{ k: SERVER_KEY, v: other.saved.server_id }],
    function_list: functionsOf(other),
    sp_list: pairsOf(totalsOf(other).shown),
  }
}

/** Returns the relation of another player to the player. */
export function relationOf(player: Player, other: number): Relation {
  // The order of the checks decides which relation wins if an id is in several lists, with a block
  // first. This is one side's view: a blocked player can still see their own request as sent.
  const { friends, blocked, asked, requests } = player.data("friend")
  if (blocked.includes(other)) return Relation.Blocked
  if (friends.includes(other)) return Relation.Friend
  if (requests.includes(other)) return Relation.RequestReceived
  return asked.includes(other) ? Relation.RequestSent : Relation.None
}

/**
 * Returns whether another player is online, and the time when they last were. If they have blocked the player, that is
 * the time when their hero was created.
 */
export function presenceOf(player: Player, other: Player): Pick<FriendRoleInfo, "is_online" | "offline_time"> {
  // The arguments are swapped on purpose: the question is what the other player thinks of this
  // one. A block by the player doesn't hide anything here.
  if (relationOf(other, player.id) === Relation.Blocked) return { is_online: 0, offline_time: other.saved.created }
  return { is_online: Number(other.isOnline), offline_time: other.lastSeen }
}

/** Only neighbours can become friends. */
function areNeighbours(player: Player, other: Player): boolean {
  return other !== player && player.world.people.areNeighbours(player, other)
}

function neighbours(player: Player): Player[] {
  return player.world.people.all.filter(other => areNeighbours(player, other))
}

/** Searches players by a part of the name, or by the full id. */
export function foundBy(player: Player, content: string): FriendRoleInfo[] {
  // Shown ids contain lower-case hex digits, so lowering the input lets both names and ids match
  // in either case. An empty search matches every name and gives the first 20 neighbours.
  const wanted = content.trim().toLowerCase()
  return neighbours(player)
    .filter(other => other.saved.name.toLowerCase().includes(wanted) || shownId(other.id) === wanted)
    .slice(0, MOST_FOUND)
    .map(other => rowOf(player, other))
}

/** Returns the row of another player in the player's lists. */
function rowOf(player: Player, other: Player): FriendRoleInfo {
  return {
    role_id: other.id,
    name: other.saved.name,
    lv: other.saved.level,
    cur_power: other.power,
    ...presenceOf(player, other),
    head: headOf(other),
    type: relationOf(player, other.id),
    daily_gift_type: giftOf(player, other.id).v,
    favor: favorOf(player, other),
    ...farmOf(player, other),
  }
}

/** Returns the state of a farm: whether there is something to steal, and when. */
function farmOf(player: Player, other: Player): Pick<FriendRoleInfo, "farm_state" | "farm_time"> {
  // Without the farm function there is nothing to look up, so the theft state isn't asked for.
  if (!functionsOf(other).includes(OpenFunction.FUNC_FARM)) return { farm_state: NO_FARM, farm_time: 0 }
  const { state, time } = theftStateOf(player, other)
  return { farm_state: state, farm_time: time }
}

function rowsOf(player: Player, ids: readonly number[]): FriendRoleInfo[] {
  return ids.flatMap(id => player.world.people.find(id) ?? []).map(other => rowOf(player, other))
}

/** Sends friends in pages, the strongest first. Sends the other lists in one page. */
function sendList(player: Player, { type, page }: Messages["friend.friend_list_c2s"]): void {
  const record = player.data("friend")
  // Fills the list on first use. This must come before the lists are gathered below, because
  // recommend replaces the array instead of changing it.
  if (type === FriendListType.FriendRecommend && !record.recommended.length) recommend(player)
  // Later pages keep the order of the first page.
  if (type === FriendListType.FriendList && page === 1) strongestFirst(player, record.friends)
  const lists: Partial<Record<number, number[]>> = {
    [FriendListType.FriendList]: record.friends,
    [FriendListType.FriendRequest]: record.requests,
    [FriendListType.FriendRecommend]: record.recommended,
    [FriendListType.FriendBlack]: record.blocked,
  }
  const ids = lists[type]
  // An unknown type has no entry in lists and is refused, as is a page below 1.
  if (!ids || page < 1) {
    refuse(player, Refusal.Invalid)
    return
  }
  // The other lists have only one page.
  const size = type === FriendListType.FriendList ? FRIENDS_PER_PAGE : ids.length
  // If a page holds 10 friends, page 2 takes the indexes 10 to 19. For the other lists page 2
  // starts past the end and is empty, while num still gives the full length.
  player.send("friend.friend_list_s2c", {
    type,
    page,
    num: ids.length,
    friend_list: rowsOf(player, ids.slice((page - 1) * size, page * size)),
    refresh_time: type === FriendListType.FriendRecommend ? record.refreshAt : undefined,
  })
}

function strongestFirst({ world }: Player, ids: number[]): void {
  // Reads each power once, so the sort compares fixed values. Ids without a player count as 0.
  const power = new Map(ids.map(id => [id, world.people.find(id)?.power ?? 0]))
  // Sorts the array it was given, which is the player's stored list of friends.
  ids.sort((a, b) => power.get(b)! - power.get(a)!)
}

function sendChange(player: Player, type: FriendChange, other: Player): void {
  player.send("friend.friend_update_s2c", { type, friend_list: [rowOf(player, other)] })
}

/**
 * Returns whether the change was made. On false, the caller sends the refusal.
 */
function deal(player: Player, other: Player, type: FriendDealType): boolean {
  const own = player.data("friend")
  switch (type) {
    case FriendDealType.AddFriend:
      // Asking someone whose request is already waiting accepts that request instead of sending a
      // second one.
      return relationOf(player, other.id) === Relation.RequestReceived
        ? befriend(player, other)
        : sendFriendRequest(player, other)
    case FriendDealType.DelFriend:
      // endFriendship doesn't report whether there was anything to end, so that is checked here.
      if (!own.friends.includes(other.id)) return false
      endFriendship(player, other)
      return true
    case FriendDealType.AddBlack:
      if (own.blocked.includes(other.id)) return false
      // Clears the friendship and the requests in both directions before the block is stored. The
      // calls have no effect where there is nothing to end, so strangers can be blocked too.
      endFriendship(player, other)
      endRequest(player, other)
      endRequest(other, player)
      own.blocked.push(other.id)
      sendChange(player, FriendChange.Blocked, other)
      return true
    case FriendDealType.DelBlack:
      if (!remove(own.blocked, other.id)) return false
      // Requests of a blocked player aren't delivered, so the player must be able to send another one.
      remove(other.data("friend").asked, player.id)
      sendChange(player, FriendChange.Unblocked, other)
      return true
    default:
      return false
  }
}

/** Sends a friend request. If the receiver has blocked the player, it isn't delivered, and the result is still true. */
function sendFriendRequest(player: Player, other: Player): boolean {
  const relation = relationOf(player, other.id)
  // Repeating an open request counts as a success but doesn't deliver it again.
  if (relation === Relation.RequestSent) return true
  if (relation !== Relation.None || isFull(player) || !areNeighbours(player, other)) return false
  // Recorded before the check for a block, so a blocked sender sees the request as sent, like any
  // other.
  player.data("friend").asked.push(other.id)
  if (relationOf(other, player.id) === Relation.Blocked) return true
  other.data("friend").requests.push(player.id)
  sendChange(other, FriendChange.Requests, player)
  // The first callback checks that the request still exists, since it may have been answered or
  // withdrawn. If a full list prevents the friendship, the request is ended instead of staying
  // open.
  other.ask(
    Habit.Accept,
    () => other.data("friend").requests.includes(player.id) && (befriend(other, player) || endRequest(other, player)),
    () => endRequest(other, player),
  )
  return true
}

function befriend(player: Player, other: Player): boolean {
  // Both lists are checked before either is changed, so a friendship can't end up on one side
  // only. Callers must make sure that a request exists, because the ids are added without a search
  // for duplicates.
  if (isFull(player) || isFull(other)) return false
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ] as const) {
    const record = one.data("friend")
    // Clears the request from both lists on each side, whoever sent it.
    remove(record.requests, friend.id)
    remove(record.asked, friend.id)
    record.friends.push(friend.id)
  }
  // Sent after the loop, so both rows are built when the two players are already friends on both
  // sides.
  sendChange(player, FriendChange.NewFriend, other)
  sendChange(other, FriendChange.NewFriend, player)
  return true
}

/** Returns the error for two players who can't become friends. */
function errorOf(player: Player, other: Player): Refusal {
  return isFull(player) ? Refusal.FriendsFull : isFull(other) ? Refusal.TheirFriendsFull : Refusal.Invalid
}

function isFull(player: Player): boolean {
  return player.data("friend").friends.length >= ConfigGlobal.friend_limit
}

/**
 * The first player is the receiver of the request and the second its sender. Only the receiver is
 * notified. Without such a request nothing happens, which blocking relies on.
 */
function endRequest(player: Player, other: Player): void {
  if (!remove(player.data("friend").requests, other.id)) return
  remove(other.data("friend").asked, player.id)
  sendChange(player, FriendChange.Requests, other)
}

function endFriendship(player: Player, other: Player): void {
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ] as const) {
    const record = one.data("friend")
    // Leaves a side alone that doesn't list the other as a friend, so no change is sent to
    // strangers.
    if (!remove(record.friends, friend.id)) continue
    // An unclaimed gift is lost with the friendship. The list of given gifts stays, so becoming
    // friends again on the same day doesn't allow a second gift.
    remove(record.gifts, friend.id)
    sendChange(one, FriendChange.Removed, friend)
    sendGifts(one)
  }
}

function remove(list: number[], id: number): boolean {
  const at = list.indexOf(id)
  // The check is needed because splice with -1 would remove the last id.
  if (at >= 0) list.splice(at, 1)
  return at >= 0
}

/**
 * Selects new recommendations. Prefers players who weren't recommended last time, then those who are online, then those
 * of a similar level.
 */
function recommend(player: Player): void {
  const record = player.data("friend")
  const strangers = neighbours(player).filter(other => relationOf(player, other.id) === Relation.None)
  // Gives 0 to new players online, 1 to new ones offline, 2 to repeated ones online and 3 to
  // repeated ones offline. The lowest comes first.
  const rankOf = (other: Player) => Number(record.recommended.includes(other.id)) * 2 + Number(!other.isOnline)
  // Computing the combat power of all players takes too long.
  const distanceOf = ({ saved }: Player) => Math.abs(saved.level - player.saved.level)
  // The ranks read the old list during the sort, and the new one replaces it only afterwards.
  record.recommended = strangers
    .sort((a, b) => rankOf(a) - rankOf(b) || distanceOf(a) - distanceOf(b))
    .slice(0, RECOMMENDED)
    .map(({ id }) => id)
  record.refreshAt = player.world.seconds() + ConfigGlobal.refresh_friend_list_cd
}

// Gifts

function giftOf(player: Player, other: number): KV {
  // A waiting gift hides whether the player has given one back. After the claim, the state becomes
  // Done or ToGive.
  const { gifts, given } = player.data("friend")
  return {
    k: other,
    v: gifts.includes(other) ? GiftState.Waiting : given.includes(other) ? GiftState.Done : GiftState.ToGive,
  }
}

function giveGift(player: Player, id: number): boolean {
  const { friends, given } = player.data("friend")
  const other = player.world.people.find(id)
  // Just the list of given gifts counts here, so a player can give while a gift from the same
  // friend is still waiting.
  if (!other || !friends.includes(id) || given.includes(id)) return false
  given.push(id)
  const theirs = other.data("friend")
  // At most one gift per sender waits. If an earlier one is still unclaimed, the new one adds
  // nothing, but it counts as given.
  if (!theirs.gifts.includes(player.id)) theirs.gifts.push(player.id)
  other.send("friend.friend_give_gift_s2c", { friend_gift_state: giftOf(other, player.id) })
  sendGifts(other)
  return true
}

/** Claims gifts up to the daily limit. */
function takeGifts(player: Player, ids: readonly number[]): Reward[] {
  const record = player.data("friend")
  // With a limit of 30 and 28 taken, just the first 2 ids are considered. Ids without a waiting
  // gift are then dropped, and the gifts of the others are removed.
  const taken = ids.slice(0, ConfigGlobal.friend_gift_limit - record.taken).filter(id => remove(record.gifts, id))
  if (!taken.length) return []
  record.taken += taken.length
  const [gtid, least] = ConfigGlobal.friend_gift
  // The second number of friend_gift is a minimum for players whose road gives little. With a
  // minimum of 500 and a road gold of 80, a gift is worth 800.
  const num = Math.max(least, GIFT_MINUTES * roadGold(player))
  // Favor increases the gift.
  const amounts = taken
    .flatMap(id => player.world.people.find(id) ?? [])
    .map(friend => 1 + favorBonus(player, friend, "gift") / WHOLE)
  // Rounds once after adding up. Two gifts of 800, one with a bonus of 10 percent, give 800 + 880
  // = 1680.
  const goods = [[gtid, Math.floor(amounts.reduce((sum, share) => sum + num * share, 0))]]
  give(player, goods)
  return rewardsOf(goods)
}

function sendGifts(player: Player): void {
  // Shows what can be claimed now, not what is waiting: with 5 gifts and 2 claims left today, the
  // number is 2.
  const { gifts, taken } = player.data("friend")
  player.send("friend.friend_gift_num_s2c", { num: Math.min(gifts.length, ConfigGlobal.friend_gift_limit - taken) })
}

/** Returns the id that players see. */
function shownId(id: number): string {
  // Writes the id in hex with at least five digits and shuffles them. The id 74565 is 12345 in hex
  // and is shown as 41532, and the id 1 becomes 00100.
  const [a, b, c, d, e] = (id & 0x7ffffff).toString(16).padStart(5, "0")
  return `${d}${a}${e}${c}${b}`
}
