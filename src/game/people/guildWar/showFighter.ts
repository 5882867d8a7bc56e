/*
 * Writes one guild war fighter into a prefab node: head, name and power. A missing fighter goes
 * through the same three steps, so a node that showed someone before is fully overwritten.
 */
import type { Head } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showHead } from "../../shared/widgets/heads"

/**
 * Stands in for both the name and the number, while the power caption stays visible.
 */
const HIDDEN = "??????"

interface Fighter {
  readonly name: string
  readonly power: number
  readonly head?: Head | null
}

/** Fills the nodes `head`, `txtName` and `txtPower`. Without a fighter they show question marks. */
export function showFighter(view: BaseView, node: Node, fighter: Fighter | undefined): void {
  showHead(view, need(node, "head"), fighter?.head)
  need(node, "txtName", Label).text = fighter?.name ?? HIDDEN
  // The test is on the fighter, not on the power, so a power of 0 is still formatted as a number.
  const power = fighter ? StringUtil.GetNumString(fighter.power) : HIDDEN
  need(node, "txtPower", Label).text = `${GetLanguage_UI(Texts.PowerOfFighter)}${power}`
}
