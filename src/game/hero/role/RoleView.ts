import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { tip } from "../../../ui/text/tip"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"
import { LAST_TRANSFER, RoleEventDefine } from "./RoleDefine"

const { Role_Job, Role_Skill, Role_Awake } = PanelTabType
const SKILL_DOT = "MainView/tab-1/tab-12"

/** The hero's page of the main screen, with the tabs for job, skills and awakening. */
export class RoleView extends TabPageView {
  protected override readonly pageType = PanelTabType.Main_Role
  override tabTypes = [Role_Job, Role_Skill, Role_Awake]

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    for (const event of [RoleEventDefine.ROLE_INFO_UPDATE, RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE])
      this.addEvent(event, this.#showAwakening)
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

  /** Adds the awakening tab once it is available. Level and open functions arrive in separate messages. */
  #showAwakening(): void {
    if (this.canShowType(Role_Awake) && !this.btnList.has(Role_Awake)) this.updateTabScroll()
  }
}
