import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { GvGPresetId } from "../../../people/guildWar/GvGDefine"
import { RoleEventDefine } from "../../role/RoleDefine"
import { PlanDetailView } from "../PlanDetailView"

/** Shows and changes the plan for the guild war. Changes are possible until shortly before a battle. */
export class GvGPlanView extends PlanDetailView {
  override onInit(): void {
    super.onInit()
    // Without attributes the statue's section only has room for its title.
    this.need("page/scroll/view/content/statue/places/lines/none").opacity = 0
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(RoleEventDefine.PLAN_PRESET_UPDATE, this.showUse)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#showTime()
    this.every(1, () => this.#showTime())
  }

  override onBeforeClose(): void {
    const { statueInfo } = this
    super.onBeforeClose()
    // The next opening shows the statue before the reply arrives.
    this.statueInfo = statueInfo
  }

  protected override get used(): number {
    return this.role.presetList[GvGPresetId] ?? 0
  }

  protected override get firstPlan(): number {
    return this.used || 1
  }

  protected override statueHeight(lines: number): number {
    return lines ? super.statueHeight(lines) : 80
  }

  protected override use(plan: number): void {
    if (!this.#left) {
      tip(Texts.ItIsTooLateToChangePlans)
      return
    }
    roleControl.send_role_change_default_plan_c2s([{ k: GvGPresetId, v: plan }])
    // The reply to the change contains no presets.
    roleControl.send_role_default_plan_info_c2s()
  }

  /** Sorts the view like a top-level view. The base class is a page within another view. */
  protected override _updateDeth(): void {
    this.node.siblingIndex = uiMgr.CheckNewSort(this)
  }

  get #left(): number {
    return Math.max(0, ISN("GvGDataCache").endTime - TimeUtil.serverTime)
  }

  #showTime(): void {
    this.need("until/txtSet").active = !this.#left
    this.need("until/open").active = this.#left > 0
    this.need("until/open/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#left)
  }
}
