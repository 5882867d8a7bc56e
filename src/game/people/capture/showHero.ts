import type { CaptureRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { personOf } from "../../shared/person"
import { showHead } from "../../shared/widgets/heads"
import { CaptiveExt } from "./SlaveDefine"

/** Fills a `Hero`. `hidesStage`: leaves out the stage of the main chapter. */
export function showHero(view: BaseView, node: Node, hero: CaptureRoleInfo, hidesStage = false): void {
  const { name, level, power, head } = personOf(hero.info_list)
  showHead(view, need(node, "head"), head)
  need(node, "head/level/txtLevel", Label).text = `Lv.${level}`
  need(node, "txtName", Label).text = name
  const stage = ISN("SlaveModel").getExtValue(hero, CaptiveExt.Stage)
  need(node, "txtTold", Label).text = format(
    GetLanguage(hidesStage ? Texts.PowerOfHero : Texts.PowerStage),
    StringUtil.GetNumString(power),
    stage,
  )
}
