/*
 * Fills the announcement of a found relic from its row in `Relic`, after `addRelic` has stored it
 * and opened this view with its id.
 */
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { skillText } from "../../shared/loadouts/skills"
import { rowOf } from "./RelicDataCache"
import { placeFrames } from "./RelicDefine"

/** Shows a new relic. `id` is its own id. */
export class RelicGetView extends BaseView {
  declare openArgs: [id: number]

  override onAfterOpen(): void {
    const [id] = this.openArgs
    const relic = ISN("RelicModel").getRelicInfoById(id)
    const row = relic && rowOf(relic)
    // Without a stored relic or a row for its level there is nothing to show, so the view closes
    // before any sound plays.
    if (!row) {
      this.close()
      return
    }
    audioMgr.playSound("common_reward")
    this.need("relic", Clip).play()
    // Places count from 1, the array from 0: place 4 takes index 3, the frame ending in 06.
    this.loadIcon(this.need("relic/imgFrame", Sprite), "relic", placeFrames[row.type - 1] ?? "")
    this.loadIcon(this.need("relic/imgIcon", Sprite), "icon_relic", row.icon)
    this.need("relic/txtName", Label).text = row.name
    this.need("relic/txtWear", RichText).text = skillText(...row.equip)
  }
}
