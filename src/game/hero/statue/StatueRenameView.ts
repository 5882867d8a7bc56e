/*
 * Adds the statue's own checks to the shared name dialog and sends the name for the opened tab.
 */
import { Texts } from "../../../../build/generated/texts"
import { NameDialog } from "../../shared/loadouts/NameDialog"

/** Renames a tab of the statue. */
export class StatueRenameView extends NameDialog {
  declare openArgs: [tab: number]

  override onAfterOpen(): void {
    this.box.placeholder = GetLanguage_UI(Texts.UpTo8Letters)
  }

  /**
   * A length fault comes first, then the player's own name, then other shared faults. The newcomer
   * word is checked last.
   */
  protected override faultOf(name: string): Texts | undefined {
    const fault = super.faultOf(name)
    if (fault === Texts.NameLength) return fault
    if (name === ISN("RoleDataCache").GetRoleName()) return Texts.YourOwnName
    return fault ?? (name.includes(GetLanguage(Texts.Newcomer)) ? Texts.NoName : undefined)
  }

  /**
   * The tab is read now, so the returned function keeps it.
   */
  protected override senderNow(): (name: string) => void {
    const [tab] = this.openArgs
    return name => ISN("StatueCotrol").sendTabchangeName(tab, name)
  }
}
