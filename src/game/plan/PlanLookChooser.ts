/*
 * Lists the looks of one feature, highlights one and asks the server to put it into the open plan
 * or take it out. A tap on a cell emits the part's event, which the view itself handles by moving
 * the highlight and drawing everything anew. The two buttons only send a request; what is marked
 * as used changes when PLAN_INFO_UPDATE names this plan. All that differs between features is
 * reached through the abstract part.
 */
import { StringUtil } from "../../core/StringUtil"
import { Label } from "../../engine/Label"
import { ScrollView } from "../../engine/ScrollView"
import { Sprite } from "../../engine/Sprite"
import { ListItem } from "../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../ui/list/UIList"
import { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { showSkillSlot } from "../growth/skills"
import { RoleEventDefine } from "../role/RoleDefine"
import { type LookPart, skillOf } from "./looks"
import { planValue } from "./PlanTabChooser"

/**
 * The state from LookPart.stateOf that greys a cell and shows its lock.
 */
const NOT_OWNED = 1

interface Entry {
  skin: number
  level: number
  state: number
}

/** Lets the player say which look of a feature lends a plan its skill. */
export abstract class PlanLookChooser extends BaseView {
  abstract readonly part: LookPart
  curPlan = 0
  /** The highlighted look. */
  skinIDSel = 0
  /** The one that the plan uses; 0 for none. */
  curPlanSkillId = 0
  #list!: UIList<LookCell>

  override onInit(): void {
    this.#list = this.addUIList(this.need("content/scroll", ScrollView), LookCell)
    this.#list.selectedMode = SelectedType.SINGLE
    this.#list.repeatEventSingle = true
    for (const path of ["content/btnClose", "imgMask"]) this.onClick(path, () => this.close())
    this.onClick("content/nodeSkill/btnUse", () => this.#use(this.skinIDSel))
    this.onClick("content/nodeSkill/btnNoUse", () => this.#use(0))
  }

  override registerUpdateHandler(): void {
    this.addEvent(this.part.event, this.#select)
    this.addEvent(RoleEventDefine.PLAN_INFO_UPDATE, this.#onPlan)
  }

  override onAfterOpen(): void {
    const [planId] = this.openArgs as [number]
    this.curPlan = planId
    // Entries are sorted by state, so a look that can grow (5) is highlighted before the one in
    // use (4). Without any looks the highlight is 0.
    this.skinIDSel = this.#entries()[0]?.skin ?? 0
    this.#refresh()
  }

  #use(skin: number): void {
    // Nothing is changed locally, so the view keeps showing the old choice until the plan's update
    // arrives. A skin of 0 clears the plan's look.
    roleControl.send_role_update_plan_c2s(this.curPlan, [{ k: this.part.key, v: skin }])
  }

  #select(skin: number): void {
    if (skin === this.skinIDSel) return
    this.skinIDSel = skin
    this.#refresh()
  }

  #onPlan(planId: number): void {
    if (planId === this.curPlan) this.#refresh()
  }

  /** Those that the player can do something with come first. */
  #entries(): Entry[] {
    const { part } = this
    // Sorting is stable, so looks of equal state keep the order of their table: states 1, 5, 1, 4
    // become 5, 4, 1, 1.
    return part
      .list()
      .map(skin => ({ skin, level: part.levelOf(skin), state: part.stateOf(skin) }))
      .sort((a, b) => b.state - a.state)
  }

  #refresh(): void {
    const entries = this.#entries()
    // Must be set before the list gets its data, because cells compare their skin with it when
    // they render.
    this.curPlanSkillId = planValue(this.curPlan, this.part.key) ?? 0
    this.#list.datas = entries
    // findIndex gives -1 for a look that isn't listed, which is raised to the first place. In an
    // empty list that place holds undefined, which #showSkill accepts.
    const place = Math.max(
      entries.findIndex(({ skin }) => skin === this.skinIDSel),
      0,
    )
    this.#list.selectedId = place
    this.#list.scrollTo(place, 0)
    this.#showSkill(entries[place])
  }

  #showSkill(entry: Entry | undefined): void {
    const node = this.need("content/nodeSkill")
    const [id = 0, level = 0] = (entry && skillOf(this.part, entry.skin)) ?? []
    const skill = configSkill.getDataByKey(id)
    const row = configSkill_level.getDataByKeys("id", id, "level", level)
    need(node, "skill").active = !!skill
    if (skill) showSkillSlot(this, need(node, "skill"), { id })
    need(node, "txtName", Label).text = skill?.name ?? ""
    need(node, "txtDesc", Label).text = row ? StringUtil.formatStr(row.desc, ...row.desc_parm) : ""
    need(node, "txtEmpty").active = !entry
    // A look at level 0 may show the skill of its next level, but gets neither button. An owned
    // one gets exactly one of them.
    const isOwned = !!entry && entry.level > 0
    const isUsed = this.curPlanSkillId === this.skinIDSel
    need(node, "btnUse").active = isOwned && !isUsed
    need(node, "btnNoUse").active = isOwned && isUsed
  }
}

class LookCell extends ListItem<Entry, PlanLookChooser> {
  override onRender({ skin, state }: Entry): void {
    const { part, curPlanSkillId, skinIDSel } = this.view
    const look = part.picture(skin)
    const frame = this.need("imgFrame", Sprite)
    const icon = this.need("imgIcon", Sprite)
    this.view.loadIcon(frame, "icon_equip", configColor.getDataByKey(look?.quality ?? 0)?.path ?? "")
    this.view.loadIcon(icon, "icon_item", look?.icon_small ?? "")
    frame.grey = icon.grey = this.need("imgLock").active = state === NOT_OWNED
    this.need("imgUsed").active = skin === curPlanSkillId
    this.need("selected").active = skin === skinIDSel
  }

  override onItemClick(): void {
    normalEvent.emit(this.view.part.event, this.data.skin)
  }
}
