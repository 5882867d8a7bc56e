import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ChapterType } from "../../../battle/enums"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { eventDay } from "../common/eventDay"
import { runIfOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { nextPlan, type Plan, planOrder } from "./plans"

class PlanItem extends ListItem<Plan | null, ActivityStrategyDungeonView> {
  #rewards!: ItemSlots

  override onInit(): void {
    const row = this.need("plan/rewards")
    this.#rewards = new ItemSlots(this.view, row)
    this.onClick("plan/btnGo", () => this.data && this.view.fight(this.data.id))
    // The lock takes the taps that would hit the button below it.
    this.onClick("plan/lock", () => {})
  }

  /** Without a chapter it says that more will come. */
  override onRender(plan: Plan | null): void {
    const next = nextPlan()
    this.need("more").active = !plan
    this.need("more/txtMore", Label).text = GetLanguage(Texts.MorePlansComeTomorrow)
    this.need("plan").active = !!plan
    if (!plan) return
    const before = configStrategy_activity_chapter.getDataByKey(plan.id - 1)?.name ?? ""
    this.need("plan/txtName", Label).text = plan.name
    this.#rewards.show(plan.reward)
    this.need("plan/imgDone").active = plan.id < next
    this.need("plan/btnGo").active = plan.id === next
    this.need("plan/btnGo/red").active = plan.id === next && ISN("ActivityStrategyDataCache").GetDungeonRed() > 0
    this.need("plan/lock").active = plan.id > next
    this.need("plan/lock/txtLock", Label).text = format(GetLanguage(Texts.WinFirst), before)
  }
}

/** The chapters that only the event's hero can win. */
export class ActivityStrategyDungeonView extends BaseView {
  #list!: UIList<PlanItem>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), PlanItem)
  }

  override onAfterOpen(): void {
    const all = configStrategy_activity_chapter.getDatas() ?? []
    const open = planOrder(all, nextPlan(), eventDay(ActivityType.Strategy))
    this.#list.datas = open.length < all.length ? [...open, null] : open
    this.#list.scrollTo(0, 0)
  }

  override onBeforeClose(): void {
    ISN("ActivityStrategyDataCache").setDungeonRed()
  }

  fight(plan: number): void {
    runIfOpen(ActivityType.Strategy, () => ISN("DungeonControl").enter(ChapterType.StrategyActivity, plan))
  }
}
