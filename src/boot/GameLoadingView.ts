import { BootText } from "../base/BootText"
import { Component } from "../engine/Component"
import { Label } from "../engine/components/Label"
import { ProgressBar } from "../engine/components/ProgressBar"
import { Slider } from "../engine/components/Slider"
import { type Node, NodeEvent } from "../engine/Node"
import { platform } from "../engine/platform"
import { leaveGame } from "../engine/shell"
import { bootText } from "./bootTexts"
import { LanguagePicker } from "./LanguagePicker"

/** Labels with a fixed text. */
const texts: Record<string, BootText> = {
  "closeTips/dialog/title/txtTitle": BootText.Notice,
  "closeTips/dialog/content/buttons/btnEnsure/Label": BootText.Ok,
  "closeTips/dialog/content/buttons/btnRefresh/Label": BootText.Refresh,
  "MessageBox/btnExit/Label-001": BootText.Exit,
  "MessageBox/btnRestart/Label-001": BootText.TryAgain,
  "LanguageBtn/Label": BootText.LanguageButton,
  txtTips: BootText.Tip,
  "Buttom/Label-002": BootText.TakeABreak,
  "shilingNode/dialog/title/txtTitle": BootText.AgeRatingTitle,
  "shilingNode/dialog/txtContent": BootText.AgeRating,
}

/** The nodes that show the loading progress. */
const progressNodes = ["pbLoading", "sliderLoading", "txtProgress", "txtState", "txtTips"]

/**
 * The boot screen: loading progress, language list, and the notices for fatal errors. It is visible until the main
 * screen opens. After that it is hidden but not destroyed, because later logins and errors show it again.
 */
export class GameLoadingView extends Component {
  static instance: GameLoadingView

  /** The current language. Changing it requires a restart. */
  curlaguage = "en"
  /** The device's language. */
  defaultLan = "en"
  /** The key of the release channel. */
  isPublic = "public"
  /** The version that the native shell reports. */
  AppVerion = ""

  #progress = 0
  #startProgress = 0
  #targetProgress = 0
  /** The time from `#startProgress` to `#targetProgress`. */
  #seconds = 0
  #secondsLeft = 0

  override onLoad(): void {
    GameLoadingView.instance = this
    if (platform.os === "web") this.#find("Buttom/Label-002").active = false
    this.#find("firstTips").active = false
    this.setLoading(0)

    this.#onTap("MessageBox/btnExit", leaveGame)
    this.#onTap("MessageBox/btnRestart", () => platform.restart())
    this.#onTap("closeTips/dialog/content/buttons/btnEnsure", () => {
      this.#find("closeTips").active = false
      leaveGame()
    })
    this.#onTap("closeTips/dialog/content/buttons/btnRefresh", () => {
      this.#find("closeTips").active = false
      platform.restart()
    })
    this.#onTap("ShiLingTiShi", () => this.showShiLingTiShi())
    this.#onTap("shilingNode/shilingMask", () => this.closeShiLingTiShi())
  }

  override update(dt: number): void {
    if (this.#secondsLeft <= 0) return
    const ratio = (this.#seconds - this.#secondsLeft) / this.#seconds
    this.#showProgress(this.#startProgress + (this.#targetProgress - this.#startProgress) * ratio)
    this.#secondsLeft -= dt
    this.#setText("txtProgress", `${Math.floor(100 * this.#progress)}%`)
  }

  setLanguage(code: string): void {
    this.curlaguage = code
    for (const [path, text] of Object.entries(texts)) this.#setText(path, this.GetInitLanauage(text))
    new LanguagePicker(this)
  }

  GetInitLanauage(text: BootText): string {
    return bootText(text, this.curlaguage)
  }

  show(): void {
    if (this.node.active) return
    this.setLoading(0)
    this.#setText("txtProgress", "")
    this.node.active = true
  }

  close(): void {
    this.node.active = false
    // An old notice must not be visible when the screen is shown again.
    this.#find("MessageBox").active = false
    this.setStateTxt()
  }

  setStateTxt(text = ""): void {
    this.#setText("txtState", text)
  }

  SetVersion(text: string): void {
    this.#setText("version", text)
  }

  /** Sets the details of an update. The label is hidden in releases. */
  setDetail(text: string): void {
    this.#setText("firstTips", text)
  }

  /** Sets the progress without an animation. */
  setLoading(progress: number): void {
    this.#secondsLeft = 0
    this.#showProgress(progress)
  }

  /** Moves the progress from its current value to `target`. */
  smoothLoading(target: number, seconds: number, text = ""): void {
    this.#startProgress = this.#progress
    this.#targetProgress = target
    this.#seconds = this.#secondsLeft = seconds
    this.setStateTxt(text)
  }

  showLoading(shown: boolean): void {
    for (const path of progressNodes) this.#find(path).active = shown
  }

  showPercent(shown: boolean): void {
    this.#find("txtProgress").active = shown
  }

  /**
   * Shows a fatal error with buttons to exit and to retry. Does nothing while such a notice is visible, or when the
   * boot screen stays hidden.
   */
  showExitGameNotice(text: string): void {
    this.#showBeforeGame()
    const notice = this.#find("MessageBox")
    if (notice.active || !this.node.active) return
    this.#secondsLeft = 0
    this.#setText("MessageBox/noticeTips", text)
    notice.active = true
  }

  showServerCloseTip(text: string): void {
    this.#showBeforeGame()
    this.#setText("closeTips/dialog/content/txtContent", text)
    this.#find("closeTips").active = true
  }

  showShiLingTiShi(): void {
    this.#find("shilingNode").active = true
  }

  closeShiLingTiShi(): void {
    this.#find("shilingNode").active = false
  }

  /** Shows the boot screen unless the main screen has opened. Errors in the running game have their own dialogs. */
  #showBeforeGame(): void {
    if (!globalThis.mainGame?.enterGame) this.show()
  }

  #showProgress(progress: number): void {
    this.#progress = progress
    this.#find("pbLoading").get(ProgressBar)!.progress = progress
    this.#find("sliderLoading").get(Slider)!.progress = progress
  }

  #find(path: string): Node {
    return this.node.find(path)!
  }

  #setText(path: string, text: string): void {
    this.#find(path).get(Label)!.text = text
  }

  #onTap(path: string, handler: () => void): void {
    this.#find(path).on(NodeEvent.Click, handler)
  }
}
