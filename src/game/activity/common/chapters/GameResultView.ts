import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"

/** The result of a game. Lost games have neither steps nor stars. */
export interface GameResult {
  readonly result: number
  /** The number of moves or shots. */
  readonly step?: number
  readonly star?: number
}

/** The result of an event's game. Closing it calls `goBack`, which opens the chapters. Its prefab is a `ResultPage`. */
export abstract class GameResultView<Args = GameResult> extends BaseView {
  declare openArgs: [result: Args]
  /** Plays no sound, because fights have played their own. */
  protected readonly isSilent: boolean = false

  protected abstract goBack(): void

  /** Override this if the view is opened with more than the result. */
  protected resultOf(args: Args): GameResult {
    return args as GameResult
  }

  override leave(): void {
    this.close()
    this.goBack()
  }

  override onAfterOpen(): void {
    const { result, step = 0, star = 0 } = this.resultOf(this.openArgs[0])
    this.need("card/win").active = !!result
    this.need("card/lose").active = !result
    if (!this.isSilent) audioMgr.playSound(result ? "victory" : "fail")
    if (!result) return
    this.need("card/win/steps/txtStep", Label).text = String(step)
    for (const place of [1, 2, 3]) this.need(`card/win/star${place}/lit`).active = place <= star
  }
}
