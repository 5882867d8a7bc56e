import { endsIn } from "../common/clock"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { ActivityType } from "../framework/ActivityDefine"
import { MINING_PASS } from "./ActivityMiningDefine"

const ROUNDS = 5

/** The round that was won to reach a level of the pass: "2-3". */
function roundOf(level: number): string {
  const won = level - 2
  return `${Math.floor(won / ROUNDS) + 1}-${(won % ROUNDS) + 1}`
}

/** What the rounds of the mine bring. */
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

  /** The pass may outlast the mine. */
  override timeLeft(): string {
    const end = ISN("BattlePassDataCache").getPassInfo(this.pass)?.end_time
    return end ? endsIn(end) : super.timeLeft()
  }
}
