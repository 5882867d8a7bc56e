/*
 * Switches between the hero's three tabs and decides which one opens first. On activation a tab
 * asked for by the caller wins; otherwise red points choose between job and skills. Later requests
 * come as jump events and pass through the same selection as a tap, so the condition for awakening
 * holds for both.
 */
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { tip } from "../../ui/text/tip"
import { BaseTabView } from "../../ui/view/BaseTabView"
import { OpenFunction } from "../../ui/view/OpenFunction"
import { PanelTabType } from "../../ui/view/PanelTabType"
import { CommonEventDefine } from "../common/CommonDefine"
import { LAST_TRANSFER, PlayerAttr, RoleEventDefine } from "./RoleDefine"

const { Role_Job, Role_Skill, Role_Awake } = PanelTabType

/** The hero's page of the main screen: calling, skills and awakening. */
export class RoleView extends BaseTabView {
  override tabTypes = [Role_Job, Role_Skill, Role_Awake]

  override setActive(on: boolean, ...args: unknown[]): void {
    // A repeated call ends here, so arguments given to a page that is already active are not taken
    // over.
    if (on === this.isActive) return
    if (on) {
      this.openArgs = args[0]
      // The tab is settled before the base class activates the page.
      if (!this.trySetOpenType()) this.trySetDefaultOpenTab()
    }
    super.setActive(on, ...args)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#onInfo)
    this.addEvent(CommonEventDefine.JUMP_TO_SUB_VIEW_SUB_TYPE, this.#onJump)
  }

  override checkFunctionOpen(id: OpenFunction): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(id, true)
  }

  /** Where there is something to do, unless a tutorial is under way. */
  override trySetDefaultOpenTab(): void {
    // Skills come first only if the job tab has no red point of its own.
    const hasSkills = !uiMgr.isOpenGuide && !ISN("RoleDataCache").GetJobRed() && skillReds() > 0
    this.openType = hasSkills ? Role_Skill : Role_Job
  }

  override canShowType(tab: PanelTabType): boolean {
    const role = ISN("RoleDataCache")
    if (tab !== Role_Awake) return true
    return role.CheckFuncOpen(OpenFunction.FUNC_JOBS_WAKEUP) && role.GetLevel() >= ConfigGlobal.jobs_wakeup_condition
  }

  override onTabSelected(tab: PanelTabType, index: number): void {
    const times = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.change_times ?? 0
    // Seeing the tab takes an open function and enough level; entering it also takes enough job
    // changes. A job without a row counts as 0 changes.
    if (tab === Role_Awake && times < LAST_TRANSFER) tip(200589)
    else super.onTabSelected(tab, index)
  }

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
    this.setRedPoint(Role_Skill, skillReds())
    this.updateRed(Role_Job)
    this.updateRed(Role_Awake)
  }

  #onInfo(changed: Partial<Record<PlayerAttr, true>>): void {
    const level = ISN("RoleDataCache").GetLevel()
    if (changed[PlayerAttr.ROLE_ATTR_LVL] && level === ConfigGlobal.jobs_wakeup_condition) this.updateTabScroll()
  }

  #onJump(panel: PanelTabType, tab?: PanelTabType): void {
    if (panel === PanelTabType.Main_Role && tab && tab !== this.curType) this.onTabSelected(tab, 0)
  }
}

/**
 * Without the skill cache there is nothing to count, so the job tab stays the default.
 */
function skillReds(): number {
  const skills = ISN("SkillDataCache")
  if (!skills) return 0
  return skills.getAllSkillEquipRedPoint() + skills.getAllSkillUpgradeRedPoint() + skills.getAllSkillComposeRedPoint()
}
