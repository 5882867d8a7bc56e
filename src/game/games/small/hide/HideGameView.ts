import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { type GuidePage, PagedGuideView } from "../../../shared/guide/PagedGuideView"
import { TYPE_YES } from "../../../shared/message/BoxTipDefine"
import { SmallGame } from "../../center/GameCenterDefine"
import { celebrate } from "../celebrate"
import { isLineBroken } from "../isLineBroken"

const SECONDS = 20
/** The picture with the fox in it. */
const RIGHT = 3
const hints = [Texts.HideMorningClue, Texts.HideNoonClue, Texts.HideEveningClue]

/** Three pictures of one garden: the fox hides in one of them, and there is only one guess. */
export class HideGameView extends PagedGuideView {
  protected override readonly atlas = "game_hide"
  /** 1 while a game runs. */
  gameState = 0
  leftTime = SECONDS
  #deltaTime = 0

  override onInit(): void {
    super.onInit()
    this.onClick("view/btn", () => this.#guess())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.gameState = 1
    this.leftTime = SECONDS
    this.#deltaTime = 0
    this.#showTime()
  }

  override onBeforeClose(): void {
    this.gameState = 0
  }

  override onUpdate(dt: number): void {
    if (!this.gameState || isLineBroken()) return
    this.#deltaTime += dt
    if (this.#deltaTime < 1) return
    this.#deltaTime = 0
    this.leftTime--
    if (this.leftTime < 0) this.#lose()
    else this.#showTime()
  }

  protected override pages(): GuidePage[] {
    return hints.map((hint, i) => [`zmc_img_bg0${i + 1}`, GetLanguage(hint)])
  }

  #showTime(): void {
    this.need("view/pbTime", ProgressBar).progress = this.leftTime / SECONDS
    this.need("view/txtTime", Label).text =
      GetLanguage(Texts.EndsIn) + TimeUtil.formatTimeStringForSecond(this.leftTime)
  }

  #guess(): void {
    if (!this.gameState) return
    if (this.page !== RIGHT) {
      this.#lose()
      return
    }
    this.gameState = 0
    celebrate(this, SmallGame.Hide, Texts.WellDoneThatsAllOfIt)
  }

  #lose(): void {
    this.gameState = 0
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(Texts.ThatWentWrongAnotherTry),
      notMaskClick: true,
      func: result => (result === TYPE_YES ? this.onAfterOpen() : this.close()),
    })
  }
}
