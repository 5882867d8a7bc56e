import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { TYPE_CANCEL, TYPE_YES } from "../../shared/message/BoxTipDefine"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { TaskLine, tasksOf } from "../common/EventTasksView"
import { type ActivityInfo, type ActivityTaskInfo, ActivityTaskState } from "../framework/ActivityDefine"

/** The tasks of a race, a stage on each page; it turns to the first on which there is something left to do. */
export class RaceTasks {
  readonly #prize: ItemSlots
  readonly #list: UIList<StageTask>
  #type = 0
  #stages: readonly number[] = []
  #page = 0
  /** The stage that it turned to by itself: players leaf through the others while tasks go on. */
  #current = -1

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#prize = new ItemSlots(view, need(node, "stage/prize/rewards"))
    this.#list = view.addUIList(need(node, "scroll", ScrollView), StageTask)
    tasksOn.set(this.#list as UIList, this)
    view.onClick(need(node, "stage/btnLeft"), () => this.#turn(this.#page - 1))
    view.onClick(need(node, "stage/btnRight"), () => this.#turn(this.#page + 1))
    view.onClick(need(node, "stage/btnGet"), () => this.claim(0))
  }

  /** At every opening. */
  open(race: ActivityInfo): void {
    this.#type = race.type
    this.#current = -1
    this.#stages = (race.roundCfg?.task_list ?? []).filter(stage => race.group_task_list.has(stage))
  }

  /** Something has changed. */
  show(): void {
    const open = this.#stages.findIndex(stage => !this.#isDone(stage))
    const current = open < 0 ? this.#stages.length - 1 : open
    this.#turn(current === this.#current ? this.#page : current)
    this.#current = current
  }

  /** A task, or with 0 the prize of the stage. Where several wait, all can be had at once. */
  claim(task: number): void {
    const stage = this.#stages[this.#page] ?? 0
    const one = () => ISN("ActivityControl").send_24_15(this.#type, task, stage)
    const ready = this.#tasksOf(stage).filter(({ state }) => state === ActivityTaskState.CanGet)
    if (ready.length < 2) {
      one()
      return
    }
    ISN("MessageView").showBoxTip({
      tip: GetLanguage_UI(Texts.ClaimAllOfStage),
      func: answer => {
        if (answer === TYPE_YES) ISN("ActivityControl").send_24_120(this.#type, stage)
        else if (answer === TYPE_CANCEL) one()
      },
    })
  }

  #tasksOf(stage: number): ActivityTaskInfo[] {
    return tasksOf(this.#type).filter(({ group_id }) => group_id === stage)
  }

  /** What has become of the prize of a stage. */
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
    const on = (name: string) => need(this.node, `stage/${name}`)
    const isReady = state === ActivityTaskState.CanGet
    on("btnLeft").active = page > 0
    on("btnRight").active = page < this.#stages.length - 1
    on("btnGet").active = isReady
    on("imgReceived").active = state === ActivityTaskState.HadGet
    on("imgUndone").active = state === ActivityTaskState.Normal
    need(this.node, "stage/txtPage", Label).text = format(GetLanguage(Texts.StageOf), page + 1, this.#stages.length)
    need(this.node, "stage/txtNote", Label).text = isReady
      ? StringUtil.formatStr(GetLanguage_UI(Texts.AllOfStageIsDone), page + 1)
      : ""
    this.#prize.show(configActivity_task_group.getDataByKey(stage)?.reward ?? [])
    this.#list.datas = this.#tasksOf(stage)
  }
}

const tasksOn = new WeakMap<UIList, RaceTasks>()

class StageTask extends TaskLine {
  #rewards?: ItemSlots

  protected override showGoods(goods: readonly (readonly number[])[]): void {
    this.#rewards ??= new ItemSlots(this.view, this.need("rewards"))
    this.#rewards.show(goods)
  }

  override claim({ task_id }: ActivityTaskInfo): void {
    tasksOn.get(this.list)!.claim(task_id)
  }
}
