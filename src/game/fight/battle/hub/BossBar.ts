/*
 * Draws a boss's state into components that the constructor looks up once. It doesn't listen to
 * the boss, so the owner must call `show` again for each change, and with undefined to hide the
 * bar.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import type { Unit } from "../../../../battle/unit/Unit"
import { AttribDefine } from "../../../../config/contract/attributes"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { timeLeft } from "./FightPanel"

/** Shows a boss's hit points or the number of its current life, and the time if the bar has a clock. */
export class BossBar {
  readonly #bar: ProgressBar
  readonly #hp: Label
  readonly #time?: Label

  constructor(private readonly node: Node) {
    this.#bar = need(node, "hp", ProgressBar)
    this.#hp = need(node, "hp/txtHp", Label)
    this.#time = node.find("clock/txtTime")?.get(Label) ?? undefined
  }

  show(boss: (Unit & { hpNum?: number }) | undefined): void {
    this.node.active = !!boss
    if (!boss) return
    const { data, hpNum } = boss
    // Hit points below 0 count as an empty bar, and a maximum of 0 can't cause a division by zero.
    const share = Math.max(data.currenHp, 0) / Math.max(data.getAttrib(AttribDefine.hp), 1)
    this.#bar.progress = share
    // Rounding up keeps a living boss from showing 0: 3 of 1000 points give 1 percent. Lives count
    // from 0, so `hpNum` 0 is shown as 1.
    this.#hp.text = hpNum === undefined ? percent(Math.ceil(share * 100)) : textWith(Texts.LifeNumber, hpNum + 1)
    if (this.#time) this.#time.text = timeLeft()
  }
}
