/*
 * Turns a trial record into a flat list of the boss's attributes. The record's type and current
 * level give the stage, the stage gives the boss unit, and the unit gives a name and a value for
 * each configured id. Headings and attributes share the one list, so a row tells them apart by the
 * type of its data.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { attributeOf, bossUnitOf } from "./bossAttributes"
import { stageOf, type TrialRecord } from "./trialStages"

/** The title of a group, or an attribute. */
type Line = string | [name: string, value: string]

class AttributeRow extends ListItem<Line> {
  override onRender(line: Line): void {
    // All four parts are set on each render, so a row that gets the other kind of line keeps
    // nothing of its last one.
    const isTitle = typeof line === "string"
    this.need("imgTitle").active = isTitle
    this.need("txtTitle", Label).text = isTitle ? line : ""
    this.need("txtName", Label).text = isTitle ? "" : line[0]
    this.need("txtValue", Label).text = isTitle ? "" : line[1]
  }
}

/** Lists all attributes of the boss of a trial's current stage. */
export class WingDungeonAttrView extends BaseView {
  declare openArgs: [record: TrialRecord]
  #list!: UIList<AttributeRow>

  override onInit(): void {
    this.#list = this.addList("scroll", AttributeRow)
  }

  override onAfterOpen(): void {
    const [{ type, cur_level }] = this.openArgs
    const stage = stageOf(type, cur_level)
    const unit = stage && bossUnitOf(stage)
    // Without a stage or a unit no ids are looked up, and the list shows just its two headings.
    const lines = (ids: readonly number[]): Line[] => (unit ? ids.map(id => attributeOf(unit, id)) : [])
    this.#list.datas = [
      GetLanguage(Texts.BasicAttributes),
      ...lines(ConfigGlobal.base_attr),
      GetLanguage(Texts.AdvancedAttributes),
      ...lines(ConfigGlobal.advanced_attr),
    ]
  }
}
