import { Texts } from "../../../../build/generated/texts"
import { BootText } from "../../../base/BootText"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { LoginState } from "../../../config/contract/login"
import { GameState } from "../../../core/MainGame"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { frame } from "../../../engine/frame"
import { platform } from "../../../engine/platform"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { LOGIN_RECONNECTS } from "../../../net/login/LoginDefine"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { ViewType } from "../../../ui/view/ViewDefine"

declare global {
  interface Singletons {
    LoginModel: LoginModel
  }
}

/** Seconds in which the fight and the main screen have to load. */
const LOAD_TIMEOUT = 30
/** Milliseconds for which the boot screen waits at most until the main screen behind it is painted. */
const PAINTING_TIMEOUT = 3000
/** Value of `newRole` while the intro video is pending. */
const INTRO_PENDING = 1
/** Seconds in which the screen of the intro video has to open. */
const INTRO_TIMEOUT = 5
/** Seconds between attempts to reconnect while the power-saving screen is shown. */
const RETRY_PAUSE = 60

/** Starts the game after the role login, and shows dialogs for a lost connection and a logout. */
export class LoginModel {
  /** Seconds in which the loading bar fills after the login. */
  readonly loadtime = 5
  #isEntering = false
  /** Id of the timer that runs until the next attempt to reconnect behind the power-saving screen, else 0. */
  #retryTimer = 0

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_CALLBACK, this.#onLogin, this)
    normalEvent.on(LoginEventDefine.RECONNECT_START, this.#showReconnect, this)
    normalEvent.on(LoginEventDefine.RECONNECT_LOGIN_START, this.#showReconnect, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#hideReconnect, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_CLOSE, this.#onLost, this)
    normalEvent.on(LoginEventDefine.LOGIN_LOGOUT, this.#onLogout, this)
  }

  #onLogin(code: LoginState): void {
    if (code !== LoginState.SUCCESS) return
    this.#hideReconnect()
    // After a lost connection during loading this is a second login. The first one continues.
    if (mainGame.enterGame || this.#isEntering) return
    this.#isEntering = true
    uiMgr.close("LoginView")
    uiMgr.openView("MainView")
    GameLoadingView.instance.smoothLoading(1, this.loadtime, GetLanguage(Texts.OpeningGates))
    coroutine.start(this.#enterGame())
    normalTimer.start(LOAD_TIMEOUT, 1, this.#checkLoaded, this)
  }

  get #isLoaded(): boolean {
    return battleMain.isLoadFinish && !!uiMgr.getOpenView("MainView")
  }

  /** Shows a notice if the game hasn't loaded in time. */
  #checkLoaded(): void {
    const boot = GameLoadingView.instance
    if (!this.#isLoaded) boot.showExitGameNotice(boot.GetInitLanauage(BootText.MissingFiles))
  }

  *#enterGame() {
    battleMain.start()
    while (!this.#isLoaded) yield coroutine.wait(0.1)
    frame.isCovered = true
    GameLoadingView.instance.smoothLoading(1, 0.5, GetLanguage(Texts.OpeningGates))
    const data = IS(LoginDataCache)
    if (data.newRole === INTRO_PENDING) yield* this.#openIntro()
    yield coroutine.wait(0.5)
    const began = platform.now()
    while (frame.isIncomplete && platform.now() - began < PAINTING_TIMEOUT) yield
    frame.isCovered = false
    // Without a connection the boot screen stays open, because it shows the notice if the login fails.
    while (mainGame.state < GameState.EnterLoading) yield coroutine.wait(0.1)
    if (data.newRole === INTRO_PENDING) uiMgr.getOpenView("VideoView")?.playVideo()
    this.#isEntering = false
    mainGame.state = GameState.Runing
    mainGame.enterGame = true
    normalEvent.emit(LoginEventDefine.LOGIN_SUCCESS)
    audioMgr.playMusic("battle")
    GameLoadingView.instance.close()
  }

  /** Opens the intro video of a new role. Fight and tutorial start after it, or without it after a timeout. */
  *#openIntro() {
    uiMgr.openView("VideoView")
    for (let waited = 0; !uiMgr.getOpenView("VideoView"); waited += 0.1) {
      if (waited > INTRO_TIMEOUT) {
        uiMgr.close("VideoView")
        IS(LoginDataCache).newRole = 0
        return
      }
      yield coroutine.wait(0.1)
    }
  }

  #showReconnect(): void {
    uiMgr.openView("ReconnectView")
  }

  /** Also ends the pause before the next attempt, because the publisher's login may have connected the client. */
  #hideReconnect(): void {
    normalTimer.stop(this.#retryTimer)
    this.#retryTimer = 0
    uiMgr.close("ReconnectView")
  }

  #onLost(): void {
    const data = IS(LoginDataCache)
    this.#hideReconnect()
    loginControl.apmlog(5003, `游戏服连接失败,重试次数:${data.reconnectLoginCount}`)
    // `#enterGame` waits for the new login, and the power-saving screen doesn't open over the question.
    mainGame.state = GameState.Logining
    if (mainGame.enterGame) {
      // The power-saving screen would cover the question.
      if (ISN("LowModeView", false)?.isShow)
        this.#retryTimer = normalTimer.start(RETRY_PAUSE, 1, this.endRetryPause, this)
      else this.#offerRetry()
      return
    }
    data.reconnectLoginCount++
    if (data.reconnectLoginCount > LOGIN_RECONNECTS)
      GameLoadingView.instance.showExitGameNotice(GetLanguage(Texts.ConnectionFailed))
    else loginControl.connectGameServer()
  }

  /** Reconnects now if the client is waiting for its next attempt behind the power-saving screen. */
  endRetryPause(): void {
    if (!this.#retryTimer) return
    this.#hideReconnect()
    // A single attempt, at the gateway's first address.
    IS(LoginDataCache).reconnectLoginCount = LOGIN_RECONNECTS
    loginControl.reconnectLogin()
  }

  #offerRetry(): void {
    const answer = (choice: string) => {
      if (choice !== "type_yes") {
        PlatformUtil.restartGame()
        return
      }
      IS(LoginDataCache).reconnectLoginCount = 0
      uiMgr.closeAllView(["BattleHubView"])
      loginControl.reconnectLogin()
    }
    const texts = {
      tip: GetLanguage(Texts.ConnectionLost),
      ensure: GetLanguage(Texts.TryAgain),
      cancel: GetLanguage(Texts.StartAnew),
    }
    showOnTop({ ...texts, btnCnt: 2, func: answer })
  }

  #onLogout(text: string): void {
    this.#hideReconnect()
    const leave = () => {
      if (GlobalDefine.PLAT_TAG === "qph5") sdkControl.logout()
      else if (GlobalDefine.ENABLE_SDK) mainGame.exitApp()
      else mainGame.resetApp()
    }
    showOnTop({ tip: text, btnCnt: 1, ensure: GetLanguage(Texts.AllRight), func: leave })
  }
}

type Box = Parameters<Singletons["MessageView"]["showBoxTip"]>[0]

/** Shows a dialog above all views. Tapping outside doesn't close it, because the game needs the answer. */
function showOnTop(box: Box): void {
  ISN("MessageView").showBoxTip({ ...box, notMaskClick: true }, uiMgr.pNodes[ViewType.ReconnectView])
}
