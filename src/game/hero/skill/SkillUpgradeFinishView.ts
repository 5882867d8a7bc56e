import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Widget } from "../../../engine/components/Widget"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showSkillSlot } from "../../shared/loadouts/skills"
import type { RaisedSkill } from "./SkillDefine"

const IN_A_LINE = 5
const [LEAST, MOST] = [590, 800]
/** Where the list begins. */
const [BELOW_TITLE, BELOW_ART] = [52, 242]

class RaisedRow extends ListItem<readonly RaisedSkill[]> {
  #items: Node[] = []

  override onInit(): void {
    const first = this.need("item")
    this.#items = [first]
    for (let i = 1; i < IN_A_LINE; i++) {
      const copy = cloneNode(first)
      this.node.addChild(copy)
      this.#items.push(copy)
    }
  }

  override onRender(skills: readonly RaisedSkill[]): void {
    for (const [i, node] of this.#items.entries()) {
      const skill = skills[i]
      node.active = !!skill
      if (!skill) continue
      showSkillSlot(this.view, need(node, "skill"), { id: skill.skillId })
      need(node, "txtFrom", Label).text = String(skill.oriLevel ?? 0)
      need(node, "txtTo", Label).text = String(skill.nowLevel)
    }
  }
}

/** Shows which skills have become better. */
export class SkillUpgradeFinishView extends BaseView {
  declare openArgs: [raised: readonly RaisedSkill[]]
  #list!: UIList<RaisedRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("bg/scroll", ScrollView), RaisedRow)
    this.#list.lackCenter = true
    this.closesOn("imgMask", "bg/btnClose")
  }

  override onAfterOpen(): void {
    const [raised] = this.openArgs
    const rows = Array.from({ length: Math.ceil(raised.length / IN_A_LINE) }, (_, i) =>
      raised.slice(i * IN_A_LINE, (i + 1) * IN_A_LINE),
    )
    this.need("bg").height = heightFor(raised.length)
    this.#list.datas = rows
    this.need("bg/scroll", ScrollView).enabled = rows.length > 1
    // A few leave room for a picture.
    const isFew = rows.length <= 2
    this.need("bg/art").active = isFew
    this.need("bg/scroll", Widget).top = isFew ? BELOW_ART : BELOW_TITLE
  }
}

/** The paper behind so many skills. */
export function heightFor(count: number): number {
  return Math.min(Math.max(40 + 150 * Math.ceil(count / IN_A_LINE), LEAST), MOST)
}
