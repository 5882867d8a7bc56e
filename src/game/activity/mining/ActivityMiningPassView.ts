import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { ROUNDS_PER_LEVEL } from "../../../config/contract/eventGames"
import { MINING_PASS } from "../../../config/contract/tracks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { type EventPass, EventPassView } from "../common/EventPassView"

/** Names the round that has to be cleared to reach a level of the pass: "2-3" is round 3 of level 2. */
function roundOf(level: number): string {
  const round = level - 2
  return `${Math.floor(round / ROUNDS_PER_LEVEL) + 1}-${(round % ROUNDS_PER_LEVEL) + 1}`
}

/** The mining event's pass. Each round that is cleared for the first time reaches one of its levels. */
export class ActivityMiningPassView extends EventPassView {
  override readonly rules: EventPass = {
    type: ActivityType.Mining,
    roundOf,
    guide: () => uiMgr.openView("ActivityMiningGuideView"),
  }
  declare openArgs: [pass?: number]

  override get pass(): number {
    return this.openArgs[0] ?? MINING_PASS
  }

  /** The pass can end later than the event. */
  override timeLeft(): string {
    const end = ISN("BattlePassDataCache").getPassInfo(this.pass)?.end_time
    return end
      ? `${GetLanguage(Texts.ItEndsIn)} ${TimeUtil.getTimeLeft(end - TimeUtil.serverTime) ?? ""}`
      : super.timeLeft()
  }

  /** Also requests the levels of the event, as the red dot of the pass is counted with them. */
  override claim(level: number, track: number): void {
    super.claim(level, track)
    ISN("ActivityMiningControl").send_24_126()
  }
}
