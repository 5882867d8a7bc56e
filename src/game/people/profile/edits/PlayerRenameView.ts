/*
 * Adapts the shared name dialog to the player's name: its limit, its checks, its price and the
 * request it sends. NameDialog supplies the text box and the general checks, and this class
 * overrides the parts that differ. Whether a change costs anything is read from the role's
 * attributes each time.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../../config/contract/character"
import { textWith } from "../../../../core/util/textWith"
import { NameDialog } from "../../../shared/loadouts/NameDialog"
import { owned, showFree, showPrice } from "../../../shared/prices"

/**
 * The limit's second entry is the maximum length.
 */
const [, MAX_LENGTH] = ConfigGlobal.name_limit
const [CURRENCY, PRICE] = ConfigGlobal.change_name_cost

/** Changes the player's name. The first change is free. */
export class PlayerRenameView extends NameDialog {
  protected override limitNum = MAX_LENGTH

  override onAfterOpen(): void {
    this.box.placeholder = textWith(Texts.UpToLetters, MAX_LENGTH)
    this.need("price").active = this.#costs
    showPrice(this, this.need("price"), CURRENCY, PRICE)
    showFree(this.need("btnRename"), !this.#costs, GetLanguage(Texts.Yes))
  }

  protected override lengthOf(name: string): number {
    // Counts UTF-16 units, so an emoji takes up two or more.
    return name.length
  }

  protected override faultOf(name: string): Texts | undefined {
    const length = this.lengthOf(name)
    // An unchanged name is reported before the general checks run. Empty and overlong names skip
    // this test and are left to the base class.
    if (length && length <= MAX_LENGTH && name === ISN("RoleDataCache").GetRoleName()) return Texts.YourOwnName
    const fault = super.faultOf(name)
    if (fault) return fault
    // This text is part of the names of players who haven't chosen one yet.
    if (name.includes(GetLanguage(Texts.Newcomer))) return Texts.NoName
    // The price comes last, so that a player hears about a bad name before a lack of money.
    return this.#costs && owned(CURRENCY) < PRICE ? Texts.TooLittle : undefined
  }

  protected override senderNow(): (name: string) => void {
    return name => roleControl.send_3_11(name)
  }

  get #costs(): boolean {
    // A missing attribute or 0 means that the change is still free.
    return !!ISN("RoleDataCache").GetRoleAttr(PlayerAttr.ROLE_ATTR_RENAME)
  }
}
