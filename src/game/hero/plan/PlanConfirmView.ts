import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../role/RoleDefine"
import { PRESETS, SAVE } from "./presets"

/** Asks for confirmation before presets are saved, and when the player leaves with unsaved presets. */
export class PlanConfirmView extends BaseView {
  /** `SAVE` or `LEAVE`. */
  declare openArgs: [reason: number]
  /** Whether the player returns to the unsaved presets. */
  #isGoingBack = false

  override onInit(): void {
    this.onClick("btnCancel", () => this.#goBack())
    this.onClick("btnSure", () => this.#confirm())
  }

  override onAfterOpen(): void {
    this.#isGoingBack = false
    this.need("txtDesc", Label).text = GetLanguage(this.#isSaving ? Texts.ConfirmPresets : Texts.ConfirmUnsavedPresets)
  }

  override onBeforeClose(): void {
    if (this.#isSaving || this.#isGoingBack) return
    const role = ISN("RoleDataCache")
    role.curPresetList = [...role.presetList]
    // After a quick return to the preset page, it is open behind the question.
    normalEvent.emit(RoleEventDefine.PLAN_PRESET_UPDATE)
  }

  get #isSaving(): boolean {
    return this.openArgs[0] === SAVE
  }

  #goBack(): void {
    this.#isGoingBack = true
    if (!uiMgr.getOpenView("RolePlanView")) uiMgr.openView("RolePlanView", PRESETS)
    normalEvent.emit(RoleEventDefine.PLAN_JUMP_SET_INDEX, PanelTabType.PLAN_PRESET)
    this.close()
  }

  #confirm(): void {
    if (this.#isSaving) {
      const role = ISN("RoleDataCache")
      roleControl.send_role_change_default_plan_c2s(role.newPresets.map(([k, v]) => ({ k, v })))
      // The presets no longer count as unsaved, so the next reply replaces them even if the server refuses the change.
      role.presetList = [...role.curPresetList]
      // The reply to the change contains no presets.
      roleControl.send_role_default_plan_info_c2s()
    }
    this.close()
  }
}
