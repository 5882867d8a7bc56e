/*
 * Counts a summoned unit's remaining time down once per frame and kills it at the end, and picks
 * the side of its hp bar in one chapter type.
 */
import { FixMath } from "../../base/FixMath"
import { ChapterType } from "../enums"
import { Unit } from "./Unit"
import type { UnitData } from "./UnitData"

/** A summoned unit with a limited lifetime. */
export class UnitCall extends Unit {
  /** Seconds left, −1 for no limit. */
  lifeTime = 0

  override setHpBar(data: UnitData): void {
    const { battleMain } = this
    if (battleMain.data.chapterType !== ChapterType.Team20) super.setHpBar(data)
    else if (data.unitType.bar) {
      const { roleId } = this.parent?.data ?? data
      battleMain.renderMgr.addHpBar(this, roleId === battleMain.roleId ? "self" : "blue")
    }
  }

  override onLastUpdate(dt: number): void {
    super.onLastUpdate(dt)
    if (this.lifeTime === -1) return
    // The check comes before the subtraction, so 1 second at a dt of 0.5 ends in the third frame.
    if (this.lifeTime <= 0) this.dead()
    else this.lifeTime = FixMath.round(this.lifeTime - dt)
  }
}
