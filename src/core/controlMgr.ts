import { printLogException } from "../base/log"

/** A feature's control that wants to know of each login and each reconnect. */
export interface Control {
  /** Time to ask the server for the feature's state. */
  onLogin(): void
  onReconnect(): void
}

class ControlMgr {
  readonly controls: Control[] = []

  /** Every control calls it once, from its constructor. */
  addControl(control: Control): void {
    if (!this.controls.includes(control)) this.controls.push(control)
  }

  loginGame(): void {
    this.#callAll(control => control.onLogin())
  }

  reconnectGame(): void {
    this.#callAll(control => control.onReconnect())
  }

  clear(): void {
    this.controls.length = 0
  }

  /** One feature that fails must not keep the player out of the game. */
  #callAll(tell: (control: Control) => void): void {
    for (const control of this.controls) {
      try {
        tell(control)
      } catch (error) {
        printLogException(error, control.constructor.name)
      }
    }
  }
}

export const controlMgr = new ControlMgr()
