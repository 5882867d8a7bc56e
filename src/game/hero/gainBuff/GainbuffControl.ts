/*
 * Connects the server's bonus messages to GainBuffDataCache. The full list and the single change
 * both go through its update method, which overwrites by type and then emits one event.
 */
import { type Control, controlMgr } from "../../../core/controlMgr"

declare global {
  interface Singletons {
    GainBuffControl: GainbuffControl
  }
}

/** Requests the player's bonuses after each login, and receives their changes. */
export class GainbuffControl implements Control {
  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("gain_buff.gain_buff_info_s2c", ({ gain_buff_list }) =>
      ISN("GainBuffDataCache").update(gain_buff_list),
    )
    // Wrapped in a list of one, since update takes a list; the other types keep their values.
    netManager.addEventListener("gain_buff.gain_buff_update_s2c", ({ gain_buff }) =>
      ISN("GainBuffDataCache").update([gain_buff]),
    )
  }

  onLogin(): void {
    this.reqGainBuffInfo()
  }

  onReconnect(): void {
    this.reqGainBuffInfo()
  }

  reqGainBuffInfo(): void {
    netManager.send("gain_buff.gain_buff_info_c2s", {})
  }
}
