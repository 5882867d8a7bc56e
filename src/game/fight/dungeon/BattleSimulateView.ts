/*
 * Parses a pasted JSON fight and either runs it to its end at once or hands it to the fight
 * screen. Both buttons go through `#try`, which parses the text anew at each click. `dataOf`
 * builds the battle data for both ways, and the recorded commands are added separately.
 * Calculating leaves the view open with the result, while watching closes it.
 */
import { printLogException } from "../../../base/log"
import type { BattleData } from "../../../battle/runner/BattleData"
import type { MonsterSnapshot, RoleSnapshot } from "../../../battle/runner/BattleDataFill"
import { BattleMainServer } from "../../../battle/runner/BattleMainServer"
import type { Command } from "../../../battle/runner/Record"
import { BattleCheckout } from "../../../config/contract/fights"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { fightOf } from "../../shared/fights/fightOf"

/** The JSON description of a fight. */
interface FightInput {
  chapter_type: number
  chapter_id: number
  seed: number
  roles: readonly RoleSnapshot[]
  /** The opponent, if it isn't a player. */
  monster?: MonsterSnapshot
  operators?: Command[]
  manual_operators?: number
}

/** For developers: calculates or shows a recorded fight. */
export class BattleSimulateView extends BaseView {
  override onInit(): void {
    this.onClick("btnRun", () => this.#try(input => this.#calculate(input)))
    this.onClick("btnShow", () => this.#try(input => this.#watch(input)))
  }

  /**
   * Catches errors of the parser and of `run` alike. Empty text already fails in `JSON.parse`, so
   * the player of the fight sees that error in `txtResult`.
   */
  #try(run: (input: FightInput) => void): void {
    try {
      run(JSON.parse(this.need("ebFight", EditBox).text) as FightInput)
    } catch (error) {
      printLogException(error, "simulated fight")
      this.need("txtResult", Label).text = String(error)
    }
  }

  #calculate(input: FightInput): void {
    const runner = new BattleMainServer(ISN("ConfigMgr").tables, input.seed)
    runner.start2(dataOf(input), input.manual_operators ?? 0, input.operators)
    const result = runner.runToEnd()
    this.need("txtResult", Label).text = `result ${result}, ${runner.frameCount} frames`
    runner.stop()
  }

  #watch(input: FightInput): void {
    const data = dataOf(input)
    data.battleCheckout = BattleCheckout.RepeatsCasts
    // Unlike in `#calculate`, a missing `manual_operators` stays undefined here instead of
    // becoming 0.
    data.operators = input.operators
    data.manualOperator = input.manual_operators
    ISN("FightControl").show(data)
    // Reached only if `show` hasn't thrown. After an error the view stays open, so that the
    // message can be read.
    this.close()
  }
}

function dataOf({ chapter_type, chapter_id, seed, roles, monster }: FightInput): BattleData {
  return fightOf(chapter_type, chapter_id, seed, roles, monster)
}
