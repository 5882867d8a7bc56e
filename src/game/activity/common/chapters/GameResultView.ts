import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"

/** How a game went; a lost one says no more. */
export interface GameResult {
  readonly result: number
  /** Moves or shots it took. */
  readonly step?: number
  readonly star?: number
}

/** Three stars for a win within the first number, two within the second, one within the third. */
export function starsOf(steps: readonly number[], step: number): number {
  const place = steps.findIndex(most => step <= most)
  return place < 0 ? 0 : 3 - place
}

/** Tells how a game of an event ended; then `goBack` leads back to its chapters. Its prefab is a `ResultPage`. */
export abstract class GameResultView<Told = GameResult> extends BaseView {
  declare openArgs: [told: Told]
  /** Fights have sounded their end themselves. */
  protected readonly isSilent: boolean = false

  protected abstract goBack(): void

  /** Where it is opened with more than the result. */
  protected resultOf(told: Told): GameResult {
    return told as GameResult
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
