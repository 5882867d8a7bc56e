import { RunState } from "../../../../battle/enums"
import { FightFlow } from "./FightFlow"

/** Seconds before the fight starts. */
const START_DELAY = 2

/** A duel between two players, whose result has already been reported to the server. */
export class DuelFlow extends FightFlow {
  /** Keeps the camera in the middle between the players. */
  override get shift(): number {
    const { playerCtrs, renderMgr, mapCamera } = this.battle
    const [one, two] = playerCtrs
    if (!one?.player || !two?.player) return 0
    return renderMgr.seenAt((one.player.position.x + two.player.position.x) / 2) - mapCamera.middle
  }

  override onStart(): void {
    super.onStart()
    const { battle } = this
    battle.runState = RunState.Wait
    battle.after(START_DELAY, () => {
      if (battle.runState === RunState.Wait) battle.runState = RunState.Running
    })
  }
}
