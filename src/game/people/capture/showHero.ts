/*
 * Writes one person's head, level, name and figures into a row built by `Hero`. The personal
 * details come out of `info_list`, while the stage is an extra value that is looked up by its key
 * through `SlaveModel`.
 */
import type { CaptureRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { CaptiveExt } from "../../../config/contract/capture"
import { StringUtil } from "../../../core/util/StringUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { personOf } from "../../shared/person"
import { showHead } from "../../shared/widgets/heads"

/** Fills a `Hero`. `shown`: whether to show the power, the stage of the main chapter, or both. */
export function showHero(
  view: BaseView,
  node: Node,
  hero: CaptureRoleInfo,
  shown: "power" | "stage" | "both" = "both",
): void {
  const { name, level, power, head } = personOf(hero.info_list)
  showHead(view, need(node, "head"), head)
  need(node, "head/level/txtLevel", Label).text = `Lv.${level}`
  need(node, "txtName", Label).text = name
  const stage = ISN("SlaveModel").getExtValue(hero, CaptiveExt.Stage)
  // For the stage alone, the number is joined to a label. The other two texts both get the power
  // first and the stage second, so their placeholders must keep that order.
  need(node, "txtTold", Label).text =
    shown === "stage"
      ? `${GetLanguage(Texts.RankOfStage)} ${stage}`
      : textWith(shown === "power" ? Texts.PowerOfHero : Texts.PowerStage, StringUtil.GetNumString(power), stage)
}
