import { format } from "../../../../base/format"
import { NameDialog } from "../../../shared/loadouts/NameDialog"

const [HINT, YOUR_OWN] = [200328, 200541]

/** Names the player's yard. */
export class ParkingRenameView extends NameDialog {
  protected override limitNum = 6

  override onAfterOpen(): void {
    this.box.maxLength = this.limitNum
    this.box.placeholder = format(GetLanguage(HINT), this.limitNum)
  }

  protected override faultOf(name: string): number | undefined {
    const isOwn = name === ISN("RoleDataCache").GetRoleName() && this.lengthOf(name) <= this.limitNum
    return isOwn ? YOUR_OWN : super.faultOf(name)
  }

  protected override senderNow(): (name: string) => void {
    return name => ISN("ParkingControl").reqParkRename(name)
  }

  protected override onChecked(): void {
    this.close()
  }
}
