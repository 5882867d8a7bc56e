import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../role/RoleDefine"
import { SAVE } from "./presets"

const PRESETS = 3

/** Asks for confirmation before presets are saved, and when the player leaves with unsaved presets. */
export class PlanConfirmView extends BaseView {
  /** `SAVE` or `LEAVE`. */
  declare openArgs: [reason: number]

  override onInit(): void {
    this.onClick("btnCancel", () => this.#goBack())
    this.onClick("btnSure", () => this.#confirm())
  }

  override onAfterOpen(): void {
    this.need("txtDesc", Label).text = GetLanguage(this.#isSaving ? Texts.ConfirmPresets : Texts.ConfirmUnsavedPresets)
  }

  get #isSaving(): boolean {
    return this.openArgs[0] === SAVE
  }

  #goBack(): void {
    if (!uiMgr.getOpenView("RolePlanView")) uiMgr.openView("RolePlanView", PRESETS)
    normalEvent.emit(RoleEventDefine.PLAN_JUMP_SET_INDEX, PanelTabType.PLAN_PRESET)
    this.close()
  }

  #confirm(): void {
    if (this.#isSaving) {
      const changes = ISN("RoleDataCache").newPresets.map(([k, v]) => ({ k, v }))
      roleControl.send_role_change_default_plan_c2s(changes)
      // The reply to the change contains no presets.
      roleControl.send_role_default_plan_info_c2s()
    } else {
      const role = ISN("RoleDataCache")
      role.curPresetList = [...role.presetList]
    }
    this.close()
  }
}
