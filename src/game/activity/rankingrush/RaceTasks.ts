import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ActivityTaskState } from "../../../config/contract/activities"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { TYPE_CANCEL, TYPE_YES } from "../../shared/message/BoxTipDefine"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { TaskLine } from "../common/EventTasksView"
import { tasksOf } from "../common/eventTasks"
import type { ActivityInfo, ActivityTaskInfo } from "../framework/ActivityDefine"

/** The tasks of a race. Each stage has a page. */
export class RaceTasks {
  readonly #prize: ItemSlots
  readonly #list: UIList<StageTask>
  #type = 0
  #stages: readonly number[] = []
  /** The index of the shown stage, -1 for none. */
  #page = -1
  /** The page that `show` chose last, -1 for none. */
  #autoPage = -1

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#prize = new ItemSlots(view, need(node, "stage/prize/rewards"))
    this.#list = view.addList(need(node, "scroll", ScrollView), StageTask)
    tasksOn.set(this.#list as UIList, this)
    view.onClick(need(node, "stage/btnLeft"), () => this.#turn(this.#page - 1))
    view.onClick(need(node, "stage/btnRight"), () => this.#turn(this.#page + 1))
    view.onClick(need(node, "stage/btnGet"), () => this.claim(0))
  }

  /** Sets the race whose tasks are shown. Call this each time the view opens. */
  open(race: ActivityInfo): void {
    this.#type = race.type
    this.#page = -1
    this.#autoPage = -1
    this.#stages = (race.roundCfg?.task_list ?? []).filter(stage => race.group_task_list.has(stage))
  }

  /**
   * Shows the first stage that isn't finished, or the last one. While that stage is the same, the player stays on the
   * current page. Call it when the tasks have changed.
   */
  show(): void {
    const unfinished = this.#stages.findIndex(stage => !this.#isDone(stage))
    const autoPage = unfinished < 0 ? this.#stages.length - 1 : unfinished
    this.#turn(autoPage === this.#autoPage ? this.#page : autoPage)
    this.#autoPage = autoPage
  }

  /**
   * Claims a task, or the reward of the stage if `task` is 0. If several tasks are claimable, asks whether to claim all.
   */
  claim(task: number): void {
    const stage = this.#stages[this.#page]
    if (!stage) return
    const claimOne = () => ISN("ActivityControl").send_24_15(this.#type, task, stage)
    const ready = this.#tasksOf(stage).filter(({ state }) => state === ActivityTaskState.CanGet)
    if (ready.length < 2) {
      claimOne()
      return
    }
    ISN("MessageView").showBoxTip({
      tip: GetLanguage_UI(Texts.ClaimAllOfStage),
      func: answer => {
        if (answer === TYPE_YES) ISN("ActivityControl").send_24_120(this.#type, stage)
        else if (answer === TYPE_CANCEL) claimOne()
      },
    })
  }

  #tasksOf(stage: number): ActivityTaskInfo[] {
    return tasksOf(this.#type).filter(({ group_id }) => group_id === stage)
  }

  /** The state of a stage's reward. */
  #stateOf(stage: number): ActivityTaskState {
    const { group_task_list } = ISN("ActivityDataCache").GetActivityInfo(this.#type) ?? {}
    return group_task_list?.get(stage)?.state ?? ActivityTaskState.Normal
  }

  #isDone(stage: number): boolean {
    const { HadGet } = ActivityTaskState
    return this.#stateOf(stage) === HadGet && this.#tasksOf(stage).every(({ state }) => state === HadGet)
  }

  #turn(page: number): void {
    const stage = this.#stages[page]
    if (!stage) return
    if (page !== this.#page) this.#list.toStart()
    this.#page = page
    const state = this.#stateOf(stage)
    const nodeOf = (name: string) => need(this.node, `stage/${name}`)
    const isReady = state === ActivityTaskState.CanGet
    nodeOf("btnLeft").active = page > 0
    nodeOf("btnRight").active = page < this.#stages.length - 1
    nodeOf("btnGet").active = isReady
    nodeOf("imgReceived").active = state === ActivityTaskState.HadGet
    nodeOf("imgUndone").active = state === ActivityTaskState.Normal
    need(this.node, "stage/txtPage", Label).text = textWith(Texts.StageOf, page + 1, this.#stages.length)
    need(this.node, "stage/txtNote", Label).text = isReady
      ? format(GetLanguage_UI(Texts.AllOfStageIsDone), page + 1)
      : ""
    this.#prize.show(configActivity_task_group.getDataByKey(stage)?.reward ?? [])
    this.#list.datas = this.#tasksOf(stage)
  }
}

/** The `RaceTasks` that fills each list. Rows of a list use it to claim their task. */
const tasksOn = new WeakMap<UIList, RaceTasks>()

class StageTask extends TaskLine {
  #rewards?: ItemSlots

  protected override showGoods(goods: Pairs): void {
    this.#rewards ??= new ItemSlots(this.view, this.need("rewards"))
    this.#rewards.show(goods)
  }

  override claim({ task_id }: ActivityTaskInfo): void {
    tasksOn.get(this.list)!.claim(task_id)
  }
}
