import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { NameDialog } from "../../shared/loadouts/NameDialog"
import { owned, showPrice } from "../../shared/prices"

/** Asks for something that the guild is to be called, or that is to stand on its board. */
export abstract class GuildTextDialog extends NameDialog {
  /** What that costs, if anything: goods and how many. */
  protected readonly cost: readonly number[] = []
  /** What a tap is told that changes nothing. */
  protected readonly sameText: number = 0

  /** What it says now. */
  protected abstract current(): string

  override onInit(): void {
    super.onInit()
    this.closesOn("btnCancel")
  }

  override onAfterOpen(): void {
    this.box.placeholder = format(GetLanguage(Texts.UpToLetters), this.limitNum)
    const [gtid, price] = this.cost
    if (gtid && price) showPrice(this, this.need("price"), gtid, price)
  }

  protected override faultOf(text: string): number | undefined {
    const length = this.lengthOf(text)
    if (length && length <= this.limitNum && text === this.current()) return this.sameText
    const [gtid, price = 0] = this.cost
    return super.faultOf(text) ?? (gtid && owned(gtid) < price ? Texts.TooLittle : undefined)
  }

  protected override onChecked(): void {
    this.close()
  }
}
