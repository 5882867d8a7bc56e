import { Texts } from "../../../../build/generated/texts"
import { CardDeal, type CardGift, CardReceivers } from "../../../config/contract/moonCards"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { tip } from "../../../ui/text/tip"
import { ActivityAutumnEventDefine } from "./AutumnDefine"

declare global {
  interface Singletons {
    ActivityAutumnControl: ActivityAutumnControl
  }
}

/** Sends the requests for trading the moon festival's cards, and receives the replies. */
export class ActivityAutumnControl {
  /** Whether the states of the card trades in the chat have arrived since the last connection. */
  #hasChatStates = false

  constructor() {
    const cache = ISN("ActivityAutumnDataCache")
    netManager.addEventListener("act.act_card_info_s2c", message => cache.UpdateCardInfo(message))
    netManager.addEventListener("act.act_card_ask_s2c", ({ ask_times }) =>
      cache.UpdateCardTimes(CardDeal.Ask, ask_times),
    )
    netManager.addEventListener("act.act_card_send_s2c", ({ send_times }) =>
      cache.UpdateCardTimes(CardDeal.Give, send_times),
    )
    netManager.addEventListener("act.act_card_msg_update_s2c", message => cache.UpdateCardMsg(message))
    netManager.addEventListener("act.act_card_chat_status_s2c", ({ status_list }) => {
      this.#hasChatStates = true
      cache.UpdateCardRewardChatState(status_list, true)
    })
    netManager.addEventListener("act.act_card_chat_update_s2c", ({ chat_status }) =>
      cache.UpdateCardRewardChatState(chat_status ? [chat_status] : [], false),
    )
    netManager.addEventListener("act.act_card_search_role_s2c", ({ role_list }) => {
      if (role_list.length) normalEvent.emit(ActivityAutumnEventDefine.UpdateActCardSearchRoleInfo, role_list)
      else tip(Texts.NobodyByThatName)
    })
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, () => {
      this.#hasChatStates = false
    })
  }

  /** Requests the remaining trades of the day and the messages about cards. */
  send_24_58(): void {
    netManager.send("act.act_card_info_c2s", {})
  }

  /** Requests a card from one player, or from everybody in the chat if `role_id` is 0. */
  send_24_59(card_id: number, role_id = 0): void {
    netManager.send("act.act_card_ask_c2s", { card_id, type: role_id ? CardReceivers.One : CardReceivers.All, role_id })
  }

  /** Gives a card away. `id` is the id of the request in the chat that it answers, or 0. */
  send_24_60(card_id: number, type: CardGift, role_id = 0, id = 0): void {
    netManager.send("act.act_card_send_c2s", { card_id, type, role_id, id })
  }

  /** Accepts an offered card. `id` is the id of the message or of the offer in the chat. */
  send_24_61(id: number): void {
    netManager.send("act.act_card_recv_c2s", { id })
  }

  /**
   * Requests the states of the card trades in the chat. Does nothing if they have arrived since the last connection,
   * because the server sends all later changes.
   */
  send_24_63(): void {
    if (!this.#hasChatStates) netManager.send("act.act_card_chat_status_c2s", {})
  }

  /** Searches for players by name. */
  send_24_65(content: string): void {
    netManager.send("act.act_card_search_role_c2s", { content })
  }
}
