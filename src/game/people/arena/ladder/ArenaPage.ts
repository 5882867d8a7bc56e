/*
 * Fills the arena's tab with the rank list, the player's own row and a countdown to the end of the
 * season. Data takes one path: `open` requests the list, `PvpDataCache` holds it, and the event
 * `PVP_RANK_LIST` makes `#show` draw it from the cache. A timer redraws the countdown in between
 * and leads to a new request once the season is over.
 */
import type { ArenaPlace } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ARENA_TICKET } from "../../../../config/contract/arena"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { countRed } from "../../../../ui/red/countRed"
import { RedPointType } from "../../../../ui/red/RedPointType"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { showRules } from "../../../shared/message/showRules"
import { owned } from "../../../shared/prices"
import { ownHead } from "../../../shared/widgets/heads"
import { PvpEventDefine } from "../PvpDefine"
import { showContender } from "../showContender"

/** The red dot that shows the number of tickets. */
const TICKETS_RED = "PvpMainView/btnChallenge"

/**
 * A row of the rank list. A tap on the head requests the details of the player whom the row holds
 * at that moment, since the id is read from `data` on the tap.
 */
class PlaceRow extends ListItem<ArenaPlace> {
  #title!: RankTitle

  override onInit(): void {
    this.#title = new RankTitle(this.view, this.need("imgTitle"))
    this.onClick("head", () => ISN("PvpControl").reqArenaRoleInfo(this.data.id))
  }

  override onRender({ rank, name, lev, score, head, title }: ArenaPlace): void {
    showContender(this.view, this.node, { place: rank, name, level: lev, score, head })
    // A title of 0 means none. The node is switched both ways, so a row that is rendered again for
    // another player doesn't keep the previous title.
    this.#title.node.active = title > 0
    if (title) this.#title.SetRankTitle(title)
  }
}

/** The arena's tab of the main view. Its node is an `ArenaBoard`. */
export class ArenaPage {
  readonly #list: UIList<PlaceRow>

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#list = view.addList(need(node, "scrollRank", ScrollView), PlaceRow)
    // The player's own row has the same layout as the list rows, but `#show` passes no title for
    // it, so the image is hidden once here.
    need(node, "myInfo/imgTitle").active = false
    const challenge = need(node, "btnChallenge")
    view.onClick(challenge, () => uiMgr.openView("PvpChalleneView"))
    view.onClick(need(node, "btnRecord"), () => uiMgr.openView("PvpRecordView"))
    view.onClick(need(node, "btnBox"), () => uiMgr.openView("PvpRewardView"))
    view.onClick(need(node, "title/btnHelp"), () => showRules(Texts.ArenaRules, Texts.Rules))
  }

  listen(): void {
    this.view.addEvent(PvpEventDefine.PVP_RANK_LIST, () => this.#show())
  }

  /**
   * Draws the cached list at once, so the page isn't blank while the request is under way. The
   * timer belongs to the view.
   */
  open(): void {
    ISN("PvpControl").reqRankList()
    this.view.addRedPoint(TICKETS_RED, need(this.node, "btnChallenge"), { x: 85, y: 25 }, RedPointType.NumDot, 1.3)
    this.#show()
    this.view.every(1, () => this.#showTime())
  }

  #show(): void {
    // Without a cached list the defaults give an empty list, rank 0 and an end time of 0, which
    // also keeps the countdown from starting below.
    const { rank_list = [], my_rank = 0, my_score, end_time = 0 } = ISN("PvpDataCache").rankList ?? {}
    const role = ISN("RoleDataCache")
    this.#list.datas = rank_list
    showContender(this.view, need(this.node, "myInfo"), {
      place: my_rank,
      name: role.GetRoleName(),
      level: role.GetLevel(),
      score: my_score,
      head: ownHead(),
    })
    // For an ended season #showTime requests the ranks again, which leads back here.
    if (end_time > TimeUtil.serverTime) this.#showTime()
  }

  /** Shows the time to the end of the season. After the end it requests the rank list until the next season begins. */
  #showTime(): void {
    const { rankList } = ISN("PvpDataCache")
    if (!rankList) return
    // With an end at 1000 and a server time of 940, 60 seconds are left. An empty text leaves the
    // label as it is.
    const left = rankList.end_time - TimeUtil.serverTime
    const text = TimeUtil.getTimeLeft(left, () => ISN("PvpControl").reqRankList())
    if (text) need(this.node, "title/time/txtTime", Label).text = text
  }
}

// Supplies the number for the dot that `open` attaches to the challenge button under the same key.
countRed(TICKETS_RED, () => owned(ARENA_TICKET))
