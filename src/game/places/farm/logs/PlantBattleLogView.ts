import type { FarmBattleReport, FarmFighter } from "../../../../../build/generated/messages"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { Channel, ChatLinkType, EPvpShareType } from "../../../people/chat/ChatDefine"
import { showHead } from "../../../shared/widgets/heads"
import { type OtherFarmInfo, PlantEventDefine } from "../PlantDefine"
import { Pages } from "./Pages"

const TOO_YOUNG = 880703

/** Fights with thieves, to be seen again and shared. */
export class PlantBattleLogView extends BaseView {
  /** Those of the log's window. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number] | undefined
  #pages!: Pages<FarmBattleReport>

  override onInit(): void {
    const list = this.addUIList(this.need("scroll", ScrollView), ReportRow)
    this.#pages = new Pages(list, page => ISN("PlantControl").reqBattleLogList(page))
    this.addComponentCallbackListener(this.need("scroll"), NodeEvent.ScrollEnded, () => this.#pages.more())
  }

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.FARM_LOG_BATTLE, ({ page, battle_report_list }) => {
      this.#pages.add(page, battle_report_list)
      this.need("nodeEmpty").active = this.#pages.isEmpty
    })
  }

  override onAfterOpen(): void {
    ISN("PlantControl").reqBattleLogList()
  }

  /** Afterwards the same farm shows again. */
  play(vid: number): void {
    const [, farm] = this.openArgs ?? []
    ISN("PlantControl").reqBattleRecordInfo(vid, farm || ISN("RoleDataCache").GetRoleId())
  }
}

class ReportRow extends ListItem<FarmBattleReport, PlantBattleLogView> {
  override onInit(): void {
    this.onClick("btnPlayRecord", () => this.view.play(this.data.vid))
    this.onClick("btnShare", () => {
      const chat = ISN("ChatDataCache")
      if (!chat.IsOpenInput()) tip(TOO_YOUNG, ConfigGlobal.chat_level)
      else chat.SendShareData(ChatLinkType.PvpShare, this.data, Channel.World, 0, EPvpShareType.farmBattle)
    })
  }

  override onRender({ atk_role, def_role, win_id, time, is_read }: FarmBattleReport): void {
    const isDefender = def_role.id === ISN("RoleDataCache").GetRoleId()
    const [left, right] = isDefender ? [def_role, atk_role] : [atk_role, def_role]
    this.#showSide(this.need("left"), left, win_id === left.id)
    this.#showSide(this.need("right"), right, win_id !== left.id)
    this.need("imgNew").active = !is_read
    const clock = TimeUtil.formatDate(TimeUtil.ServerDate(time * 1000), "yyyy/MM/dd hh:mm:ss")
    this.need("txtTime", Label).text = clock + TimeUtil.GetServerTimeZoneStr()
  }

  #showSide(node: Node, { name, power, head }: FarmFighter, hasWon: boolean): void {
    showHead(this.view, need(node, "head"), head)
    need(node, "txtName", Label).text = name
    need(node, "txtPower", Label).text = StringUtil.GetNumString(power)
    need(node, "win").active = hasWon
    need(node, "lose").active = !hasWon
  }
}
