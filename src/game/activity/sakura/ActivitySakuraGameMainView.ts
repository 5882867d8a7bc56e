import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText } from "../common/clock"
import { runIfOpen } from "../common/gate"
import {
  ActivityEventDefine,
  type ActivityTaskInfo,
  ActivityTaskState,
  ActivityType,
} from "../framework/ActivityDefine"
import { ActivitySakuraControl } from "./ActivitySakuraControl"
import { ActivitySakuraDataCache } from "./ActivitySakuraDataCache"
import { ActivitySakuraEvent } from "./SakuraDefine"

const GAME = ActivityType.SakuraGame
/** How many levels are in view before the list moves. */
const SEEN = 4

/** The pipe puzzles of the festival, each with its reward. */
export class ActivitySakuraGameMainView extends BaseView {
  readonly data = IS(ActivitySakuraDataCache)
  readonly #control = IS(ActivitySakuraControl)
  #list!: UIList<PuzzleItem>
  #rewards!: ItemSlots

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), PuzzleItem)
    this.#rewards = new ItemSlots(this, this.need("prize/rewards"))
    this.onClick("btnStart", () => runIfOpen(GAME, () => this.#control.send_24_121()))
    this.onClick("btnHelp", () => uiMgr.openView("ActivitySakuraGameGuideView"))
    this.onClick("prize/state/btnGet", () => {
      const task = this.taskOf(this.data.curLevelId)
      if (task) ISN("ActivityControl").send_24_15(GAME, task.task_id, task.group_id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivitySakuraEvent.OnSakuraGameLevelUpdate, () => {
      this.#look()
      this.#choose()
    })
    this.addEvent(ActivitySakuraEvent.OnSakuraGameViewInit, () => this.#refresh())
    this.addEvent(ActivitySakuraEvent.OnSakuraGameStart, () => uiMgr.openView("ActivitySakuraGameView"))
    // News of other events leave the player's choice alone.
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, type => type === GAME && this.#choose())
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => type === GAME && this.#choose())
  }

  override onAfterOpen(): void {
    if (!this.data.hasSeen) this.addTimer(0.5, 1, () => uiMgr.openView("ActivitySakuraGameGuideView"))
    this.data.setSeen()
    this.#look()
    runClock(this, () => timeLeftText(GAME))
    this.#refresh()
  }

  /** The levels' tasks stand in the order of their ids. */
  taskOf(level: number): ActivityTaskInfo | undefined {
    const tasks = [...(ISN("ActivityDataCache").GetActivityInfo(GAME)?.task_list.values() ?? [])]
    return tasks.sort((a, b) => a.task_id - b.task_id)[level - 1]
  }

  /** After the festival the server lists none, but what was solved keeps its reward. */
  isOpen(level: number): boolean {
    return this.data.openLevelList.includes(level) || !!this.taskOf(level)?.state
  }

  /** A tap on a level; a closed one says what it waits for. */
  take(level: number): void {
    if (this.isOpen(level)) {
      this.data.curLevelId = level
      this.#show()
    } else if (level <= this.data.act_day) tip(Texts.WinTheOneBeforeItFirst)
    else tip(Texts.OpensOnDay, level)
  }

  /** Nothing is new any more to whoever has the list before their eyes. */
  #look(): void {
    if (this.data.hasNewLevel) this.data.markNewLevel(false)
  }

  #refresh(): void {
    ISN("ActivityControl").send_24_14(GAME)
    this.#control.send_24_120()
    this.#choose()
  }

  /** The first level that isn't behind the player, as far as the event has come. */
  #choose(): void {
    const count = configConnect_pipe_chapter.getDatas()?.length ?? 0
    const levels = Array.from({ length: count }, (_, i) => i + 1)
    const next = levels.find(level => this.taskOf(level)?.state !== ActivityTaskState.HadGet) ?? Math.max(1, count)
    this.data.curLevelId = this.isOpen(next) ? next : Math.max(1, Math.min(next, this.data.act_day))
    this.#show()
    if (this.data.curLevelId > SEEN) this.#list.scrollTo(this.data.curLevelId - 1)
  }

  #show(): void {
    this.#list.datas = [...(configConnect_pipe_chapter.getDatas() ?? [])]
    const task = this.taskOf(this.data.curLevelId)
    this.#rewards.show(task?.cfg?.reward ?? [])
    this.need("prize/state/btnGet").active = task?.state === ActivityTaskState.CanGet
    this.need("prize/state/imgReceived").active = task?.state === ActivityTaskState.HadGet
    this.need("prize/state/imgUndone").active = !task?.state
  }
}

class PuzzleItem extends ListItem<{ readonly id: number }, ActivitySakuraGameMainView> {
  override onInit(): void {
    this.onClick("", () => this.view.take(this.data.id))
  }

  override onRender({ id }: { readonly id: number }): void {
    const { data } = this.view
    const isOpen = this.view.isOpen(id)
    const state = this.view.taskOf(id)?.state
    this.need("txtChapter", Label).text = String(id)
    this.need("imgBg", Sprite).grey = !isOpen
    this.need("imgSelect").active = id === data.curLevelId
    this.need("lock").active = !isOpen
    this.need("red").active = state === ActivityTaskState.CanGet
    this.need("done").active = !!state
  }
}
