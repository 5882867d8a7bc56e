import { printLogException } from "../../../base/log"
import type { BattleData } from "../../../battle/runner/BattleData"
import type { MonsterSnapshot, RoleSnapshot } from "../../../battle/runner/BattleDataFill"
import { BattleMainServer } from "../../../battle/runner/BattleMainServer"
import type { Command } from "../../../battle/runner/Record"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { fightOf } from "../../shared/fights/fightOf"

/** A fight as developers paste it. */
interface Pasted {
  chapter_type: number
  chapter_id: number
  seed: number
  roles: readonly RoleSnapshot[]
  /** Whom the first role meets where the opponent is no player. */
  monster?: MonsterSnapshot
  operators?: Command[]
  manual_operators?: number
}

const REPEATS_CASTS = 3

/** For developers: decides a recorded fight again, or shows it. */
export class BattleSimulateView extends BaseView {
  override onInit(): void {
    this.onClick("btnRun", () => this.#try(pasted => this.#decide(pasted)))
    this.onClick("btnShow", () => this.#try(pasted => this.#watch(pasted)))
  }

  #try(run: (pasted: Pasted) => void): void {
    try {
      run(JSON.parse(this.need("ebFight", EditBox).text) as Pasted)
    } catch (error) {
      printLogException(error, "simulated fight")
      this.need("txtResult", Label).text = String(error)
    }
  }

  #decide(pasted: Pasted): void {
    const runner = new BattleMainServer(ISN("ConfigMgr").tables, pasted.seed)
    runner.start2(dataOf(pasted), pasted.manual_operators ?? 0, pasted.operators)
    const result = runner.runToEnd()
    this.need("txtResult", Label).text = `result ${result}, ${runner.frameCount} frames`
    runner.stop()
  }

  #watch(pasted: Pasted): void {
    const data = dataOf(pasted)
    data.battleCheckout = REPEATS_CASTS
    data.operators = pasted.operators
    data.manualOperator = pasted.manual_operators
    ISN("FightControl").show(data)
    this.close()
  }
}

function dataOf({ chapter_type, chapter_id, seed, roles, monster }: Pasted): BattleData {
  return fightOf(chapter_type, chapter_id, seed, roles, monster)
}
