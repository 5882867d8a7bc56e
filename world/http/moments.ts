/*
 * Answers the requests of the moments service, a small social feed. A player's address carries a
 * key; `answerMoments` uses it to find the player, checks signature, time and sender, and then
 * runs the handler named by the last part of the path on the world's saved data. Handlers change
 * that data directly and return plain objects, or null for a 404. Posts and comments are stored
 * oldest first; before they are sent, they are filtered for blocks, reversed and cut into pages.
 * Texts, authors and likes are worked out for the reader with each reply.
 */
import { randomBytes } from "node:crypto"
import type { Both } from "../../content/both"
import { deployment } from "../../src/base/deployment"
import { FixMath } from "../../src/base/FixMath"
import { getOrAdd } from "../../src/base/getOrAdd"
import { md5 } from "../../src/base/md5"
import { update } from "../../src/base/update"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Relation } from "../../src/config/contract/friends"
import { BLOCKED, FeedOrder, LATEST_COMMENTS, LikeAction } from "../../src/config/contract/moments"
import { headOf } from "../character"
import { relationOf } from "../features/friend"
import type { Player } from "../Player"
import type { World } from "../World"
import { remarkFor } from "./firstMoments"
import { momentsIn } from "./momentsIn"
import { isPicture } from "./pictures"
import { json, type Reply } from "./reply"

/** A player's text, or a bot's text in two languages. */
type Words = string | Both

export interface Post {
  id: number
  /** 0: an official post. */
  role_id: number
  area1: number
  time: number
  moment: Words
  photo: string
  likes: number[]
}

export interface Remark {
  id: number
  moment_id: number
  role_id: number
  discuss: Words
  time: number
  likes: number[]
}

interface Card {
  area1: number
  label: number
  /** Whether the player has chosen the region. Automatic updates don't change it then. */
  isChosen?: boolean
  /** Ids of the followers that the player has seen in the list. */
  seen: number[]
}

/** Saved data of the service. Lists start with the oldest entry. */
export interface Moments {
  /**
   * Counter for the ids of posts and comments alike. It is raised before use, so its present value
   * must not be below any id in use.
   */
  next: number
  posts: Post[]
  remarks: Remark[]
  /** Ids of those whom each player follows or has blocked, by player id. */
  follows: Record<number, number[]>
  blocks: Record<number, number[]>
  cards: Record<number, Card>
}

/**
 * Query strings deliver strings, while JSON bodies can deliver numbers, which is why handlers
 * convert fields with `Number` or `String`.
 */
type Fields = Record<string, string | number | undefined>
type Handler = (moments: Moments, player: Player, fields: Fields) => object | null

const PATH = /^\/m\/([\da-f]{32})\/pyq\/(\w+)$/
const OFFICIAL = 0
/** Number of bots that react to a player's post. */
const READERS = 3
/** Number of entries that a page can have. Clients request 20. */
const MAX_PAGE_SIZE = 100
/** Accepted difference between a request's time and the server's, in seconds. */
const MAX_CLOCK_ERROR = 600

/** Players by the key in their address. */
const keys = new WeakMap<World, Map<string, Player>>()

/** Returns a player's address of the moments service. It contains a secret key, which stays until the world stops. */
export function momentsAddress(player: Player): string {
  const { world, session } = player
  const known = getOrAdd(keys, world, () => new Map())
  // Searches by player, so a repeated call returns the same key, and a player doesn't collect
  // several. The host in front can still change with the session.
  const key = [...known].find(([, other]) => other === player)?.[0] ?? randomBytes(16).toString("hex")
  known.set(key, player)
  return `${session?.address ?? world.address}/m/${key}`
}

/** Answers requests for posts, comments, likes and follows. Returns null for other paths. */
export function answerMoments(world: World, path: string, query: URLSearchParams, body: string): Reply | null {
  const [, key = "", name = ""] = PATH.exec(path) ?? []
  if (!name) return null
  const player = keys.get(world)?.get(key)
  const fields: Fields = body ? JSON.parse(body) : Object.fromEntries(query)
  const { sign, ...signed } = fields
  // The signature covers the values without their names, in the order in which they arrived. With
  // just `page` 1 and `page_size` 20, the text is "120" followed by the key.
  const isGenuine = sign === md5(Object.values(signed).join("") + deployment.momentsKey)
  // A missing time gives NaN, for which the comparison is false, so the request is refused.
  const isNow = Math.abs(Number(fields.time) - world.seconds()) < MAX_CLOCK_ERROR
  const isOwn = fields.role_id === undefined || Number(fields.role_id) === player?.id
  // Names such as "constructor" match the path's pattern too, and a plain lookup would find
  // inherited functions for them.
  const handle = Object.hasOwn(handlers, name) ? handlers[name] : undefined
  if (!player || !handle || !isGenuine || !isNow || !isOwn) return { status: 403 }
  const data = handle(momentsIn(world), player, fields)
  return data ? json({ data }) : { status: 404 }
}

const handlers: Record<string, Handler> = {
  get_role: (moments, player, { target_id }) => cardOf(moments, player, Number(target_id)),

  get_subscrib: (moments, player, fields) =>
    pageOf("subscribs", entriesOf(moments, player, moments.follows[Number(fields.target_id)] ?? []), fields),

  get_fan(moments, player, fields) {
    const target = Number(fields.target_id)
    const fans = fansOf(moments, player.world, target)
    // Opening the first page of one's own list marks all present followers as seen, so
    // `new_fan_num` in `cardOf` counts from here on. Viewing other players' lists leaves their
    // mark alone.
    if (target === player.id && Number(fields.page) === 1) ownCard(moments, target).seen = fans
    return pageOf("fans", entriesOf(moments, player, fans), fields)
  },

  get_block_roles: (moments, player, fields) =>
    pageOf("block_roles", entriesOf(moments, player, moments.blocks[player.id] ?? []), fields),

  get_moment(moments, player, fields) {
    const target = Number(fields.target_id)
    const posts = moments.posts.filter(({ role_id }) => role_id === target)
    return { target_id: target, ...feed("moments", moments, player, posts, fields) }
  },

  get_hot_moments(moments, player, fields) {
    const posts = moments.posts.filter(({ role_id }) => role_id !== OFFICIAL)
    // Sorting in place is possible because `filter` has made a new list; the saved one must stay
    // in order of age. The most popular go last since `feed` reverses the list.
    if (Number(fields.label) === FeedOrder.Recommended) sortByHeat(moments, posts)
    return { label: Number(fields.label), ...feed("hot_moments", moments, player, posts, fields) }
  },

  get_area_moments(moments, player, fields) {
    const { area1 } = ownCard(moments, player.id)
    const posts = moments.posts.filter(post => post.role_id !== OFFICIAL && post.area1 === area1)
    if (Number(fields.label) === FeedOrder.Recommended) sortByHeat(moments, posts)
    return { label: Number(fields.label), area1, ...feed("area_moments", moments, player, posts, fields) }
  },

  get_subscribe_moments(moments, player, fields) {
    const followed = moments.follows[player.id] ?? []
    const posts = moments.posts.filter(({ role_id }) => followed.includes(role_id))
    return feed("subscribe_moments", moments, player, posts, fields)
  },

  get_official_moments: (moments, player, fields) =>
    feed(
      "official_moments",
      moments,
      player,
      moments.posts.filter(({ role_id }) => role_id === OFFICIAL),
      fields,
    ),

  get_discuss(moments, player, fields) {
    const id = Number(fields.id)
    return { id, ...pageOf("discusses", remarksOn(moments, player, id), fields, remark => remarkInfo(player, remark)) }
  },

  moment(moments, player, { moment, photo = "" }) {
    if (photo && !isPicture(String(photo))) return null
    if (String(moment).length > ConfigGlobal.circle_text_limit) return null
    // The post keeps a copy of the region, so a later change of the card doesn't move it.
    const { area1 } = ownCard(moments, player.id)
    const texts = { moment: String(moment), photo: String(photo) }
    const post: Post = { id: ++moments.next, role_id: player.id, area1, time: now(player), ...texts, likes: [] }
    moments.posts.push(post)
    // The bots act later, so the reply below still shows no likes or comments.
    letBotsReact(player, post)
    return postInfo(moments, player, post)
  },

  moment_discuss(moments, player, { moment_id, discuss }) {
    // The comparison is strict: an id matches as a number, as JSON bodies can give it, but not as
    // text from a query string.
    const post = moments.posts.find(({ id }) => id === moment_id)
    if (!post || isHidden(moments, player, post)) return null
    if (String(discuss).length > ConfigGlobal.circle_comment_limit) return null
    const own = { id: ++moments.next, role_id: player.id, time: now(player), likes: [] }
    const remark: Remark = { ...own, moment_id: Number(moment_id), discuss: String(discuss) }
    moments.remarks.push(remark)
    return remarkInfo(player, remark)
  },

  moment_like: (moments, player, { moment_id, act }) =>
    like(
      moments,
      moments.posts.find(({ id }) => id === moment_id),
      player,
      Number(act),
      { moment_id },
    ),

  discuss_like: (moments, player, { discuss_id, act }) =>
    like(
      moments,
      moments.remarks.find(({ id }) => id === discuss_id),
      player,
      Number(act),
      { discuss_id },
    ),

  area(moments, player, { label, area1 }) {
    const card = ownCard(moments, player.id)
    const isChosen = Number(label) === 1
    // Automatic updates give way to a choice. After label 1 with region 3, a request with another
    // label and region 5 changes nothing, and the reply reports 3.
    if (isChosen || !card.isChosen) update(card, { area1: Number(area1), isChosen })
    return { area1: card.area1, area2: 0 }
  },

  label(moments, player, { label }) {
    ownCard(moments, player.id).label = Number(label)
    return { label: Number(label) }
  },

  subscrib(moments, player, { target_id, opt }) {
    const target = Number(target_id)
    if (!player.world.people.find(target) || target === player.id) return null
    moments.follows[player.id] = toggled(moments.follows[player.id], target, Number(opt) === 1)
    return { target_id: target, state: stateOf(moments, player, target) }
  },

  block(moments, player, { target_id, act }) {
    const target = Number(target_id)
    if (!player.world.people.find(target) || target === player.id) return null
    moments.blocks[player.id] = toggled(moments.blocks[player.id], target, Number(act) === BLOCKED)
    return { target_id: target, is_block: blockOf(moments, player, target) }
  },

  del_moment(moments, player, { moment_id }) {
    const post = moments.posts.find(({ id }) => id === moment_id)
    if (post?.role_id !== player.id) return null
    moments.posts = moments.posts.filter(other => other !== post)
    // Comments go with their post; otherwise they would outlive it in the saved data.
    moments.remarks = moments.remarks.filter(remark => remark.moment_id !== post.id)
    return { moment_id: post.id }
  },

  del_discuss(moments, player, { discuss_id }) {
    const remark = moments.remarks.find(({ id }) => id === discuss_id)
    const post = moments.posts.find(({ id }) => id === remark?.moment_id)
    // A comment can be removed by its own author and by the author of the post to which it
    // belongs.
    if (!remark || ![remark.role_id, post?.role_id].includes(player.id)) return null
    moments.remarks = moments.remarks.filter(other => other !== remark)
    return { moment_id: remark.moment_id, discuss_id: remark.id }
  },
}

/** Makes bots react to a player's post: some like it, and one writes a comment. */
function letBotsReact({ world }: Player, post: Post): void {
  const author = world.people.find(post.role_id)!
  // The delays are 8, 19 and 30, and the first bot is the one that comments.
  for (const [i, reader] of world.people.near(author, READERS).entries())
    world.after(8 + i * 11, () => {
      // The data is looked up again because the player can delete the post before the timer ends.
      const moments = momentsIn(world)
      const written = moments.posts.find(({ id }) => id === post.id)
      if (!written) return
      written.likes = toggled(written.likes, reader.id, true)
      if (i) return
      const discuss = remarkFor(post.id)
      const said = { moment_id: post.id, role_id: reader.id, discuss, time: world.seconds(), likes: [] }
      moments.remarks.push({ id: ++moments.next, ...said })
    })
}

function now({ world }: Player): number {
  return world.seconds()
}

/** Whether the player has blocked the author of a post or comment, or is blocked by the author. */
function isHidden(moments: Moments, player: Player, { role_id }: Post | Remark): boolean {
  const author = player.world.people.find(role_id)
  return hasBlocked(moments, player, role_id) || (!!author && hasBlocked(moments, author, player.id))
}

/** Whether the player has blocked the other one, in the moments or in the list of friends. */
function hasBlocked({ blocks }: Moments, player: Player, other: number): boolean {
  return !!blocks[player.id]?.includes(other) || relationOf(player, other) === Relation.Blocked
}

/** Returns one page of posts, the newest first, without those of blocked players. */
function feed(name: string, moments: Moments, player: Player, posts: readonly Post[], fields: Fields) {
  const seen = posts.filter(post => !isHidden(moments, player, post)).reverse()
  return pageOf(name, seen, fields, post => postInfo(moments, player, post))
}

/**
 * Pages count from 1: page 2 of size 20 holds the rows 20 to 39. Past the end the list is empty,
 * and without a page number too. Only the rows of the page go through `infoOf`, so anything hidden
 * must be filtered out before.
 */
function pageOf<T>(name: string, rows: readonly T[], fields: Fields, infoOf: (row: T) => unknown = row => row) {
  const [page, size] = [Number(fields.page), FixMath.clamp(Number(fields.page_size), 0, MAX_PAGE_SIZE)]
  return { page, [name]: rows.slice((page - 1) * size, page * size).map(infoOf) }
}

/** Sorts posts by their likes and comments, the most popular last. */
function sortByHeat({ remarks }: Moments, posts: Post[]): void {
  const comments = new Map<number, number>()
  for (const { moment_id } of remarks) comments.set(moment_id, (comments.get(moment_id) ?? 0) + 1)
  // A comment weighs as much as two likes: 5 likes and 3 comments give 11. Equal posts keep their
  // order by age, so the newer one comes first once the list is reversed.
  const heatOf = ({ id, likes }: Post) => likes.length + 2 * (comments.get(id) ?? 0)
  posts.sort((a, b) => heatOf(a) - heatOf(b))
}

/**
 * Shared by posts and comments. `id` is the caller's own field, `moment_id` or `discuss_id`, and
 * is copied into the reply.
 */
function like(
  moments: Moments,
  thing: Post | Remark | undefined,
  player: Player,
  act: number,
  id: object,
): object | null {
  if (!thing || isHidden(moments, player, thing)) return null
  thing.likes = toggled(thing.likes, player.id, act === LikeAction.Like)
  return { ...id, role_id: player.id, act, like_num: thing.likes.length }
}

/**
 * Removes the id before adding it again, so the result never holds it twice and a repeated request
 * changes no count. Switching 7 on in [4, 7, 9] gives [4, 9, 7]. A missing list counts as empty.
 */
function toggled(ids: readonly number[] = [], id: number, isOn: boolean): number[] {
  const others = ids.filter(other => other !== id)
  return isOn ? [...others, id] : others
}

/** Returns the ids of all followers whom the target hasn't blocked. */
function fansOf(moments: Moments, world: World, target: number): number[] {
  const owner = world.people.find(target)
  // Keys of an object are strings, so each follower's id is turned back into a number. Followers
  // whom the target has blocked are left out only if the target itself is found.
  return Object.entries(moments.follows)
    .filter(([fan, followed]) => followed.includes(target) && !(owner && hasBlocked(moments, owner, Number(fan))))
    .map(([fan]) => Number(fan))
}

/** 1: the player follows them, 2: they follow the player, 3: both. */
function stateOf({ follows }: Moments, player: Player, target: number): number {
  // The two directions are added as 1 and 2, so mutual following gives 3 and none gives 0.
  return Number(!!follows[player.id]?.includes(target)) + 2 * Number(!!follows[target]?.includes(player.id))
}

/**
 * Looks only at the blocks of this service, whereas `hasBlocked` also considers the list of
 * friends.
 */
function blockOf({ blocks }: Moments, player: Player, target: number): number {
  return blocks[player.id]?.includes(target) ? BLOCKED : 1
}

function ownCard({ cards }: Moments, role: number): Card {
  // Even reading a card creates it, so that callers can change the result and have the change in
  // the saved data.
  cards[role] ??= { area1: 0, label: 0, seen: [] }
  return cards[role]
}

function cardOf(moments: Moments, player: Player, target: number): object {
  const { area1, label, seen } = ownCard(moments, target)
  const fans = fansOf(moments, player.world, target)
  return {
    ...entriesOf(moments, player, [target])[0],
    gender: player.world.people.find(target)?.data("role").gender ?? 0,
    fan_num: fans.length,
    subscrib_num: moments.follows[target]?.length ?? 0,
    new_fan_num: fans.filter(fan => !seen.includes(fan)).length,
    area1,
    area2: 0,
    label,
  }
}

function entriesOf(moments: Moments, player: Player, targets: readonly number[]) {
  return targets.map(target => {
    // The frame moves from the flat author fields into `head`, where lists of players carry it.
    const { head_frame, ...author } = authorOf(player.world, target)
    const ties = { state: stateOf(moments, player, target), is_block: blockOf(moments, player, target) }
    return { target_id: target, ...author, head: { frame_id: head_frame }, ...ties }
  })
}

/**
 * Languages other than German get the English text.
 */
function textFor(player: Player, words: Words): string {
  return typeof words === "string" ? words : words[player.saved.language === "de" ? 1 : 0]
}

/** Returns the comments on a post, the newest first, without those of blocked players. */
function remarksOn(moments: Moments, player: Player, post: number): Remark[] {
  return moments.remarks.filter(one => one.moment_id === post && !isHidden(moments, player, one)).reverse()
}

/**
 * `likes` is taken out so that the ids of those who liked a post aren't sent, only their number
 * and whether the reader is among them. `discuss_num` counts just the comments visible to this
 * reader, and the latest of them are included.
 */
function postInfo(moments: Moments, player: Player, { likes, ...post }: Post) {
  const remarks = remarksOn(moments, player, post.id)
  return {
    ...post,
    moment: textFor(player, post.moment),
    ...authorOf(player.world, post.role_id),
    like_num: likes.length,
    is_like: Number(likes.includes(player.id)),
    discuss_num: remarks.length,
    discusses: remarks.slice(0, LATEST_COMMENTS).map(remark => remarkInfo(player, remark)),
    state: stateOf(moments, player, post.role_id),
  }
}

function remarkInfo(player: Player, { likes, ...remark }: Remark) {
  const counts = { like_num: likes.length, is_like: Number(likes.includes(player.id)) }
  return { ...remark, discuss: textFor(player, remark.discuss), ...authorOf(player.world, remark.role_id), ...counts }
}

function authorOf(world: World, role_id: number) {
  const author = world.people.find(role_id)
  // Has the same fields as the result for a known author, so that callers need no special case.
  if (!author) return { role_id, name: "", server_id: 0, head_url: "", head_frame: 0 }
  const { name, server_id } = author.saved
  const { url, frame_id } = headOf(author)
  return { role_id, name, server_id, head_url: url, head_frame: frame_id }
}
