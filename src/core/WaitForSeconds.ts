import { ObjectPool } from "../base/ObjectPool"

/** What a coroutine yields to rest for a while. */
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
