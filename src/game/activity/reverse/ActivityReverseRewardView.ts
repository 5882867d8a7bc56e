/*
 * Shows a row of day tabs and, under them, the star rewards of the chosen day. `onAfterOpen`
 * builds the tabs from the reward rows and calls `choose`, which stores the day, updates its red
 * mark and redraws through `#show`. Tabs read `day` and the cache while they render, so `#show`
 * refreshes them together with the steps. Update events also lead to `#show`, which keeps the
 * chosen day.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured, NEUTRAL } from "../../shared/colours"
import { highlight } from "../../shared/highlight"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { type Step, Steps } from "../common/steps/Steps"
import { isFree } from "../common/steps/ways"
import { ActivityReverseEvent } from "./ReverseDefine"

class DayTab extends ListItem<number, ActivityReverseRewardView> {
  override onRender(day: number): void {
    const cache = ISN("ActivityReverseDataCache")
    const isChosen = day === this.view.day
    this.need("normal").active = !isChosen
    // Days that haven't opened yet stay in the row but are grey, and `choose` ignores taps on
    // them.
    this.need("normal", Sprite).grey = day > cache.getOpenDay()
    this.need("selected").active = isChosen
    for (const look of ["normal", "selected"]) this.need(`${look}/txtName`, Label).text = textWith(Texts.Day, day)
    this.need("red").active = !!cache.getRewardRed(day)
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** The rewards for each day's stars, which are claimed in order. */
export class ActivityReverseRewardView extends BaseView {
  #tabs!: UIList<DayTab>
  #steps!: Steps
  /** The chosen day. 0 for none. */
  day = 0

  override onInit(): void {
    this.#tabs = this.addList("days", DayTab)
    this.#steps = new Steps(this, { claim: id => ISN("ActivityReverseControl").send_24_114(id) })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, this.#show)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_UPDATE, this.#show)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, this.#show)
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    const days = [...new Set(rows().map(({ day }) => day))].sort((a, b) => a - b)
    this.#tabs.datas = days
    // Caps the open day at the last day with rewards: with days 1 to 7 and open day 9, day 7 is
    // chosen. With no rows and open day 1 this gives 0, which equals `day`, so `choose` returns at
    // once.
    this.choose(Math.min(ISN("ActivityReverseDataCache").getOpenDay(), days.at(-1) ?? 0))
    this.#tabs.scrollTo(days.indexOf(this.day), 0)
  }

  override onBeforeClose(): void {
    // If the same instance opens again on the same day, `choose` would return early without this
    // reset, and the steps wouldn't be drawn.
    this.day = 0
  }

  choose(day: number): void {
    const cache = ISN("ActivityReverseDataCache")
    if (day === this.day || day > cache.getOpenDay()) return
    this.day = day
    cache.setRewardRed(day)
    this.#show()
    this.#steps.toStart()
  }

  #show(): void {
    const ofDay = rows().filter(({ day }) => day === this.day)
    this.#tabs.updateAll()
    // `filter` has made a new array, so sorting it in place leaves the order of the config rows
    // alone.
    this.#steps.show(ofDay.sort((a, b) => a.star_num - b.star_num).map(stepOf))
  }
}

function rows() {
  return configReversion_war_reward.rows
}

function stepOf({ id, day, star_num, get_way, reward, desc, desc_parm }: ReturnType<typeof rows>[number]): Step {
  const cache = ISN("ActivityReverseDataCache")
  const isReached = cache.starsOf(day) >= star_num
  const isTaken = cache.isClaimed(id)
  const current = cache.getRewardSche(day)
  // Keeps the claims in order. If the day's current step is 3 stars, the reward for 4 stars is
  // later and not ready, even when 5 stars have been won.
  const isLater = current < star_num
  const text = format(desc, ...desc_parm.map(value => highlight(String(value))))
  const target = isReached ? "" : `<b>${coloured(text, NEUTRAL)}</b>`
  const isReady = isReached && !isLater
  const hasRed = isFree(get_way) && isReady && !isTaken
  return { id, get_way, reward, target, isTaken, isLater, isCurrent: current === star_num, isReady, hasRed }
}
