import { FixMath } from "../../../base/FixMath"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Layout } from "../../../engine/components/Layout"
import { Sprite } from "../../../engine/components/Sprite"
import { stage } from "../../../engine/stage"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../role/RoleDefine"
import { LEAVE, SAVE } from "./presets"

const PLANS = ConfigGlobal.suit_tab_limit.length
const ENTRIES = 4
/** The x of the drop-down lists. */
const LIST_X = 200
/** The y of the first row's drop-down list, without the distance above the row. */
const LIST_Y = -216
/** Height of a row. */
const ROW = 152
/** The distance from the position below a button to the one above it, for lists that would end below the screen. */
const ABOVE = 352
/** Distance between rows on short screens. */
const GAP = 12
/** Distance between rows on long screens. */
const WIDEST_GAP = 80

/** Assigns a plan to each game mode. All changes are saved in one request. */
export class PlanPresetView extends BaseSubView {
  readonly #role = ISN("RoleDataCache")
  #list!: UIList<PresetRow>
  /** The plans in the drop-down list. */
  #offered: number[] = []

  override onInit(): void {
    this.#list = this.addList("page/scroll", PresetRow)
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
    this.need("page/chooser").active = false
    // Unsaved presets to which the player has returned are shown at once.
    if (this.#role.judgeIsChanged()) this.#show()
    else roleControl.send_role_default_plan_info_c2s()
  }

  override onBeforeClose(): void {
    if (this.#role.judgeIsChanged()) uiMgr.openView("PlanConfirmView", LEAVE)
  }

  get #layout(): Layout {
    return this.need("page/scroll/view/content", Layout)
  }

  get isFolded(): boolean {
    return !this.need("page/chooser").active
  }

  #show(): void {
    const rows = configProgram_reset.rows.filter(({ show_descition }) => !show_descition)
    // The rows fill long screens, too, with equal distances above, between and below them.
    const spare = this.need("page/scroll").height - ROW * rows.length
    const gap = FixMath.clamp(spare / (rows.length + 1), GAP, WIDEST_GAP)
    const layout = this.#layout
    layout.paddingTop = layout.paddingBottom = layout.spacingY = gap
    this.#list.datas = rows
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
      need(node, "txtName", Label).text = this.#role.getPlanName(plan)
      need(node, "lock").active = !this.#role.checkPlanUnlock(plan)
    }
    this.need("page/chooser").active = true
    const list = this.need("page/chooser/entries")
    const index = (this.#list.datas ?? []).findIndex(({ id }) => id === this.#role.curPreset)
    const { paddingTop, spacingY } = this.#layout
    list.setPosition(LIST_X, LIST_Y - paddingTop - (ROW + spacingY) * index)
    if (list.toWorld({ x: 0, y: -list.height }).y < -stage.height / 2) list.y += ABOVE
    this.#list.updateAll()
  }

  #choose(plan: number | undefined): void {
    if (!plan || !this.#role.checkPlanUnlock(plan)) return
    this.#fold()
    this.#role.curPresetList[this.#role.curPreset] = plan
    normalEvent.emit(RoleEventDefine.PLAN_PRESET_UPDATE, this.#role.curPreset)
  }
}

class PresetRow extends ListItem<Row<"Program_reset">, PlanPresetView> {
  override onInit(): void {
    this.onClick("btnPlan", () => {
      ISN("RoleDataCache").curPreset = this.data.id
      normalEvent.emit(RoleEventDefine.PLAN_PRESET_CLICK, this.#plan)
    })
  }

  override onRender({ icon, desc }: Row<"Program_reset">): void {
    this.view.loadIcon(this.need("imgIcon", Sprite), "tzqh", icon)
    this.need("txtDesc", Label).text = desc
    this.need("btnPlan/txtName", Label).text = this.#plan ? ISN("RoleDataCache").getPlanName(this.#plan) : ""
    const isOpen = !this.view.isFolded && this.data.id === ISN("RoleDataCache").curPreset
    this.need("btnPlan/imgArrow").angle = isOpen ? 180 : 0
  }

  get #plan(): number {
    return ISN("RoleDataCache").curPresetList[this.data.id] ?? 0
  }
}
