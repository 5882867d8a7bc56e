/*
 * Draws one row of the mount list in ParkingMainView, with the mount id as its data. The row looks
 * up the mount in ParkingDataCache when it renders and again on each tick from the main view, so
 * it keeps no copy of health or time.
 */
import { CarExt } from "../../../../config/contract/parking"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import { extOf } from "../ParkingDefine"
import { healthText, LIMIT, parkedSeconds } from "../parked"

/** A row for one of the player's parked mounts, in whichever car park it is. */
export class ParkedCar extends ListItem<number> {
  override onRender(mount: number): void {
    const { ext } = ISN("ParkingDataCache").car_list.get(mount)!.parking_data
    // A maximum of 0 becomes 1, so the division below gives 0 and not NaN for 0 health.
    const [health, maxHealth] = [extOf(ext, CarExt.health), extOf(ext, CarExt.maxHealth) || 1]
    this.view.loadIcon(this.need("imgIcon", Sprite), "icon_item", configMount.getDataByKey(mount)?.icon_small ?? "")
    this.need("health", ProgressBar).progress = health / maxHealth
    this.need("health/txtHealth", Label).text = healthText(health, maxHealth)
    this.everySecond()
  }

  override onTap(): void {
    uiMgr.openView("ParkingGainView", this.data)
  }

  everySecond(): void {
    const seconds = parkedSeconds(ISN("ParkingDataCache").car_list.get(this.data)?.parking_data.start_time ?? 0)
    // The tick replaces the time from exactly LIMIT seconds on, so one of the two is visible.
    this.need("limit").active = seconds >= LIMIT
    this.need("txtTime").active = seconds < LIMIT
    this.need("txtTime", Label).text = TimeUtil.formatTimeForSecond(seconds)
  }
}
