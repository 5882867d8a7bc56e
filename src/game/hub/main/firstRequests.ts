/**
 * Requests that features send when the main screen is created, and each time the side menu opens. `ISN` also creates
 * the feature's control if it doesn't exist yet.
 */
export const mainScreenRequests: readonly (() => void)[] = [
  // The control sends its requests when it is created.
  () => ISN("IdleControl"),
  () => loginControl.reqPnodeUrl(),
  () => ISN("CustomeHeadControl").send_role_photo_list_c2s(),
  () => ISN("ChatControl").requestAll(),
  () => ISN("StatueCotrol").reqStatueInfo(),
]

export const menuRequests: readonly (() => void)[] = [() => ISN("WelfareControl").onLogin()]
