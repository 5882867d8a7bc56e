/*
 * Displays a duel from the player's point of view. `begin` writes the names and restarts the
 * waiting time; after that, each update reads the hit points, the clock and the run state directly
 * from the fight, so no events are needed. The waiting time controls both the look of the exit
 * button and whether a tap on it works.
 */
import { ChapterType, RunMode, RunState } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { AttribDefine } from "../../../../config/contract/attributes"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { FightPanel, timeLeft } from "./FightPanel"

/** Shows both players of a duel with their hit points, the time and the exit button. */
export class BattlePvpInfo extends FightPanel {
  /** Seconds since the start. */
  #watched = 0

  override onInit(): void {
    this.onClick("btnExit", () => this.#leave())
    // The field isn't mirrored.
    if (uiMirror) for (const side of ["left", "right"]) this.need(side).x *= -1
  }

  override begin(): void {
    // The panel serves several fights, so the wait must start from zero each time.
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

  /** The left and the right side on the screen. */
  get #sides(): readonly (Unit | undefined)[] {
    const [one, two] = battleMain.playerCtrs.map(({ player }) => player)
    // With `playerImage` set, the second player is drawn on the left. Either entry may be
    // undefined, which `nameOf` and `shareOf` accept.
    return battleMain.data.playerImage ? [two, one] : [one, two]
  }

  /** Whether the player can leave: in replays at once, in duels after some seconds. */
  get #canLeave(): boolean {
    return battleMain.runMode === RunMode.Record || this.#watched >= ConfigGlobal.pvp_skip_time
  }

  #updateExit(): void {
    this.need("btnExit", Sprite).grey = !this.#canLeave
    // Rounds up, so the last second reads 1: with a wait of 5 seconds and 1.2 elapsed, it shows 4.
    const left = Math.ceil(ConfigGlobal.pvp_skip_time - this.#watched)
    this.need("btnExit/txtWait", Label).text = this.#canLeave ? "" : `${left}`
  }

  #leave(): void {
    // The grey button still receives taps, so the condition is checked again here.
    if (this.#canLeave) battleMain.quit()
  }
}

function nameOf(unit: Unit | undefined): string {
  // `||` also replaces an empty name, not just a missing one.
  return unit?.data.name || configChapter_type.getDataByKey(ChapterType.CrossWarMonster)?.name || ""
}

function shareOf(unit: Unit | undefined): number {
  // Negative hit points count as 0, and the divisor is at least 1, so the share is never negative
  // or divided by zero. A missing unit gives an empty bar.
  return unit ? Math.max(unit.data.currenHp, 0) / Math.max(unit.data.getAttrib(AttribDefine.hp), 1) : 0
}
