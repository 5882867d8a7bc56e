/*
 * Switches between the trial's pages and keeps the tabs' red dots up to date. Four tabs share
 * three sub-views, because tasks and packs are two pages of the same one. Taps pass through
 * `#onTab`, which guards the slingshot, and then `setIndex`, which chooses the tab and activates
 * its page. The dots are worked out afresh from the caches on opening and on each of the listened
 * events.
 */
import { ActivityType } from "../../../config/contract/activities"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { isOpen } from "../common/gate"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { hasFreePack } from "../framework/freePacks"
import type { ActivitySevenTaskView } from "./ActivitySevenTaskView"
import { Page } from "./DaysView"
import { slingshot } from "./games"
import { ActivitySevenEventDefine, trialWeek } from "./SevenDefine"

enum Tab {
  /**
   * The values are the numbers in the tabs' node names. They start at 1, which leaves 0 free to
   * mean that no tab is chosen.
   */
  Boss = 1,
  Game = 2,
  Tasks = 3,
  Packs = 4,
}
const tabs = [Tab.Boss, Tab.Game, Tab.Tasks, Tab.Packs]

/** The hub of the seven-day trial, with tabs for the boss, the slingshot, the tasks and the packs. */
export class ActivitySevenView2 extends BaseView {
  #boss!: BaseView
  #game!: BaseView
  #days!: ActivitySevenTaskView
  #tabs!: TabRow

  override onInit(): void {
    this.#boss = this.addSubView("ActivitySevenBossView", this.need("container/ActivitySevenBossView"))!
    this.#game = this.addSubView("ActivitySevenGameMainView", this.need("container/ActivitySevenGameMainView"))!
    this.#days = this.addSubView<ActivitySevenTaskView>(
      "ActivitySevenTaskView",
      this.need("container/ActivitySevenTaskView"),
    )!
    this.#tabs = new TabRow(this, "tabs/tab", tabs, tab => this.#onTab(tab))
  }

  override registerUpdateHandler(): void {
    for (const event of [
      ActivityEventDefine.OnActivityInfoTaskUpdate,
      ActivityEventDefine.OnActivityInfoUpdate,
      ActivitySevenEventDefine.OnActivitySevenInfoUpdate,
      PayEventDefine.PAY_INFO_UPDATE,
      BagEventDefine.GOODS_INFO_UPDATE,
    ])
      this.addEvent(event, this.#showReds)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => {
      // The slingshot can close while its page is showing, so the player is moved to the tasks.
      if (this.#tabs.current === Tab.Game && !isOpen(ActivityType.SevenGame)) this.setIndex(Tab.Tasks)
    })
  }

  override onAfterOpen(): void {
    this.playMusic("seven_trial")
    slingshot.request()
    this.#showReds()
    // Clears the choice left from an earlier opening. Otherwise `setIndex` would return early if
    // the boss was the last tab, and its page would stay inactive.
    this.#tabs.choose(0)
    this.setIndex(Tab.Boss)
  }

  override onBeforeClose(): void {
    // Switches the pages off with the window, so that the next opening activates them anew.
    for (const page of [this.#boss, this.#game, this.#days]) page.setActive(false)
  }

  setIndex(tab: Tab): void {
    if (tab === this.#tabs.current) return
    this.#tabs.choose(tab)
    this.#boss.setActive(tab === Tab.Boss)
    this.#game.setActive(tab === Tab.Game)
    const page = tab === Tab.Packs ? Page.Packs : Page.Tasks
    const hasDays = tab === Tab.Tasks || tab === Tab.Packs
    // Between tasks and packs the sub-view stays active and just changes its page. When it has to
    // be activated first, the page goes along as the argument that `ActivitySevenTaskView` reads
    // in `onAfterOpen`.
    if (this.#days.isActive && hasDays) this.#days.showPage(page)
    else this.#days.setActive(hasDays, [page])
  }

  /** Ignores taps on the slingshot's tab while the game is closed. It has its own opening times. */
  #onTab(tab: Tab): void {
    if (tab !== Tab.Game || isOpen(ActivityType.SevenGame)) this.setIndex(tab)
  }

  #showReds(): void {
    const cache = ISN("ActivitySevenDataCache")
    const hasTask = (type: ActivityType) => ISN("ActivityDataCache").GetTaskRedNum(type) > 0
    const { days } = trialWeek
    // The record type demands an entry for each tab, so a new tab without a dot rule doesn't
    // compile.
    const reds: Readonly<Record<Tab, boolean>> = {
      [Tab.Boss]: cache.getBossRed() > 0,
      [Tab.Game]: hasTask(ActivityType.SevenGame),
      [Tab.Tasks]: days.some(hasTask) || cache.canGetLastReward(trialWeek),
      [Tab.Packs]: days.some(hasFreePack),
    }
    for (const tab of tabs) this.#tabs.dot(tab, reds[tab])
  }
}
