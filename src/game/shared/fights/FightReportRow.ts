import type { Head, PlayerInfoList } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Channel, ChatLinkType, type EPvpShareType } from "../../people/chat/ChatDefine"
import { personOf } from "../person"
import { showHead } from "../widgets/heads"

interface Fighter {
  id: number
  name: string
  power: number
  job: number
  sex?: number
  head?: Head | null
}

/** A fight that somebody may see again. */
export interface Report {
  vid: number
  time: number
  /** The winner's role id. */
  win_id: number
  atk_role: Fighter
  def_role: Fighter
  isNew: boolean
}

const TOO_YOUNG = 880703
/** In `ext`. */
const UNSEEN = 1

/** A report whose sides are told as lists of values. */
export function reportOf(told: {
  vid: number
  time: number
  win_id: number
  ext: readonly { k: number; v: number }[]
  atk_info_list: PlayerInfoList
  def_info_list: PlayerInfoList
}): Report {
  const { vid, time, win_id, ext, atk_info_list, def_info_list } = told
  const isNew = ext.some(({ k, v }) => k === UNSEEN && v === 1)
  return { vid, time, win_id, isNew, atk_role: personOf(atk_info_list), def_role: personOf(def_info_list) }
}

/** Fills a `FightReport`. */
export abstract class FightReportRow<View extends BaseView = BaseView, Data extends Report = Report> extends ListItem<
  Data,
  View
> {
  protected abstract readonly shareType: EPvpShareType
  /** The player stands left, also as the defender. */
  protected readonly ownLeft: boolean = true

  protected abstract replay(vid: number): void

  override onInit(): void {
    this.onClick("btnPlayRecord", () => this.replay(this.data.vid))
    this.onClick("btnShare", () => {
      const chat = ISN("ChatDataCache")
      if (!chat.IsOpenInput()) tip(TOO_YOUNG, ConfigGlobal.chat_level)
      else chat.SendShareData(ChatLinkType.PvpShare, this.data, Channel.World, 0, this.shareType)
    })
  }

  override onRender({ atk_role, def_role, win_id, time, isNew }: Data): void {
    const isSwapped = this.ownLeft && def_role.id === ISN("RoleDataCache").GetRoleId()
    const [left, right] = isSwapped ? [def_role, atk_role] : [atk_role, def_role]
    this.#showSide(this.need("left"), left, win_id === left.id)
    this.#showSide(this.need("right"), right, win_id !== left.id)
    this.need("imgNew").active = isNew
    const clock = TimeUtil.formatDate(TimeUtil.ServerDate(time * 1000), "yyyy/MM/dd hh:mm:ss")
    this.need("txtTime", Label).text = `${clock} ${TimeUtil.GetServerTimeZoneStr()}`
  }

  #showSide(node: Node, { name, power, head }: Fighter, hasWon: boolean): void {
    showHead(this.view, need(node, "head"), head)
    need(node, "txtName", Label).text = name
    need(node, "txtPower", Label).text = StringUtil.GetNumString(power)
    need(node, "win").active = hasWon
    need(node, "lose").active = !hasWon
  }
}
