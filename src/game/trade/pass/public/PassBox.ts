import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { shareOf } from "../../../shared/ladder/lineOf"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import type { PassInfo } from "../BattlePassDefine"

/** An event's own texts of the box. */
export interface BoxTexts {
  /** Describes the box. Placeholders: the last level or its points, the experience per box, the number of boxes. */
  about: Texts
  /** Tells players without the first paid track that the box needs it. */
  refusal?: Texts
}

/** A view that shows a pass. */
interface PassView extends BaseView {
  readonly pass: number
  /** Whether the box stays grey until the first paid track is bought, even when it is full. */
  readonly isBoxPaid?: boolean
  readonly boxTexts?: BoxTexts
  /** Returns the name of a track. 0 is the free track, 1 and 2 are the paid ones. */
  trackName(track: number): string
}

/** Returns the experience in the box. After its last opening it stays full. */
export function gatheredIn({ lev, max_lev, exp, extra_need_exp, extra_times, extra_max_times }: PassInfo): number {
  if (extra_times >= extra_max_times) return extra_need_exp
  return lev >= max_lev ? exp : 0
}

/** The box after the last level of a pass. Further experience fills it repeatedly. Its prefab is a `BoxSheet`. */
export class PassBox {
  readonly #item: ItemGrid

  constructor(
    readonly view: PassView,
    readonly node: Node,
  ) {
    this.#item = new ItemGrid(view, need(node, "item"))
    view.onClick(need(node, "btnOpen"), () => this.#open())
  }

  /** `points`: the points that the last level needs, and the text id of their name, for passes that show points. */
  show(info: PassInfo, points?: { last: number; name?: Texts }): void {
    const { max_lev, extra_need_exp, extra_times, extra_max_times, if_buy } = info
    const [goods] = info.extra_reward
    const gathered = gatheredIn(info)
    const name = points?.name ? GetLanguage(points.name) : ""
    const { boxTexts } = this.view
    const about = boxTexts
      ? textWith(boxTexts.about, points?.last ?? max_lev, extra_need_exp, extra_max_times)
      : points
        ? textWith(Texts.BoxFillsPerGoods, points.last, name, extra_need_exp, name, extra_max_times)
        : textWith(Texts.BoxFillsPerExperience, max_lev, extra_need_exp, extra_max_times)
    need(this.node, "txtDesc", Label).text = `${about} (${extra_times}/${extra_max_times})`
    need(this.node, "ProgressBar", ProgressBar).progress = shareOf(gathered, extra_need_exp)
    need(this.node, "ProgressBar/txtExp", Label).text = `${gathered}/${extra_need_exp}`
    need(this.node, "btnOpen", Sprite).grey =
      extra_times >= extra_max_times || gathered < extra_need_exp || (!!this.view.isBoxPaid && !if_buy)
    if (goods) this.#item.SetItemId(goods.gtid, goods.num)
  }

  #open(): void {
    const info = ISN("BattlePassDataCache").getPassInfo(this.view.pass)
    if (!info) return
    const { lev, max_lev, exp, extra_need_exp, extra_times, extra_max_times, if_buy } = info
    const refusal = this.view.boxTexts?.refusal ?? Texts.NeedsBundle
    const showMissingTrack = () => ISN("MessageView").showFlyTip(textWith(refusal, this.view.trackName(1)))
    if (this.view.isBoxPaid && !if_buy) showMissingTrack()
    else if (extra_times >= extra_max_times) tip(Texts.AllBoxesOpened)
    else if (lev < max_lev || exp < extra_need_exp) tip(Texts.BoxNotFull)
    else if (if_buy) ISN("BattlePassControl").send_40_6(info.id)
    else showMissingTrack()
  }
}
