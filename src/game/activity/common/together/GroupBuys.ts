import type { GroupBuyBundle, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { getOrAdd } from "../../../../base/getOrAdd"
import { ActivityType } from "../../../../config/contract/activities"
import { GroupBuyRequest, GroupBuyWay } from "../../../../config/contract/groupBuys"
import { textWith } from "../../../../core/util/textWith"
import { showError } from "../../../../ui/text/showError"
import { tip } from "../../../../ui/text/tip"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { LastRequested } from "../LastRequested"
import { eventOf, GroupBuyEventDefine, priceOf } from "./GroupBuyDefine"

declare global {
  interface Singletons {
    GroupBuys: GroupBuys
  }
}

interface BuyInfo {
  /** The day of the event, from 1. */
  act_day: number
  /** The end of the sale, in server seconds. */
  end_time: number
  bundle_list: Map<number, GroupBuyBundle>
}

/** Sends and receives the messages of the events' group purchases, and keeps their state. */
export class GroupBuys {
  /** The number of members of groups that were shared in the chat, by group. */
  readonly chatGroupInfo = new Map<number, number>()
  readonly #lastRequested = new LastRequested([ActivityType.RobCaseBuy, ActivityType.HalloweenBuy])
  readonly #infos = new Map<ActivityType, BuyInfo>()
  #hasRequestedChatGroups = false

  constructor() {
    netManager.addEventListener("act.act_halloween_group_buy_info_s2c", ({ bundle_list, ...info }) => {
      const offers = new Map(bundle_list.map(bundle => [bundle.cfg_id, bundle]))
      this.#infos.set(this.#lastRequested.type, { ...info, bundle_list: offers })
      normalEvent.emit(GroupBuyEventDefine.OnGroupBuyInfo)
    })
    netManager.addEventListener("act.act_halloween_group_buy_start_s2c", ({ bundle }) => this.#update(bundle))
    netManager.addEventListener("act.act_halloween_group_buy_quit_s2c", ({ bundle }) => this.#update(bundle))
    netManager.addEventListener("act.act_halloween_group_buy_share_s2c", () => tip(Texts.YourGroupIsInTheChat))
    netManager.addEventListener("act.act_halloween_group_bundle_data_s2c", ({ group_buy }) =>
      normalEvent.emit(GroupBuyEventDefine.OnGroupBuyDetail, group_buy),
    )
    netManager.addEventListener("act.act_halloween_group_buy_chat_status_s2c", ({ id_num_list }) => {
      for (const { k, v } of id_num_list) this.chatGroupInfo.set(k, v)
      normalEvent.emit(GroupBuyEventDefine.OnGroupBuyChatInfo)
    })
    netManager.addEventListener("act.act_halloween_group_buy_data_s2c", answer => this.#onChatGroup(answer))
  }

  infoOf(type: ActivityType): BuyInfo {
    return getOrAdd(this.#infos, type, () => ({ act_day: 0, end_time: 0, bundle_list: new Map() }))
  }

  GetGroupChatInfo(group: number): number | undefined {
    return this.chatGroupInfo.get(group)
  }

  send_24_75(type: ActivityType): void {
    netManager.send("act.act_halloween_group_buy_info_c2s", this.#lastRequested.note(type))
  }

  /** Requests the member counts of all groups. Sent only once, because chat cards request their own groups. */
  send_24_76(act_type: ActivityType): void {
    if (this.#hasRequestedChatGroups) return
    this.#hasRequestedChatGroups = true
    netManager.send("act.act_halloween_group_buy_chat_status_c2s", { act_type })
  }

  /** Pays for an offer with a new group, or joins a group. */
  send_24_77(event: ActivityType, type: GroupBuyWay, group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_start_c2s", { ...this.#lastRequested.note(event), type, group_buy_id })
  }

  /** Leaves a group. */
  send_24_78(type: ActivityType, group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_quit_c2s", { ...this.#lastRequested.note(type), group_buy_id })
  }

  /** Shares a group as a card in the chat. */
  send_24_79(act_type: ActivityType, group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_share_c2s", { act_type, group_buy_id })
  }

  /** Requests the member count of a group from a chat card, or to join it. */
  send_24_80(act_type: ActivityType, group_buy_id: number, type: GroupBuyRequest): void {
    netManager.send("act.act_halloween_group_buy_data_c2s", { act_type, type, group_buy_id })
  }

  /** Requests the groups that need members for an offer. */
  send_24_81(type: ActivityType, cfg_id: number): void {
    netManager.send("act.act_halloween_group_bundle_data_c2s", { ...this.#lastRequested.note(type), cfg_id })
  }

  #update(bundle: GroupBuyBundle | null | undefined): void {
    if (bundle) this.infoOf(this.#lastRequested.type).bundle_list.set(bundle.cfg_id, bundle)
    normalEvent.emit(GroupBuyEventDefine.OnGroupBuyInfo)
  }

  #onChatGroup({ type, code, cfg_id, group_buy_id, num }: Messages["act.act_halloween_group_buy_data_s2c"]): void {
    if (type === GroupBuyRequest.Join) {
      const offer = configHalloween_group_buy.getDataByKey(cfg_id)
      if (code) showError(code)
      else if (offer) {
        const [gtid, count] = priceOf(offer)
        confirm(textWith(Texts.JoinPurchaseFor, count, goodsName(gtid)), () =>
          this.send_24_77(eventOf(offer), GroupBuyWay.Join, group_buy_id),
        )
      }
    }
    if (this.chatGroupInfo.get(group_buy_id) === num) return
    this.chatGroupInfo.set(group_buy_id, num)
    normalEvent.emit(GroupBuyEventDefine.OnGroupBuyChatInfo)
  }
}
