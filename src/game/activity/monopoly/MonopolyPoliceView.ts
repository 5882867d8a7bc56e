import type { Messages, MonopolyEvent } from "../../../../build/generated/messages"
import { FREEING_ROLL, Gain } from "../../../config/contract/eventGames"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ROLL_SECONDS, showGain, showRoll } from "./dice"
import { MonopolyEventDefine } from "./MonopolyDefine"

const REPLY_TIMEOUT_SECONDS = 3

/** An arrest. The window closes when the player rolls a six, or with a fine after the last roll. */
export class MonopolyPoliceView extends BaseView {
  declare openArgs: [event: MonopolyEvent]
  /** The timer that runs from a request to its reply. 0 if there is none. */
  #timeout = 0
  /** The server hasn't replied, perhaps because it refused the roll. The player can then leave the board. */
  #hasTimedOut = false

  override onInit(): void {
    this.onClick("card/cur", () => this.#roll())
  }

  override leave(): void {
    if (!this.#hasTimedOut) return
    this.close()
    uiMgr.close("ActivityMonopolyView")
  }

  override registerUpdateHandler(): void {
    this.addEvent(MonopolyEventDefine.MONO_GRID_DICE_BACK, this.#onRoll)
  }

  override onAfterOpen(): void {
    const [{ id, times }] = this.openArgs
    this.need("card/txtDesc", Label).text = configMonopoly_random.getDataByKey(id)?.desc ?? ""
    this.#stopTimeout()
    this.#showTries(times)
  }

  #roll(): void {
    const [{ times }] = this.openArgs
    if (this.#timeout || times <= 0) return
    this.#timeout = this.after(REPLY_TIMEOUT_SECONDS, () => {
      this.#hasTimedOut = true
    })
    ISN("MonopolyControl").reqMonopolyDice()
  }

  #stopTimeout(): void {
    this.removeTimer(this.#timeout)
    this.#timeout = 0
    this.#hasTimedOut = false
  }

  /** Shows the dice button with the number of rolls that are left. */
  #showTries(times: number): void {
    this.need("card/cur").active = true
    this.need("card/cur/txtDesc", Label).text = String(times)
  }

  #onRoll({ dice_num, event, reward }: Messages["act.act_monopoly_dice_s2c"]): void {
    this.#stopTimeout()
    this.need("card/cur").active = false
    showRoll(this, this.need("card/dice"), dice_num)
    this.after(ROLL_SECONDS, () => {
      if (dice_num !== FREEING_ROLL && event && event.times > 0) {
        this.#showTries(event.times)
        return
      }
      const loss = reward.find(({ type }) => type === Gain.Loss)?.goods_list[0]
      // The board shows the loss, because this window closes now.
      const board = uiMgr.getOpenView("ActivityMonopolyView")
      if (dice_num !== FREEING_ROLL && loss?.num && board) showGain(board, board.node, loss, "-")
      this.close()
    })
  }
}
