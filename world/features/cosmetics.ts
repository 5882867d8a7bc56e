/*
 * Keeps the titles, avatar frames and chat bubbles of each player, along with the one worn of each
 * kind. Rewards, used-up goods and console commands all reach the player's list through `grant`,
 * which stores the entry and informs the client. Requests then work on the same record: `wear`
 * changes what is worn, `markSeen` clears the mark for new entries, and `sendOwned` answers with
 * the list. Timed entries leave the list in `onDue`, which also replaces a worn cosmetic that has
 * run out.
 */
import type { CosmeticInfo } from "../../build/generated/messages"
import { DAY } from "../../src/base/seconds"
import { DEFAULT_COSMETIC, PlayerAttr } from "../../src/config/contract/character"
import { pickOne } from "../chance"
import { amountOf, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"

/** Kinds of cosmetics, by the names of their tables. */
export enum Cosmetic {
  /**
   * The values serve both as keys of `world.tables` and as keys of the stored player data, so
   * changing one affects both.
   */
  Title = "Title",
  Frame = "Avatar_frame",
  Bubble = "Chat_bubble",
}

/**
 * `worn` is a `cfg_id`, or 0 for nothing. It needn't occur in `list`: the default bubble is worn
 * without an entry, and bots have no entries at all.
 */
interface Owned {
  worn: number
  list: CosmeticInfo[]
}

declare module "../Feature" {
  interface PlayerData {
    cosmetics: Record<Cosmetic, Owned>
  }
}

/** The title for completing the first chapter. */
const TRAVELLED = 1
/** The title for leading the rank list of combat power at midnight. */
const TOP_OF_THE_PILE = 2
/** The bubble for having a friend. */
const FOLDED_NOTE = 2
const kinds = Object.values(Cosmetic)

/** Titles, avatar frames and chat bubbles. Goods for titles and frames are used as soon as the player gets them. */
export default feature({
  name: "cosmetics",

  // The default frame needs a list entry, because `wear` accepts only listed frames or 0. The
  // default bubble needs none, since `wear` makes an exception for it.
  fresh: () => ({
    [Cosmetic.Title]: { worn: 0, list: [] },
    [Cosmetic.Frame]: { worn: DEFAULT_COSMETIC, list: [entryOf(DEFAULT_COSMETIC)] },
    [Cosmetic.Bubble]: { worn: DEFAULT_COSMETIC, list: [] },
  }),

  botData({ world: { tables } }, draw) {
    // With a share of 0.3, a draw of 0.25 picks a random row and a draw of 0.5 doesn't. Without a
    // pick, `Number` turns the comparison into 0 for titles and 1 for frames and bubbles.
    const wear = (kind: Cosmetic, share: number) => ({
      worn: draw() < share ? pickOne<{ id: number }>(tables[kind].rows, draw).id : Number(kind !== Cosmetic.Title),
      list: [],
    })
    return {
      [Cosmetic.Title]: wear(Cosmetic.Title, 0.3),
      [Cosmetic.Frame]: wear(Cosmetic.Frame, 0.4),
      [Cosmetic.Bubble]: wear(Cosmetic.Bubble, 0.3),
    }
  },

  addToFigure(player, figure) {
    figure.current_title = player.data("cosmetics")[Cosmetic.Title].worn
  },

  addInfo(player, { kv }) {
    kv.push({ k: PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID, v: player.data("cosmetics")[Cosmetic.Frame].worn })
  },

  // The conditions stay true once met, so this relies on `grant` returning early for permanent
  // cosmetics. Otherwise every call would send the list again.
  afterChanges(player) {
    const { Title, Avatar_frame, Chapter } = player.world.tables
    // A missing row counts as chapter 0, so it gives no title.
    const hasTravelled = (Chapter.getDataByKey(player.data("mainChapter").part)?.chapter ?? 0) > 1
    if (hasTravelled) grant(player, Cosmetic.Title, TRAVELLED)
    if (player.data("friend").friends.length) grant(player, Cosmetic.Bubble, FOLDED_NOTE)
    // The whole stock of an item is paid at once: three copies are used up together and lead to
    // one permanent entry. Checking the amount first avoids a payment of nothing.
    for (const [kind, rows] of [
      [Cosmetic.Title, Title.rows],
      [Cosmetic.Frame, Avatar_frame.rows],
    ] as const)
      for (const { id, item_id } of rows ?? [])
        if (amountOf(player, item_id) && pay(player, [[item_id, amountOf(player, item_id)]])) grant(player, kind, id)
  },

  // Permanent entries contribute their 0 here, and `onDue` skips them.
  due: player => kinds.flatMap(kind => player.data("cosmetics")[kind].list.map(({ end_time }) => end_time)),

  /** Sends nothing, because the client removes expired cosmetics itself. */
  onDue(player) {
    const now = player.world.seconds()
    for (const kind of kinds) {
      const owned = player.data("cosmetics")[kind]
      // The end is exclusive: an entry given at second 1000 for 20 seconds is gone at 1020. An
      // `end_time` of 0 never expires.
      const expired = owned.list.filter(({ end_time }) => end_time && end_time <= now)
      owned.list = owned.list.filter(entry => !expired.includes(entry))
      // Titles and frames can be absent, but a bubble falls back to the default.
      if (expired.some(({ cfg_id }) => cfg_id === owned.worn))
        owned.worn = kind === Cosmetic.Bubble ? DEFAULT_COSMETIC : 0
    }
  },

  hours: { "00:00": rewardStrongest },

  requests: {
    "title.title_info_c2s": player => sendOwned(player, Cosmetic.Title),
    "title.title_wear_c2s"(player, { cfg_id }) {
      // On failure `wear` has already sent a refusal, so no further answer follows.
      if (wear(player, Cosmetic.Title, cfg_id)) player.send("title.title_wear_s2c", { current_title: cfg_id })
    },
    "title.title_red_point_c2s"(player, { cfg_id }) {
      markSeen(player, Cosmetic.Title, cfg_id)
      player.send("title.title_red_point_s2c", { cfg_id })
    },

    "head_frame.head_frame_info_c2s": player => sendOwned(player, Cosmetic.Frame),
    "head_frame.head_frame_wear_c2s"(player, { cfg_id }) {
      if (wear(player, Cosmetic.Frame, cfg_id))
        player.send("head_frame.head_frame_wear_s2c", { current_head_frame: cfg_id })
    },
    "head_frame.head_frame_red_point_c2s"(player, { cfg_id }) {
      markSeen(player, Cosmetic.Frame, cfg_id)
      player.send("head_frame.head_frame_red_point_s2c", { cfg_id })
    },

    "chat_bubble.chat_bubble_info_c2s": player => sendOwned(player, Cosmetic.Bubble),
    "chat_bubble.change_chat_bubble_c2s"(player, { cfg_id }) {
      // The client's 0 becomes the default bubble before the call, because `wear` takes 0 as
      // "nothing" only for titles and frames.
      if (wear(player, Cosmetic.Bubble, cfg_id || DEFAULT_COSMETIC))
        player.send("chat_bubble.change_chat_bubble_s2c", { wear_id: cfg_id || DEFAULT_COSMETIC })
    },
    "chat_bubble.chat_bubble_red_point_c2s"(player, { cfg_id }) {
      markSeen(player, Cosmetic.Bubble, cfg_id)
      player.send("chat_bubble.chat_bubble_red_point_s2c", { cfg_id })
    },
  },

  console: {
    /** "title 2 20" gives title 2 for 20 seconds, "title 2" permanently. */
    title: (player, [id, seconds]) => grant(player, Cosmetic.Title, Number(id), Number(seconds ?? 0)),
    frame: (player, [id, seconds]) => grant(player, Cosmetic.Frame, Number(id), Number(seconds ?? 0)),
    bubble: (player, [id, seconds]) => grant(player, Cosmetic.Bubble, Number(id), Number(seconds ?? 0)),
  },
})

/**
 * Gives a player a title, frame or bubble. `seconds`: 0 for permanently. Permanent items don't change, and renewed ones
 * aren't marked as new again.
 */
export function grant(player: Player, kind: Cosmetic, id: number, seconds = 0): void {
  const owned = player.data("cosmetics")[kind]
  const known = owned.list.find(({ cfg_id }) => cfg_id === id)
  // An id without a table row is ignored silently, as is a cosmetic already owned for good.
  if (!player.world.tables[kind].getDataByKey(id) || known?.end_time === 0) return
  // A renewal counts from now instead of adding to the time left: 20 seconds given at 1000 and
  // again at 1010 end at 1030. With `seconds` 0 the end is 0, which turns a timed entry into a
  // permanent one.
  const entry = { cfg_id: id, end_time: seconds && player.world.seconds() + seconds, red_point: known?.red_point ?? 1 }
  // Changing the known object in place avoids a second entry with the same id.
  if (known) Object.assign(known, entry)
  else owned.list.push(entry)
  if (kind === Cosmetic.Bubble) player.send("chat_bubble.update_chat_bubble_s2c", { update_list: [entry] })
  else sendOwned(player, kind)
}

/** Gives the first player in each server's rank list of power a title for a day. */
function rewardStrongest(world: World): void {
  const { all } = world.people
  // A player gets the title unless a neighbour has strictly more power, so two leaders with equal
  // power both receive it.
  for (const player of world.store.roles.map(role => world.player(role))) {
    const { power } = player
    const isStronger = (other: Player) => world.people.areNeighbours(player, other) && other.power > power
    // Most searches end at once, because the strongest bots come last.
    if (!all.findLast(isStronger)) grant(player, Cosmetic.Title, TOP_OF_THE_PILE, DAY)
  }
}

/**
 * Builds a permanent entry that isn't marked as new.
 */
function entryOf(cfg_id: number): CosmeticInfo {
  return { cfg_id, end_time: 0, red_point: 0 }
}

function sendOwned(player: Player, kind: Cosmetic): void {
  const { list, worn } = player.data("cosmetics")[kind]
  if (kind === Cosmetic.Title) player.send("title.title_info_s2c", { title_list: list, current_title: worn })
  else if (kind === Cosmetic.Frame)
    player.send("head_frame.head_frame_info_s2c", { head_frame_list: list, current_head_frame: worn })
  else player.send("chat_bubble.chat_bubble_info_s2c", { bubble_list: list, wear_id: worn })
}

/** Wears a title, frame or bubble. 0 takes it off. Returns false if it isn't owned. */
function wear(player: Player, kind: Cosmetic, id: number): boolean {
  const owned = player.data("cosmetics")[kind]
  // An id of 0 passes for titles and frames without being owned, which is how they are taken off.
  const isOwned =
    owned.list.some(({ cfg_id }) => cfg_id === id) || (kind === Cosmetic.Bubble ? id === DEFAULT_COSMETIC : !id)
  if (isOwned) owned.worn = id
  else refuse(player, Refusal.Invalid)
  return isOwned
}

/**
 * Ids that aren't owned are ignored.
 */
function markSeen(player: Player, kind: Cosmetic, id: number): void {
  const entry = player.data("cosmetics")[kind].list.find(({ cfg_id }) => cfg_id === id)
  if (entry) entry.red_point = 0
}
