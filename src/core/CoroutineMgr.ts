import { CoroutineGroup } from "./CoroutineGroup"

declare global {
  var coroutine: CoroutineMgr
}

/** The coroutines of the frame loop. */
export class CoroutineMgr extends CoroutineGroup {
  constructor() {
    super()
    _G("coroutine", this)
  }
}
