import { Component } from "../engine/Component"
import { Label } from "../engine/components/Label"
import { ProgressBar } from "../engine/components/ProgressBar"
import { Slider } from "../engine/components/Slider"
import { type Node, NodeEvent } from "../engine/Node"
import { platform } from "../engine/platform"
import { leaveGame } from "../engine/shell"
import { bootText } from "./bootTexts"
import { LanguagePicker } from "./LanguagePicker"

/** Fixed texts by the node that shows them. */
const texts: Record<string, number> = {
  "closeTips/dialog/title/txtTitle": 6,
  "closeTips/dialog/content/buttons/btnEnsure/Label": 7,
  "closeTips/dialog/content/buttons/btnRefresh/Label": 8,
  "MessageBox/btnExit/Label-001": 9,
  "MessageBox/btnRestart/Label-001": 10,
  "LanguageBtn/Label": 14,
  txtTips: 25,
  "Buttom/Label-002": 28,
  "shilingNode/dialog/title/txtTitle": 26,
  "shilingNode/dialog/txtContent": 27,
}

/** What tells how far the loading has come. */
const progress = ["pbLoading", "sliderLoading", "txtProgress", "txtState", "txtTips"]

/**
 * The boot screen, from the first scene until the main screen shows: how far the game has come, the language, and the
 * notices that end every fatal failure. It is only hidden in between, so whoever starts or fails later finds it here.
 */
export class GameLoadingView extends Component {
  static instance: GameLoadingView

  /** The language of this run; another one needs a new start. */
  curlaguage = "en"
  /** The device's own. */
  defaultLan = "en"
  /** The release channel. */
  isPublic = "public"
  /** What the app around the game says it is. */
  AppVerion = ""

  #progress = 0
  #fromProg = 0
  #destProg = 0
  /** How long the running smoothing takes, in seconds. */
  #time = 0
  #timer = 0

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
    if (this.#time <= 0) return
    const ratio = (this.#timer - this.#time) / this.#timer
    this.#showProgress(this.#fromProg + (this.#destProg - this.#fromProg) * ratio)
    this.#time -= dt
    this.#setText("txtProgress", `${Math.floor(100 * this.#progress)}%`)
  }

  setLanguage(code: string): void {
    this.curlaguage = code
    for (const [path, number] of Object.entries(texts)) this.#setText(path, this.GetInitLanauage(number))
    new LanguagePicker(this)
  }

  GetInitLanauage(number: number): string {
    return bootText(number, this.curlaguage)
  }

  show(): void {
    if (this.node.active) return
    this.setLoading(0)
    this.#setText("txtProgress", "")
    this.node.active = true
  }

  close(): void {
    this.node.active = false
    // Whatever it told is over, and must not stand before what comes next.
    this.#find("MessageBox").active = false
    this.setStateTxt()
  }

  setStateTxt(text = ""): void {
    this.#setText("txtState", text)
  }

  SetVersion(text: string): void {
    this.#setText("version", text)
  }

  /** Details for testers; players don't see them. */
  setDetail(text: string): void {
    this.#setText("firstTips", text)
  }

  /** Shows the progress at once. */
  setLoading(progress: number): void {
    this.#time = 0
    this.#showProgress(progress)
  }

  /** Moves the bar on from where it is. */
  smoothLoading(target: number, seconds: number, text = ""): void {
    this.#fromProg = this.#progress
    this.#destProg = target
    this.#time = this.#timer = seconds
    this.setStateTxt(text)
  }

  showLoading(shown: boolean): void {
    for (const path of progress) this.#find(path).active = shown
  }

  showPercent(shown: boolean): void {
    this.#find("txtProgress").active = shown
  }

  /** The end of this start: leave or try again. The first notice stays, and none waits for the next time the screen shows. */
  showExitGameNotice(text: string): void {
    this.#comeForward()
    const notice = this.#find("MessageBox")
    if (notice.active || !this.node.active) return
    this.#time = 0
    this.#setText("MessageBox/noticeTips", text)
    notice.active = true
  }

  showServerCloseTip(text: string): void {
    this.#comeForward()
    this.#setText("closeTips/dialog/content/txtContent", text)
    this.#find("closeTips").active = true
  }

  showShiLingTiShi(): void {
    this.#find("shilingNode").active = true
  }

  closeShiLingTiShi(): void {
    this.#find("shilingNode").active = false
  }

  /** A notice before the game has begun must be seen; in the game, what fails has its own dialogs. */
  #comeForward(): void {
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

  #onTap(path: string, answer: () => void): void {
    this.#find(path).on(NodeEvent.Click, answer)
  }
}
