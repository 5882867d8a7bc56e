import { Texts } from "../../../../../build/generated/texts"
import type { Event } from "../../../../base/event"
import { update } from "../../../../base/update"
import { ActivityState, ActivityTaskState, type ActivityType } from "../../../../config/contract/activities"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { textOn } from "../../../../ui/kit/paper"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { showRules } from "../../../shared/message/showRules"
import { ActivityEventDefine } from "../../framework/ActivityDefine"
import { runClock, timeLeftText } from "../clock"
import { eventDay } from "../eventDay"
import { type ChapterTask, ChapterTasks, tasksOf } from "./ChapterTasks"
import { defaultChapter } from "./defaultChapter"

interface Chapter {
  readonly id: number
  /** The first day of the event on which the server may open the chapter. */
  readonly open_day: number
}

/** An event's game with several chapters. */
export interface ChapterGame {
  type: ActivityType
  chapters(): readonly Chapter[]
  /** The chapters that the server has opened. */
  unlocked(): readonly number[]
  /** Requests the unlocked chapters. `updated` is emitted when they arrive. */
  request(): void
  updated: Event
  play(chapter: number): void
  /** The atlas with pictures of the digits, and the start of their names. Default: numbers are written as text. */
  digits?: readonly [atlas: string, name: string]
  /** The text with the rules. Default: that of the activity. */
  rules?: Texts
}

/**
 * The chapters of an event's game, with the three tasks of the selected one. Its prefab is a `ChapterPage`, or a
 * `ChapterPanel` on a hub.
 */
export abstract class ChapterBoardView extends BaseView {
  abstract readonly game: ChapterGame
  #chosen = 1
  #list!: UIList<ChapterItem>
  #tasks!: ChapterTasks

  override onInit(): void {
    this.#list = this.addList("scroll", ChapterItem)
    this.#tasks = new ChapterTasks(this, this.game.type)
    this.onClick("btnStart", () => this.#ifUnlocked(this.#chosen, () => this.game.play(this.#chosen)))
    this.onClick("btnHelp", () => {
      const { type, rules } = this.game
      if (rules) showRules(rules)
      else ISN("ActivityDataCache").ShowSysTips(type)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
      if (type === this.game.type && state !== ActivityState.Open) this.close()
      else this.#show()
    })
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#show)
    this.addEvent(this.game.updated, this.#show)
  }

  override onAfterOpen(): void {
    this.game.request()
    if (this.#activity?.state !== ActivityState.Open) {
      this.close()
      return
    }
    runClock(this, () => timeLeftText(this.game.type))
    const name = this.#activity.roundCfg?.name
    const title = this.node.find("imgTitle/txtTitle")?.get(Label)
    if (name && title) title.text = name
    this.#chosen = defaultChapter(this.game.unlocked(), chapter => this.tasksOf(chapter).map(({ state }) => state))
    this.#show()
    this.#list.scrollTo(this.game.chapters().findIndex(({ id }) => id === this.#chosen))
  }

  get chosen(): number {
    return this.#chosen
  }

  choose(chapter: number): void {
    this.#ifUnlocked(chapter, () => {
      this.#chosen = chapter
      this.#show()
    })
  }

  tasksOf(chapter: number): ChapterTask[] {
    return tasksOf(this.game.type, this.#groupOf(chapter))
  }

  get #activity() {
    return ISN("ActivityDataCache").GetActivityInfo(this.game.type)
  }

  #groupOf(chapter: number): number {
    return this.#activity?.roundCfg?.task_list[chapter - 1] ?? 0
  }

  /** Calls `act` if a chapter is unlocked. Otherwise shows how to unlock it. */
  #ifUnlocked(chapter: number, act: () => void): void {
    const { open_day = 0 } = this.game.chapters().find(({ id }) => id === chapter) ?? {}
    if (this.game.unlocked().includes(chapter)) act()
    else if (eventDay(this.game.type) < open_day) tip(Texts.OpensOnDay, open_day)
    else tip(Texts.WinTheOneBeforeItFirst)
  }

  #show(): void {
    this.#list.datas = [...this.game.chapters()]
    this.#tasks.show(this.#groupOf(this.#chosen))
  }
}

/** A chapter in the list: its number, its stars, its red dot, and a line to the next chapter. */
class ChapterItem extends ListItem<Chapter, ChapterBoardView> {
  /** The style of numbers on the colour of open chapters. */
  #open: Partial<Label> = {}

  override onInit(): void {
    if (!this.view.game.digits) this.#open = { outlineColor: this.need("txtChapter", Label).outlineColor }
  }

  override onRender({ id }: Chapter): void {
    const { game } = this.view
    const isOpen = game.unlocked().includes(id)
    const tasks = this.view.tasksOf(id)
    this.#showNumber(String(id), isOpen)
    this.need("imgBg", Sprite).grey = !isOpen
    this.need("imgSelect").active = id === this.view.chosen
    this.need("lock").active = !isOpen
    this.need("line").active = id < game.chapters().length
    this.need("line/lit").active = game.unlocked().includes(id + 1)
    this.need("red").active = tasks.some(({ state }) => state === ActivityTaskState.CanGet)
    this.need("stars").active = isOpen
    const stars = tasks.filter(({ state }) => state).length
    for (const star of [1, 2, 3]) this.need(`stars/star${star}/lit`).active = star <= stars
  }

  override onTap(): void {
    this.view.choose(this.data.id)
  }

  #showNumber(number: string, isOpen: boolean): void {
    const { digits } = this.view.game
    if (!digits) {
      update(this.need("txtChapter", Label), { text: number, ...(isOpen ? this.#open : textOn("disabled")) })
      return
    }
    const [atlas, name] = digits
    for (const i of [0, 1]) {
      const picture = this.need(`digits/digit${i}`, Sprite)
      picture.node.active = i < number.length
      picture.grey = !isOpen
      if (i < number.length) this.view.loadIcon(picture, atlas, name + number[i])
    }
  }
}
