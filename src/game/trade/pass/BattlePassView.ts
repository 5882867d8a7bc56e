/*
 * Shows one pass with its ladder of rewards, the box after the last level and the tasks. The data
 * cache holds the state, and the view redraws from it on opening and after each event of passes or
 * payments. Claims go out as requests and change nothing here by themselves. A timer renews the
 * remaining times each second and closes the view once the cache no longer has the pass.
 */
import { PassTrack, RungState } from "../../../config/contract/tracks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { TabRow } from "../../../ui/widgets/TabRow"
import { Ladder } from "../../shared/ladder/Ladder"
import { lineOf, shareOf } from "../../shared/ladder/lineOf"
import { showHeads } from "../../shared/ladder/showHeads"
import { PayEventDefine } from "../payment/PayDefine"
import { BattlePassDefine, type PassInfo, passLevels, passLook, passRow, trackName } from "./BattlePassDefine"
import { PassTaskRow } from "./PassTaskRow"
import { PassBox } from "./public/PassBox"

enum Tab {
  Rewards,
  Tasks,
}
/** The order of the states: claimable tasks first, claimed ones last. */
const taskOrder = [1, 0, 2]

/** Shows a pass: its levels with their rewards, and the tasks that give experience. */
export class BattlePassView extends BaseView {
  declare openArgs: [pass: number]
  override fullScreen = true
  override poolTime = 3000
  ladder!: Ladder
  #tasks!: UIList<PassTaskRow>
  #box!: PassBox
  /** The last row of the levels. */
  #boxRow!: Node
  #tabs!: TabRow

  override onInit(): void {
    // The box and the ladder both need this node. It is kept because later lookups in the box
    // start from it and not from the page.
    this.#boxRow = this.need("pages/rewards/boxRow")
    this.#box = new PassBox(this, need(this.#boxRow, "box"))
    this.ladder = new Ladder(
      this,
      {
        // The request is the same whichever reward was tapped, as the callback takes no level or
        // track.
        claim: () => ISN("BattlePassControl").send_40_5(this.pass, 0, PassTrack.Several),
        // Track 1 is the first paid track and 2 the second, which `BuyBPView` takes as a boolean.
        buy: track => uiMgr.openView("BuyBPView", this.pass, track === 2),
      },
      "pages/rewards/scroll",
      this.#boxRow,
    )
    this.#tasks = this.addList("pages/tasks/scrollTasks", PassTaskRow)
    this.#tabs = new TabRow(this, "tabs/tab", [Tab.Rewards, Tab.Tasks], tab => this.#showTab(tab))
  }

  override registerUpdateHandler(): void {
    // Covers each event in `BattlePassDefine`, so one added there redraws this view as well. One
    // change can emit several events, so `#show` must bear being called repeatedly.
    for (const event of Object.values(BattlePassDefine)) this.addEvent(event, this.#show)
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, this.#show)
    this.every(1, () => this.#everySecond())
    // The names of both dots must match those in `#showDots`, which sets their values.
    this.addRedPoint("BattlePassView/Reward", this.need("tabs/tab0/normal"), { x: 104, y: 20 })
    this.addRedPoint("BattlePassView/Task", this.need("tabs/tab1/normal"), { x: 104, y: 20 })
  }

  override onAfterOpen(): void {
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(passRow(this.pass)?.language_id ?? 0)
    this.loadIcon(this.need("progress/imgBg", Sprite), "icon_zl", passLook(this.pass)?.bg1 ?? "")
    this.#showTab(Tab.Rewards)
    this.#show()
    const cache = ISN("BattlePassDataCache")
    const ready = cache.checkRewardRP(this.pass)
    // A claimable level comes first. If there is none, the result is negative and the cache's
    // other position is used, and 0 is the lowest row. The lists must be filled by `#show` before
    // they can scroll to a row.
    this.ladder.list.scrollTo(Math.max(ready < 0 ? cache.checkRewardRoll(this.pass) : ready, 0))
    this.#tasks.scrollTo(Math.max(cache.checkTaskRP(this.pass), 0))
  }

  /**
   * Read from the arguments at each use, so the callbacks made in `onInit` hold no pass number of
   * their own.
   */
  get pass(): number {
    return this.openArgs[0]
  }

  /**
   * Also used by the task rows and the box, which name the first paid track when it is missing.
   */
  trackName(track: number): string {
    return trackName(this.pass, track)
  }

  #showTab(tab: Tab): void {
    this.#tabs.choose(tab)
    this.need("pages/rewards").active = tab === Tab.Rewards
    this.need("pages/tasks").active = tab === Tab.Tasks
  }

  #show(): void {
    const info = ISN("BattlePassDataCache").getPassInfo(this.pass)
    // A pass that has ended leaves the old contents in place until `#everySecond` closes the view.
    if (!info) return
    const { lev, max_lev, exp, need_exp, if_buy, if_buy_2 } = info
    const isLast = lev >= max_lev
    this.need("progress/level/txtLevel", Label).text = String(lev)
    // At the last level there is no next one to measure against, so the bar is full and the text
    // says "max". Before it, 40 of 100 experience shows as "40/100".
    this.need("progress/ProgressBar", ProgressBar).progress = isLast ? 1 : shareOf(exp, need_exp)
    this.need("progress/ProgressBar/txtExp", Label).text = isLast ? "max" : `${exp}/${need_exp}`
    this.#showTime()
    this.#showHeads(!!if_buy, !!if_buy_2)
    this.#showLadder(info)
    this.#box.show(info)
    // The box sets its own grey look. Here its button is blocked until the last level, so its
    // hints appear only from then on.
    need(this.#boxRow, "box/btnOpen", Button).interactable = isLast
    // Sorts the received list in place. States 1, 0 and 2 get the ranks 0, 1 and 2, and tasks of
    // equal state keep their order. A state missing from `taskOrder` would get rank -1 and come
    // first.
    info.task_list.sort((a, b) => taskOrder.indexOf(a.state) - taskOrder.indexOf(b.state))
    this.#tasks.datas = info.task_list
    this.#showDots()
  }

  /** Closes the view when the pass has ended, else updates the times. */
  #everySecond(): void {
    if (!ISN("BattlePassDataCache").getPassInfo(this.pass)) {
      this.close()
      return
    }
    this.#showTime()
    // Rewrites only the time of each row, without rendering the list again.
    for (const row of this.#tasks.items) row.showTime()
  }

  #showTime(): void {
    const { end_time = 0 } = ISN("BattlePassDataCache").getPassInfo(this.pass) ?? {}
    const left = end_time - TimeUtil.serverTime
    this.need("progress/time/txtTime", Label).text = TimeUtil.formatENTimeStringForSecond(left)
  }

  /**
   * Takes whether the first and the second paid track are bought, in this order.
   */
  #showHeads(...areBought: readonly boolean[]): void {
    const { bundle_id = 0, bundle_id2 = 0 } = passRow(this.pass) ?? {}
    // A pass without a second bundle gets one paid head. Index 0 here is track 1, hence the `i +
    // 1`. A bought track has only its name, without a price or a way to buy it.
    const paid = (bundle_id2 ? [bundle_id, bundle_id2] : [bundle_id]).map((bundle, i) => {
      const name = this.trackName(i + 1)
      if (areBought[i]) return { name }
      const { cost_level = 0 } = configPay_mall.getDataByKey(bundle) ?? {}
      const price = ISN("PayDataCache").GetPriceString(cost_level)
      return { name, price, buy: () => uiMgr.openView("BuyBPView", this.pass, i === 1) }
    })
    showHeads(this, "pages/rewards/heads", [{ name: this.trackName(0) }, ...paid])
  }

  #showLadder(info: PassInfo): void {
    const { id, lev, exp, need_exp, free_reward, high_reward, high_reward_2, if_buy, if_buy_2 } = info
    const done = shareOf(exp, need_exp)
    const hasSecond = !!passRow(id)?.bundle_id2
    // Cut to the last level that the server gives, which can be lower than that of the table.
    const levels = passLevels(id).slice(0, info.max_lev)
    this.ladder.show(
      levels.map(({ level, reward, high_reward: first, middle_reward: second }) => {
        // The lists of states start at level 1, so level 5 reads index 4. A level without an entry
        // counts as still ahead.
        const stateOf = (track: PassInfo["free_reward"]) => track[level - 1]?.status ?? RungState.Ahead
        return {
          mark: level,
          isAhead: level > lev,
          line: lineOf(level, lev, done),
          tracks: [
            { goods: reward.slice(0, 1), state: stateOf(free_reward) },
            { goods: first.slice(0, 2), state: stateOf(high_reward), isLocked: !if_buy },
            ...(hasSecond ? [{ goods: second.slice(0, 2), state: stateOf(high_reward_2), isLocked: !if_buy_2 }] : []),
          ],
        }
      }),
    )
  }

  #showDots(): void {
    const cache = ISN("BattlePassDataCache")
    // The ladder adds 1 however many levels are ready, and the cache's value for the additional
    // reward is added to it.
    const rewards = Number(cache.checkRewardRP(this.pass) >= 0) + cache.checkAddRewardRP(this.pass)
    ISN("RedPointMgr").changeValue("BattlePassView/Reward", rewards)
    ISN("RedPointMgr").changeValue("BattlePassView/Task", cache.checkTaskRP(this.pass) >= 0 ? 1 : 0)
  }
}
