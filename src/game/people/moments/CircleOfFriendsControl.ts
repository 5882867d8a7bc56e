import { Texts } from "../../../../build/generated/texts"
import { deployment } from "../../../base/deployment"
import { md5 } from "../../../base/md5"
import type { FeedOrder, LikeAction } from "../../../config/contract/moments"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { readRecord } from "../../../net/readRecord"
import { tip } from "../../../ui/text/tip"
import { CircleOfFriendsDataCache, type Feed, type LikeAnswer } from "./CircleOfFriendsDataCache"
import {
  type DiscussInfo,
  MainPanelSquareTabType,
  type MomentInfo,
  type MomentsRoleEntry,
  type MomentsRoleInfo,
} from "./CircleOfFriendsDefine"

type Pairs = readonly (readonly [key: string, value: string | number])[]
type OnPosted = (isPosted: boolean) => void
/** `code` is an `HttpCode` or the status of the reply. */
type OnFailed = (code: number) => void

/** The mode of the word filter that masks offending words. */
const MASK = 2
/** The `label` of a place that the player has chosen. */
const CHOSEN_PLACE = 1
/** The status of replies about posts and comments that no longer exist. */
const NOT_FOUND = 404

/** Sends signed HTTP requests to the moments service and passes the replies to the cache. */
export class CircleOfFriendsControl {
  readonly #cache = IS(CircleOfFriendsDataCache)
  /** The last request for each list, without its page number. Replies to earlier requests are ignored. */
  readonly #requested = new Map<string, string>()

  sendToGetRole(target_id: number): void {
    const list = target_id === this.#ownId ? "card" : "other card"
    this.#get("get_role", [["target_id", target_id]], list, (info: MomentsRoleInfo) => this.#cache.SetRoleInfo(info))
  }

  sendToGetSubscrib(target_id: number, page: number, page_size: number): void {
    const pairs: Pairs = [["target_id", target_id], ...pageOf(page, page_size)]
    this.#get("get_subscrib", pairs, "follows", (answer: { page: number; subscribs?: MomentsRoleEntry[] }) =>
      this.#cache.SetAttentionData(answer),
    )
  }

  sendToGetFan(target_id: number, page: number, page_size: number): void {
    const pairs: Pairs = [["target_id", target_id], ...pageOf(page, page_size)]
    this.#get("get_fan", pairs, "fans", (answer: { page: number; fans?: MomentsRoleEntry[] }) =>
      this.#cache.SetFansData(answer),
    )
  }

  sendToGetBlock(page: number, page_size: number): void {
    this.#get(
      "get_block_roles",
      pageOf(page, page_size),
      "blocked",
      (answer: { page: number; block_roles?: MomentsRoleEntry[] }) => this.#cache.SetBlockData(answer),
    )
  }

  sendToGetMoment(target_id: number, page: number, page_size: number): void {
    const list = target_id === this.#ownId ? "own posts" : "other posts"
    const pairs: Pairs = [["target_id", target_id], ...pageOf(page, page_size)]
    this.#get("get_moment", pairs, list, (answer: { target_id: number; page: number; moments?: MomentInfo[] }) =>
      this.#cache.SetDynamicPlayerData(answer),
    )
  }

  sendToGetHotMoment(page: number, page_size: number, label: FeedOrder): void {
    const pairs: Pairs = [["label", label], ...pageOf(page, page_size)]
    this.#getFeed("get_hot_moments", pairs, "hot_moments", MainPanelSquareTabType.Hot)
  }

  sendToGetAreaMoment(page: number, page_size: number, label: FeedOrder): void {
    const pairs: Pairs = [["label", label], ...pageOf(page, page_size)]
    this.#getFeed("get_area_moments", pairs, "area_moments", MainPanelSquareTabType.Local)
  }

  sendToGetSubscribeMoment(page: number, page_size: number): void {
    const tab = MainPanelSquareTabType.Attention
    this.#getFeed("get_subscribe_moments", pageOf(page, page_size), "subscribe_moments", tab)
  }

  sendToGetOfficialMoment(page: number, page_size: number): void {
    const tab = MainPanelSquareTabType.Offical
    this.#getFeed("get_official_moments", pageOf(page, page_size), "official_moments", tab)
  }

  sendToGetDiscuss(post: number, page: number, page_size: number): void {
    const pairs: Pairs = [["id", post], ...pageOf(page, page_size)]
    this.#get("get_discuss", pairs, "comments", (answer: { id: number; page: number; discusses?: DiscussInfo[] }) =>
      this.#cache.SetDiscussListData(answer),
    )
  }

  /** `done` gets whether the service has accepted the post. If not, a tip shows the reason. */
  sendToPostMoment(text: string, photo: string, done: OnPosted): void {
    this.#checkText(text, done, moment => {
      const pairs: Pairs = [...this.#caller, ["moment", moment], ["photo", photo]]
      this.#postText("moment", pairs, (post: MomentInfo) => this.#cache.InsertDynamic(post), done)
    })
  }

  /** `done` gets whether the service has accepted the comment. If not, a tip shows the reason. */
  sendToPostDiscuss(moment_id: number, text: string, done: OnPosted): void {
    this.#checkText(text, done, discuss => {
      const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["discuss", discuss]]
      this.#postText("moment_discuss", pairs, (comment: DiscussInfo) => this.#cache.InsertMoment(comment), done)
    })
  }

  sendToPostMomentLike(moment_id: number, act: LikeAction): void {
    const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["act", act]]
    const onLiked = (answer: LikeAnswer & { moment_id: number }) => this.#cache.SetLike(answer)
    this.#post("moment_like", pairs, onLiked, tipIfDeleted)
  }

  sendToPostDiscussLike(moment_id: number, discuss_id: number, act: LikeAction): void {
    const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["discuss_id", discuss_id], ["act", act]]
    const onLiked = (answer: LikeAnswer & { discuss_id: number }) => this.#cache.SetDisscussLike(answer)
    this.#post("discuss_like", pairs, onLiked, tipIfDeleted)
  }

  /** `label` 0 sets the default place, which doesn't replace a place that the player has chosen. */
  sendToSetArea(area1: number, area2: number, label = CHOSEN_PLACE): void {
    const pairs: Pairs = [...this.#caller, ["label", label], ["area1", area1], ["area2", area2]]
    this.#post("area", pairs, ({ area1, area2 }: { area1: number; area2: number }) =>
      // Some services also return the request's label, which isn't the player's tag.
      this.#cache.UpdateCard({ area1, area2 }),
    )
  }

  sendToSetTag(label: number): void {
    this.#post("label", [...this.#caller, ["label", label]], ({ label }: { label: number }) =>
      this.#cache.UpdateCard({ label }),
    )
  }

  /** `opt`: 1 follows, 0 unfollows. */
  sendToSubscrib(target_id: number, opt: number): void {
    if (!target_id) return
    const pairs: Pairs = [...this.#caller, ["target_id", target_id], ["opt", opt]]
    this.#post("subscrib", pairs, (answer: { target_id: number; state: number }) => this.#cache.SetAttention(answer))
  }

  /** `act`: 2 blocks, 1 unblocks. */
  sendToBlock(target_id: number, act: number): void {
    if (!target_id) return
    const pairs: Pairs = [...this.#caller, ["target_id", target_id], ["act", act]]
    this.#post("block", pairs, (answer: { target_id: number; is_block: number }) => this.#cache.SetBlock(answer))
  }

  sendToDeleteMoment(moment_id: number): void {
    this.#post("del_moment", [["moment_id", moment_id]], (answer: { moment_id: number }) =>
      this.#cache.DeleteDynamic(answer),
    )
  }

  sendToDeleteDiscuss(discuss_id: number): void {
    this.#post("del_discuss", [["discuss_id", discuss_id]], (answer: { moment_id: number; discuss_id: number }) =>
      this.#cache.DeleteDiscuss(answer),
    )
  }

  get #ownId(): number {
    return ISN("RoleDataCache").GetRoleId()
  }

  get #caller(): Pairs {
    return [["role_id", this.#ownId]]
  }

  /** Filters a text before it is sent. Players who are banned from the chat can't post or comment. */
  #checkText(text: string, done: OnPosted, send: (text: string) => void): void {
    if ((ISN("ChatDataCache").GetIsBanRole(this.#ownId) ?? 0) > TimeUtil.serverTime) {
      tip(Texts.WritingIsForbidden)
      done(false)
    } else ISN("SdkControl").checkStr(text, (checked, ok) => (ok ? send(checked) : done(false)), MASK)
  }

  #postText<T>(path: string, pairs: Pairs, insert: (entry: T) => void, done: OnPosted): void {
    const onPosted = (entry: T) => {
      insert(entry)
      done(true)
    }
    const onFailed = (code: number) => {
      // A comment's post may be gone, but a new post refers to nothing.
      if (path === "moment" || !tipIfDeleted(code)) tip(Texts.ConnectionFailed)
      done(false)
    }
    this.#post(path, pairs, onPosted, onFailed)
  }

  #getFeed(path: string, pairs: Pairs, list: string, tab: MainPanelSquareTabType): void {
    this.#get(path, pairs, "square", (answer: Feed & Record<string, unknown>) => {
      this.#cache.SetSquareMoments(answer, answer[list] as MomentInfo[] | undefined, tab)
    })
  }

  #get<T>(path: string, pairs: Pairs, list: string, done: (data: T) => void): void {
    const request = [path, ...pairs.filter(([key]) => key !== "page").map(([, value]) => value)].join()
    this.#requested.set(list, request)
    const query = withSignature([...this.#caller, ...pairs]).map(([key, value]) => `${key}=${value}`)
    const onAnswer = (code: number, text?: string) => {
      if (this.#requested.get(list) === request) handleReply(code, text, done)
    }
    HttpClient.get(`${addressOf(path)}?${query.join("&")}`, onAnswer, 3, true)
  }

  #post<T>(path: string, pairs: Pairs, done: (data: T) => void, onFailed?: OnFailed): void {
    const body = JSON.stringify(Object.fromEntries(withSignature(pairs)))
    HttpClient.post(addressOf(path), body, (code, text) => handleReply(code, text, done, onFailed), 1)
  }
}

function pageOf(page: number, page_size: number): Pairs {
  return [
    ["page", page],
    ["page_size", page_size],
  ]
}

/** Adds the time and the signature: the MD5 digest of all values in order, followed by the shared key. */
function withSignature(pairs: Pairs): Pairs {
  const all: Pairs = [...pairs, ["time", Math.floor(TimeUtil.serverTime)]]
  return [...all, ["sign", md5(all.map(([, value]) => value).join("") + deployment.momentsKey)]]
}

function addressOf(path: string): string {
  return `${IS(LoginDataCache).nodeUrl}/pyq/${path}`
}

/** Passes the data of a reply to `done`. Calls `onFailed` if the request has failed or the reply has no data. */
function handleReply<T>(code: number, text: string | undefined, done: (data: T) => void, onFailed?: OnFailed): void {
  const data = code === HttpCode.Ok && readRecord<{ data: T }>(text)?.data
  if (data) done(data)
  else onFailed?.(code)
}

/** If a post or comment no longer exists, tells the player and returns true. */
function tipIfDeleted(code: number): boolean {
  const isDeleted = code === NOT_FOUND
  if (isDeleted) tip(Texts.TooLate)
  return isDeleted
}
