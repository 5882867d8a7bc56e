import { printLogErr } from "../base/log"
import { poolMgr } from "../base/poolMgr"
import { workClock } from "../base/workClock"
import { FrameEvent, frame } from "../engine/frame"

declare global {
  var ftime: FTime
}

/** The time that all work of a frame may take, in milliseconds. */
const FRAME = 40

interface Budget {
  /** When the current batch began. */
  curTime: number
  /** The longest time that a batch may take, in milliseconds. */
  skipTime: number
}

/**
 * Time budgets that spread large batches of work over several frames. A batch calls `beginFTime` once, and `checkPass`
 * between its items. When `checkPass` returns true, the other items wait for the next frame.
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
  readonly #budgets = new Map<number, Budget>()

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
    const budget = this.#budgets.get(kind)
    if (budget) budget.curTime = workClock.now()
  }

  /** Whether the batch has used up its budget, or the rest of the frame if that is shorter. */
  checkPass(kind: number): boolean {
    const budget = this.#budgets.get(kind)
    if (!budget) return false
    const now = workClock.now()
    const left = Math.max(FRAME - (now - this.frameStartTime), 1)
    return now - budget.curTime >= Math.min(left, budget.skipTime)
  }

  addTypeTime(kind: number, ms: number): void {
    if (this.#budgets.has(kind)) printLogErr("type:", kind, " already exists")
    else this.#budgets.set(kind, { curTime: 0, skipTime: ms })
  }

  setTypeTime(kind: number, ms: number): void {
    const budget = this.#budgets.get(kind)
    if (budget) budget.skipTime = ms
    else printLogErr("type:", kind, " non-existent")
  }

  clear(): void {
    this.#budgets.clear()
  }
}
