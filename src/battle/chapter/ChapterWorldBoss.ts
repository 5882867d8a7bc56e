/*
 * Adapts the solo boss fight to one in which every entry of `playerList` gets a side, but a single
 * side really fights. `addPlayers` and `addBoss` create the units, and `start` needs both, because
 * it hands the buffs of the fight to the side and the boss. Neither way of ending counts as a
 * loss: the player's death and the end of the time both give 0, the result of a win.
 */
import { BattleFlag } from "../enums"
import { need, type UnitRow } from "../rows"
import type { UnitGroupCtr } from "../unit/UnitGroupCtr"
import type { UnitLivesBoss } from "../unit/UnitLivesBoss"
import { ChapterSolo } from "./ChapterSolo"

/** Values of `target` in `World_boss_bufflist`. */
const FOR_PLAYER = 1
const FOR_BOSS = 2

/** The world boss. Other players are only shown: they neither cause nor take damage. */
export class ChapterWorldBoss extends ChapterSolo {
  protected override get table() {
    return this.battleMain.tables.World_boss
  }

  override init(): void {
    this.battleMain.battleFlag |= BattleFlag.LIMIT_SKILL
  }

  override start(): void {
    const { battleMain } = this
    for (const id of battleMain.data.buffs ?? []) {
      const { skill_id, target } = need(
        battleMain.tables.World_boss_bufflist.getDataByKey(id),
        "World_boss_bufflist",
        id,
      )
      // An entry whose target is neither 1 nor 2 is skipped.
      if (target === FOR_PLAYER) this.side.player!.skillctr.addChapterBuff(skill_id)
      else if (target === FOR_BOSS) this.boss.skillctr.addChapterBuff(skill_id)
    }
  }

  /** Returns the local player's side. */
  protected override addPlayers(offsetX: number): UnitGroupCtr {
    const { data, roleId, unitMgr } = this.battleMain
    const sides = [...data.playerList.values()].map(playerData => {
      const side = this.addMember(playerData, offsetX, unitData => unitMgr.addWorldBossPlayer(unitData, 0, true))
      for (const unit of side.units) unit.shamUnit = true
      return side
    })
    // If no side has the runner's `roleId`, the first player fights, so the list must not be
    // empty.
    const own = sides.find(side => side.playerData?.id === roleId) ?? sides[0]!
    for (const unit of own.units) unit.shamUnit = false
    return own
  }

  protected override addBoss(row: UnitRow): UnitLivesBoss {
    return this.battleMain.unitMgr.addWorldBoss(row.id, 1)
  }

  protected override get resultOfDeath(): number {
    return 0
  }

  protected override get resultOfTime(): number {
    return 0
  }
}
