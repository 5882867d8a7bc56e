import { Texts } from "../../../../build/generated/texts"
import { deployment } from "../../../base/deployment"
import { md5 } from "../../../base/md5"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { readRecord } from "../../../net/readRecord"
import { tip } from "../../../ui/text/tip"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import {
  type DiscussInfo,
  MainPanelSquareTabType,
  type MomentInfo,
  type MomentsRoleEntry,
  type MomentsRoleInfo,
} from "./CircleOfFriendsDefine"

type Pairs = readonly (readonly [key: string, value: string | number])[]

/** Rude words are starred out. */
const MASK = 2
const BY_HAND = 1

/** Speaks with the moments service, which is asked by HTTP and knows its callers by signed requests. */
export class CircleOfFriendsControl {
  readonly #cache = IS(CircleOfFriendsDataCache)
  /** What each list was last asked for: answers to anything else come too late. */
  readonly #wanted = new Map<string, string>()

  sendToGetRole(target_id: number): void {
    const list = target_id === this.#own ? "card" : "other card"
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
    const list = target_id === this.#own ? "own posts" : "other posts"
    const pairs: Pairs = [["target_id", target_id], ...pageOf(page, page_size)]
    this.#get("get_moment", pairs, list, (answer: { target_id: number; page: number; moments?: MomentInfo[] }) =>
      this.#cache.SetDynamicPlayerData(answer),
    )
  }

  sendToGetHotMoment(page: number, page_size: number, label: number): void {
    const pairs: Pairs = [["label", label], ...pageOf(page, page_size)]
    this.#getFeed("get_hot_moments", pairs, "hot_moments", MainPanelSquareTabType.Hot)
  }

  sendToGetAreaMoment(page: number, page_size: number, label: number): void {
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

  /** `onDone` hears when the post is out. */
  sendToPostMoment(text: string, photo: string, onDone?: () => void): void {
    this.#check(text, moment => {
      const pairs: Pairs = [...this.#caller, ["moment", moment], ["photo", photo]]
      this.#post("moment", pairs, (post: MomentInfo) => {
        onDone?.()
        this.#cache.InsertDynamic(post)
      })
    })
  }

  sendToPostDiscuss(moment_id: number, text: string): void {
    this.#check(text, discuss => {
      const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["discuss", discuss]]
      this.#post("moment_discuss", pairs, (comment: DiscussInfo) => this.#cache.InsertMoment(comment))
    })
  }

  /** `act` 1 likes, 2 takes it back. */
  sendToPostMomentLike(moment_id: number, act: number): void {
    const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["act", act]]
    this.#post("moment_like", pairs, (answer: { moment_id: number; act: number; like_num: number }) =>
      this.#cache.SetLike(answer),
    )
  }

  sendToPostDiscussLike(moment_id: number, discuss_id: number, act: number): void {
    const pairs: Pairs = [...this.#caller, ["moment_id", moment_id], ["discuss_id", discuss_id], ["act", act]]
    this.#post("discuss_like", pairs, (answer: { discuss_id: number; act: number; like_num: number }) =>
      this.#cache.SetDisscussLike(answer),
    )
  }

  /** With `label` 0 it is only the usual place, which doesn't replace one that the player chose. */
  sendToSetArea(area1: number, area2: number, label = BY_HAND): void {
    const pairs: Pairs = [...this.#caller, ["label", label], ["area1", area1], ["area2", area2]]
    this.#post("area", pairs, ({ area1, area2 }: { area1: number; area2: number }) =>
      // The label that some services send back is that of this request, not the player's.
      this.#cache.UpdateCard({ area1, area2 }),
    )
  }

  sendToSetTag(label: number): void {
    this.#post("label", [...this.#caller, ["label", label]], (answer: { label: number }) =>
      this.#cache.UpdateCard(answer),
    )
  }

  /** `opt` 1 follows, 0 stops. */
  sendToSubscrib(target_id: number, opt: number): void {
    if (!target_id) return
    const pairs: Pairs = [...this.#caller, ["target_id", target_id], ["opt", opt]]
    this.#post("subscrib", pairs, (answer: { target_id: number; state: number }) => this.#cache.SetAttention(answer))
  }

  /** `act` 2 blocks, 1 unblocks. */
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

  get #own(): number {
    return ISN("RoleDataCache").GetRoleId()
  }

  get #caller(): Pairs {
    return [["role_id", this.#own]]
  }

  /** Who may not speak in the chat can't write here either. */
  #check(text: string, send: (text: string) => void): void {
    if ((ISN("ChatDataCache").GetIsBanRole(this.#own) ?? 0) > TimeUtil.serverTime) tip(Texts.WritingIsForbidden)
    else ISN("SdkControl").checkStr(text, (checked, ok) => ok && send(checked), MASK)
  }

  #getFeed(path: string, pairs: Pairs, list: string, tab: MainPanelSquareTabType): void {
    type Answer = { page: number; area1?: number } & Record<string, unknown>
    this.#get(path, pairs, "square", (answer: Answer) => {
      this.#cache.SetSquareMoments(answer, answer[list] as MomentInfo[] | undefined, tab)
    })
  }

  #get<T>(path: string, pairs: Pairs, list: string, done: (data: T) => void): void {
    const wish = [path, ...pairs.filter(([key]) => key !== "page").map(([, value]) => value)].join()
    this.#wanted.set(list, wish)
    const query = signed([...this.#caller, ...pairs]).map(([key, value]) => `${key}=${value}`)
    HttpClient.get(`${addressOf(path)}?${query.join("&")}`, (code, text) => {
      if (this.#wanted.get(list) === wish) read(code, text, done)
    })
  }

  #post<T>(path: string, pairs: Pairs, done: (data: T) => void): void {
    const body = JSON.stringify(Object.fromEntries(signed(pairs)))
    HttpClient.post(addressOf(path), body, (code, text) => read(code, text, done), 1)
  }
}

function pageOf(page: number, page_size: number): Pairs {
  return [
    ["page", page],
    ["page_size", page_size],
  ]
}

/** The service takes the values in their order, the time last, and then the secret that both know. */
function signed(pairs: Pairs): Pairs {
  const all: Pairs = [...pairs, ["time", Math.floor(TimeUtil.serverTime)]]
  return [...all, ["sign", md5(all.map(([, value]) => value).join("") + deployment.momentsKey)]]
}

function addressOf(path: string): string {
  return `${IS(LoginDataCache).nodeUrl}/pyq/${path}`
}

/** Whatever isn't a good answer changes nothing. */
function read<T>(code: number, text: string | undefined, done: (data: T) => void): void {
  const data = code === HttpCode.Ok && readRecord<{ data: T }>(text)?.data
  if (data) done(data)
}
