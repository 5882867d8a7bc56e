import { CoroutineGroup } from "./CoroutineGroup"

declare global {
  var coroutine: CoroutineMgr
}

/** The coroutines that the frame loop updates. */
export class CoroutineMgr extends CoroutineGroup {
  constructor() {
    super()
    _G("coroutine", this)
  }
}
