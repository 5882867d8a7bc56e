import { HiddenPart } from "../../../config/contract/functions"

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

/** Requests permission to send notifications. Each kind is requested once per session. */
export function requestNotifications(...kinds: NotificationKind[]): void {
  const role = ISN("RoleDataCache")
  const newKinds = kinds.filter(kind => !role.GetIsClickSubscribe(kind))
  if (!newKinds.length || role.isHaveHideByType(HiddenPart.Notifications)) return
  sdkControl.requestSubscribeMessage(newKinds)
  for (const kind of newKinds) role.clickSubscribe(kind)
}
