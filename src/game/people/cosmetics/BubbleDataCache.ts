/*
 * Adapts `Cosmetics` to chat bubbles, for which a default bubble always exists. Server messages
 * come in through the setters, and the views read the getters and checks. The base class handles
 * expiry and new marks.
 */
import type { CosmeticInfo, Messages } from "../../../../build/generated/messages"
import { DEFAULT_COSMETIC } from "../../../config/contract/character"
import { Cosmetics } from "./Cosmetics"
import { TitleEventDefine } from "./TitleEventDefine"

declare global {
  interface Singletons {
    BubbleDataCache: BubbleDataCache
  }
}

/** Stores chat bubbles, the backgrounds of the player's messages. */
export class BubbleDataCache extends Cosmetics {
  constructor() {
    const { Bubble_INFO_UPDATE } = TitleEventDefine
    super({
      first: DEFAULT_COSMETIC,
      expired: DEFAULT_COSMETIC,
      event: Bubble_INFO_UPDATE,
      rowOf: id => configChat_bubble.getDataByKey(id),
    })
  }

  get curBubbleId(): number {
    return this.worn
  }

  get hasBubbleList(): ReadonlyMap<number, CosmeticInfo> {
    return this.owned
  }

  /** Keeps bubbles that the list doesn't contain. */
  setBubbleInfo({ bubble_list, wear_id }: Messages["chat_bubble.chat_bubble_info_s2c"]): void {
    this.take(bubble_list, false)
    this.setCurBubbleId(wear_id)
  }

  updateBubbleInfo({ update_list }: Messages["chat_bubble.update_chat_bubble_s2c"]): void {
    this.take(update_list, false)
    // `take` emits nothing itself. `setBubbleInfo` needs no such line, because setting the worn id
    // emits the event.
    normalEvent.emit(TitleEventDefine.Bubble_INFO_UPDATE)
  }

  setCurBubbleId(id: number): void {
    // A received 0 becomes the default bubble, so the worn id doesn't become "none" here.
    this.worn = id || DEFAULT_COSMETIC
  }

  /**
   * The default bubble counts as owned even when the server's list lacks it.
   */
  checkHasBubble = (id: number) => id === DEFAULT_COSMETIC || this.owned.has(id)
  getBubbleTime = (id: number) => this.timeOf(id)
  checkBubbleCanShow = (id: number) => this.canShow(id)
  /** Returns the number of new bubbles. */
  CanUnLockBubble = () => this.countNew()
}
