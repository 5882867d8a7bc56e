import { Texts } from "../../../../build/generated/texts"
import type { CardGift } from "../../../config/contract/moonCards"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { tip } from "../../../ui/text/tip"
import { ActivityAutumnDataCache } from "./ActivityAutumnDataCache"
import { ActivityAutumnEventDefine, CardDeal } from "./AutumnDefine"

export { CardGift } from "../../../config/contract/moonCards"

declare global {
  interface Singletons {
    ActivityAutumnControl: ActivityAutumnControl
  }
}

const [ALL, ONE] = [0, 1]

/** Speaks with the server about the moon festival's cards, which go from hand to hand. */
export class ActivityAutumnControl {
  /** The chat's cards have been asked for since the line was last made. */
  #knowsChat = false

  constructor() {
    const cache = IS(ActivityAutumnDataCache)
    netManager.addEventListener("act.act_card_info_s2c", message => cache.UpdateCardInfo(message))
    netManager.addEventListener("act.act_card_ask_s2c", ({ ask_times }) =>
      cache.UpdateCardTimes(CardDeal.Ask, ask_times),
    )
    netManager.addEventListener("act.act_card_send_s2c", ({ send_times }) =>
      cache.UpdateCardTimes(CardDeal.Give, send_times),
    )
    netManager.addEventListener("act.act_card_msg_update_s2c", message => cache.UpdateCardMsg(message))
    netManager.addEventListener("act.act_card_chat_status_s2c", ({ status_list }) => {
      this.#knowsChat = true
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
      this.#knowsChat = false
    })
  }

  send_24_58(): void {
    netManager.send("act.act_card_info_c2s", {})
  }

  /** Asks one player for a card, or all. */
  send_24_59(card_id: number, role_id = 0): void {
    netManager.send("act.act_card_ask_c2s", { card_id, type: role_id ? ONE : ALL, role_id })
  }

  /** Gives a card away. `id` is what was asked for in the chat. */
  send_24_60(card_id: number, type: CardGift, role_id = 0, id = 0): void {
    netManager.send("act.act_card_send_c2s", { card_id, type, role_id, id })
  }

  /** Takes a card that was offered. */
  send_24_61(id: number): void {
    netManager.send("act.act_card_recv_c2s", { id })
  }

  /** What has become of the chat's cards; once for each line, from then on the server tells. */
  send_24_63(): void {
    if (!this.#knowsChat) netManager.send("act.act_card_chat_status_c2s", {})
  }

  /** Looks for a player by name. */
  send_24_65(content: string): void {
    netManager.send("act.act_card_search_role_c2s", { content })
  }
}
