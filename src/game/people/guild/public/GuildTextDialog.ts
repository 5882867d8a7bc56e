import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { NameDialog } from "../../../shared/loadouts/NameDialog"
import { owned, showPrice } from "../../../shared/prices"

/** Asks for a guild's name or notice. Its prefab is a `TextWindow`. */
export abstract class GuildTextDialog extends NameDialog {
  /** The price as item id and amount. Empty if the change is free. */
  protected readonly cost: readonly number[] = []
  /** Text id of the error for an unchanged text. */
  protected readonly sameText: number = 0

  /** The current name or notice. */
  protected abstract current(): string

  override onInit(): void {
    super.onInit()
    this.closesOn("btnCancel")
  }

  override onAfterOpen(): void {
    this.box.placeholder = textWith(Texts.UpToLetters, this.limitNum)
    const [gtid, price] = this.cost
    if (gtid && price) showPrice(this, this.need("price"), gtid, price)
  }

  protected override faultOf(text: string): Texts | undefined {
    const length = this.lengthOf(text)
    if (length && length <= this.limitNum && text === this.current()) return this.sameText
    const [gtid, price = 0] = this.cost
    return super.faultOf(text) ?? (gtid && owned(gtid) < price ? Texts.TooLittle : undefined)
  }

  protected override onChecked(): void {
    this.close()
  }
}
