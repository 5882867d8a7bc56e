/*
 * Shows the defenders of one chapter as pages, beginning with the lane that was tapped. The
 * chapter's boss ids become rows, and each row becomes a page with texts, a unit and a scale.
 */
import type { Row } from "../../../config/Tables"
import { modelSize } from "../../../ui/model/modelSize"
import { type MonsterPage, MonsterPages } from "./MonsterPages"

type Boss = Row<"Reversion_war_boss">

/** The bosses that defend a chapter. */
export class ActivityReverseBossInfoView extends MonsterPages<Boss> {
  declare openArgs: [chapter: number, lane: number]

  override onAfterOpen(): void {
    const [chapter, lane] = this.openArgs
    const { bossList = [] } = configReversion_war_chapter.getDataByKey(chapter) ?? {}
    // Lanes count from 1 and pages from 0, so lane 3 asks for page 2. Ids without a row add
    // nothing.
    this.setPages(
      bossList.flatMap(id => configReversion_war_boss.getDataByKey(id) ?? []),
      lane - 1,
    )
  }

  protected override pageOf({ name, desc, unitId, range }: Boss): MonsterPage {
    const { model = 0 } = configUnit.getDataByKey(unitId) ?? {}
    const scale = 1.5 * modelSize(configUnitModel.getDataByKey(model))
    return { name, description: desc, unit: unitId, scale, more: [range] }
  }
}
