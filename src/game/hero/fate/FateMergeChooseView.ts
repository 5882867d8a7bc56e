import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { platform } from "../../../engine/platform"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { showCard, showFusedSkill } from "./showCard"

/** The panel of each possible result, and the question that confirms it. The index is sent as `choose`. */
const outcomes = [
  { side: "old", question: Texts.KeepTheOldArt },
  { side: "new", question: Texts.TakeTheNewArt },
] as const
/** Milliseconds after which the player can leave if the server hasn't accepted the choice. */
const REPLY_TIMEOUT = 3000

/** Asks whether a fused card keeps the skill of a material or takes the new one. Closes once the server has replied. */
export class FateMergeChooseView extends BaseView {
  declare openArgs: [outcome: Messages["fate.fate_fusion_info_s2c"]]
  /** When the choice was sent, in milliseconds. */
  #sentAt = Number.POSITIVE_INFINITY

  override onInit(): void {
    for (const [choose, { side, question }] of outcomes.entries())
      this.onClick(`${side}/btnChoose`, () =>
        confirm(GetLanguage(question), () => this.#send(choose), { ensure: GetLanguage(Texts.Yes) }),
      )
  }

  /** The view can't be left without a choice. If the server refuses it, the fusion page asks again when it opens. */
  override leave(): void {
    if (platform.now() - this.#sentAt >= REPLY_TIMEOUT) this.close()
  }

  override onAfterOpen(): void {
    this.#sentAt = Number.POSITIVE_INFINITY
    const [{ old_fate, new_fate }] = this.openArgs
    for (const [side, card] of [
      ["old", old_fate],
      ["new", new_fate],
    ] as const) {
      const node = this.need(side)
      const template = configFate.getDataByKey(card?.cfg_id ?? 0)
      showCard(this, need(node, "card"), template)
      need(node, "txtName", Label).text = template?.name ?? ""
      need(node, "txtLevel", Label).text = `Lv.${card?.lv ?? 1}`
      showFusedSkill(need(node, "skill"), card?.skill)
    }
  }

  #send(choose: number): void {
    this.#sentAt = platform.now()
    ISN("FateControl").send_35_13(choose)
  }
}
