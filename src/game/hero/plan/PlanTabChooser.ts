import type { PlanKey } from "../../../config/contract/plans"
import { Label } from "../../../engine/components/Label"
import { Layout } from "../../../engine/components/Layout"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../role/RoleDefine"
import type { TabPart } from "./tabs"

const LIST = "content/scroll"

/** Lets the player choose the tab of a feature for a plan. The mark moves when the server's reply arrives. */
export abstract class PlanTabChooser extends BaseView {
  declare openArgs: [planId: number]
  protected abstract readonly part: Pick<TabPart, "key" | "count" | "goTo">
  /** The distance between rows. */
  protected readonly gap: number = 20
  /** Rows by tab, from 1 on. */
  protected readonly rows: Node[] = []
  protected planId = 0

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.onClick("content/btnGoTo", () => {
      this.part.goTo()
      this.close()
      uiMgr.close("RolePlanView")
    })
    const content = this.need(LIST, ScrollView).content!
    content.get(Layout)!.spacingY = this.gap
    const template = content.children[0]!
    template.removeFromParent()
    for (let tab = 1; tab <= this.part.count; tab++) {
      const row = cloneNode(template)
      row.name += tab
      content.addChild(row)
      this.rows[tab] = row
      this.onClick(need(row, "btnSwitch"), () =>
        roleControl.send_role_update_plan_c2s(this.planId, [{ k: this.part.key, v: tab }]),
      )
    }
    template.destroy()
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.PLAN_INFO_BACK, this.mark)
    this.addEvent(RoleEventDefine.PLAN_INFO_UPDATE, this.#onPlan)
  }

  override onAfterOpen(): void {
    const [planId] = this.openArgs
    this.planId = planId
    this.need(LIST, ScrollView).scrollToOffset({ x: 0, y: 0 }, 0)
    this.mark()
  }

  protected mark(): void {
    const used = planValue(this.planId, this.part.key)
    for (const [tab, row] of this.rows.entries()) {
      if (!row) continue
      need(row, "nodeCur").active = tab === used
      need(row, "btnSwitch").active = tab !== used
    }
  }

  #onPlan(planId: number): void {
    if (planId === this.planId) this.mark()
  }
}

/** A chooser for features whose tabs the client has received at login. */
export abstract class FilledTabChooser extends PlanTabChooser {
  protected abstract override readonly part: TabPart

  override onAfterOpen(): void {
    super.onAfterOpen()
    for (const [tab, row] of this.rows.entries()) {
      if (!row) continue
      need(row, "txtName", Label).text = this.part.nameOf(tab)
      this.part.show(this, need(row, "places"), tab)
    }
  }
}

/** Returns the value of a part of a plan. Undefined if the plan doesn't contain the part. */
export function planValue(planId: number, key: PlanKey): number | undefined {
  return ISN("RoleDataCache")
    .planIdToInfo.get(planId)
    ?.detail.find(({ k }) => k === key)?.v
}
