/*
 * Runs a guessing game on top of a paged view: the player leafs through three pictures with hints
 * and taps the spot in one of them. The page shown at that moment decides between win and loss,
 * and running out of time loses too. `gameState` gates both the tap and the clock, so a finished
 * game stands still until onAfterOpen starts the next round.
 */
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { type GuidePage, PagedGuideView } from "../../../shared/guide/PagedGuideView"
import { TYPE_YES } from "../../../shared/message/BoxTipDefine"
import { SmallGame } from "../../center/GameCenterDefine"
import { isReconnecting } from "../isReconnecting"
import { showGameWon } from "../showGameWon"

/** Time limit in seconds. */
const SECONDS = 20
/** Page with the hidden fox. */
const FOX_PAGE = 3
const hints = [Texts.HideMorningClue, Texts.HideNoonClue, Texts.HideEveningClue]

/** The player has to find the fox in one of three pictures. A wrong guess loses the game. */
export class HideGameView extends PagedGuideView {
  protected override readonly atlas = "game_hide"
  /** 1 while a game runs, otherwise 0. */
  gameState = 0
  /** In seconds. */
  leftTime = SECONDS
  /** Seconds since `leftTime` changed. */
  #deltaTime = 0

  override onInit(): void {
    super.onInit()
    this.onClick("view/btn", () => this.#guess())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.gameState = 1
    this.leftTime = SECONDS
    this.#showTime()
  }

  override onBeforeClose(): void {
    this.gameState = 0
  }

  override onUpdate(dt: number): void {
    if (!this.gameState || isReconnecting()) return
    this.#deltaTime += dt
    if (this.#deltaTime < 1) return
    // Any excess over a second is dropped, so even a long frame takes just one second off the
    // clock.
    this.#deltaTime = 0
    this.leftTime--
    // Zero is still shown for a second; the loss comes when the count reaches -1.
    if (this.leftTime < 0) this.#lose()
    else this.#showTime()
  }

  protected override pages(): GuidePage[] {
    // The order of `hints` also picks the picture: the first goes with `zmc_img_bg01`.
    return hints.map((hint, i) => [`zmc_img_bg0${i + 1}`, GetLanguage(hint)])
  }

  #showTime(): void {
    this.need("view/pbTime", ProgressBar).progress = this.leftTime / SECONDS
    this.need("view/txtTime", Label).text =
      GetLanguage(Texts.EndsIn) + TimeUtil.formatTimeStringForSecond(this.leftTime)
  }

  #guess(): void {
    if (!this.gameState) return
    if (this.page !== FOX_PAGE) {
      this.#lose()
      return
    }
    // Cleared before the win is shown, so that another tap or the clock can't end the round again.
    this.gameState = 0
    showGameWon(this, SmallGame.Hide, Texts.GameCompleted)
  }

  #lose(): void {
    this.gameState = 0
    audioMgr.playSound("game_fail")
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(Texts.GameFailed),
      notMaskClick: true,
      // A yes starts a new round with the full time; any other answer leaves the game.
      func: result => (result === TYPE_YES ? this.onAfterOpen() : this.close()),
    })
  }
}
