import { RunState } from "../../../../battle/enums"
import { FightFlow } from "./FightFlow"

/** Seconds in which both sides may look at each other. */
const GREETING = 2

/** Two players. The winner is known to the server already; here the fight is shown. */
export class DuelFlow extends FightFlow {
  /** The camera keeps to the middle between the two. */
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
    battle.after(GREETING, () => {
      if (battle.runState === RunState.Wait) battle.runState = RunState.Running
    })
  }
}
