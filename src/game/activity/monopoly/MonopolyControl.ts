import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"
import { DOUBLE_CARD } from "../../../config/contract/eventGoods"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { requestWhenOpen } from "../common/gate"
import { MonopolyEventDefine } from "./MonopolyDefine"

declare global {
  interface Singletons {
    MonopolyControl: MonopolyControl
  }
}

/** Sends and receives the messages of the dice board. The server computes every roll. */
export class MonopolyControl {
  constructor() {
    const cache = ISN("MonopolyDataCache")
    netManager.addEventListener("act.act_monopoly_info_s2c", info => {
      cache.monopolyInfo = info
      normalEvent.emit(MonopolyEventDefine.MONO_INFO_BACK)
    })
    netManager.addEventListener("act.act_monopoly_dice_s2c", roll => {
      const { circle, pos, dice_time, event } = roll
      update(cache.monopolyInfo, { circle, pos, dice_time, event })
      normalEvent.emit(MonopolyEventDefine.MONO_GRID_DICE_BACK, roll)
    })
    netManager.addEventListener("act.act_monopoly_dice_time_s2c", ({ dice_time }) => {
      cache.monopolyInfo.dice_time = dice_time
      normalEvent.emit(MonopolyEventDefine.MONO_DICE_TIME_UPDATE)
    })
    netManager.addEventListener("act.act_monopoly_dice_grid_s2c", cache.mergeGrid, cache)
    netManager.addEventListener("act.act_monopoly_double_s2c", offer =>
      normalEvent.emit(MonopolyEventDefine.MONO_DOUBLE_INFO_BACK, offer),
    )
    // If the board is still open when a new round of the event starts, the reply updates it to the new round.
    requestWhenOpen(() => this.reqMonoInfo(), ActivityType.Monopoly)
    // The server sends the changed `double_card_open` only with the state of the board.
    normalEvent.on(PayEventDefine.PAY_INFO_UPDATE, changed => {
      if (changed[DOUBLE_CARD]) this.reqMonoInfo()
    })
  }

  reqMonoInfo(): void {
    netManager.send("act.act_monopoly_info_c2s", {})
  }

  reqMonopolyDice(): void {
    netManager.send("act.act_monopoly_dice_c2s", {})
  }

  reqMonopolyDouble(): void {
    netManager.send("act.act_monopoly_double_c2s", {})
  }
}
