/*
 * Runs the screen of a race between players, on top of what `RaceView` does for all races. Opening
 * it sends a request for the activity, hides tabs without content, and hands the race to
 * `RaceTasks` and `Packs` before the first tab is chosen. Later, events about tasks, the activity
 * and payments refresh just the tasks or packs they concern.
 */
import type { RankRow } from "../../../../build/generated/messages"
import type { Node } from "../../../engine/Node"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { Packs } from "../../trade/payment/public/Packs"
import { openingDay } from "../common/dates"
import { boughtLast, packsOf, soldOutMark, timesLeft } from "../common/packs"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { RaceTasks } from "./RaceTasks"
import { RaceView } from "./RaceView"

/**
 * Indexes into `pages` and the tabs of the prefab. Tab 1, the ranking, is missing because no code
 * here refers to it.
 */
enum Tab {
  Prizes = 0,
  Tasks = 2,
  Packs = 3,
}

/** A race between players, with tabs for rewards, the ranking, tasks and packs. */
export class RankingRushMainView extends RaceView {
  /**
   * The nodes of each tab. Only the tasks have `title`, so `turnTo` in `RaceView` keeps the
   * countdown at its own height there and moves it to 456 on the other tabs.
   */
  protected override readonly pages = [
    ["land", "mainRank", "prizes", "meRank"],
    ["land", "mainRank", "rankList", "meRank"],
    ["title", "tasks"],
    ["land", "mainRank", "packs"],
  ]
  #tasks!: RaceTasks
  #packs!: Packs

  override onInit(): void {
    super.onInit()
    this.#tasks = new RaceTasks(this, this.need("content/tasks"))
    const rules = { note: timesLeft, soldOut: soldOutMark, opensOn: () => openingDay(this.type) }
    this.#packs = new Packs(this, rules, "content/packs/scroll")
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#showTasks)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      // The event also arrives for other activities, which don't affect this screen.
      if (type !== this.type) return
      this.#showTasks()
      this.#showPacks()
    })
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#showPacks)
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, this.#showPacks)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    ISN("ActivityControl").send_24_14(this.type)
    // Without a round config or with an empty task list, the tab is hidden and the screen starts
    // on the rewards.
    const hasTasks = !!this.race.roundCfg?.task_list.length
    this.tabs.node(Tab.Tasks).active = hasTasks
    this.tabs.node(Tab.Packs).active = packsOf(this.type).length > 0
    this.#packs.open()
    // Has to come before `#showTasks`: it sets the stages and forgets the last page, so that
    // `show` then turns to the first unfinished stage of this race.
    this.#tasks.open(this.race)
    this.#showTasks()
    this.#showPacks()
    this.turnTo(hasTasks ? Tab.Tasks : Tab.Prizes)
  }

  override showExtras(node: Node, { figure }: RankRow): void {
    this.showTitle(node, figure?.current_title)
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    super.showPodiumExtras(place, row)
    this.showPodiumTitle(place, row?.figure?.current_title)
  }

  #showTasks(): void {
    this.#tasks.show()
    this.tabs.dot(Tab.Tasks, ISN("ActivityDataCache").GetTaskRedNum(this.type) > 0)
  }

  #showPacks(): void {
    this.#packs.show([{ packs: boughtLast(packsOf(this.type)) }])
  }
}
