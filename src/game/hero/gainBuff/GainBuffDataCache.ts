import type { GainBuff, KV } from "../../../../build/generated/messages"
import { GainBuffEventDefine } from "./GainBuffDefine"

declare global {
  interface Singletons {
    GainBuffDataCache: GainBuffDataCache
  }
}

/** The received bonuses of the player, by type. Expired bonuses stay in the map, and the screens hide them. */
export class GainBuffDataCache {
  readonly gain_buff_info = new Map<number, readonly KV[]>()

  update(buffs: readonly GainBuff[]): void {
    for (const { k, list } of buffs) this.gain_buff_info.set(k, list)
    normalEvent.emit(GainBuffEventDefine.GAINBUFF_INFO_UPDATE)
  }
}
