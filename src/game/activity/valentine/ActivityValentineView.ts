import { Label } from "../../../engine/components/Label"
import { eventHub } from "../common/eventHub"
import { isOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { hub } from "./rows"
import { ActivityValentineEvent } from "./ValentineDefine"

const VALUE = 204381

/** The garden of the festival for two. Whoever has found somebody needs no invitations. */
export class ActivityValentineView extends eventHub(hub) {
  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityValentineEvent.OnActivityValentinePassInfo, () => this.show())
  }

  override show(): void {
    super.show()
    const isRunning = isOpen(ActivityType.Qixi)
    const isAlone = !ISN("ActivityValentineDataCache").getPartnerId()
    for (const name of ["btnFlower", "btnPay"]) this.need(name).active = isRunning
    for (const name of ["btnInvite", "btnSelect"]) this.need(name).active = isRunning && isAlone
    const { my_value = 0 } = ISN("ActivityValentineDataCache").getPassInfo() ?? {}
    this.need("value/txtValue", Label).text = `${GetLanguage(VALUE)}${my_value}`
  }
}
