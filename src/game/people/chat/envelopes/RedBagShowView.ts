/*
 * Shows who took shares of an envelope and how much the player got. Everything comes from the
 * envelope passed on opening, so the window sends no request. `onAfterOpen` works out the largest
 * share before it fills the list, because the rows read `best` from the view.
 */
import type { RedBagInfo, RedBagRole } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { pictureOf, rowOf } from "./redPackets"

type Moment = readonly [year: number, month: number, day: number, hour: number, minute: number, second: number]
/** The time of a children's festival, during which the window was decorated. */
const festival: readonly Moment[] = [
  [2024, 4, 26, 0, 0, 0],
  [2024, 5, 26, 23, 59, 59],
]

class GrabberRow extends ListItem<RedBagRole, RedBagShowView> {
  override onRender({ name, head, num }: RedBagRole): void {
    showHead(this.view, this.need("head"), head)
    this.need("txtName", Label).text = name
    this.need("txtNum", Label).text = String(num)
    // Players who tie for the largest share all get the mark. While shares are left, `best` is 0
    // and no positive share matches it.
    this.need("best").active = num === this.view.best
  }
}

/** Shows the contents of a red envelope and the players who got a share. */
export class RedBagShowView extends BaseView {
  declare openArgs: [envelope: RedBagInfo]
  override poolTime = 3000
  /** The largest share after all were taken, otherwise 0. */
  best = 0
  #list!: UIList<GrabberRow>

  override onInit(): void {
    this.#list = this.addList("scroll", GrabberRow)
  }

  override onAfterOpen(): void {
    const [envelope] = this.openArgs
    const { roles, red_sum, goods_remain, goods_sum, name, head } = envelope
    const kind = rowOf(envelope)
    // Finished means that there are as many takers as shares.
    const isFinished = roles.length === red_sum
    const own = roles.find(({ role_id }) => role_id === ISN("RoleDataCache").GetRoleId())
    const write = (path: string, text: string) => {
      this.need(path, Label).text = text
    }
    // Shares of 3, 8 and 5 give 8 if `red_sum` is 3, but 0 if it is 4, because a larger share
    // could still be taken.
    this.best = isFinished ? Math.max(...roles.map(({ num }) => num)) : 0
    showHead(this, this.need("head"), head)
    write("txtName", name)
    write("txtDesc", kind?.title ?? "")
    write("txtShares", textWith(Texts.SharesTaken, roles.length, red_sum))
    write("amount/txtAmount", `${goods_remain}/${goods_sum}`)
    write("txtOwn", own ? `X${own.num}` : "")
    // Only for a player without a share: the text tells whether all shares are gone.
    write("txtNote", own ? "" : GetLanguage(isFinished ? Texts.AllSharesGone : Texts.NoShareForYou))
    if (kind) this.loadIcon(this.need("paper", Sprite), "red_bag", `redpacket_ui_hb2_${pictureOf(kind)}`)
    // Both moments are converted by `getLocalTimeToUTC8` to compare them with the server time. The
    // start is included and the end isn't.
    const [from, to] = festival.map(moment => TimeUtil.getLocalTimeToUTC8(...moment))
    this.need("activityWa").active = TimeUtil.serverTime >= from! && TimeUtil.serverTime < to!
    this.#list.datas = roles
  }
}
