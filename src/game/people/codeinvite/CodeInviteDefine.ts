import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const CodeInviteDefine = {
  /** The invited friends or their rewards have changed. */
  OnInviteInfoUpdate: event("OnInviteInfoUpdate"),
  /** The server has replied to a code that the player entered. */
  OnInviteStateUpdate: event("OnInviteStateUpdate"),
}
