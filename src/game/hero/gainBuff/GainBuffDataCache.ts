import type { GainBuff, KV } from "../../../../build/generated/messages"
import { GainBuffEventDefine } from "./GainBuffDefine"

declare global {
  interface Singletons {
    GainBuffDataCache: GainBuffDataCache
  }
}

/** The player's bonuses by type, as the server told them last. One that ran out stays: its screen hides it. */
export class GainBuffDataCache {
  readonly gain_buff_info = new Map<number, readonly KV[]>()

  update(buffs: readonly GainBuff[]): void {
    for (const { k, list } of buffs) this.gain_buff_info.set(k, list)
    normalEvent.emit(GainBuffEventDefine.GAINBUFF_INFO_UPDATE)
  }
}
