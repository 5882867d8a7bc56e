/*
 * Connects the engine's scene and frame loop with the game's services. When the component loads,
 * it takes version, language and channel from the boot screen and then begins the asynchronous
 * start. Since nothing waits for that start, `update` can run while it's still in progress. The
 * handlers that measure `fps` are added only once the start has succeeded, while those for hiding,
 * showing and drawing are added at once.
 */
import { event } from "../../base/event"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr } from "../../base/log"
import { poolMgr } from "../../base/poolMgr"
import { Component, registerComponent } from "../../engine/Component"
import { FrameEvent, frame } from "../../engine/frame"
import { platform } from "../../engine/platform"
import { stage } from "../../engine/stage"
import { cameraMgr } from "../cameraMgr"
import { GameState } from "../MainGame"
import { TouchEffect } from "../TouchEffect"
import { MulLanguageUtil } from "../util/MulLanguageUtil"
import { PlatformUtil } from "../util/PlatformUtil"
import { DeviceConfig, DeviceLevel } from "./DeviceConfig"
import { useChannel } from "./remoteAddress"
import { failStart, startGame } from "./startGame"

/** Emitted on `normalEvent` when the player returns to the game from another app. */
export const GAME_BACK_SHOW = event("GAME_BACK_SHOW")

/** The number of frames of which `fps` is the average. */
const SAMPLES = 10

/** Starts the game after the boot screen, and updates all services in each frame. */
export class Launch extends Component {
  /** When the current frame began, in milliseconds. -1 if the game wasn't running then. */
  #startTime = -1
  readonly #times: number[] = []

  override onLoad(): void {
    const boot = GameLoadingView.instance
    if (boot.AppVerion) GlobalDefine.VERSION = boot.AppVerion
    MulLanguageUtil.SetCurLanguage(boot.curlaguage)
    NativeToJs.selectLanguage(boot.curlaguage)
    // True for squarish windows: 1024 / 768 is about 1.33, whereas 1920 / 1080 is about 1.78.
    GlobalDefine.IPAD = stage.windowHeight / stage.windowWidth < 1.7
    if (GlobalDefine.SERVER_LIST_TYPE === 0) GlobalDefine.CONFIG_READ_MODE = 2
    boot.show()
    GlobalDefine.FULL_VERSION = `${GlobalDefine.VERSION}.${GlobalDefine.SMALLVERSION}`
    boot.SetVersion(GlobalDefine.FULL_VERSION)
    ISN("UIMgr")
    cameraMgr.init()
    NativeToJs.RequestIpQury()
    useChannel(boot.isPublic)
    this.#startLoad()
    new TouchEffect()
  }

  /** Updates the services. Their order matters. */
  override update(dt: number): void {
    netManager.update(dt)
    normalTimer.update(dt)
    coroutine.update(dt)
    battleMain.update(dt)
    ISN("RedPointMgr").update()
    uiMgr.update(dt)
    normalTween.update(dt)
    labelUpdate.update()
    nodeInstantiate.update()
    resourceMgr.update()
    // `false` keeps the frame loop from creating `MessageView`, so until the start has created it,
    // this line does nothing.
    ISN("MessageView", false)?.update(dt)
  }

  #startLoad(): void {
    // Errors from `startGame` and from adding the two handlers both end in `failStart`.
    startGame()
      .then(() => {
        frame.on(FrameEvent.Begin, this.#onBeginFrame, this)
        frame.on(FrameEvent.End, this.#onEndFrame, this)
      })
      .catch(failStart)
    PlatformUtil.checkIsIphoneX()
    PlatformUtil.checkGameUpdate()
    frame.on(FrameEvent.Hide, this.#onGameHide, this)
    frame.on(FrameEvent.Show, this.#onGameShow, this)
    frame.on(FrameEvent.AfterDraw, this.#onEndDrawUpdate, this)
    PlatformUtil.setSkeepScreenOn()
    PlatformUtil.getUserSetting()
    if (platform.os === "ios") frame.rate = 45
    // Android stays at the level set before, by default `Middle`. The call below applies the level
    // to the downloader.
    if (platform.os !== "android") DeviceConfig.currenDeviceLevel = DeviceLevel.High
    DeviceConfig.setDownloaderQuality(DeviceConfig.currenDeviceLevel)
  }

  #onEndDrawUpdate(): void {
    poolMgr.update(frame.dt)
  }

  #onBeginFrame(): void {
    // The mark of -1 makes `#onEndFrame` skip a frame during which the game changes to `Runing`,
    // since its beginning wasn't measured.
    this.#startTime = mainGame.state === GameState.Runing ? platform.now() : -1
  }

  /** Computes `fps` from the time that frames took to process, not from the interval between them. */
  #onEndFrame(): void {
    if (mainGame.state !== GameState.Runing || this.#startTime < 0) return
    const times = this.#times
    times.push(platform.now() - this.#startTime)
    if (times.length > SAMPLES) times.shift()
    const mean = times.reduce((sum, time) => sum + time, 0) / times.length
    // A mean of 20 ms gives 50. Faster frames are capped: 5 ms would give 200, and a mean of 0
    // would give infinity, but both become 60.
    mainGame.fps = Math.floor(Math.min(1000 / mean, 60))
  }

  #onGameHide(): void {
    printLogErr("游戏切后台！")
  }

  #onGameShow(): void {
    printLog("后台切回游戏！")
    PlatformUtil.setSkeepScreenOn()
    audioMgr.replayMusic()
    PlatformUtil.ByteDanceOnShow()
    normalEvent.emit(GAME_BACK_SHOW)
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    Launch: Launch
  }
}
registerComponent("Launch", Launch)
