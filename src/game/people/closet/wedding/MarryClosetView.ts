/*
 * Runs the shared closet on the wedding figure instead of the everyday look. Opening requests the
 * figure, and the base class starts at once only if one is cached; otherwise `RefreshInfo` starts
 * it later.
 */
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { MarryEventDefine } from "../../marriage/MarryDefine"
import { ClosetView } from "../ClosetView"
import { compartments, hats, masks } from "./partySections"

/** The closet for weddings. */
export class MarryClosetView extends ClosetView {
  protected override readonly compartments = compartments
  protected override readonly changes = [MarryEventDefine.MARRY_PARTY_FIGURE_CHANGE, RoleEventDefine.ROLE_SKIN_LIST]

  override onAfterOpen(): void {
    ISN("MarryControl").send_marry_party_figure_c2s()
    if (this.#figure) super.onAfterOpen()
  }

  override RefreshInfo(): void {
    // The view may open before the figure is received.
    if (this.chosen) super.RefreshInfo()
    else if (this.#figure) super.onAfterOpen()
  }

  protected override ownLook() {
    const figure = this.#figure
    if (!figure) return super.ownLook()
    const look = ISN("CommonModel").lookOf(figure)
    // The hats and masks are spread last, so their fields replace those that `lookOf` returned for
    // the figure.
    return { ...look, ...hats.look?.(look.ornaments), ...masks.look?.(look.face) }
  }

  get #figure() {
    return ISN("MarryDataCache").GetPartyFigure()
  }
}
