import type { Messages, MonopolyEvent } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ROLL_SECONDS, showGain, throwDie } from "./dice"
import { MonopolyControl } from "./MonopolyControl"
import { Gain, MonopolyEventDefine } from "./MonopolyDefine"

const SIX = 6
const PATIENCE_SECONDS = 3

/** Caught: a six within so many throws sets the player free, else there is a fine. It ends with that alone. */
export class MonopolyPoliceView extends BaseView {
  declare openArgs: [event: MonopolyEvent]
  /** Runs from a throw to its answer. */
  #patience = 0
  /** No answer has come, perhaps as the realm has refused the throw: nobody is kept here who can't throw. */
  #isStuck = false

  override onInit(): void {
    this.onClick("card/cur", () => this.#throw())
  }

  override leave(): void {
    if (!this.#isStuck) return
    this.close()
    uiMgr.close("ActivityMonopolyView")
  }

  override registerUpdateHandler(): void {
    this.addEvent(MonopolyEventDefine.MONO_GRID_DICE_BACK, this.#onRoll)
  }

  override onAfterOpen(): void {
    const [{ id, times }] = this.openArgs
    this.need("card/txtDesc", Label).text = configMonopoly_random.getDataByKey(id)?.desc ?? ""
    this.#calm()
    this.#ready(times)
  }

  #throw(): void {
    this.#patience ||= this.addTimer(PATIENCE_SECONDS, 1, () => {
      this.#isStuck = true
    })
    IS(MonopolyControl).reqMonopolyDice()
  }

  #calm(): void {
    this.removeTimer(this.#patience)
    this.#patience = 0
    this.#isStuck = false
  }

  #ready(times: number): void {
    this.need("card/cur").active = true
    this.need("card/cur/txtDesc", Label).text = String(times)
  }

  #onRoll({ dice_num, event, reward }: Messages["act.act_monopoly_dice_s2c"]): void {
    this.#calm()
    this.need("card/cur").active = false
    throwDie(this, this.need("card/dice"), dice_num)
    this.addTimer(ROLL_SECONDS, 1, () => {
      if (dice_num !== SIX && event && event.times > 0) {
        this.#ready(event.times)
        return
      }
      const loss = reward.find(({ type }) => type === Gain.Loss)?.goods_list[0]
      // The board shows it: this window is gone by then.
      const board = uiMgr.getOpenView("ActivityMonopolyView")
      if (dice_num !== SIX && loss?.num && board) showGain(board, board.need("map/gain"), loss, "-")
      this.close()
    })
  }
}
