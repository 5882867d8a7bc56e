/*
 * Turns the rules of one game into a view: the factory binds a `ChapterGame` to the shared base
 * class, which does all the drawing. Opening asks the server for the chapters, picks one and
 * draws; later replies and activity updates redraw everything from the caches. The list items hold
 * no state of their own, but read the chosen chapter and the tasks back from the view. Claiming a
 * reward only sends a message, and the new state shows when an update arrives.
 */
import type { Event } from "../../../../base/event"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import {
  ActivityEventDefine,
  ActivityState,
  type ActivityTaskInfo,
  ActivityTaskState,
  type ActivityType,
} from "../../framework/ActivityDefine"
import { runClock, timeOf } from "../clock"
import { eventDay } from "../eventDay"
import { defaultChapter } from "./defaultChapter"

/**
 * Text ids for `tip`. The first text takes the day as its argument.
 */
const [OPENS_ON_DAY, NOT_YET] = [201212, 201214]
/**
 * Each index is both the number in a node's name, such as `task0`, and a position in the chapter's
 * task list. Tasks beyond the third have no row.
 */
const TASKS = [0, 1, 2]

interface Chapter {
  readonly id: number
  /** The day of the event from which the server may open it. */
  readonly open_day: number
}

/** A game of an event that is played chapter by chapter. */
export interface ChapterGame {
  type: ActivityType
  chapters(): readonly Chapter[]
  /** Those that the server has opened. */
  unlocked(): readonly number[]
  /** Asks the server for them; it answers with this event. */
  ask(): void
  /**
   * Has to be emitted after `unlocked()` has changed, because the view reads it again on this
   * event.
   */
  told: Event
  play(chapter: number): void
}

/** The chapters of an event's game, with the three tasks of the chosen one. Its prefab is a `ChapterPage`. */
export function chapterBoard(game: ChapterGame) {
  return class extends ChapterBoardView {
    /**
     * The right-hand `game` is the factory's parameter. The field is set after the base
     * constructors have run, so field initialisers of `ChapterBoardView` can't use it.
     */
    readonly game = game
  }
}

abstract class ChapterBoardView extends BaseView {
  abstract readonly game: ChapterGame
  /**
   * A chapter's id, not its position in the list. It is replaced on every opening that finds the
   * activity open.
   */
  #chosen = 1
  #list!: UIList<ChapterItem>
  #rewards: ItemGrid[] = []

  override onInit(): void {
    this.closesOn("btnClose")
    this.#list = this.addUIList(this.need("scroll", ScrollView), ChapterItem)
    this.#rewards = TASKS.map(i => new ItemGrid(this, this.need(`task${i}/itemGrid`)))
    for (const i of TASKS) this.onClick(`task${i}/btnGet`, () => this.#claim(i))
    // The chapter is read at the time of the click. It is checked again because the default is
    // chapter 1 even when nothing is unlocked yet.
    this.onClick("btnStart", () => this.#whenOpen(this.#chosen, () => this.game.play(this.#chosen)))
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(this.game.type))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
      // Updates of other activities only cause a redraw; this one closes the view as soon as it is
      // no longer open.
      if (type === this.game.type && state !== ActivityState.Open) this.close()
      else this.#show()
    })
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, () => this.#show())
    this.addEvent(this.game.told, () => this.#show())
  }

  override onAfterOpen(): void {
    this.game.ask()
    // An activity that isn't in the cache counts as closed too.
    if (this.#activity?.state !== ActivityState.Open) {
      this.close()
      return
    }
    runClock(this, () => timeOf(this.game.type))
    // With chapters 1 to 3 unlocked and a claimable task in 2, this chooses 2; if all their tasks
    // are claimed, it chooses 3.
    this.#chosen = defaultChapter(this.game.unlocked(), chapter => this.tasksOf(chapter).map(({ state }) => state))
    this.#show()
    // The list scrolls by position, so the id is looked up first. `#show` has to come before,
    // because it gives the list its data.
    this.#list.scrollTo(this.game.chapters().findIndex(({ id }) => id === this.#chosen))
  }

  get chosen(): number {
    return this.#chosen
  }

  /**
   * A closed chapter leaves the selection as it was and only shows a tip.
   */
  choose(chapter: number): void {
    this.#whenOpen(chapter, () => {
      this.#chosen = chapter
      this.#show()
    })
  }

  /** The tasks of a chapter; those that the server hasn't told of yet are undone. */
  tasksOf(chapter: number): Pick<ActivityTaskInfo, "task_id" | "cfg" | "count" | "state">[] {
    // Without a configured group the chapter has no tasks, and all three rows are hidden.
    const group = configActivity_task_group.getDataByKey(this.#groupOf(chapter))
    return (group?.task_list ?? []).map(task_id => {
      const cfg = configActivity_task.getDataByKey(task_id)
      return this.#activity?.task_list.get(task_id) ?? { task_id, cfg, count: 0, state: ActivityTaskState.Normal }
    })
  }

  get #activity() {
    return ISN("ActivityDataCache").GetActivityInfo(this.game.type)
  }

  #groupOf(chapter: number): number {
    // Chapters count from 1 and the array from 0, so chapter 3 takes entry 2. The result is 0
    // while the round is unknown.
    return this.#activity?.roundCfg?.task_list[chapter - 1] ?? 0
  }

  /** A closed chapter says what it waits for. */
  #whenOpen(chapter: number, act: () => void): void {
    const { open_day = 0 } = this.game.chapters().find(({ id }) => id === chapter) ?? {}
    // Only the server's list decides whether a chapter is open; the day merely selects the tip.
    // With `open_day` 4, day 2 names the day, while day 5 without an unlock says "not yet".
    if (this.game.unlocked().includes(chapter)) act()
    else if (eventDay(this.game.type) < open_day) tip(OPENS_ON_DAY, open_day)
    else tip(NOT_YET)
  }

  #claim(index: number): void {
    const task = this.tasksOf(this.#chosen)[index]
    // Also stops here if the chapter has no task at this index.
    if (task?.state !== ActivityTaskState.CanGet) return
    ISN("ActivityControl").send_24_15(this.game.type, task.task_id, this.#groupOf(this.#chosen))
  }

  #show(): void {
    // The list gets its own copy, so it never shares the game's array.
    this.#list.datas = [...this.game.chapters()]
    const tasks = this.tasksOf(this.#chosen)
    for (const i of TASKS) this.#showTask(this.need(`task${i}`), i, tasks[i])
  }

  #showTask(node: Node, index: number, task: ReturnType<typeof this.tasksOf>[number] | undefined): void {
    node.active = !!task
    if (!task) return
    const { cfg, count, state } = task
    // The target is the last number of the condition, or 1 if that is missing or 0, so the
    // division below is always valid. A condition of [5, 20] with a count of 8 gives a progress of
    // 0.4 and the text "8/20".
    const target = (cfg && "condition" in cfg && cfg.condition.at(-1)) || 1
    need(node, "txtDesc", Label).text = (cfg && "desc" in cfg && cfg.desc) || ""
    // Any non-zero state counts as done, whatever the count says, so the bar is full and the text
    // reads "20/20".
    need(node, "ProgressBar", ProgressBar).progress = state ? 1 : Math.min(1, count / target)
    need(node, "ProgressBar/schedule", Label).text = `${state ? target : Math.min(count, target)}/${target}`
    need(node, "btnGet").active = state === ActivityTaskState.CanGet
    need(node, "imgReceived").active = state === ActivityTaskState.HadGet
    need(node, "imgUndone").active = state === ActivityTaskState.Normal
    // Shows only the first reward. The nested defaults cover a missing config and an empty list.
    const [[gtid = 0, num = 0] = []] = cfg?.reward ?? []
    if (gtid) this.#rewards[index]!.SetItemId(gtid, num)
  }
}

/** A chapter on the way: its number, its stars, whether something waits there. */
class ChapterItem extends ListItem<Chapter, ChapterBoardView> {
  override onInit(): void {
    this.onClick("", () => this.view.choose(this.data.id))
  }

  override onRender({ id }: Chapter): void {
    const isOpen = this.view.game.unlocked().includes(id)
    const tasks = this.view.tasksOf(id)
    this.need("txtChapter", Label).text = String(id)
    this.need("imgBg", Sprite).grey = !isOpen
    this.need("imgSelect").active = id === this.view.chosen
    this.need("lock").active = !isOpen
    this.need("red").active = tasks.some(({ state }) => state === ActivityTaskState.CanGet)
    // One star for each finished task, claimed or not: one claimed, one claimable and one undone
    // task light stars 1 and 2.
    const stars = tasks.filter(({ state }) => state).length
    for (const star of [1, 2, 3]) this.need(`star${star}`).active = isOpen && star <= stars
  }
}
