import { printLogErr } from "../base/log"
import { poolMgr } from "../base/poolMgr"
import { workClock } from "../base/workClock"
import { FrameEvent, frame } from "../engine/frame"

declare global {
  var ftime: FTime
}

const FRAME = 40

interface Budget {
  /** When the kind's present batch began. */
  curTime: number
  /** The most it may take, in milliseconds. */
  skipTime: number
}

/**
 * Spreads work that can pile up over frames. A batch calls `beginFTime` once and asks `checkPass` between items; once it
 * answers true, the rest waits for the next frame.
 */
export class FTime {
  readonly ResManager = 1
  readonly NodeInstantiate = 2
  readonly SocketClientMsg = 3
  readonly ResCacheClear = 4
  readonly UILabelUpdate = 5
  readonly PoolClear = 6
  readonly UIOpen = 7
  readonly UIPoolClear = 8
  readonly MapTileLoad = 9

  frameStartTime = 0
  readonly #shares = new Map<number, Budget>()

  constructor() {
    this.addTypeTime(this.ResManager, 25)
    this.addTypeTime(this.NodeInstantiate, 15)
    this.addTypeTime(this.SocketClientMsg, 10)
    this.addTypeTime(this.ResCacheClear, 10)
    this.addTypeTime(this.UILabelUpdate, 10)
    this.addTypeTime(this.PoolClear, 5)
    this.addTypeTime(this.UIOpen, 1)
    this.addTypeTime(this.UIPoolClear, 1)
    this.addTypeTime(this.MapTileLoad, 10)
    poolMgr.budget = {
      begin: () => this.beginFTime(this.PoolClear),
      isSpent: () => this.checkPass(this.PoolClear),
    }
    frame.on(FrameEvent.Begin, this.onBeginFrame, this)
    _G("ftime", this)
  }

  onBeginFrame(): void {
    this.frameStartTime = workClock.now()
  }

  beginFTime(kind: number): void {
    const share = this.#shares.get(kind)
    if (share) share.curTime = workClock.now()
  }

  /** Whether the batch has used up its share of this frame: its own limit, or what is left of the frame if less. */
  checkPass(kind: number): boolean {
    const share = this.#shares.get(kind)
    if (!share) return false
    const now = workClock.now()
    const left = Math.max(FRAME - (now - this.frameStartTime), 1)
    return now - share.curTime >= Math.min(left, share.skipTime)
  }

  addTypeTime(kind: number, ms: number): void {
    if (this.#shares.has(kind)) printLogErr("type:", kind, " already exists")
    else this.#shares.set(kind, { curTime: 0, skipTime: ms })
  }

  setTypeTime(kind: number, ms: number): void {
    const share = this.#shares.get(kind)
    if (share) share.skipTime = ms
    else printLogErr("type:", kind, " non-existent")
  }

  clear(): void {
    this.#shares.clear()
  }
}
