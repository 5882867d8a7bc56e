import { EventInvoker } from "../base/EventInvoker"
import type { EventBus } from "../base/event"
import { TimerGroup } from "../base/TimerGroup"
import { CoroutineMgr } from "./CoroutineMgr"
import { collectExceptions } from "./exceptions"
import { FTime } from "./FTime"
import "./config/ConfigMgr"
import "./PreLoadMgr"
import "./globals"
import { MainGame } from "./MainGame"
import { NodeInstantiate } from "./NodeInstantiate"
import { publishTexts } from "./util/MulLanguageUtil"

declare global {
  /** What screens and features tell each other. */
  var normalEvent: EventBus
  /** What happens in a fight. */
  var battleEvent: EventBus
  /** Timers on the frame's time. */
  var normalTimer: TimerGroup
}

/**
 * Publishes what every module relies on, each step complete before the next. The managers of the rooms above are made in
 * their place in the order, since they listen to the engine's frame as they are made.
 */
export function setUp(managers: { NetManager?: new () => object; ResourceMgr?: new () => object } = {}): void {
  _G("normalEvent", new EventInvoker("normal"))
  _G("battleEvent", new EventInvoker("battle"))

  IS(CoroutineMgr)
  publishTexts()

  IS(FTime)
  if (managers.NetManager) IS(managers.NetManager)
  if (managers.ResourceMgr) IS(managers.ResourceMgr)
  IS(NodeInstantiate)
  _G("normalTimer", new TimerGroup("normal"))
  collectExceptions()

  _G("mainGame", new MainGame())
}
