/*
 * Adapts `Cosmetics` to avatar frames. An info message replaces the whole list, and the getters
 * and checks read what the base class stores.
 */
import type { CosmeticInfo, Messages } from "../../../../build/generated/messages"
import { Cosmetics } from "./Cosmetics"
import { TitleEventDefine } from "./TitleEventDefine"

declare global {
  interface Singletons {
    FrameDataCache: FrameDataCache
  }
}

/** Stores avatar frames. */
export class FrameDataCache extends Cosmetics {
  constructor() {
    const { Frame_INFO_UPDATE } = TitleEventDefine
    // Frame 1 is worn until the server's first message. A worn frame that expires leaves 0, which
    // means none.
    super({ first: 1, expired: 0, event: Frame_INFO_UPDATE, rowOf: id => configAvatar_frame.getDataByKey(id) })
  }

  get curFrameId(): number {
    return this.worn
  }

  get hasTitleList(): ReadonlyMap<number, CosmeticInfo> {
    return this.owned
  }

  setFrameInfo({ head_frame_list, current_head_frame }: Messages["head_frame.head_frame_info_s2c"]): void {
    // The list goes first: setting the worn id emits the event, and its listeners should find the
    // new frames.
    this.take(head_frame_list, true)
    this.worn = current_head_frame
  }

  setCurFrameId(id: number): void {
    this.worn = id
  }

  checkHas = (id: number) => this.owned.get(id)
  getFrameTime = (id: number) => this.timeOf(id)
  checkFrameCanShow = (id: number) => this.canShow(id)
  /** Returns the number of new frames. */
  CanUnLockFrame = () => this.countNew()
}
