import type { Messages, MonopolyEvent } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { BaseView } from "../../../ui/view/BaseView"
import { ROLL_SECONDS, showGain, throwDie } from "./dice"
import { MonopolyControl } from "./MonopolyControl"
import { Gain, MonopolyEventDefine } from "./MonopolyDefine"

const SIX = 6
/** Seconds after which no answer will come any more. */
const PATIENCE = 3

/** Caught: a six within so many throws sets the player free, else there is a fine. It ends with that alone. */
export class MonopolyPoliceView extends BaseView {
  declare openArgs: [event: MonopolyEvent]
  #isWaiting = false
  #triesLeft = 0
  #patience = 0
  /** The realm has refused a throw: nobody is kept here who can't throw. */
  #mayLeave = false

  override onInit(): void {
    this.onClick("card/cur", () => this.#throw())
    this.onClick("imgMask", () => {
      if (!this.#mayLeave) return
      this.close()
      uiMgr.close("ActivityMonopolyView")
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(MonopolyEventDefine.MONO_GRID_DICE_BACK, this.#onRoll)
    // The answer may have been lost with the line.
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => this.#ready(this.#triesLeft))
  }

  override onAfterOpen(): void {
    const [{ id, times }] = this.openArgs
    this.need("card/txtDesc", Label).text = configMonopoly_random.getDataByKey(id)?.desc ?? ""
    this.#mayLeave = false
    this.#ready(times)
  }

  #throw(): void {
    if (this.#isWaiting || this.#triesLeft <= 0) return
    this.#isWaiting = true
    IS(MonopolyControl).reqMonopolyDice()
    this.#patience = this.addTimer(PATIENCE, 1, () => {
      this.#mayLeave = true
      this.#ready(this.#triesLeft)
    })
  }

  #ready(times: number): void {
    this.#isWaiting = false
    this.#triesLeft = times
    this.need("card/cur").active = true
    this.need("card/cur/txtDesc", Label).text = String(times)
  }

  #onRoll({ dice_num, event, reward }: Messages["act.act_monopoly_dice_s2c"]): void {
    this.removeTimer(this.#patience)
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
      if (dice_num !== SIX && loss && board) showGain(board, board.need("map/gain"), loss, "-")
      this.close()
    })
  }
}
