/** Notifications outside the game. */
export enum NotificationKind {
  Science = 1,
  Box = 2,
  /** The storage for idle rewards is full. */
  Road = 3,
  /** A crop is ripe, or can be stolen. */
  Harvest = 4,
  Thief = 5,
}

/** Id under which the server can switch off these requests. */
const HIDDEN = 1

/** Requests permission to send notifications. Each kind is requested once per session. */
export function requestNotifications(...notices: NotificationKind[]): void {
  const role = ISN("RoleDataCache")
  const unasked = notices.filter(notice => !role.GetIsClickSubscribe(notice))
  if (!unasked.length || role.isHaveHideByType(HIDDEN)) return
  sdkControl.requestSubscribeMessage(unasked)
  for (const notice of unasked) role.clickSubscribe(notice)
}
