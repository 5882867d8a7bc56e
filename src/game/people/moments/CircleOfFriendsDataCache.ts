import { update } from "../../../base/update"
import { BLOCKED, type FeedOrder, LATEST_COMMENTS, LikeAction } from "../../../config/contract/moments"
import { TimeUtil } from "../../../core/util/TimeUtil"
import {
  CircleOfFriendsEvent,
  type DiscussInfo,
  isFollowed,
  MainPanelSquareTabType,
  type MomentInfo,
  type MomentsRoleEntry,
  type MomentsRoleInfo,
} from "./CircleOfFriendsDefine"
import { Pages } from "./Pages"

/** Seconds during which the player's new post is added to feeds that don't contain it yet. */
const RECENT = 10

const NO_POSTS = new Pages<MomentInfo>(post => post.id)

export interface Feed {
  page: number
  /** The sub-tab, in feeds that have sub-tabs. */
  label?: FeedOrder
  area1?: number
}

export interface LikeAnswer {
  /** Role id of the player who liked the post or comment, or withdrew the like. */
  role_id: number
  act: LikeAction
  like_num: number
}

/** The state received from the moments service: cards, posts, comments, and lists of players. */
export class CircleOfFriendsDataCache {
  myRoleInfo: MomentsRoleInfo | undefined
  otherRoleInfo: MomentsRoleInfo | undefined
  readonly follows = new Pages<MomentsRoleEntry>(row => row.target_id)
  readonly fans = new Pages<MomentsRoleEntry>(row => row.target_id)
  readonly blocked = new Pages<MomentsRoleEntry>(row => row.target_id)
  readonly own = new Pages<MomentInfo>(post => post.id)
  readonly others = new Pages<MomentInfo>(post => post.id)
  readonly square = new Pages<MomentInfo>(post => post.id)
  /** The feed that `square` holds. Only some feeds have sub-tabs. */
  squareTab: MainPanelSquareTabType | undefined
  squareSubTab: FeedOrder | undefined
  readonly discusses = new Pages<DiscussInfo>(comment => comment.id)
  /** The post whose comments `discusses` holds. */
  discussDynamicId = 0
  /** The post on the detail page. It is kept when the list that it came from is replaced. */
  openPost: MomentInfo | undefined
  /** The player's own recent posts, the oldest first. */
  #recentPosts: MomentInfo[] = []

  SetRoleInfo(info: MomentsRoleInfo): void {
    if (info.target_id === ISN("RoleDataCache").GetRoleId()) this.myRoleInfo = info
    else this.otherRoleInfo = info
    normalEvent.emit(CircleOfFriendsEvent.UpdateRoleInfo)
  }

  SetAttentionData({ page, subscribs = [] }: { page: number; subscribs?: MomentsRoleEntry[] }): void {
    this.follows.merge(page, subscribs)
    normalEvent.emit(CircleOfFriendsEvent.UpdateAttentionInfo)
  }

  SetFansData({ page, fans = [] }: { page: number; fans?: MomentsRoleEntry[] }): void {
    this.fans.merge(page, fans)
    normalEvent.emit(CircleOfFriendsEvent.UpdateFansInfo)
  }

  SetBlockData({ page, block_roles = [] }: { page: number; block_roles?: MomentsRoleEntry[] }): void {
    this.blocked.merge(page, block_roles)
    normalEvent.emit(CircleOfFriendsEvent.UpdateBlockInfo)
  }

  SetDynamicPlayerData(answer: { target_id: number; page: number; moments?: MomentInfo[] }): void {
    const isOwn = answer.target_id === ISN("RoleDataCache").GetRoleId()
    this.#merge(isOwn ? this.own : this.others, answer, answer.moments)
    normalEvent.emit(CircleOfFriendsEvent.UpdateDynamicInfo)
  }

  SetSquareMoments(feed: Feed, posts: MomentInfo[] | undefined, tab: MainPanelSquareTabType): void {
    this.squareTab = tab
    this.squareSubTab = feed.label
    this.#merge(this.square, feed, posts)
    if (tab === MainPanelSquareTabType.Local && feed.area1)
      for (const post of this.#recentPosts)
        if (TimeUtil.serverTime - post.time < RECENT && post.area1 === feed.area1) this.square.addFirst(post)
    normalEvent.emit(CircleOfFriendsEvent.UpdateDynamicInfo)
  }

  /** Returns the posts of a public feed. The list is empty if `square` holds another feed. */
  squareOf(tab: MainPanelSquareTabType, subTab: FeedOrder): Pages<MomentInfo> {
    return this.squareTab === tab && (this.squareSubTab ?? subTab) === subTab ? this.square : NO_POSTS
  }

  SetDiscussListData({ id, page, discusses = [] }: { id: number; page: number; discusses?: DiscussInfo[] }): void {
    // A late reply can belong to a post that is no longer open.
    if (id !== this.discussDynamicId) return
    this.discusses.merge(page, discusses)
    for (const post of this.#postsOf(id)) {
      if (page === 1) post.discusses = this.discusses.list.slice(0, LATEST_COMMENTS)
      post.discuss_num = Math.max(post.discuss_num, this.discusses.list.length)
    }
    normalEvent.emit(CircleOfFriendsEvent.UpdateDynamicDiscuss)
  }

  /** The service may leave out counters and comments of a new post. */
  InsertDynamic(written: Partial<MomentInfo>): void {
    const post = { like_num: 0, is_like: 0, discusses: [], ...written, discuss_num: 0 } as unknown as MomentInfo
    this.own.addFirst(post)
    this.#recentPosts = [...this.#recentPosts.filter(({ time }) => TimeUtil.serverTime - time < RECENT), post]
    if (this.squareTab === MainPanelSquareTabType.Local && this.square.page) this.square.addFirst(post)
    normalEvent.emit(CircleOfFriendsEvent.InsertDynamic)
  }

  InsertMoment(written: Partial<DiscussInfo>): void {
    const comment = { ...written, like_num: 0, is_like: 0, time: TimeUtil.serverTime } as DiscussInfo
    const isListed = comment.moment_id === this.discussDynamicId
    if (isListed) this.discusses.addFirst(comment)
    const posts = this.#postsOf(comment.moment_id)
    for (const post of posts) {
      post.discusses = [comment, ...post.discusses].slice(0, LATEST_COMMENTS)
      post.discuss_num++
    }
    if (isListed || posts.size) normalEvent.emit(CircleOfFriendsEvent.InsertDiscusses)
  }

  SetLike(answer: LikeAnswer & { moment_id: number }): void {
    const posts = this.#postsOf(answer.moment_id)
    for (const post of posts) setLike(post, answer)
    if (posts.size) normalEvent.emit(CircleOfFriendsEvent.UpdateDynamicInfo)
  }

  SetDisscussLike(answer: LikeAnswer & { discuss_id: number }): void {
    const comment = this.discusses.get(answer.discuss_id)
    if (!comment) return
    setLike(comment, answer)
    normalEvent.emit(CircleOfFriendsEvent.UpdateDynamicDiscuss)
  }

  SetAttention({ target_id, state }: { target_id: number; state: number }): void {
    const card = this.otherRoleInfo
    if (card?.target_id === target_id) {
      card.fan_num += Number(isFollowed(state)) - Number(isFollowed(card.state))
      card.state = state
    }
    for (const row of [this.follows.get(target_id), this.fans.get(target_id)]) if (row) row.state = state
    for (const post of [...this.others.list, ...this.square.list, this.openPost])
      if (post?.role_id === target_id) post.state = state
    normalEvent.emit(CircleOfFriendsEvent.UpdateAttentionInfo)
  }

  /** The feed loses the posts of a blocked player. The player's own page keeps them until it is opened again. */
  SetBlock({ target_id, is_block }: { target_id: number; is_block: number }): void {
    if (is_block === BLOCKED)
      for (const { id, role_id } of this.square.list) if (role_id === target_id) this.square.delete(id)
    const row = this.blocked.get(target_id)
    if (row) row.is_block = is_block
    if (this.otherRoleInfo?.target_id === target_id) this.otherRoleInfo.is_block = is_block
    normalEvent.emit(CircleOfFriendsEvent.UpdateBlockInfo)
  }

  /** Changes the place or the tag on the player's own card. */
  UpdateCard(change: Partial<MomentsRoleInfo>): void {
    if (!this.myRoleInfo) return
    Object.assign(this.myRoleInfo, change)
    normalEvent.emit(CircleOfFriendsEvent.UpdateRoleInfo)
  }

  DeleteDynamic({ moment_id }: { moment_id: number }): void {
    for (const posts of this.#postLists) posts.delete(moment_id)
    this.#recentPosts = this.#recentPosts.filter(({ id }) => id !== moment_id)
    normalEvent.emit(CircleOfFriendsEvent.DeleteDynamic, moment_id)
  }

  DeleteDiscuss({ moment_id, discuss_id }: { moment_id: number; discuss_id: number }): void {
    if (moment_id === this.discussDynamicId) this.discusses.delete(discuss_id)
    for (const post of this.#postsOf(moment_id)) {
      // Posts hold only their latest comments. For older ones, the next received page of posts corrects `discuss_num`.
      if (!post.discusses.some(({ id }) => id === discuss_id)) continue
      post.discusses = post.discusses.filter(({ id }) => id !== discuss_id)
      post.discuss_num--
    }
    normalEvent.emit(CircleOfFriendsEvent.DeleteDynamicDiscuss)
  }

  clearLists(): void {
    for (const pages of [...this.#postLists, this.discusses, this.follows, this.fans, this.blocked]) pages.clear()
    this.squareTab = this.squareSubTab = undefined
    this.discussDynamicId = 0
    this.openPost = undefined
  }

  get #postLists(): readonly Pages<MomentInfo>[] {
    return [this.own, this.others, this.square]
  }

  /** All records of a post. Lists can share a record or have their own. */
  #postsOf(id: number): Set<MomentInfo> {
    const open = this.openPost?.id === id ? [this.openPost] : []
    return new Set([...open, ...this.#postLists.flatMap(posts => posts.get(id) ?? [])])
  }

  /** Adds a page of posts, and copies the new counters to the records of the same posts in other lists. */
  #merge(posts: Pages<MomentInfo>, { page }: Feed, rows: MomentInfo[] = []): void {
    // The service may leave out an empty list.
    for (const post of rows) post.discusses ??= []
    posts.merge(page, rows)
    for (const { id, discuss_num, like_num, photo, state, is_like, discusses } of rows)
      for (const held of this.#postsOf(id))
        update(held, { discuss_num, like_num, photo, state, is_like, discusses: [...discusses] })
  }
}

function setLike(target: MomentInfo | DiscussInfo, { role_id, act, like_num }: LikeAnswer): void {
  target.like_num = like_num
  if (role_id === ISN("RoleDataCache").GetRoleId()) target.is_like = Number(act === LikeAction.Like)
}
