/*
 * Shows the farm's event log and leads from an entry to the other player's farm or card. Pages
 * arrive as events and go through `Pages` into the list, as in the fight log. A tap on a row's
 * farm button either closes the log, if that farm is already below it, or requests the farm; the
 * answer then opens the farm and closes the log.
 */
import type { FarmLogEntry } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { MINUTE } from "../../../../base/seconds"
import { FarmLogType } from "../../../../config/contract/farm"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import { BaseView } from "../../../../ui/view/BaseView"
import { ownHead, showHead } from "../../../shared/widgets/heads"
import { PlantEventDefine } from "../PlantDefine"
import { Pages } from "./Pages"

/** Lists events on the player's farm, and the player's actions on other farms. */
export class PlantDetailLogView extends BaseView {
  #pages!: Pages<FarmLogEntry>

  override onInit(): void {
    const list = this.addList("scroll", LogRow)
    this.#pages = new Pages(list, page => ISN("PlantControl").reqDetailLogList(page))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.FARM_LOG_DETAIL, ({ page, log_list }) => {
      this.#pages.add(page, log_list)
      this.need("nodeEmpty").active = this.#pages.isEmpty
    })
    // The farm may have been requested here, or on the player's card above the log. The farm below the log is
    // also requested again when one of its crops is ready.
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      // An answer for the farm already below the log is taken as a refresh and leaves the log
      // open. For example, while farm 7 is visited, an answer with role id 7 is ignored, unless
      // the player's card is open: then the farm is opened and the log closes.
      if (farm.role_id === this.visited && !uiMgr.getOpenView("RoleNoticeView")) return
      ISN("PlantModel").tryOpenFarm(farm)
      uiMgr.close("PlantLogView")
    })
  }

  override onAfterOpen(): void {
    ISN("PlantControl").reqDetailLogList()
  }

  /** Role id of the owner of the visited farm below the log. 0: the player's own farm. */
  get visited(): number {
    // The main view may be closed or opened without a farm object; both cases give 0.
    const [farm] = uiMgr.getOpenView("PlantMainView")?.openArgs ?? []
    return typeof farm === "object" ? farm.role_id : 0
  }
}

class LogRow extends ListItem<FarmLogEntry, PlantDetailLogView> {
  override onInit(): void {
    this.onClick("btnPlant", () => {
      if (this.#other === this.view.visited) uiMgr.close("PlantLogView")
      else ISN("PlantControl").reqFarmInfo(this.#other)
    })
    this.onClick("head", () => {
      // Entries with neither id set have no card to show, so the tap does nothing.
      if (this.#other) ISN("FriendControl").reqOtherRoleNotice(this.#other, 1)
    })
  }

  get #other(): number {
    // `farm_id` takes precedence; `role_id` is used when it is 0.
    return this.data.farm_id || this.data.role_id
  }

  override onRender({ action_id, time, is_read, head, farm_name, level, content }: FarmLogEntry): void {
    // An action id missing from the table is treated as the player's own, with an empty
    // description.
    const { type = FarmLogType.Own, desc = "" } = configFarm_action.getDataByKey(action_id) ?? {}
    const isOwn = type === FarmLogType.Own
    showHead(this.view, this.need("head"), isOwn ? ownHead() : head)
    this.need("head/level/txtLevel", Label).text = `Lv.${isOwn ? ISN("RoleDataCache").GetLevel() : level}`
    this.need("txtName", Label).text = isOwn ? GetLanguage(Texts.You) : textWith(Texts.FarmLogName, farm_name)
    this.need("txtTime", Label).text = TimeUtil.getDateDiff(time)
    this.need("btnPlant").active = type === FarmLogType.Neighbour
    this.need("imgNew").active = !is_read
    // The result isn't rounded, so a part of a minute stays as a fraction.
    const leftTimeCallback = (seconds: number) => seconds / MINUTE
    this.need("txtDesc", Label).text = content
      ? StringUtil.format_p_lang_info(desc, content, [], { leftTimeCallback })
      : desc
  }
}
