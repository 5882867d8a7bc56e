/** The reconnect screen takes all taps: the games need no server, but stand still behind it. */
export function isLineBroken(): boolean {
  return !!uiMgr.getOpenView("ReconnectView")
}
