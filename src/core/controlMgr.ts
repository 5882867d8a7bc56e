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
    for (const control of this.controls) control.onLogin()
  }

  reconnectGame(): void {
    for (const control of this.controls) control.onReconnect()
  }

  clear(): void {
    this.controls.length = 0
  }
}

export const controlMgr = new ControlMgr()
