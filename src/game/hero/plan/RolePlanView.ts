/*
 * Chooses the page to show when the window opens and keeps the title in step with it. Opening
 * arguments are first turned into a tab type, while the jump event hands its value straight to
 * `setIndex`.
 */
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../role/RoleDefine"
import { PRESETS } from "./presets"

const { ROLE_PLAN, EQUIP_SWITCH, PLAN_PRESET } = PanelTabType

/**
 * The keys double as the list of pages that may be opened. `setIndex` has no fallback, so each
 * entry of `tabTypes` needs a title here.
 */
const titles: Partial<Record<PanelTabType, number>> = {
  [ROLE_PLAN]: Texts.BuildPlans,
  [EQUIP_SWITCH]: Texts.Equipment,
  [PLAN_PRESET]: Texts.PlanPresets,
}

/** A window with three pages: build plans, equipment sets, and the presets for game modes. */
export class RolePlanView extends BaseTabView {
  /** A `PanelTabType`, or `PRESETS`. */
  declare openArgs: [page?: number] | undefined
  override tabTypes = [ROLE_PLAN, EQUIP_SWITCH, PLAN_PRESET]

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.PLAN_JUMP_SET_INDEX, this.setIndex)
  }

  override onAfterOpenTab(): void {
    const [page = ROLE_PLAN] = this.openArgs ?? []
    // `PRESETS` is a number of its own and has to be translated to a tab type. Other values
    // without a title fall back to the build plans.
    this.setIndex(page === PRESETS ? PLAN_PRESET : page in titles ? page : ROLE_PLAN)
  }

  override setIndex(tab: PanelTabType): void {
    super.setIndex(tab)
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(titles[tab]!)
  }
}
