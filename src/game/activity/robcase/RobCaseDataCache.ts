import type { GroupBuyBundle, Messages } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { sayWhy } from "../../../ui/text/sayWhy"
import { confirm } from "../../shared/message/confirm"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { ActivityType } from "../framework/ActivityDefine"
import { GroupBuyAsk, GroupBuyWay, priceOf, RobCaseEventDefine, RobCaseGoods, STORE_SEEN } from "./RobCaseDefine"

declare global {
  interface Singletons {
    RobCaseDataCache: RobCaseDataCache
  }
}

const JOIN_FOR = 201187

/** The candy robbery: who waits in the thieves' den, what is bought together, and how much there is to do. */
export class RobCaseDataCache {
  pvpInfo: Messages["act.act_halloween_arena_info_s2c"] = {
    chapter: 0,
    can_candy: 0,
    choose_buff: [],
    buff_list: [],
  }
  /** How the last fight in the den ended, until the den has shown it. */
  pvpResult?: Messages["act.act_halloween_arena_result_s2c"]
  /** When purchases end, and the offers. */
  buyInfo = { end_time: 0, bundle_list: new Map<number, GroupBuyBundle>() }
  /** How many places the purchases have that were shared in the chat, by group. */
  readonly chatGroupInfo = new Map<number, number>()

  constructor() {
    announceDaily("RobCasePopView", ActivityType.RobCase)
  }

  // The thieves' den

  updatePvpInfo(answer: Messages["act.act_halloween_arena_info_s2c"]): void {
    this.pvpInfo = answer
    normalEvent.emit(RobCaseEventDefine.OnRobCasePvpInfo)
  }

  updateResult(answer: Messages["act.act_halloween_arena_result_s2c"]): void {
    this.pvpResult = answer
    this.pvpInfo.choose_buff = answer.choose_buff
  }

  updatePvpCandy(answer: Messages["act.act_halloween_arena_trick_s2c"]): void {
    this.pvpInfo.can_candy = answer.can_candy
    normalEvent.emit(RobCaseEventDefine.OnRobCasePvpCandy, answer)
  }

  /** The choice is made: nothing is offered any more. */
  updatePvpBuff({ buff_list }: Messages["act.act_halloween_arena_choose_buff_s2c"]): void {
    Object.assign(this.pvpInfo, { buff_list, choose_buff: [] })
  }

  // Purchases of several

  updateBuyList({ end_time, bundle_list }: Messages["act.act_halloween_group_buy_info_s2c"]): void {
    this.buyInfo = { end_time, bundle_list: new Map(bundle_list.map(bundle => [bundle.cfg_id, bundle])) }
    normalEvent.emit(RobCaseEventDefine.OnRobCaseBuyInfo)
  }

  updateBuyInfo(bundle: GroupBuyBundle | null | undefined): void {
    if (bundle) this.buyInfo.bundle_list.set(bundle.cfg_id, bundle)
    normalEvent.emit(RobCaseEventDefine.OnRobCaseBuyInfo)
  }

  updateChatPlaces(groups: Messages["act.act_halloween_group_buy_chat_status_s2c"]["id_num_list"]): void {
    for (const { k, v } of groups) this.chatGroupInfo.set(k, v)
    normalEvent.emit(RobCaseEventDefine.OnRobCaseGroupChatInfo)
  }

  /** A card in the chat has asked for its group, and maybe to join it. */
  updateChatGroup(answer: Messages["act.act_halloween_group_buy_data_s2c"]): void {
    const { type, code, cfg_id, group_buy_id, num } = answer
    if (type === GroupBuyAsk.Join) {
      const offer = configHalloween_group_buy.getDataByKey(cfg_id)
      if (code) sayWhy(code)
      else if (offer) {
        const [gtid, count] = priceOf(offer)
        confirm(format(GetLanguage(JOIN_FOR), count, configGoods.getDataByKey(gtid)?.name ?? ""), () =>
          ISN("RobCaseControl").send_24_77(GroupBuyWay.Join, group_buy_id),
        )
      }
    }
    if (this.chatGroupInfo.get(group_buy_id) === num) return
    this.chatGroupInfo.set(group_buy_id, num)
    normalEvent.emit(RobCaseEventDefine.OnRobCaseGroupChatInfo)
  }

  GetGroupChatInfo(group: number): number | undefined {
    return this.chatGroupInfo.get(group)
  }

  // Dots

  getPassRedNum(): number {
    return passRed(ActivityType.RobCasePass, RobCaseGoods.PassItem)
  }

  /** A beaten thief still has sweets. */
  getPvpRed(): number {
    const { can_candy, def_data } = this.pvpInfo
    return isOpen(ActivityType.RobCasePvp) && def_data && can_candy ? 1 : 0
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.RobCase)
  }

  GetTurnRed(): number {
    const wheel = ActivityType.RobCaseTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }
}
