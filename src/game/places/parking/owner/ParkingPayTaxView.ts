/*
 * Asks for the terms under which a mount is parked at another player's place, then sends them with
 * the parking request. Owner and tax come from the cache of the current car park, mount and
 * position from the opener. While the window is open, a change of the car park's data updates the
 * tax or closes the window.
 */
import { percent } from "../../../../base/numbers"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Toggle } from "../../../../engine/components/Toggle"
import { NodeEvent } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { BaseView } from "../../../../ui/view/BaseView"
import { personOf } from "../../../shared/person"
import { showHead } from "../../../shared/widgets/heads"
import { mayPay } from "../mayPay"
import { ParkingEventDefine } from "../ParkingDefine"

/** Asks whether to pay the protection tax, and who defends the mount. The choices last as long as the pooled view. */
export class ParkingPayTaxView extends BaseView {
  declare openArgs: [mount: number, position: number]
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")

  override onInit(): void {
    // Listens to both buttons, so the second question follows the first whichever of them reports
    // the change.
    for (const side of ["yes", "no"])
      this.addComponentCallbackListener(this.need(`root/pay/${side}`), NodeEvent.Toggle, () => this.#showGuard())
    this.onClick("root/btnSure", () => this.#park())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE, this.#onPark)
  }

  override onAfterOpen(): void {
    const { name, level, power, head } = personOf(this.#data.info_list)
    showHead(this, this.need("root/owner/head"), head)
    this.need("root/owner/head/level/txtLevel", Label).text = `Lv.${level}`
    this.need("root/owner/txtName", Label).text = name
    this.need("root/owner/power/txtPower", Label).text = StringUtil.GetNumString(power)
    this.#showTax()
    // The pooled view may come back with "yes" still on, so the second question is set from the
    // toggle at each opening.
    this.#showGuard()
  }

  /** Follows the tax. Closes if the owner no longer protects the player's mounts. */
  #onPark(): void {
    const { master_id, protect } = this.#data
    // Both conditions count: protection must be switched on, and the player must belong to those
    // it is offered to.
    if (protect.is_open && mayPay(master_id, protect.protect_type)) this.#showTax()
    else this.close()
  }

  #showTax(): void {
    const { is_open, protect_ratio } = this.#data.protect
    const tax = is_open ? protect_ratio : 0
    this.need("root/owner/txtTax", Label).text = percent(tax)
    quickTaps.setSubject(this.need("root/btnSure"), tax)
  }

  get #pays(): boolean {
    return this.need("root/pay/yes", Toggle).isOn
  }

  #showGuard(): void {
    this.need("root/guard").active = this.#pays
  }

  #park(): void {
    const { type, master_id, protect } = this.#data
    const [mount, position] = this.openArgs
    // Read at the tap, so the request has the newest ratio in the cache, not the one from the
    // opening.
    const ratio = this.#pays ? protect.protect_ratio : 0
    // Hiding the second question doesn't reset its toggle, so the payment is checked again here.
    // Paying with "yes" gives 1; not paying gives 0, whatever the hidden toggle says.
    const guard = Number(this.#pays && this.need("root/guard/yes", Toggle).isOn)
    ISN("ParkingControl").reqStartPark(type, master_id, mount, position, ratio, guard)
  }
}
