import { RunState } from "../../../../battle/enums"
import { FightFlow } from "./FightFlow"

/** Seconds in which both sides may look at each other. */
const GREETING = 2

/** Two players. The winner is known to the server already; here the fight is shown. */
export class DuelFlow extends FightFlow {
  override onStart(): void {
    super.onStart()
    const { battle } = this
    battle.runState = RunState.Wait
    battle.after(GREETING, () => {
      if (battle.runState === RunState.Wait) battle.runState = RunState.Running
    })
  }
}
