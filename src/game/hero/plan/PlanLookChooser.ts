/*
 * Lists the looks of one part and requests that a plan use the selected one, or none. Subclasses
 * supply `part` with the looks, the plan key and the selection event. `skinIDSel` is the look
 * selected here and `curPlanSkillId` the one the plan uses, and the two can differ. A selection
 * arrives through the part's event and leads to `#show`, while a plan event leads to `#refresh`,
 * which reads the looks and the plan again.
 */
import type { Event } from "../../../base/event"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showSkillSlot, skillText } from "../../shared/loadouts/skills"
import { LookCell, type LookChooser } from "../../shared/looks/LookCell"
import { bestFirst, type Looks, skillOf } from "../../shared/looks/looks"
import { showUse } from "../../shared/widgets/showUse"
import { RoleEventDefine } from "../role/RoleDefine"
import type { LookPart } from "./looks"
import { planValue } from "./PlanTabChooser"

/** Lets the player choose the look (a wing, mount or artifact) whose skill a plan uses. */
export abstract class PlanLookChooser extends BaseView implements LookChooser {
  declare openArgs: [plan: number]
  abstract readonly part: LookPart
  curPlan = 0
  skinIDSel = 0
  /** The look whose skill the plan uses. 0: none. */
  curPlanSkillId = 0
  #list!: UIList<LookCell>

  get looks(): Looks {
    return this.part.looks
  }

  get usedLook(): number {
    return this.curPlanSkillId
  }

  get chosenEvent(): Event<[look: number]> {
    return this.part.event
  }

  override onInit(): void {
    this.#list = this.addList("content/scroll", LookCell)
    this.closesOn("content/btnClose")
    this.onClick("content/nodeSkill/btnUse", () => this.#use(this.skinIDSel))
    // A plan without a look holds 0, so removing the look is the same request with that value.
    this.onClick("content/nodeSkill/btnNoUse", () => this.#use(0))
  }

  override registerUpdateHandler(): void {
    this.addEvent(this.part.event, this.#select)
    this.addEvent(RoleEventDefine.PLAN_INFO_BACK, this.#refresh)
    this.addEvent(RoleEventDefine.PLAN_INFO_UPDATE, this.#onPlan)
  }

  override onAfterOpen(): void {
    const [plan] = this.openArgs
    this.curPlan = plan
    // Starts with the first look in sorted order, whichever look the plan uses. Without looks the
    // selection is 0.
    this.#show(bestFirst(this.looks)[0]?.skin ?? 0)
  }

  #use(skin: number): void {
    roleControl.send_role_update_plan_c2s(this.curPlan, [{ k: this.part.key, v: skin }])
  }

  #select(skin: number): void {
    // Selecting the same look again must not scroll its description back to the top.
    if (skin !== this.skinIDSel) this.#show(skin)
  }

  #show(skin: number): void {
    this.skinIDSel = skin
    this.#refresh()
    this.need("content/nodeSkill/scroll", ScrollView).scrollToTop()
  }

  #onPlan(plan: number): void {
    if (plan === this.curPlan) this.#refresh()
  }

  #refresh(): void {
    const entries = bestFirst(this.looks)
    // Set before the list gets its data, because cells can read it through `usedLook` while they
    // are drawn.
    this.curPlanSkillId = planValue(this.curPlan, this.part.key) ?? 0
    this.#list.datas = entries
    const index = entries.findIndex(({ skin }) => skin === this.skinIDSel)
    // `findIndex` returns −1 if the selected look is not in the list, and the list then scrolls to
    // its start.
    this.#list.scrollTo(Math.max(index, 0), 0)
    this.#showSkill(entries.length > 0)
  }

  #showSkill(hasLooks: boolean): void {
    const node = this.need("content/nodeSkill")
    const [id, level] = skillOf(this.looks, this.skinIDSel)
    const skill = configSkill.getDataByKey(id)
    // Without a skill the slot is hidden and the name is blank. `txtEmpty` depends on the list of
    // looks instead.
    need(node, "skill").active = !!skill
    if (skill) showSkillSlot(this, need(node, "skill"), { id })
    need(node, "txtName", Label).text = skill?.name ?? ""
    need(node, "scroll/view/content/txtDesc", RichText).text = skillText(id, level)
    need(node, "txtEmpty").active = !hasLooks
    // A look counts as owned from level 1.
    const isOwned = this.looks.levelOf(this.skinIDSel) > 0
    const isUsed = this.curPlanSkillId === this.skinIDSel
    showUse(need(node, "btnUse"), need(node, "btnNoUse"), isOwned, isUsed)
  }
}
