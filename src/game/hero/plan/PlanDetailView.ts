/*
 * Shows one plan section by section and requests its use. `#plan` is the plan on display, which
 * can differ from the one in use. Each section reads its value for a `PlanKey` through `#valueOf`,
 * where 0 means that nothing is chosen, and is then hidden or drawn empty. Opening draws the
 * cached role data first and then requests the statue data, which arrives by event. Later events
 * redraw the sections they concern or the whole page.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { PlanKey } from "../../../config/contract/plans"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { showAccessory } from "../../shared/loadouts/accessories"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { skillOf } from "../../shared/looks/looks"
import { EquipEventDefine } from "../equip/EquipDefine"
import { HorseEvent } from "../mount/HorseDefine"
import { PetEventDefine } from "../pet/PetDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { SKILLEventDefine } from "../skill/SkillDefine"
import { StatueEventDefine } from "../statue/StatueDefine"
import { showPieces, wirePieces } from "./gear"
import { artifacts, type LookPart, mounts, wings } from "./looks"
import { planValue } from "./PlanTabChooser"
import { petTabs, relicTabs, skillTabs, statue, type TabPart } from "./tabs"

const PLANS = ConfigGlobal.suit_tab_limit.length
const SECTIONS = "page/scroll/view/content"
const OPEN_OUTLINE = 0x3c2a1c
const LOCKED_OUTLINE = 0x3b3b3b

/**
 * Pairs each section's node name with the view that its button opens. These views receive the
 * displayed plan as their argument.
 */
const choosers = [
  ["equipment", "PlanEquipEditView"],
  ["skills", "PlanSkillEditView"],
  ["pets", "PlanPetEditView"],
  ["statue", "PlanStatueEditView"],
  ["relics", "PlanRelicEditView"],
] as const

/**
 * The index decides the slot: entry 0 belongs to `slot1`, entry 2 to `slot3`. `onInit` and
 * `#showLooks` both count this way, so a tap opens the chooser for the skill drawn there.
 */
const lookParts: readonly [
  LookPart,
  OpenFunction,
  "MountSkillPlanSelectView" | "ArtifactSkillPlanSelectView" | "WingSkillPlanSelectView",
][] = [
  [mounts, OpenFunction.FUNC_MOUNT, "MountSkillPlanSelectView"],
  [artifacts, OpenFunction.FUNC_ARTIFACT, "ArtifactSkillPlanSelectView"],
  [wings, OpenFunction.FUNC_BACK, "WingSkillPlanSelectView"],
]

/** Shows the parts of a build plan. The player can view each plan without switching to it. */
export class PlanDetailView extends BaseSubView {
  protected readonly role = ISN("RoleDataCache")
  /** The displayed plan. 0: none. */
  #plan = 0
  /**
   * Closing resets this to null, so after reopening the statue section stays hidden until a new
   * reply arrives.
   */
  protected statueInfo: Messages["home.home_farm_statue_info_s2c"] | null = null
  /** The plans in the drop-down list. */
  #others: number[] = []

  override onInit(): void {
    // The list's present state is the argument: an open list is folded, a folded one opens.
    this.onClick("page/bar/btnPlan", () => this.#fold(this.need("page/bar/chooser").active))
    this.onClick("page/mask", () => this.#fold())
    this.onClick("page/bar/btnRename", () => uiMgr.openView("TabRenameView", this.#plan, "plan"))
    this.onClick("page/bar/btnUse", () => this.use(this.#plan))
    // The displayed plan is left out, so five plans need entries 1 to 4. The handlers look into
    // `#others` at the time of the tap, because its contents change with the displayed plan.
    for (let entry = 1; entry < PLANS; entry++)
      this.onClick(`page/bar/chooser/entry${entry}`, () => this.#choose(this.#others[entry - 1]!))
    for (const [section, view] of choosers)
      this.onClick(need(this.#section(section), "sheet/btnSwitch"), () => uiMgr.openView(view, this.#plan))
    for (const [i, [, id, view]] of lookParts.entries())
      this.onClick(need(this.#section("effects"), `places/slot${i + 1}`), () => {
        if (this.role.CheckFuncOpen(id, true)) uiMgr.openView(view, this.#plan)
      })
    // The set is passed as a function, since it changes with the displayed plan after this wiring.
    wirePieces(this, need(this.#section("equipment"), "places"), () => this.#valueOf(PlanKey.Equip))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.PLAN_NAME_CHANGE, this.#showName)
    this.addEvent(RoleEventDefine.PLAN_INFO_BACK, this.#draw)
    this.addEvent(RoleEventDefine.PLAN_INFO_UPDATE, this.#onPlan)
    this.addEvent(RoleEventDefine.PLAN_SELECT_CHANGE, this.showUse)
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction)
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#showEquipment)
    this.addEvent(HorseEvent.TYPE_HORSE_CHANGE, this.#showMount)
    this.addEvent(SKILLEventDefine.SKILL_TAB_INFO_UPDATE, tab => this.#onTab("skills", skillTabs, tab))
    this.addEvent(PetEventDefine.PET_TAB_INFO_UPDATE, tab => this.#onTab("pets", petTabs, tab))
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_INFO_BACK, this.#onStatue)
  }

  override onAfterOpen(): void {
    // Must precede `#draw`, which reads it. A plan viewed before closing is not remembered.
    this.#plan = this.firstPlan
    this.#fold()
    this.#draw()
    ISN("StatueControl").reqStatueInfo()
  }

  override onBeforeClose(): void {
    this.statueInfo = null
    this.#fold()
  }

  /** The plan in use. 0: none. */
  protected get used(): number {
    return this.role.curPlan
  }

  /** The plan that is shown first. 0: none. */
  protected get firstPlan(): number {
    return this.used
  }

  /** Returns the height of the statue's section, including the gap below. */
  protected statueHeight(lines: number): number {
    // Without lines the section keeps the height for one: 92 + 55 = 147. Three lines give 92 + 165
    // = 257.
    return 92 + 55 * Math.max(lines, 1)
  }

  /**
   * Changes nothing locally. The bar is redrawn when `PLAN_SELECT_CHANGE` is emitted.
   */
  protected use(plan: number): void {
    roleControl.send_role_choose_plan_c2s(plan)
  }

  #section(name: string): Node {
    return this.need(`${SECTIONS}/${name}`)
  }

  #valueOf(key: PlanKey): number {
    return planValue(this.#plan, key) ?? 0
  }

  #draw(): void {
    const isThere = this.#plan > 0
    this.need("page/nodeNone").active = !isThere
    this.need("page/scroll").active = isThere
    this.need("page/bar").active = isThere
    if (!isThere) {
      // The mask lies outside the bar, so hiding the bar would leave an open mask over the page.
      this.#fold()
      return
    }
    // With five plans and plan 2 on display this gives 1, 3, 4, 5, so the second entry stands for
    // plan 3.
    this.#others = Array.from({ length: PLANS }, (_, i) => i + 1).filter(plan => plan !== this.#plan)
    for (const [i, plan] of this.#others.entries()) this.#showEntry(this.need(`page/bar/chooser/entry${i + 1}`), plan)
    this.#showName()
    this.#showSections()
    this.showUse()
  }

  // The drop-down list of plans

  #fold(folded = true): void {
    this.need("page/bar/chooser").active = this.need("page/mask").active = !folded
    this.need("page/bar/btnPlan/imgArrow").angle = folded ? 0 : 180
  }

  #showEntry(node: Node, plan: number): void {
    const isOpen = this.role.checkPlanUnlock(plan)
    const name = need(node, "txtName", Label)
    name.text = this.role.getPlanName(plan)
    name.outlineColor = isOpen ? OPEN_OUTLINE : LOCKED_OUTLINE
    need(node, "bg", Sprite).grey = need(node, "lock").active = !isOpen
  }

  /**
   * Locked plans stay in the list. Tapping one shows the level from its row in `suit_tab_limit`
   * and leaves both the displayed plan and the open list unchanged.
   */
  #choose(plan: number): void {
    if (!this.role.checkPlanUnlock(plan)) {
      const level = ConfigGlobal.suit_tab_limit.find(([id]) => id === plan)?.[1] ?? 0
      tip(Texts.OpensAtLevel, level)
      return
    }
    this.#plan = plan
    this.#fold()
    this.#draw()
  }

  #showName(): void {
    this.need("page/bar/btnPlan/txtName", Label).text = this.role.getPlanName(this.#plan)
  }

  protected showUse(): void {
    const isUsed = this.#plan === this.used
    this.need("page/bar/imgUsed").active = isUsed
    this.need("page/bar/btnUse").active = !isUsed
  }

  // The parts of the plan

  #onPlan(plan: number): void {
    if (plan !== this.#plan) return
    this.#showName()
    this.#showSections()
  }

  /**
   * Relics go through `#showSections`, because the check whether their function is open is made
   * there.
   */
  #onFunction(id: OpenFunction): void {
    if (id === OpenFunction.FUNC_EQUIP_SKIN) this.#showEquipment()
    else if (id === OpenFunction.FUNC_MOUNT) this.#showMount()
    else if (id === OpenFunction.FUNC_LEGACY) this.#showSections()
  }

  /**
   * Ignores tabs that the displayed plan does not use: if it uses skill tab 2, an update of skill
   * tab 3 draws nothing.
   */
  #onTab(section: string, part: TabPart, tab: number): void {
    if (tab === this.#valueOf(part.key)) this.#showTab(section, part)
  }

  #onStatue(info: Messages["home.home_farm_statue_info_s2c"]): void {
    this.statueInfo = info
    this.#showSections()
  }

  #showSections(): void {
    this.#showEquipment()
    this.#showMount()
    this.#showTab("skills", skillTabs)
    this.#showTab("pets", petTabs)
    this.#showStatue()
    this.#showTab("relics", relicTabs, this.role.CheckFuncOpen(OpenFunction.FUNC_LEGACY))
    this.#showLooks()
  }

  #showEquipment(): void {
    const set = this.#valueOf(PlanKey.Equip)
    const section = this.#section("equipment")
    section.active = set > 0
    if (!set) return
    need(section, "sheet/title/txtTitle", Label).text = ISN("EquipModel").getEquipTabName(set)
    showPieces(this, need(section, "places"), set)
  }

  /**
   * Unlike the pieces beside it, the mount slot is drawn without passing the plan or its set.
   */
  #showMount(): void {
    showAccessory(this, need(this.#section("equipment"), "places/mount"), "mount")
  }

  #showTab(name: string, part: TabPart, isOpen = true): void {
    const tab = this.#valueOf(part.key)
    const section = this.#section(name)
    section.active = isOpen && tab > 0
    if (!section.active) return
    need(section, "sheet/title/txtTitle", Label).text = part.nameOf(tab)
    part.show(this, need(section, "places"), tab)
  }

  /**
   * The plan holds just the number of a tab, and the statue reply holds its contents. The section
   * needs both.
   */
  #showStatue(): void {
    const tab = this.#valueOf(PlanKey.Statue)
    const entry = this.statueInfo?.tab_list.find(entry => entry.tab === tab)
    const section = this.#section("statue")
    section.active = !!entry
    if (!entry) return
    need(section, "sheet/title/txtTitle", Label).text = statue.nameOf(entry)
    // `show` fills the lines and returns the number from which the height is computed, so it has
    // to run first.
    section.height = this.statueHeight(statue.show(need(section, "places/lines"), entry))
  }

  #showLooks(): void {
    for (const [i, [{ key, looks }]] of lookParts.entries()) {
      const look = this.#valueOf(key)
      // Look 0 is not looked up. Its skill ID becomes 0, which draws the slot empty, as does a
      // look whose skill ID is 0.
      const [id] = look ? skillOf(looks, look) : [0]
      const slot = need(this.#section("effects"), `places/slot${i + 1}`)
      showSkillSlot(this, slot, id ? { id, level: looks.levelOf(look) } : "empty")
    }
  }
}
