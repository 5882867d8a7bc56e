/*
 * Shows the damage ranks of a hunt with its name, time and level. The list comes from the reply in
 * openArgs, and the time and level from its key-value pairs in ext.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ChapterType } from "../../../../battle/enums"
import { HuntKey } from "../../../../config/contract/hunt"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { DamageRankView } from "../DamageRankView"

/** The damage ranks of a hunt. */
export class MultiRankView extends DamageRankView {
  override onAfterOpen(): void {
    const [{ rank_list, ext }] = this.openArgs
    // Sorts the array in openArgs itself, so it must run before the base class opens with the same
    // arguments.
    rank_list.sort((a, b) => a.rank - b.rank)
    super.onAfterOpen()
    // A missing key gives 0, which leaves the label empty below.
    const figure = (key: HuntKey) => ext.find(({ k }) => k === key)?.v ?? 0
    const when = TimeUtil.formatDate(TimeUtil.ServerDate(figure(HuntKey.Time) * 1000), "MM/dd hh:mm")
    this.need("content/title/imgTitle/txtTitle", Label).text =
      configChapter_type.getDataByKey(ChapterType.Team20)?.name ?? ""
    this.need("content/txtTime", Label).text = figure(HuntKey.Time) ? `${when} ${TimeUtil.GetServerTimeZoneStr()}` : ""
    this.need("content/txtLevel", Label).text = figure(HuntKey.Level)
      ? textWith(Texts.LevelNumber, figure(HuntKey.Level))
      : ""
  }
}
