import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import { ChapterType, RunMode, RunState } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { FightPanel, timeLeft } from "./FightPanel"

/** Two players, what each has left, and the way out for those who know how it ends. */
export class BattlePvpInfo extends FightPanel {
  #watched = 0

  override onInit(): void {
    this.onClick("btnExit", () => this.#leave())
  }

  override begin(): void {
    this.#watched = 0
    const [left, right] = this.#sides
    this.need("left/txtName", Label).text = nameOf(left)
    this.need("right/txtName", Label).text = nameOf(right)
    this.need("versus").active = true
    this.#updateExit()
  }

  override onUpdate(dt: number): void {
    const [left, right] = this.#sides
    this.need("left/hp", ProgressBar).progress = shareOf(left)
    this.need("right/hp", ProgressBar).progress = shareOf(right)
    this.need("clock/txtTime", Label).text = timeLeft()
    this.need("versus").active = battleMain.runState === RunState.Wait
    this.#watched += dt
    this.#updateExit()
  }

  /** As they are seen: the player's own side is on the left. */
  get #sides(): readonly (Unit | undefined)[] {
    const [one, two] = battleMain.playerCtrs.map(({ player }) => player)
    return battleMain.data.playerImage ? [two, one] : [one, two]
  }

  /** A replay may be left at once, a fight of the player's own only after a while. */
  get #mayLeave(): boolean {
    return battleMain.runMode === RunMode.Record || this.#watched >= ConfigGlobal.pvp_skip_time
  }

  #updateExit(): void {
    const { node } = this.need("btnExit", Button)
    this.need("btnExit", Sprite).grey = !this.#mayLeave
    const left = Math.ceil(ConfigGlobal.pvp_skip_time - this.#watched)
    node.find("txtWait")!.get(Label)!.text = this.#mayLeave ? "" : `${left}`
  }

  #leave(): void {
    if (this.#mayLeave) battleMain.quit()
  }
}

function nameOf(unit: Unit | undefined): string {
  return unit?.data.name || configChapter_type.getDataByKey(ChapterType.CrossWarMonster)?.name || ""
}

function shareOf(unit: Unit | undefined): number {
  return unit ? Math.max(unit.data.currenHp, 0) / Math.max(unit.data.getAttrib(AttribDefine.hp), 1) : 0
}
