/** What players may be told of outside the game. */
export enum Notice {
  Science = 1,
  Box = 2,
  /** The hero can't carry more of what the road gives. */
  Road = 3,
  /** Something on the farm is ripe, or in danger. */
  Harvest = 4,
  Thief = 5,
}

/** The server may want none of these questions. */
const HIDDEN = 1

/** Asks for leave to send notices, once a run for each. */
export function requestNotifications(...notices: Notice[]): void {
  const role = ISN("RoleDataCache")
  const unasked = notices.filter(notice => !role.GetIsClickSubscribe(notice))
  if (!unasked.length || role.isHaveHideByType(HIDDEN)) return
  sdkControl.requestSubscribeMessage(unasked)
  for (const notice of unasked) role.clickSubscribe(notice)
}
