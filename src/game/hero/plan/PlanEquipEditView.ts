/*
 * Shows the equipment sets and requests the chosen one for a plan. `onInit` copies the row
 * template once for each set and keeps the copies in `#sets`, through which all later drawing
 * goes. `#showEquipment` draws names, pieces and quality lights, `#onFunction` the accessories,
 * and `#mark` the visibility of the sets and the one in use. Choosing a set changes nothing
 * locally: the mark moves when a plan event arrives.
 */
import { LOCATIONS } from "../../../config/contract/equipment"
import { OpenFunction } from "../../../config/contract/functions"
import { PlanKey } from "../../../config/contract/plans"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { accessories, showAccessory } from "../../shared/loadouts/accessories"
import { QualityLights } from "../../shared/loadouts/QualityLights"
import { EquipEventDefine } from "../equip/EquipDefine"
import { HorseEvent } from "../mount/HorseDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { showPieces, wirePieces } from "./gear"
import { planValue } from "./PlanTabChooser"

/**
 * Nodes are made for all three sets, and `#mark` hides those that are not unlocked.
 */
const SETS = [1, 2, 3]

const others = ["mount", "artifact", "relic", "fate"] as const

/** Lets the player choose the equipment set of a plan. */
export class PlanEquipEditView extends BaseView {
  declare openArgs: [plan: number]
  #plan = 0
  readonly #sets = new Map<number, Node>()
  readonly #lights = new QualityLights(this)

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.onClick("content/btnGoTo", () => {
      // If the plan view is already open, it only has to change its tab.
      if (uiMgr.getOpenView("RolePlanView"))
        normalEvent.emit(RoleEventDefine.PLAN_JUMP_SET_INDEX, PanelTabType.EQUIP_SWITCH)
      else uiMgr.openView("RolePlanView", PanelTabType.EQUIP_SWITCH)
      this.close()
    })
    const content = this.need("content/scroll", ScrollView).content!
    const template = content.children[0]!
    // Removed before the copies are added, so that the template does not appear as a set itself.
    // It is destroyed after the last copy.
    template.removeFromParent()
    for (const set of SETS) {
      const node = cloneNode(template)
      // Gives the copies distinct names, such as `set2` for set 2.
      node.name += set
      content.addChild(node)
      this.#sets.set(set, node)
      wirePieces(this, node, () => set)
      this.onClick(need(node, "btnSwitch"), () =>
        roleControl.send_role_update_plan_c2s(this.#plan, [{ k: PlanKey.Equip, v: set }]),
      )
    }
    template.destroy()
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#showEquipment)
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction)
    // A change of mount is handled as if the mount's function had just opened.
    this.addEvent(HorseEvent.TYPE_HORSE_CHANGE, () => this.#onFunction(OpenFunction.FUNC_MOUNT))
    this.addEvent(RoleEventDefine.PLAN_INFO_BACK, this.#mark)
    this.addEvent(RoleEventDefine.PLAN_INFO_UPDATE, plan => {
      if (plan === this.#plan) this.#mark()
    })
  }

  override onAfterOpen(): void {
    const [plan] = this.openArgs
    this.#plan = plan
    this.#showEquipment()
    // `#onFunction` finds accessories by their function, so this draws all four.
    for (const name of others) this.#onFunction(accessories[name].function)
    this.#mark()
  }

  #mark(): void {
    // Without a chosen set this matches no node, so each unlocked set offers its button.
    const used = planValue(this.#plan, PlanKey.Equip)
    const open = ISN("EquipDataCache").tabInfo.unlock_list
    for (const [set, node] of this.#sets) {
      node.active = open.some(({ k }) => k === set)
      need(node, "nodeCur").active = set === used
      need(node, "btnSwitch").active = set !== used
    }
  }

  #showEquipment(): void {
    const model = ISN("EquipModel")
    for (const [set, node] of this.#sets) {
      need(node, "txtName", Label).text = model.getEquipTabName(set)
      showPieces(this, node, set)
      for (const location of LOCATIONS) {
        const piece = model.getEquipByLocation(location, set)
        const quality = piece && configEquipment.getDataByKey(piece.config_id)?.quality
        // Also called for empty locations, with no quality, because a piece may have been there at
        // the last drawing.
        this.#lights.show(need(node, `slot${location}/effect`), quality)
      }
    }
  }

  #onFunction(id: OpenFunction): void {
    if (id === OpenFunction.FUNC_EQUIP_SKIN) this.#showEquipment()
    for (const name of others)
      if (accessories[name].function === id)
        for (const node of this.#sets.values()) showAccessory(this, need(node, name), name)
  }
}
