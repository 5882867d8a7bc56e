import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER, PlayerAttr } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"
import { RoleEventDefine } from "./RoleDefine"

const { Role_Job, Role_Skill, Role_Awake } = PanelTabType
const SKILL_DOT = "MainView/tab-1/tab-12"
/** Width of all tabs with the gaps after them. */
const TABS = 680
/** Width of the gap between tabs. */
const GAP = 8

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

  /** The visible tabs fill their row. */
  protected override updateTabScroll(): void {
    super.updateTabScroll()
    const width = TABS / this.tabTypes.filter(tab => this.canShowType(tab)).length - GAP
    for (const button of this.btnList.values()) {
      if (button.node.width === width) continue
      setTabWidth(button.node, width)
      if (!button.redPointPath) continue
      // Moves the red dot to the new corner.
      this.removeRedPoint(button.redPointPath)
      button.redPointPath = ""
      button.updateRed()
    }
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

function setTabWidth(tab: Node, width: number): void {
  const more = width - tab.width
  tab.width = width
  for (const child of tab.children) {
    const title = child.find("txtName")
    if (!title) continue
    child.width += more
    title.width += more
  }
}
