/*
 * Lists the milestones through the shared `Steps` helper. `#show` picks the rows to list, and
 * `stepOf` turns each into a step by comparing its id with `battle_pass_id`, the next milestone to
 * claim. Claims and taps come back through the callbacks given to `Steps`, and the event's and the
 * payment's updates draw the list again.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { ADS_TYPE } from "../../../config/contract/ads"
import { MilestoneKind } from "../../../config/contract/eventGames"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { BaseView } from "../../../ui/view/BaseView"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { type Step, Steps } from "../common/steps/Steps"
import { ActivityStrategyEvent } from "./StrategyDefine"

/** The last four milestones stay visible after they were claimed. */
const LAST_SHOWN = 4

/** The event's milestones, which are claimed in order. */
export class ActivityStrategyMilestoneView extends BaseView {
  #steps!: Steps

  override onInit(): void {
    const cache = ISN("ActivityStrategyDataCache")
    this.#steps = new Steps(this, {
      claim: id => ISN("ActivityStrategyControl").send_act_strategy_battle_pass_claim_c2s(id),
      ad: ADS_TYPE.AD_STRATEGY_ACTIVITY,
      onTap: ({ hasRed }) => {
        // A tap matters only on a step with a red dot. The cache is told first, since the redraw
        // asks it again whether the dot is due.
        if (!hasRed) return
        cache.SetMillionStoneShowRedData()
        this.#show()
      },
    })
  }

  override registerUpdateHandler(): void {
    for (const event of [ActivityStrategyEvent.OnStrategyInfoUpdate, ActivityStrategyEvent.OnStrategyBattlePassUpdate])
      this.addEvent(event, this.#show)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_UPDATE, this.#show)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, this.#show)
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(ActivityType.Strategy), WINDOW_CLOCK)
    this.#show()
    // The page is already drawn from the cache; the handlers draw it again when newer data comes
    // in.
    ISN("PayControl").send_19_8()
    ISN("ActivityStrategyControl").send_act_strategy_dungeon_info_c2s()
  }

  override onBeforeClose(): void {
    ISN("ActivityStrategyDataCache").SetMillionStoneShowRedData()
  }

  #show(): void {
    const all = configStrategy_activity_milestone.rows
    const { battle_pass_id: next } = ISN("ActivityStrategyDataCache")
    // Hides claimed milestones except the last four. With 20 rows and milestone 5 next, ids 5 to
    // 20 are listed; with 19 next, ids 17 to 20. This counts on ids running from 1 to the number
    // of rows.
    this.#steps.show(all.filter(({ id }) => id >= next || id > all.length - LAST_SHOWN).map(stepOf))
  }
}

/**
 * With milestone 5 next, 4 is taken, 6 is later even if its condition is met, and 5 is current
 * only once it is unlocked. The target text is left empty as soon as the condition is met.
 */
function stepOf({ id, condition, get_way, reward }: Row<"Strategy_activity_milestone">): Step {
  const cache = ISN("ActivityStrategyDataCache")
  const isReady = cache.GetMillionStoneUnLock(id)
  const next = cache.battle_pass_id
  return {
    id,
    get_way,
    reward,
    target: isReady ? "" : targetOf(condition),
    isTaken: id < next,
    isLater: id > next,
    isCurrent: isReady && id === next,
    isReady,
    hasRed: !!cache.GetMillionStoneRed(id),
  }
}

/**
 * The meaning of the second number depends on the kind: an amount for laurels, otherwise the key
 * of a chapter. An unknown chapter gives an empty name.
 */
function targetOf([kind, needed]: readonly [number, number]): string {
  if (kind === MilestoneKind.Laurels) return textWith(Texts.NeedsLaurelSprigs, needed)
  return textWith(Texts.Win, configStrategy_activity_chapter.getDataByKey(needed)?.name ?? "")
}
