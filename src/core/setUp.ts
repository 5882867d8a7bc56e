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
  /** Events of screens and features. */
  var normalEvent: EventBus
  /** Events of fights. */
  var battleEvent: EventBus
  /** Timers that the frame loop updates. */
  var normalTimer: TimerGroup
}

/**
 * Creates and publishes the services that all modules use. The managers are parameters because they belong to higher
 * layers. Their position in the order matters: their constructors add listeners to frame events.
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
