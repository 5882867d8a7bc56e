import { event } from "../../../base/event"

/** The pages of the moments window. */
export enum ViewType {
  MainPanel = 1,
  OtherPanel = 2,
  MessageMainPanel = 3,
  AttentionPanel = 4,
}

export enum MainPanelTabType {
  Square = 0,
  My = 1,
}

/** The public feeds: popular posts, posts from the same place, official posts, and posts of followed players. */
export enum MainPanelSquareTabType {
  Hot = 0,
  Local = 1,
  Offical = 2,
  Attention = 3,
}

export const PageSize = 20
/** A list that is pulled down beyond this scroll offset requests its first page again. */
export const ContentRefeshPos = -100
/** Whether the player follows the author. Follow states: 1 follows, 2 is followed, 3 both. */
export const isFollowed = (state: number) => (state & 1) === 1
/** The first key of the translations of posts and comments. */
export const TRANSLATION_KEY = "CircleOfFriend"

/** The kinds of player lists. */
export enum OpenType {
  Follows = 1,
  Fans = 2,
  Blocked = 3,
}

/** A child page and its arguments. Without arguments the page keeps its content. */
export type PageToOpen =
  | [page: ViewType.OtherPanel, args?: [role: number]]
  | [page: ViewType.MessageMainPanel, args?: [post: MomentInfo]]
  | [page: ViewType.AttentionPanel, args?: [kind: OpenType, target: number, name: string]]

/** On `normalEvent`. */
export const CircleOfFriendsEvent = {
  /** Shows a child page. */
  OpenChildView: event<PageToOpen>("OpenChildView"),
  /** Closes a child page and shows the previous one. */
  CloseChildView: event<[page: PageToOpen[0]]>("CloseChildView"),
  /** The profile of the player or of another player has changed. */
  UpdateRoleInfo: event("UpdateRoleInfo"),
  /** The list of followed players has changed. */
  UpdateAttentionInfo: event("UpdateAttentionInfo"),
  /** The list of followers has changed. */
  UpdateFansInfo: event("UpdateFansInfo"),
  /** The list of blocked players has changed. */
  UpdateBlockInfo: event("UpdateBlockInfo"),
  /** Posts have arrived, or their likes have changed. */
  UpdateDynamicInfo: event("UpdateDynamicInfo"),
  /** Comments have arrived, or their likes have changed. */
  UpdateDynamicDiscuss: event("UpdateDynamicDiscuss"),
  /** The player has written a comment. */
  InsertDiscusses: event("InsertDiscusses"),
  /** The player has written a post. */
  InsertDynamic: event("InsertDynamic"),
  /** The player has deleted a post. */
  DeleteDynamic: event<[post: number]>("DeleteDynamic"),
  /** The player has deleted a comment. */
  DeleteDynamicDiscuss: event("DeleteDynamicDiscuss"),
}

interface Author {
  /** 0: the official account. */
  role_id: number
  name: string
  server_id: number
  head_url: string
}

/** The common fields of posts and comments. */
interface Entry extends Author {
  id: number
  head_frame: number
  time: number
  like_num: number
  /** 1 if the player likes it. */
  is_like: number
}

export interface DiscussInfo extends Entry {
  moment_id: number
  discuss: string
}

export interface MomentInfo extends Entry {
  area1: number
  moment: string
  photo: string
  discuss_num: number
  /** The latest three comments, the newest first. */
  discusses: DiscussInfo[]
  /** The follow state: see `isFollowed`. */
  state: number
}

/** A row of the lists of followed, following and blocked players. */
export interface MomentsRoleEntry extends Author {
  target_id: number
  head: { frame_id: number }
  state: number
  is_block: number
}

/** The moments card of a player. */
export interface MomentsRoleInfo extends MomentsRoleEntry {
  gender: number
  fan_num: number
  subscrib_num: number
  /** Number of followers that the owner of the card hasn't seen yet. */
  new_fan_num: number
  area1: number
  area2: number
  label: number
}
