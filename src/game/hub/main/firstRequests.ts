/**
 * What features ask the server as soon as the main screen is built, and each time the side menu opens. They are called by
 * name, which also creates them.
 */
export const whenMainIsBuilt: readonly (() => void)[] = [
  // Creating it is enough: it asks by itself after each login.
  () => ISN("IdleControl"),
  () => loginControl.reqPnodeUrl(),
  () => ISN("CustomeHeadControl").send_role_photo_list_c2s(),
  () => ISN("ChatControl").askForAll(),
  () => ISN("StatueCotrol").reqStatueInfo(),
]

export const whenMenuOpens: readonly (() => void)[] = [() => ISN("WelfareControl").onLogin()]
