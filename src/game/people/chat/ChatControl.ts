import type { ChatArg, ChatLink, LangInfo, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Channel, ChatContentType } from "../../../config/contract/chat"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { showError } from "../../../ui/text/showError"
import { tip } from "../../../ui/text/tip"
import { ChatDefine } from "./ChatDefine"

declare global {
  interface Singletons {
    ChatControl: ChatControl
  }
}

/** Mode of the text filter. */
const CHAT_FILTER = 2
/** Argument of ComplainView that shows the end of a chat ban. */
const BAN_NOTICE = 16
/** Seconds. A ban that ends earlier is only mentioned in a tip. */
const SHORT_BAN = 60

/** Requests and replies of the chat, red envelopes and customer service. `reqChatMessage` sends all chat messages. */
export class ChatControl implements Control {
  readonly #data = ISN("ChatDataCache")

  constructor() {
    const data = this.#data
    netManager.addEventListener("chat.chat_message_s2c", data.InsertNewMsg, data)
    netManager.addEventListener("chat.chat_history_s2c", data.UpdateChatHistoryMessage, data)
    netManager.addEventListener("chat.chat_friend_info_list_s2c", data.UpdateChatFriendInfoList, data)
    netManager.addEventListener("chat.chat_history_read_s2c", data.ReadChat, data)
    netManager.addEventListener("chat.ban_chat_s2c", data.UpdateBanRoleList, data)
    netManager.addEventListener("chat.chat_channel_list_s2c", ({ chat_channel_list }) =>
      data.initChannelList(chat_channel_list),
    )
    netManager.addEventListener("chat.chat_channel_change_s2c", ({ type, chat_channel }) =>
      data.updateChannelList(type, chat_channel),
    )
    netManager.addEventListener("red.red_all_list_s2c", data.UpdateRedBagInfo, data)
    netManager.addEventListener("red.red_send_s2c", data.UpdateRedBagBySend, data)
    netManager.addEventListener("red.red_grab_s2c", data.UpdateRedBagByGrab, data)
    netManager.addEventListener("red.red_pop_s2c", data.UpdateRedBagPop, data)
    netManager.addEventListener("red.red_brief_list_s2c", data.UpdateShowRedBagInfo, data)
    netManager.addEventListener("customer_service.customer_service_kf_list_s2c", data.UpdateGmList, data)
    netManager.addEventListener("customer_service.customer_service_kf_register_s2c", data.UpdateGmInfo, data)
    netManager.addEventListener("customer_service.customer_service_kf_unregister_s2c", data.kfOffline, data)
    netManager.addEventListener("customer_service.customer_service_send_msg_s2c", this.#onServiceReply, this)
    netManager.addEventListener(
      "customer_service.customer_service_kf_send_msg_s2c",
      ({ msg }) => msg && data.ReceiveGmMsg(msg, true),
    )
    netManager.addEventListener("customer_service.customer_service_offline_msg_s2c", data.UpdateVipGmOfflineMsg, data)
    netManager.addEventListener("customer_service.customer_service_info_s2c", data.UpdateVipInfo, data)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqChanneList()
  }

  onReconnect(): void {
    this.reqChanneList()
    this.send_red_all_list_c2s()
    this.send_customer_service_kf_list_c2s()
  }

  /**
   * Sends a chat message. Returns false if it wasn't sent, because the player is banned or customer service is not
   * available. Texts pass the text filter first. The message appears when the server sends it back.
   */
  reqChatMessage(
    channel: Channel,
    content_type: ChatContentType,
    content: string,
    target_id = 0,
    links: ChatLink[] = [],
    args: ChatArg[] = [],
    lang_args?: LangInfo,
  ): boolean {
    if (channel === Channel.Private && target_id === ChatDefine.VIPGmUid) {
      const [agent] = this.#data.GetKfList()
      if (agent) return this.send_customer_service_send_msg_c2s(agent.uid, content, content_type)
      tip(Texts.ServiceIsAway)
      return false
    }
    const secondsLeft = (this.#data.GetIsBanRole(ISN("RoleDataCache").GetRoleId()) ?? 0) - TimeUtil.serverTime
    if (secondsLeft > 0) {
      if (secondsLeft <= SHORT_BAN) tip(Texts.BanOverSoon)
      else uiMgr.openView("ComplainView", BAN_NOTICE)
      return false
    }
    const send = (text: string) =>
      netManager.send("chat.chat_message_c2s", {
        channel,
        target_id,
        content_type,
        content: text,
        links,
        args,
        lang_args,
      })
    const isFiltered = content_type === ChatContentType.Conetnt || content_type === ChatContentType.Voice
    if (isFiltered) sdkControl.checkStr(content, (text, ok) => ok && send(text), CHAT_FILTER)
    else send(content)
    return true
  }

  /** Requests the state of the chat, customer service and red envelopes after a login. */
  requestAll(): void {
    this.reqBanChat()
    for (const channel of [Channel.World, Channel.Guild, Channel.News]) this.reqChatHistory(channel)
    this.send_customer_service_info_c2s()
    this.send_customer_service_kf_list_c2s()
    this.send_customer_service_offline_msg_c2s()
    this.send_red_all_list_c2s()
  }

  /** `target_id` is the role id of the partner in a private conversation. */
  reqChatHistory(channel: Channel, target_id = 0): void {
    netManager.send("chat.chat_history_c2s", { channel, target_id })
  }

  reqFriendInfoList(id: number[]): void {
    netManager.send("chat.chat_friend_info_list_c2s", { id })
  }

  reqChatHistoryRead(target_id: number): void {
    if (this.#data.ReadGmMsg(target_id)) return
    netManager.send("chat.chat_history_read_c2s", { target_id })
  }

  reqBanChat(): void {
    netManager.send("chat.ban_chat_c2s", {})
  }

  reqChanneList(): void {
    netManager.send("chat.chat_channel_list_c2s", {})
  }

  // Red envelopes

  send_red_all_list_c2s(): void {
    netManager.send("red.red_all_list_c2s", {})
  }

  send_red_brief_list_c2s(): void {
    netManager.send("red.red_brief_list_c2s", {})
  }

  /** Sends one of the player's own envelopes. `num` is the number of shares. */
  send_red_send_c2s(id: number, num: number): void {
    netManager.send("red.red_send_c2s", { id, num })
  }

  send_red_grab_c2s(id: number, type: number): void {
    netManager.send("red.red_grab_c2s", { id, type })
  }

  // Customer service

  send_customer_service_info_c2s(): void {
    netManager.send("customer_service.customer_service_info_c2s", {})
  }

  send_customer_service_kf_list_c2s(): void {
    netManager.send("customer_service.customer_service_kf_list_c2s", {})
  }

  send_customer_service_offline_msg_c2s(): void {
    netManager.send("customer_service.customer_service_offline_msg_c2s", {})
  }

  /** Returns false if the previous message was sent less than `GmChatSpaceTime` ago and has no reply yet. */
  send_customer_service_send_msg_c2s(
    kf_uid: number,
    content: string,
    msg_type: ChatContentType,
    ext_content = "",
  ): boolean {
    const now = TimeUtil.serverTime
    if (now - this.#data.vipSendTime < ChatDefine.GmChatSpaceTime) return false
    this.#data.vipSendTime = now
    this.#data.InsertLocalMsgByGm(content, msg_type)
    netManager.send("customer_service.customer_service_send_msg_c2s", {
      kf_uid,
      content,
      msg_type: String(msg_type),
      ext_content,
    })
    return true
  }

  #onServiceReply({ ret }: Messages["customer_service.customer_service_send_msg_s2c"]): void {
    this.#data.vipSendTime = 0
    showError(ret)
  }
}
