/*
 * Lists the puzzles and shows the reward of the one in `curLevelId`, which lives in the data cache
 * so that the start request can read it. Opening the view, or returning from a solved puzzle, asks
 * the server for tasks and levels and selects a level from what is known so far; the replies then
 * select again. A tap on a level only changes the selection. The board opens when the server
 * confirms the start, not when the button is pressed.
 */
import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { textOn } from "../../../ui/kit/paper"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText } from "../common/clock"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"
import { ActivitySakuraEvent } from "./SakuraDefine"

const GAME = ActivityType.SakuraGame
/** The number of levels that are visible without scrolling. */
const VISIBLE_LEVELS = 4

/** The list of pipe puzzles, with the reward of the selected one. */
export class ActivitySakuraGameMainView extends BaseView {
  readonly data = ISN("ActivitySakuraDataCache")
  readonly #control = ISN("ActivitySakuraControl")
  #list!: UIList<LevelItem>
  #rewards!: ItemSlots

  override onInit(): void {
    this.#list = this.addList("scroll", LevelItem)
    this.#rewards = new ItemSlots(this, this.need("prize/rewards"))
    this.onClick("btnStart", () => this.#control.send_24_121())
    this.onClick("btnHelp", () => uiMgr.openView("ActivitySakuraGameGuideView"))
    // Claims the reward of the level that is selected at the moment of the tap. Without a task for
    // that level nothing is sent.
    this.onClick("prize/state/btnGet", () => {
      const task = this.taskOf(this.data.curLevelId)
      if (task) ISN("ActivityControl").send_24_15(GAME, task.task_id, task.group_id)
    })
  }

  override registerUpdateHandler(): void {
    // A tap on a level sends 1 with this event and the data cache sends nothing. Selecting the
    // next level after a tap would undo the player's choice.
    this.addEvent(ActivitySakuraEvent.OnSakuraGameLevelUpdate, selected =>
      selected ? this.#show() : this.#selectNext(),
    )
    // Emitted by the result view when it closes, so a solved puzzle is followed by fresh tasks and
    // levels.
    this.addEvent(ActivitySakuraEvent.OnSakuraGameViewInit, this.#refresh)
    this.addEvent(ActivitySakuraEvent.OnSakuraGameStart, () => {
      // The server may start another level than the selected one.
      this.#show()
      uiMgr.openView("ActivitySakuraGameView")
    })
    // Updates of other events keep the player's selection.
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, type => type === GAME && this.#selectNext())
    // This event carries an object with the type, while the task update above passes the type
    // itself.
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => type === GAME && this.#selectNext())
  }

  override onAfterOpen(): void {
    // The flag must be read before `markListOpened` sets it, or the guide would not open on the
    // first visit.
    if (!this.data.hasOpenedList) this.after(0.5, () => uiMgr.openView("ActivitySakuraGameGuideView"))
    this.data.markListOpened()
    // Clears the flag behind the extra red dot in `getGameRedNum`.
    if (this.data.hasNewLevel) this.data.markNewLevel(false)
    runClock(this, () => timeLeftText(GAME))
    this.#refresh()
  }

  /** The task that rewards a level. Tasks, sorted by id, belong to the levels in order. */
  taskOf(level: number): ActivityTaskInfo | undefined {
    // The spread makes a new array, so sorting leaves the task list itself as it is. Level 3 gets
    // the task with the third lowest id; a level beyond the tasks gets undefined.
    const tasks = [...(ISN("ActivityDataCache").GetActivityInfo(GAME)?.task_list.values() ?? [])]
    return tasks.sort((a, b) => a.task_id - b.task_id)[level - 1]
  }

  isOpen(level: number): boolean {
    return this.data.openLevelList.includes(level)
  }

  /** Selects a level, or shows why it is locked. */
  select(level: number): void {
    if (this.isOpen(level)) {
      this.data.curLevelId = level
      // The 1 marks a player's choice, so this view redraws without selecting another level.
      normalEvent.emit(ActivitySakuraEvent.OnSakuraGameLevelUpdate, 1)
    } else if (level <= this.data.act_day) tip(Texts.WinTheOneBeforeItFirst)
    else tip(Texts.OpensOnDay, level)
  }

  /**
   * Selects from the cached state at once, so the view isn't empty while the two requests are
   * under way.
   */
  #refresh(): void {
    ISN("ActivityControl").send_24_14(GAME)
    this.#control.send_24_120()
    this.#selectNext()
  }

  /** Selects the first level with an unclaimed reward, but none that opens on a later day. */
  #selectNext(): void {
    const count = configConnect_pipe_chapter.rows.length
    const levels = Array.from({ length: count }, (_, i) => i + 1)
    // A level without a task also counts as unclaimed. If all rewards are claimed, the last level
    // is taken.
    const next = levels.find(level => this.taskOf(level)?.state !== ActivityTaskState.HadGet) ?? count
    // With levels 1 and 2 claimed, `next` is 3: on day 5 level 3 is selected, but on day 2 it
    // stays at level 2. The lower bound keeps the id at 1 even if the day is 0.
    this.data.curLevelId = Math.max(1, Math.min(next, this.data.act_day))
    this.#show()
    // Scrolling takes an index from 0, so level 5 scrolls to index 4. Levels 1 to 4 are visible
    // from the start of the list.
    if (this.data.curLevelId > VISIBLE_LEVELS) this.#list.scrollTo(this.data.curLevelId - 1, 0)
  }

  /**
   * Redraws the list and the prize for `curLevelId` without changing the selection. A level
   * without a task shows no rewards.
   */
  #show(): void {
    this.#list.datas = [...configConnect_pipe_chapter.rows]
    const task = this.taskOf(this.data.curLevelId)
    this.need("prize/txtDesc", Label).text = textWith(Texts.PuzzlePrize, this.data.curLevelId)
    this.#rewards.show(task?.cfg?.reward ?? [])
    this.need("prize/state/btnGet").active = task?.state === ActivityTaskState.CanGet
    this.need("prize/state/imgReceived").active = task?.state === ActivityTaskState.HadGet
    // A missing task and a state of 0 both show as undone, so one of the three marks is visible in
    // each known state.
    this.need("prize/state/imgUndone").active = !task?.state
  }
}

/**
 * One level in the list. It keeps no state of its own: what is open, selected or claimable is
 * asked from the view at each render.
 */
class LevelItem extends ListItem<{ readonly id: number }, ActivitySakuraGameMainView> {
  override onRender({ id }: { readonly id: number }): void {
    const { data } = this.view
    const isOpen = this.view.isOpen(id)
    const state = this.view.taskOf(id)?.state
    update(this.need("txtChapter", Label), { text: String(id), ...textOn(isOpen ? "pink" : "disabled") })
    this.need("imgBg", Sprite).grey = !isOpen
    this.need("imgSelect").active = id === data.curLevelId
    this.need("lock").active = !isOpen
    this.need("red").active = state === ActivityTaskState.CanGet
    // The bulb shines for any state but 0, so it stays lit after the reward is claimed.
    this.need("done").active = !!state
  }

  override onTap(): void {
    this.view.select(this.data.id)
  }
}
