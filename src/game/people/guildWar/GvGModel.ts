import type { GvGRoadRecord, GvGStepTime } from "../../../../build/generated/messages"
import { FixMath } from "../../../base/FixMath"
import { TimeUtil } from "../../../core/util/TimeUtil"

declare global {
  interface Singletons {
    GvGModel: GvGModel
  }
}

/** Functions with which views read the state of the guild war. */
export class GvGModel {
  readonly #data = ISN("GvGDataCache")

  getRoadInfo(road: number): GvGRoadRecord | undefined {
    return this.#data.roadIdToInfo.get(road)
  }

  getTimeInfoByStep(serverStep: number): GvGStepTime | undefined {
    return this.#data.timeList.find(({ step }) => step === serverStep)
  }

  getCurTimeInfo(): GvGStepTime | undefined {
    return this.getTimeInfoByStep(this.#data.factStep)
  }

  getCurEndTime(): number | undefined {
    return this.getCurTimeInfo()?.end_time
  }

  /** Returns the seconds until the current step ends, and the elapsed share of it, from 0 to 1. */
  getClock(): { left: number; share: number } {
    const { start_time = 0, end_time = 0 } = this.getCurTimeInfo() ?? {}
    const now = TimeUtil.serverTime
    const share = end_time > start_time ? (now - start_time) / (end_time - start_time) : 1
    return { left: Math.max(0, end_time - now), share: FixMath.clamp01(share) }
  }
}
