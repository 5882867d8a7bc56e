import { isOpen } from "../common/gate"
import { isRoundNew, markRound } from "../common/marks"

declare global {
  interface Singletons {
    RankingRushDataCache: RankingRushDataCache
  }
}

const seenKey = (type: number) => `RankingRushRed_${type}_`

/** Which races the player has looked at. */
export class RankingRushDataCache {
  /** 1 until the player has opened this round of a race. */
  getRed(type: number): number {
    return isOpen(type) && isRoundNew(seenKey(type), type) ? 1 : 0
  }

  setRed(type: number): void {
    markRound(seenKey(type), type)
  }
}
