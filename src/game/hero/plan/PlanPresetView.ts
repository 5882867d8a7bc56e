import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../role/RoleDefine"
import { LEAVE, SAVE, unsaved } from "./presets"

const PLANS = ConfigGlobal.suit_tab_limit.length
const ENTRIES = 4
/** The distance between a row's button and its drop-down list. */
const GAP = 4

/** Assigns a plan to each game mode. All changes are saved in one request. */
export class PlanPresetView extends BaseSubView {
  readonly #role = ISN("RoleDataCache")
  #list!: UIList<PresetRow>
  /** The plans in the drop-down list. */
  #offered: number[] = []
  /** The button that opened the drop-down list. */
  tapped?: Node

  override onInit(): void {
    this.#list = this.addUIList(this.need("page/scroll", ScrollView), PresetRow)
    this.onClick("page/btnSure", () => {
      if (this.#role.judgeIsChanged()) uiMgr.openView("PlanConfirmView", SAVE)
    })
    this.onClick("page/chooser/mask", () => this.#fold())
    for (let entry = 1; entry <= ENTRIES; entry++)
      this.onClick(`page/chooser/entries/entry${entry}`, () => this.#choose(this.#offered[entry - 1]))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.PLAN_PRESET_UPDATE, this.#show)
    this.addEvent(RoleEventDefine.PLAN_PRESET_CLICK, this.#unfold)
  }

  override onAfterOpen(): void {
    this.#fold()
    roleControl.send_role_default_plan_info_c2s()
  }

  override onBeforeClose(): void {
    if (this.#role.judgeIsChanged()) uiMgr.openView("PlanConfirmView", LEAVE)
    else unsaved.clear()
  }

  get isFolded(): boolean {
    return !this.need("page/chooser").active
  }

  #show(): void {
    for (const [slot, plan] of unsaved) this.#role.curPresetList[slot] = plan
    this.#list.datas = (configProgram_reset.getDatas() ?? []).filter(({ show_descition }) => !show_descition)
  }

  #fold(): void {
    this.need("page/chooser").active = false
    this.#list.updateAll()
  }

  #unfold(current: number): void {
    this.#offered = Array.from({ length: PLANS }, (_, i) => i + 1)
      .filter(plan => plan !== current)
      .slice(0, ENTRIES)
    for (const [i, plan] of this.#offered.entries()) {
      const node = this.need(`page/chooser/entries/entry${i + 1}`)
      const isOpen = this.#role.checkPlanUnlock(plan)
      need(node, "txtName", Label).text = this.#role.getPlanName(plan)
      need(node, "bg", Sprite).grey = need(node, "lock").active = !isOpen
    }
    this.need("page/chooser").active = true
    this.#placeList(this.need("page/chooser/entries"))
    this.#list.updateAll()
  }

  /** Places the drop-down list below the tapped button, or above it if there is no room. */
  #placeList(entries: Node): void {
    const button = this.tapped
    if (!button) return
    const { x, y } = entries.parent!.toLocal(button.toWorld({ x: 0, y: 0 }))
    const away = button.height / 2 + GAP
    const fits = y - away - entries.height >= -this.need("page").height / 2
    entries.setPosition(x, fits ? y - away : y + away + entries.height)
  }

  #choose(plan: number | undefined): void {
    if (!plan || !this.#role.checkPlanUnlock(plan)) return
    this.#fold()
    unsaved.set(this.#role.curPreset, plan)
    normalEvent.emit(RoleEventDefine.PLAN_PRESET_UPDATE, this.#role.curPreset)
  }
}

class PresetRow extends ListItem<Row<"Program_reset">, PlanPresetView> {
  override onInit(): void {
    this.onClick("btnPlan", () => {
      ISN("RoleDataCache").curPreset = this.data.id
      this.view.tapped = this.need("btnPlan")
      normalEvent.emit(RoleEventDefine.PLAN_PRESET_CLICK, this.#plan)
    })
  }

  override onRender({ icon, desc }: Row<"Program_reset">): void {
    this.view.loadIcon(this.need("imgIcon", Sprite), "tzqh", icon)
    this.need("txtDesc", Label).text = desc
    this.need("btnPlan/txtName", Label).text = this.#plan ? ISN("RoleDataCache").getPlanName(this.#plan) : ""
    const isOpen = !this.view.isFolded && ISN("RoleDataCache").curPreset === this.data.id
    this.need("btnPlan/imgArrow").angle = isOpen ? 180 : 0
  }

  get #plan(): number {
    return ISN("RoleDataCache").curPresetList[this.data.id] ?? 0
  }
}
