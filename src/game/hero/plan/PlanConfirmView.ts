import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../role/RoleDefine"
import { SAVE, unsaved } from "./presets"

const PRESETS = 3

/** Asks for confirmation before presets are saved, and when the player leaves with unsaved presets. */
export class PlanConfirmView extends BaseView {
  /** `SAVE` or `LEAVE`. */
  declare openArgs: [reason: number]
  #isSaving = false
  /** Whether the unsaved presets are kept after closing. */
  #keepsChoices = false

  override onInit(): void {
    this.onClick("btnCancel", () => this.#goBack())
    this.onClick("btnSure", () => this.#confirm())
  }

  override onAfterOpen(): void {
    this.#isSaving = this.#keepsChoices = this.openArgs[0] === SAVE
    this.need("txtDesc", Label).text = GetLanguage(this.#isSaving ? Texts.ConfirmPresets : Texts.ConfirmUnsavedPresets)
  }

  override onBeforeClose(): void {
    if (!this.#keepsChoices) unsaved.clear()
  }

  #goBack(): void {
    this.#keepsChoices = true
    if (!uiMgr.getOpenView("RolePlanView")) uiMgr.openView("RolePlanView", PRESETS)
    normalEvent.emit(RoleEventDefine.PLAN_JUMP_SET_INDEX, PanelTabType.PLAN_PRESET)
    this.close()
  }

  #confirm(): void {
    const role = ISN("RoleDataCache")
    this.#keepsChoices = false
    if (this.#isSaving) {
      roleControl.send_role_change_default_plan_c2s(role.newPresets.map(([k, v]) => ({ k, v })))
      roleControl.send_role_default_plan_info_c2s()
    } else role.curPresetList = [...role.presetList]
    this.close()
  }
}
