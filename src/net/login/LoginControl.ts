declare global {
  var loginControl: LoginControl
}

export class LoginControl {
  loginGameServer(): void {}
  reconnectServer(): void {}
  reconnectLogin(): void {}
}
