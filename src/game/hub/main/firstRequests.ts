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
  // Counts what waits behind the shop's offers from now on.
  () => ISN("GiftModel"),
]

export const whenMenuOpens: readonly (() => void)[] = [
  () => ISN("FriendModel").GetFriendRed(),
  () => ISN("MailModel").GetMailRed(),
  () => ISN("WelfareControl").onLogin(),
  // The wheel may have rested enough by now.
  () => ISN("RouletteControl").checkRedPoint(),
]
