/*
 * Lists what happened to the player's mounts and car park, and links each entry to its place and
 * its goods. The page paints the cached log at opening and repaints it when the requested one
 * arrives. A row handles its taps with the entry it holds at that moment, and tells the server
 * once an unread entry has been rendered.
 */
import type { ParkLogEntry } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { MINUTE } from "../../../../base/seconds"
import { COIN, LORE, ParkKind } from "../../../../config/contract/parking"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { personOf } from "../../../shared/person"
import { showHead } from "../../../shared/widgets/heads"
import { ParkingEventDefine } from "../ParkingDefine"
import { floorOf } from "../yard/spots"

/** The `type` of rows of `Parking_log` whose entries can have goods. */
const HAS_GOODS = 1

/** The log of the player's parked mounts and car park. */
export class ParkingDetailLogView extends BaseSubView {
  readonly #data = ISN("ParkingDataCache")
  #list!: UIList<LogRow>

  override onInit(): void {
    this.#list = this.addList("scroll", LogRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_LOG_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    ISN("ParkingControl").reqParkHistory()
    this.#show()
  }

  #show(): void {
    this.#list.datas = this.#data.record_list
    this.need("nodeEmpty").active = !this.#data.record_list.length
  }
}

class LogRow extends ListItem<ParkLogEntry> {
  override onInit(): void {
    this.onClick("head", () => {
      const { type, master_id } = this.data
      // Entries of the public car park have no owner's card to open.
      if (master_id && type === ParkKind.Private) ISN("FriendControl").reqOtherRoleNotice(master_id, 1)
    })
    this.onClick("btnPark", () => {
      const { type, master_id, pos } = this.data
      // Closes the log before the jump, and makes an open main view forget its scroll position,
      // which belongs to the car park shown so far.
      uiMgr.close("ParkingLogView")
      uiMgr.getOpenView("ParkingMainView")?.forgetScroll()
      ISN("ParkingControl").reqParkingInfo(type, master_id, floorOf(type, pos))
    })
    this.onClick("btnReward", () => {
      // Coins and lore are left out of the popup: an entry with coins and one other item opens it
      // with that item alone.
      const finds = this.data.reward_list.filter(({ gtid }) => gtid !== COIN && gtid !== LORE)
      uiMgr.openView("ParkingRewardInfoView", finds)
    })
  }

  override onRender({ type, info_list, time, action_id, content, reward_list, is_read, new_id }: ParkLogEntry): void {
    const isPublic = type === ParkKind.Public
    const { name, level, head } = personOf(info_list)
    this.need("txtName", Label).text = isPublic ? GetLanguage(Texts.Public) : name
    this.need("head/level").active = !isPublic
    this.need("head/level/txtLevel", Label).text = `Lv.${level}`
    // A public car park has no person, so the head is filled without one. Its picture is loaded
    // afterwards, so that it is the last one set.
    showHead(this.view, this.need("head"), isPublic ? undefined : head)
    if (isPublic) this.view.loadIcon(this.need("head/mask/imgIcon", Sprite), "parking", "gg_icon_ggcw")
    this.need("txtTime", Label).text = TimeUtil.getDateDiff(time)
    const row = configParking_log.getDataByKey(action_id)
    // Turns seconds into minutes without rounding: 7200 becomes 120, and 90 becomes 1.5.
    const leftTimeCallback = (seconds: number) => seconds / MINUTE
    // The config row holds the text and the entry holds the values for it. Without values the text
    // is shown as it is, and an unknown action gives an empty one.
    this.need("txtDesc", Label).text = content
      ? StringUtil.format_p_lang_info(row?.desc ?? "", content, [], { leftTimeCallback })
      : (row?.desc ?? "")
    // Needs both an action that can have goods and at least one item in the entry.
    this.need("btnReward").active = row?.type === HAS_GOODS && reward_list.length > 0
    this.need("imgNew").active = !is_read
    if (!is_read) ISN("ParkingControl").sendReadList([new_id])
  }
}
