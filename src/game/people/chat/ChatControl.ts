import type { ChatArg, ChatLink, LangInfo } from "../../../../build/generated/messages"
import { printLog } from "../../../base/log"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import { ChatDataCache } from "./ChatDataCache"
import { type Channel, ChatContentType } from "./ChatDefine"

declare global {
  interface Singletons {
    ChatControl: ChatControl
  }
}

/** The filter's way of reading chat. */
const CHAT = 2
/** The notice that tells a silenced player for how long. */
const SILENCED = 16
const SHORTLY = 60

/** Speaks with the server about the chat. Every message goes out through `reqChatMessage`. */
export class ChatControl implements Control {
  readonly #data = IS(ChatDataCache)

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
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqChanneList()
  }

  onReconnect(): void {
    this.reqChanneList()
  }

  clear(): void {
    printLog("ChatControl")
  }

  /**
   * Says something, and tells whether it went out. A silenced player learns for how long; text and speech pass the word
   * filter first. The message shows once the server sends it back.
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
    const silent = (this.#data.GetIsBanRole(ISN("RoleDataCache").GetRoleId()) ?? 0) - TimeUtil.serverTime
    if (silent > 0) {
      if (silent <= SHORTLY) tip(200157)
      else uiMgr.openView("ComplainView", SILENCED)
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
    const isSpoken = content_type === ChatContentType.Conetnt || content_type === ChatContentType.Voice
    if (isSpoken && content) sdkControl.checkStr(content, (text, ok) => ok && send(text), CHAT)
    else send(content)
    return true
  }

  /** With a partner for a private talk. */
  reqChatHistory(channel: Channel, target_id = 0): void {
    netManager.send("chat.chat_history_c2s", { channel, target_id })
  }

  reqFriendInfoList(id: number[]): void {
    netManager.send("chat.chat_friend_info_list_c2s", { id })
  }

  reqChatHistoryRead(target_id: number): void {
    netManager.send("chat.chat_history_read_c2s", { target_id })
  }

  reqBanChat(): void {
    netManager.send("chat.ban_chat_c2s", {})
  }

  reqChanneList(): void {
    netManager.send("chat.chat_channel_list_c2s", {})
  }
}
