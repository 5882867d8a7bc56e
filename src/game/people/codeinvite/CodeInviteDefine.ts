import { event } from "../../../base/event"

/** On `normalEvent`. */
export const CodeInviteDefine = {
  OnInviteInfoUpdate: event("OnInviteInfoUpdate"),
  /** The server has answered to a code that the player typed. */
  OnInviteStateUpdate: event("OnInviteStateUpdate"),
}
