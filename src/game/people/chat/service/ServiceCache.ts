import type { ChatInfo, KfInfo, KfMsg, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Channel, ChatContentType, ServiceState } from "../../../../config/contract/chat"
import { ClientData, ClientDataUpdate } from "../../../../config/contract/clientData"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { WelfareEvent } from "../../../hub/welfare/WelfareDefine"
import { parseObjects } from "../../../shared/loadouts/sharedSkills"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { PayEventDefine } from "../../../trade/payment/PayDefine"
import { ChatDefine, ChatEventDefine, type ChatMessage } from "../ChatDefine"
import { RedBagCache } from "../envelopes/RedBagCache"

const VISIBLE = 2
/** The message type of pictures in the protocol of customer service. */
const SERVICE_PICTURE = 2

/**
 * The conversation with customer service. It is stored as a private conversation with `VIPGmUid`. The server keeps its
 * history in the client data of the role.
 */
export abstract class ServiceCache extends RedBagCache {
  gmOpenInfo: Messages["customer_service.customer_service_info_s2c"] = {
    is_open: ServiceState.Closed,
    end_time: 0,
    show_money: 4000,
    open_money: 5000,
  }
  kf_list: KfInfo[] = []
  kf_red = 0
  /** When the player last read the conversation. */
  kf_saveTime = 0
  /** An agent has written within the last day. */
  isGmChatOpen = false
  isLoadGmHistory = false
  readonly kf_his_ver = "1.0.0"
  vipBtnShowState = 0
  vipBtnRed = 0
  /** When the player sent the last message. 0 after the server has replied. */
  vipSendTime = 0
  #hasInfo = false

  constructor() {
    super()
    normalEvent.on(RoleEventDefine.ROLE_CLIENT_DATA, this.#onClientData, this)
    normalEvent.on(PayEventDefine.PAY_RECHARGE_INFO_UPDATE, this.#onPaid, this)
  }

  // Implemented by ChatDataCache

  abstract chatTarget: number
  abstract GetChatInfo(channel: Channel, target_id?: number): ChatMessage[]
  abstract InsertNewMsg(message: Messages["chat.chat_message_s2c"]): void
  abstract UpdateChatHistoryMessage(history: Messages["chat.chat_history_s2c"]): void
  abstract RemoveFriendDataByBlack(role_id: number): void
  protected abstract showRed(): void

  GetGmOpenInfo(): Messages["customer_service.customer_service_info_s2c"] {
    return this.gmOpenInfo
  }

  GetGmIsOpen(): boolean {
    return this.vipBtnShowState === VISIBLE
  }

  GetVipBtnShowState(): number {
    return this.vipBtnShowState
  }

  /** Always false: the main screen has no button for customer service. */
  GetGmBtnOpen(): boolean {
    return false
  }

  GetKfList(): readonly KfInfo[] {
    return this.kf_list
  }

  /** Returns the name that is shown for customer service. */
  GetGmName(): string {
    return this.kf_list[0]?.name || GetLanguage(Texts.CustomerService)
  }

  GetVipGmRed(): number {
    return this.kf_red
  }

  GetVipBtnRed(): number {
    return this.vipBtnRed + this.kf_red
  }

  /** Removes the red dot of the customer service button after the player has opened it. */
  ClickVipRed(): void {
    this.vipBtnRed = 0
    const role = ISN("RoleDataCache")
    const stored = (key: string) => !!role.getClientDataByNum(ClientData.VipBtnRed, key)
    if (stored("vipShowRed") || !this.GetGmIsOpen()) return
    const keys = stored("vipPreRed") ? ["vipPreRed", "vipShowRed"] : ["vipShowRed"]
    const data = keys.map(k => ({ k, s: "1" }))
    roleControl.send_3_29_All(ClientData.VipBtnRed, ClientDataUpdate.SetList, data)
  }

  UpdateVipInfo(info: Messages["customer_service.customer_service_info_s2c"]): void {
    this.gmOpenInfo = info
    this.#hasInfo = true
    const settings = ISN("GameSetting")
    const welfare = ISN("WelfareDataCache")
    if (welfare && !settings.Get(GameSettingKey.VIP_GET) && info.is_open === ServiceState.Open) {
      welfare.VIPRedPoint = 1
      normalEvent.emit(WelfareEvent.WELFARE_VIP_UPDATE, 1)
    }
    settings.set(GameSettingKey.VIP_GET, info.is_open)
    this.RefreshVipBtnShowState()
    this.LoadGmHistoryMsg()
    this.RefreshVipBtnRed()
    normalEvent.emit(ChatEventDefine.UpdateGmOpenInfo)
  }

  // Agents

  UpdateGmList({ list }: Messages["customer_service.customer_service_kf_list_s2c"]): void {
    this.kf_list = list
    normalEvent.emit(ChatEventDefine.UpdateGmList)
  }

  UpdateGmInfo({ data }: Messages["customer_service.customer_service_kf_register_s2c"]): void {
    if (data) this.kf_list[0] = data
    normalEvent.emit(ChatEventDefine.UpdateGmList)
  }

  kfOffline({ kf_uid }: Messages["customer_service.customer_service_kf_unregister_s2c"]): void {
    const [first] = this.kf_list
    if (first?.uid === kf_uid) first.online_state = 0
    normalEvent.emit(ChatEventDefine.UpdateGmList)
  }

  // Messages

  /** Adds the player's own message. The server doesn't send it back. */
  InsertLocalMsgByGm(content: string, type: ChatContentType): void {
    const role = ISN("RoleDataCache")
    this.#insert({
      role_id: role.GetRoleId(),
      name: role.GetRoleName(),
      gender: role.GetGender(),
      type,
      content,
      time: TimeUtil.serverTime,
    })
  }

  /** Adds a message of an agent. `isLive` is false for messages that were sent while the player was offline. */
  ReceiveGmMsg(message: KfMsg, isLive: boolean): void {
    if (this.gmOpenInfo.is_open === ServiceState.Ended) return
    if (!this.isGmChatOpen) {
      this.isGmChatOpen = isWithinDay(message)
      this.RefreshVipBtnShowState()
    }
    this.#insert({
      role_id: ChatDefine.VIPGmUid,
      name: message.kf_name,
      gender: 0,
      type: message.msg_type === SERVICE_PICTURE ? ChatContentType.Pic : message.msg_type,
      content: message.content.slice(0, ChatDefine.VipChatMsgLenLimit),
      time: message.time,
    })
    if (!isLive) return
    this.RefreshGmChatRed(message)
    this.LoadGmHistoryMsg()
  }

  UpdateVipGmOfflineMsg({ msg_list }: Messages["customer_service.customer_service_offline_msg_s2c"]): void {
    if (!msg_list.length) return
    for (const message of msg_list) {
      const type = message.msg_type === SERVICE_PICTURE ? ChatContentType.Pic : message.msg_type
      const known = { ...message, type, role_id: ChatDefine.VIPGmUid }
      if (!this.#messages.some(said => isSame(said, known))) this.ReceiveGmMsg(message, false)
    }
    this.RefreshGmChatRed()
    this.LoadGmHistoryMsg()
  }

  /** Marks the conversation as read. Returns false if `target_id` isn't customer service. */
  ReadGmMsg(target_id: number): boolean {
    if (target_id !== ChatDefine.VIPGmUid) return false
    this.kf_saveTime = this.#messages.at(-1)?.time ?? TimeUtil.serverTime
    roleControl.send_3_29(ClientData.GmChatTime, ClientDataUpdate.SetList, "time", String(this.kf_saveTime))
    this.#setUnread(0)
    return true
  }

  /** Counts a new message as unread. Without one counts all messages again. */
  RefreshGmChatRed(message?: { time: number }): void {
    const counts = this.GetGmIsOpen() && this.chatTarget !== ChatDefine.VIPGmUid
    const isUnread = ({ time }: { time: number }) => time > this.kf_saveTime
    if (message) this.#setUnread(this.kf_red + Number(counts && isUnread(message)))
    else this.#setUnread(counts ? this.#messages.filter(said => !said.is_my && isUnread(said)).length : 0)
  }

  /** Adds the stored history, once per connection. */
  LoadGmHistoryMsg(): void {
    if (this.isLoadGmHistory || !this.#hasInfo || this.gmOpenInfo.is_open >= ServiceState.Ended) return
    const role = ISN("RoleDataCache")
    if (role.getClientData(ClientData.GmChat, "ver") !== this.kf_his_ver) return
    const history = role.getClientData(ClientData.GmChat, "chat_info")
    const talk: ChatInfo[] = history ? this.#messages.map(said => ({ ...said, links: [] })) : []
    for (const said of parseObjects<ChatInfo>(history ?? "") as ChatInfo[]) {
      if (talk.some(known => isSame(known, said))) continue
      this.isGmChatOpen ||= isWithinDay(said)
      talk.push({ ...said, ...noExtras, content: said.content.slice(0, ChatDefine.VipChatMsgLenLimit) })
    }
    this.RefreshVipBtnShowState()
    if (!this.GetGmIsOpen()) return
    if (talk.length) {
      this.UpdateChatHistoryMessage({ channel: Channel.Private, target_id: ChatDefine.VIPGmUid, chat_history: talk })
      this.RefreshGmChatRed()
    }
    this.isLoadGmHistory = true
  }

  /** Customer service can be reached while it is open, and for a day after its last message. */
  RefreshVipBtnShowState(): void {
    const before = this.vipBtnShowState
    const { is_open } = this.gmOpenInfo
    this.vipBtnShowState = 0
    if (is_open === ServiceState.Ended) {
      this.isGmChatOpen = this.isLoadGmHistory = false
      this.RemoveFriendDataByBlack(ChatDefine.VIPGmUid)
      this.RefreshGmChatRed()
    }
    const isOpen = is_open === ServiceState.Open || is_open === ServiceState.OpenAgain
    if (this.#hasInfo && (this.isGmChatOpen || isOpen)) this.vipBtnShowState = VISIBLE
    if (this.vipBtnShowState !== before) normalEvent.emit(ChatEventDefine.UpdateVipBtnShowStateChange)
  }

  /** Players who have paid enough see a red dot until they have opened customer service once. */
  RefreshVipBtnRed(): void {
    const paid = ISN("PayDataCache").GetRechargeInfo().total_money
    const wasSeen = !!ISN("RoleDataCache").getClientDataByNum(ClientData.VipBtnRed, "vipShowRed")
    this.vipBtnRed = paid >= this.gmOpenInfo.open_money && !wasSeen ? 1 : 0
  }

  get #messages(): readonly ChatMessage[] {
    return this.GetChatInfo(Channel.Private, ChatDefine.VIPGmUid)
  }

  #insert(said: Omit<ChatInfo, keyof typeof noExtras | "head">): void {
    const head = { url: ISN("RoleDataCache").GetHeadUrl(), frame_id: 0 }
    const chat_info = { ...said, ...noExtras, head }
    this.InsertNewMsg({ channel: Channel.Private, target_id: ChatDefine.VIPGmUid, chat_info })
  }

  #setUnread(count: number): void {
    if (count === this.kf_red) return
    this.kf_red = count
    this.showRed()
  }

  #onClientData(changed: Readonly<Partial<Record<number, true>>>): void {
    if (changed[ClientData.GmChatTime] && !this.kf_saveTime) {
      this.kf_saveTime = ISN("RoleDataCache").getClientDataByNum(ClientData.GmChatTime, "time")
      this.RefreshGmChatRed()
    }
    if (changed[ClientData.GmChat]) this.LoadGmHistoryMsg()
    if (changed[ClientData.VipBtnRed]) this.RefreshVipBtnRed()
  }

  #onPaid(): void {
    this.RefreshVipBtnShowState()
    this.RefreshVipBtnRed()
  }
}

/** Fields that messages of this conversation don't use. */
const noExtras = { server_id: 0, is_block: 0, links: [], ext_list: [] }

function isWithinDay({ time }: { time: number }): boolean {
  return TimeUtil.serverTime - time < ChatDefine.GmShowTime
}

type MessageIdentity = Pick<ChatInfo, "time" | "role_id" | "type" | "content">

/** Messages have no id, and several can have the same time: compares all fields that identify one. */
function isSame(a: MessageIdentity, b: MessageIdentity): boolean {
  const isAgent = ({ role_id }: MessageIdentity) => role_id === ChatDefine.VIPGmUid
  const kept = ({ content }: MessageIdentity) => content.slice(0, ChatDefine.VipChatMsgLenLimit)
  return a.time === b.time && a.type === b.type && kept(a) === kept(b) && isAgent(a) === isAgent(b)
}
