import { printLogException } from "../base/log"

/** A feature's control that is called after each login and reconnect. */
export interface Control {
  /** Requests the feature's state from the server. */
  onLogin?(): void
  onReconnect?(): void
}

class ControlMgr {
  readonly controls: Control[] = []

  /** Call this in the control's constructor. */
  addControl(control: Control): void {
    if (!this.controls.includes(control)) this.controls.push(control)
  }

  loginGame(): void {
    this.#callAll(control => control.onLogin?.())
  }

  reconnectGame(): void {
    this.#callAll(control => control.onReconnect?.())
  }

  clear(): void {
    this.controls.length = 0
  }

  /** An error in one feature must not stop the login. */
  #callAll(fn: (control: Control) => void): void {
    for (const control of this.controls) {
      try {
        fn(control)
      } catch (error) {
        printLogException(error, control.constructor.name)
      }
    }
  }
}

export const controlMgr = new ControlMgr()
