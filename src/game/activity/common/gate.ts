import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import { ActivityEventDefine, ActivityState, type ActivityType } from "../framework/ActivityDefine"

/** Whether an activity runs now. */
export function isOpen(type: ActivityType): boolean {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.Open
}

/** Whether it runs, or is over and still to be seen: what was finished can be claimed until it closes. */
export function isShown(type: ActivityType): boolean {
  return isOpen(type) || ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.EndShow
}

/** Much is told only at a login: asks for it when one of these events opens later. */
export function requestWhenOpen(ask: (type: ActivityType) => void, ...types: readonly ActivityType[]): void {
  normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type, state }) => {
    if (state === ActivityState.Open && types.includes(type)) ask(type)
  })
}

/** Does something that an open activity allows. Otherwise the player learns why not, and on request how long to wait. */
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

/** Does something that an activity allows until it closes. Otherwise the player learns why not. */
export function runUntilClosed(type: ActivityType, act: () => void): void {
  if (isShown(type)) act()
  else runIfOpen(type, act)
}

/** When an activity doesn't run now, tells the player why and how long to wait, and returns true. */
export function refuseIfShut(type: ActivityType): boolean {
  let isRefused = true
  const open = () => {
    isRefused = false
  }
  runIfOpen(type, open, true)
  return isRefused
}
