/** Whether the reconnect screen is shown. It blocks all taps, so the games pause. */
export function isReconnecting(): boolean {
  return !!uiMgr.getOpenView("ReconnectView")
}
