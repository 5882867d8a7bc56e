/**
 * Connects the chat bubble messages with `BubbleDataCache`. The constructor subscribes the cache
 * to four messages from the server, and the send methods change nothing locally. A newly chosen
 * bubble or a cleared red point therefore shows in the cache only once the server's message has
 * arrived.
 */
declare global {
  interface Singletons {
    BubbleControl: BubbleControl
  }
}

/** Sends requests about chat bubbles and handles the replies. */
export class BubbleControl {
  constructor() {
    const bubbles = ISN("BubbleDataCache")
    netManager.addEventListener("chat_bubble.chat_bubble_info_s2c", bubbles.setBubbleInfo, bubbles)
    netManager.addEventListener("chat_bubble.change_chat_bubble_s2c", ({ wear_id }) => bubbles.setCurBubbleId(wear_id))
    netManager.addEventListener("chat_bubble.update_chat_bubble_s2c", bubbles.updateBubbleInfo, bubbles)
    netManager.addEventListener("chat_bubble.chat_bubble_red_point_s2c", ({ cfg_id }) => bubbles.updateRedState(cfg_id))
  }

  send_52_1(): void {
    netManager.send("chat_bubble.chat_bubble_info_c2s", {})
  }

  send_52_2(cfg_id: number): void {
    netManager.send("chat_bubble.change_chat_bubble_c2s", { cfg_id })
  }

  /** Marks a new bubble as seen. */
  send_52_4(cfg_id: number): void {
    netManager.send("chat_bubble.chat_bubble_red_point_c2s", { cfg_id })
  }
}
