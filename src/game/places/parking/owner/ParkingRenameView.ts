/*
 * Adapts the shared name dialog to car parks, with a limit of 6, its own request and one more
 * reason to refuse a name.
 */
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { NameDialog } from "../../../shared/loadouts/NameDialog"

/** Renames the player's car park. */
export class ParkingRenameView extends NameDialog {
  protected override limitNum = 6

  override onAfterOpen(): void {
    this.box.maxLength = this.limitNum
    this.box.placeholder = textWith(Texts.UpToLetters, this.limitNum)
  }

  protected override faultOf(name: string): Texts | undefined {
    // The player's own name gets its own message only within the limit; a longer one is left to
    // the shared checks.
    const isOwn = name === ISN("RoleDataCache").GetRoleName() && this.lengthOf(name) <= this.limitNum
    return isOwn ? Texts.YourOwnName : super.faultOf(name)
  }

  protected override senderNow(): (name: string) => void {
    return name => ISN("ParkingControl").reqParkRename(name)
  }

  protected override onChecked(): void {
    this.close()
  }
}
