import { Texts } from "../../../../build/generated/texts"
import { NameDialog } from "../../shared/loadouts/NameDialog"

/** Names a side of the statue. */
export class StatueRenameView extends NameDialog {
  declare openArgs: [tab: number]

  override onAfterOpen(): void {
    this.box.placeholder = GetLanguage_UI(Texts.UpTo8Letters)
  }

  protected override faultOf(name: string): number | undefined {
    const fault = super.faultOf(name)
    if (fault === 200070) return fault
    if (name === ISN("RoleDataCache").GetRoleName()) return 200541
    return fault ?? (name.includes(GetLanguage(Texts.Newcomer)) ? 200327 : undefined)
  }

  protected override senderNow(): (name: string) => void {
    const [tab] = this.openArgs
    return name => ISN("StatueCotrol").sendTabchangeName(tab, name)
  }
}
