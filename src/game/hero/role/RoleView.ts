import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER, PlayerAttr } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { tip } from "../../../ui/text/tip"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"
import { RoleEventDefine } from "./RoleDefine"

const { Role_Job, Role_Skill, Role_Awake } = PanelTabType
const SKILL_DOT = "MainView/tab-1/tab-12"

/** The hero's page of the main screen, with the tabs for job, skills and awakening. */
export class RoleView extends TabPageView {
  protected override readonly pageType = PanelTabType.Main_Role
  override tabTypes = [Role_Job, Role_Skill, Role_Awake]

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // The awakening tab needs a level and an open function, which arrive in separate messages.
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, changed => {
      const isDue = ISN("RoleDataCache").GetLevel() === ConfigGlobal.jobs_wakeup_condition
      if (changed[PlayerAttr.ROLE_ATTR_LVL] && isDue) this.updateTabScroll()
    })
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, id => {
      if (id === OpenFunction.FUNC_JOBS_WAKEUP) this.updateTabScroll()
    })
  }

  /** Opens the skills if only they have a red dot. During a tutorial always opens the job. */
  override trySetDefaultOpenTab(): void {
    const hasSkills =
      !uiMgr.isOpenGuide && !ISN("RoleDataCache").GetJobRed() && ISN("RedPointMgr").getTotal(SKILL_DOT) > 0
    this.openType = hasSkills ? Role_Skill : Role_Job
  }

  override canShowType(tab: PanelTabType): boolean {
    const role = ISN("RoleDataCache")
    if (tab !== Role_Awake) return true
    return role.CheckFuncOpen(OpenFunction.FUNC_JOBS_WAKEUP) && role.GetLevel() >= ConfigGlobal.jobs_wakeup_condition
  }

  override onTabSelected(tab: PanelTabType, index: number): void {
    const times = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.change_times ?? 0
    if (tab === Role_Awake && times < LAST_TRANSFER) tip(Texts.AwakeningNeedsTransfers)
    else super.onTabSelected(tab, index)
  }
}
