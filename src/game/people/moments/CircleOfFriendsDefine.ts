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

/** The feeds that everybody reads. */
export enum MainPanelSquareTabType {
  Hot = 0,
  Local = 1,
  Offical = 2,
  Attention = 3,
}

export enum MainPanelSquareTabSubType {
  Recommend = 1,
  New = 2,
}

export const PageSize = 20
/** How far a list is pulled down to be fetched anew. */
export const ContentRefeshPos = -100
/** The follow state of two players: the player follows, is followed, or both. */
export const isFollowed = (state: number) => (state & 1) === 1
export const BLOCKED = 2
/** Translations of posts and comments are kept under it. */
export const TRANSLATIONS = "CircleOfFriend"

/** The lists of people. */
export enum OpenType {
  Follows = 1,
  Fans = 2,
  Blocked = 3,
}

/** A page of the window with what it shows; without that, what it showed before. */
export type PageToOpen =
  | [page: ViewType.OtherPanel, args?: [role: number]]
  | [page: ViewType.MessageMainPanel, args?: [post: MomentInfo]]
  | [page: ViewType.AttentionPanel, args?: [kind: OpenType, target: number, name: string]]

/** On `normalEvent`. */
export const CircleOfFriendsEvent = {
  /** Shows a page of the window, with what it is to show. */
  OpenChildView: event<PageToOpen>("OpenChildView"),
  /** Goes back from a page. */
  CloseChildView: event<[page: PageToOpen[0]]>("CloseChildView"),
  UpdateRoleInfo: event("UpdateRoleInfo"),
  UpdateAttentionInfo: event("UpdateAttentionInfo"),
  UpdateFansInfo: event("UpdateFansInfo"),
  UpdateBlockInfo: event("UpdateBlockInfo"),
  UpdateDynamicInfo: event("UpdateDynamicInfo"),
  UpdateDynamicDiscuss: event("UpdateDynamicDiscuss"),
  InsertDiscusses: event("InsertDiscusses"),
  InsertDynamic: event("InsertDynamic"),
  DeleteDynamic: event<[post: number]>("DeleteDynamic"),
  DeleteDynamicDiscuss: event("DeleteDynamicDiscuss"),
}

interface Author {
  /** 0 is the realm itself. */
  role_id: number
  name: string
  server_id: number
  head_url: string
}

/** A post or a comment. */
interface Written extends Author {
  id: number
  head_frame: number
  time: number
  like_num: number
  /** 1: by the player. */
  is_like: number
}

export interface DiscussInfo extends Written {
  moment_id: number
  discuss: string
}

export interface MomentInfo extends Written {
  area1: number
  moment: string
  photo: string
  discuss_num: number
  /** The latest three, the last of them first. */
  discusses: DiscussInfo[]
  state: number
}

/** A row of the follows, fans and blocked. */
export interface MomentsRoleEntry extends Author {
  target_id: number
  head: { frame_id: number }
  state: number
  is_block: number
}

export interface MomentsRoleInfo extends MomentsRoleEntry {
  gender: number
  fan_num: number
  subscrib_num: number
  /** Followers whom the player hasn't seen yet. */
  new_fan_num: number
  area1: number
  area2: number
  label: number
}
