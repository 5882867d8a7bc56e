import type { Messages } from "../../../../build/generated/messages"
import { percent } from "../../../base/numbers"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PET_PLACES } from "../../../config/contract/pets"
import { PlanKey } from "../../../config/contract/plans"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { nameOfTab } from "../../shared/loadouts/LoadoutTabs"
import { showPetSlot } from "../../shared/loadouts/pets"
import { showSkillSet } from "../../shared/loadouts/skills"
import { showRelicSlot } from "../relic/public/showRelicSlot"
import { RELIC_PLACES } from "../relic/RelicDefine"

/** A part of a plan that is a tab of another feature. */
export interface TabPart {
  key: PlanKey
  count: number
  nameOf(tab: number): string
  /** Shows the content of a tab in the slots of `node`. */
  show(view: BaseView, node: Node, tab: number): void
  /** Opens the screen where the player edits the tabs. */
  goTo(): void
}

/** Shows a page of the main screen and closes all other views. The choosers also open on top of the war's map. */
function toMain(...tabs: [PanelTabType, PanelTabType?]): void {
  if (ISN("MainViewModel").TryJumpToMainViewPanel(...tabs)) uiMgr.closeAllView(MAIN_SCREEN)
}

export const skillTabs: TabPart = {
  key: PlanKey.Skill,
  count: ConfigGlobal.skill_tab_num,
  nameOf: tab => ISN("SkillModel").getTabName(tab),
  goTo: () => toMain(PanelTabType.Main_Role, PanelTabType.Role_Skill),
  show: showSkillSet,
}

export const petTabs: TabPart = {
  key: PlanKey.Pet,
  count: ConfigGlobal.pet_tab_num,
  nameOf: tab => ISN("PetModel").getTabName(tab),
  goTo: () => toMain(PanelTabType.Main_Partner),
  show(view, node, tab) {
    for (const place of PET_PLACES) showPetSlot(view, need(node, `slot${place}`), ISN("PetModel").placeOf(tab, place))
  },
}

export const relicTabs: TabPart = {
  key: PlanKey.Relic,
  count: ConfigGlobal.relic_tab_num,
  nameOf: tab => ISN("RelicModel").getTabName(tab),
  goTo: () => uiMgr.openView("RelicMainView"),
  show(view, node, tab) {
    for (const place of RELIC_PLACES) showRelicSlot(view, need(node, `slot${place}`), tab, place)
  },
}

type StatueInfo = Messages["home.home_farm_statue_info_s2c"]
type StatueTab = StatueInfo["tab_list"][number]

/** The highest `is_lock` of attributes that the player has. Higher values mean slots without an attribute. */
const HELD = 1

export const statue = {
  key: PlanKey.Statue,
  count: ConfigGlobal.statue_tab_limit.length,
  goTo(): void {
    toMain(PanelTabType.Main_Mystery)
    uiMgr.openView("StatueView")
  },
  nameOf: ({ tab, name }: StatueTab) => nameOfTab(tab, name),
  /** Shows up to five attributes. Returns their number. */
  show(node: Node, { attr_list }: StatueTab): number {
    let shown = 0
    for (let line = 0; line < 5; line++) {
      const attribute = attr_list[line]
      const row = need(node, `line${line + 1}`)
      row.active = !!attribute && attribute.is_lock <= HELD
      if (!attribute || !row.active) continue
      shown++
      need(row, "txtName", Label).text = configAttribute.getDataByKey(attribute.attr_id)?.desc ?? ""
      need(row, "txtValue", Label).text = `+${percent((attribute.value * 0.01).toFixed(2))}`
    }
    need(node, "none").active = !shown
    return shown
  },
}
