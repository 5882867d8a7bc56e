import { ObjectPool } from "../base/ObjectPool"

/** A pooled object that a coroutine yields to pause. */
export class WaitForSeconds {
  static readonly #pool = new ObjectPool(WaitForSeconds, 50)

  static alloc(seconds: number): WaitForSeconds {
    const wait = WaitForSeconds.#pool.alloc()
    wait._currenTime = seconds
    return wait
  }

  static free(wait: WaitForSeconds): void {
    WaitForSeconds.#pool.free(wait)
  }

  /** Seconds left. */
  _currenTime = 0

  get waitDone(): boolean {
    return this._currenTime <= 0
  }

  update(dt: number): void {
    this._currenTime -= dt
  }

  dispose(): void {
    this._currenTime = 0
    WaitForSeconds.free(this)
  }
}
