import { BOSS_PART } from "../../config/contract/fights"
import type { Row } from "../../config/Tables"
import { need } from "../rows"
import type { Unit } from "../unit/Unit"
import { ChapterWaves } from "./ChapterWaves"
import { monsterOf } from "./chapterTables"

/** `chapterMode` in which the part before the boss is repeated. */
export const REPEATS = 1

/** The main chapter. The parts of a stage follow each other without a pause. */
export class ChapterMain extends ChapterWaves<Row<"Chapter">> {
  protected override getConfig(chapterId: number): Row<"Chapter"> | undefined {
    return this.battleMain.tables.Chapter.getDataByKey(chapterId)
  }

  protected override nextRow(): Row<"Chapter"> | undefined {
    const { next_part, section, chapter } = this.config
    const next = this.getConfig(next_part)
    if (next?.part_type === BOSS_PART && this.battleMain.data.chapterMode === REPEATS) return this.config
    return next?.section === section && next.chapter === chapter ? next : undefined
  }

  protected override addMonster(unitId: number): Unit {
    const { tables, unitMgr } = this.battleMain
    return unitMgr.addUnitMain(need(monsterOf(tables, this.config.id, unitId), "MainUnit", unitId), 1)
  }
}
