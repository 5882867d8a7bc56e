import { EventDefine } from "../enums"
import { ChapterWaves, type WaveRow } from "./ChapterWaves"
import { LANES } from "./lanes"

interface DefenceRow extends WaveRow {
  readonly level_defence: number
}

/** Three players defend a gate, each in a lane. Each monster that gets through reduces the defence. */
export class ChapterTeam3 extends ChapterWaves<DefenceRow> {
  /** The remaining defence. At 0 the fight is lost. */
  defence = 0

  override loadData(offsetX: number): void {
    const { battleMain } = this
    const { data, roleId, unitMgr } = battleMain
    for (const playerData of data.playerList.values()) {
      const lane = LANES[playerData.pos - 1] ?? 0
      this.addMember(playerData, offsetX, unitData => unitMgr.addTFPlayer(unitData), [0, lane])
    }
    battleMain.mainCtr = battleMain.playerCtrs.find(side => side.playerData?.id === roleId) ?? battleMain.playerCtrs[0]
    battleMain.showMainCtr = battleMain.mainCtr
  }

  override start(): void {
    super.start()
    this.defence = this.config.level_defence
    this.battleMain.on(EventDefine.TFMonsterTriggerDef, this.#onBreakThrough, this)
  }

  override onUpdate(dt: number): void {
    const { battleMain } = this
    const { playerCtrs, unitMgr, runningToPart: wasRunning } = battleMain
    for (const { player, playerData } of playerCtrs) if (player?.isDead) unitMgr.playerGroupDead(playerData!.id)
    super.onUpdate(dt)
    const { runningToPart } = battleMain
    if (runningToPart === wasRunning) return
    // Pause the players' AI during the walk to the next part: without enemies it would stop them.
    for (const { player } of playerCtrs) if (player) player.statectr.beControlled += runningToPart ? 1 : -1
  }

  protected override isLost(): boolean {
    return this.defence <= 0 || this.battleMain.playerCtrs.every(({ player }) => player!.isDead)
  }

  #onBreakThrough(): void {
    this.defence--
    this.battleMain.emit(EventDefine.TFDefChange, this.defence)
  }
}
