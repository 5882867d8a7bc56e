/*
 * Connects the server's invite messages to `CodeInviteDataCache`. The constructor subscribes to
 * three replies, and `onLogin` requests the first data. Each handler fills the cache before it
 * emits an event, because listeners read the cache and get no values with the event.
 */
import { type Control, controlMgr } from "../../../core/controlMgr"
import { CodeInviteDefine } from "./CodeInviteDefine"

declare global {
  interface Singletons {
    CodeInviteControl: CodeInviteControl
  }
}

/** Sends requests about invite codes and handles the replies. */
export class CodeInviteControl implements Control {
  readonly #data = ISN("CodeInviteDataCache")

  constructor() {
    const data = this.#data
    netManager.addEventListener("operate.operate_code_invite_info_s2c", ({ button_state, num, claim_list, code }) => {
      data.inviteState = button_state
      data.inviteCount = num
      data.inviteClaimList = claim_list
      data.inviteCode = code
      normalEvent.emit(CodeInviteDefine.OnInviteInfoUpdate)
    })
    // This reply carries only the new state, not the count or the claimed rewards. The event is
    // emitted whatever the state is, and `CodeInputView` closes on it.
    netManager.addEventListener("operate.operate_code_invite_bind_s2c", ({ button_state }) => {
      data.inviteState = button_state
      normalEvent.emit(CodeInviteDefine.OnInviteStateUpdate)
    })
    // The whole list of claimed rewards is replaced, not extended by the new one.
    netManager.addEventListener("operate.operate_code_invite_reward_s2c", ({ claim_list }) => {
      data.inviteClaimList = claim_list
      normalEvent.emit(CodeInviteDefine.OnInviteInfoUpdate)
    })
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqCodeInviteInfo()
  }

  reqCodeInviteInfo(): void {
    netManager.send("operate.operate_code_invite_info_c2s", {})
  }

  reqCodeInviteBind(code: string): void {
    netManager.send("operate.operate_code_invite_bind_c2s", { code })
  }

  reqCodeInviteReward(reward_id: number): void {
    netManager.send("operate.operate_code_invite_reward_c2s", { reward_id })
  }
}
