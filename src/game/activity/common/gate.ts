import { Texts } from "../../../../build/generated/texts"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"
import type { ViewName } from "../../../ui/view/enterViews"
import { ActivityEventDefine } from "../framework/ActivityDefine"

/** Whether an activity is open. */
export function isOpen(type: ActivityType): boolean {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.Open
}

/** Whether an activity is open, or over but not closed yet. Until it closes, rewards can be claimed. */
export function isShown(type: ActivityType): boolean {
  return isOpen(type) || ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.EndShow
}

/** Calls `request` when one of these activities opens, because the server sends some states only at login. */
export function requestWhenOpen(request: (type: ActivityType) => void, ...types: readonly ActivityType[]): void {
  normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
    if (state === ActivityState.Open && types.includes(type)) request(type)
  })
}

/**
 * Closes a game's view when its activity ends, because later results don't count. Also closes the shared question
 * whether to leave the game, and `window`, which the game opens above itself. Call it in `registerUpdateHandler`.
 */
export function closeAtEnd(view: BaseView, game: ActivityType, window?: ViewName): void {
  view.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
    if (type !== game || state === ActivityState.Open) return
    tip(Texts.TimeIsUp)
    if (window) uiMgr.close(window)
    ISN("MessageView").dismissQuestion(GetLanguage(Texts.LeaveGame))
    view.close()
  })
}

/** Calls `act` if an activity is open. Otherwise shows why not, and with `tellsWhen` also the time until the start. */
export function runIfOpen(type: ActivityType, act: () => void, tellsWhen = false): void {
  const activity = ISN("ActivityDataCache").GetActivityInfo(type)
  if (activity?.state === ActivityState.Open) act()
  else if (activity?.state !== ActivityState.Preview) tip(Texts.TimeIsUp)
  else if (!tellsWhen) tip(Texts.NotBegun)
  else {
    const opens = activity.state_time.get(ActivityState.Open)?.start_time ?? 0
    tip(Texts.BeginsIn, TimeUtil.formatTimeStringForSecond(opens - TimeUtil.serverTime))
  }
}

/** If an activity isn't open, shows why and how long the player has to wait, and returns true. */
export function refuseIfShut(type: ActivityType): boolean {
  let isRefused = true
  const open = () => {
    isRefused = false
  }
  runIfOpen(type, open, true)
  return isRefused
}
