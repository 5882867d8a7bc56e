import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** The title announces new boxes while more seconds than this are left. */
const NEW_ROUND = 50
/** Seconds for which the banner stays after the end of a round. */
const LINGERS = 10

/** The banner of the treasure hunt: the number of boxes that the player has opened, and the seconds left. */
export class GuildTreasurePanel {
  #timer = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  /** Shows the banner only if a round is running. */
  open(): void {
    this.node.active = false
    const { round = 0, countdown = 0 } = ISN("GuildDataCache").boxInfo ?? {}
    if (round && countdown > TimeUtil.serverTime) this.showBoxBanner()
  }

  showBoxBanner(): void {
    const info = ISN("GuildDataCache").boxInfo
    this.node.active = !!info?.round
    if (!info?.round) return
    this.#write("nodeShow/txtnum", info.my_open)
    this.#write("nodeShow/txtlimit", `/${configTreasure_hunt.getDataByKey(info.cfg_id)?.pick_limit ?? "–"}`)
    if (this.#timer) return
    this.#showTime()
    this.#timer = this.view.every(1, () => this.#showTime())
  }

  /** Runs when the view closes, which also stops its timers. */
  close(): void {
    this.#timer = 0
  }

  #showTime(): void {
    const { round = 0, countdown = 0 } = ISN("GuildDataCache").boxInfo ?? {}
    const left = countdown - TimeUtil.serverTime
    const seconds = ((left % 60) + 60) % 60
    need(this.node, "nodeShow/nodeTime").active = round > 0
    this.#write("nodeShow/nodeTime/txtTime", StringUtil.formatTwoDigits(seconds))
    this.#write(
      "bg/title",
      GetLanguage_UI(
        !round ? Texts.TreasureHuntOver : seconds > NEW_ROUND ? Texts.ChestsHaveAppeared : Texts.TreasureHunt,
      ),
    )
    if (left >= -LINGERS) return
    this.node.active = false
    this.view.removeTimer(this.#timer)
    this.#timer = 0
  }

  #write(path: string, text: string | number): void {
    need(this.node, path, Label).text = String(text)
  }
}
