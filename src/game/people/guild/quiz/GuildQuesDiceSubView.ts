import type { Messages, Reward } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { GuildEventDefine } from "../GuildDefine"
import { Countdown } from "./Countdown"

const DICE = [1, 2, 3]
/** Animation of a rolling die. */
const ROLLS = "chixu"
/** Animation of a die at rest before the throw. */
const WAITING = "6"
/** Seconds for which the result is shown. */
const LINGERS = 10

/** Three dice above the guild chat. The rewards are shown when the panel closes. */
export class GuildQuesDiceSubView extends BaseSubView {
  /** A throw was requested. The countdown stays at its last value until the result arrives. */
  #isRequested = false
  #isThrown = false
  #rewards: readonly Reward[] = []
  readonly #time = new Countdown(this, seconds => {
    if (!this.#isRequested) this.need("time/num", Label).text = textWith(Texts.Seconds, seconds)
  })

  override onInit(): void {
    this.onClick("click", () => {
      if (this.#isThrown) {
        this.setActive(false)
        return
      }
      this.#isRequested = true
      ISN("GuildControl").send_29_34()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_DICE_RESULT_UPDATE, this.#roll)
  }

  override onAfterOpen(): void {
    this.#isRequested = false
    this.#isThrown = false
    this.#rewards = []
    for (const die of DICE) this.#skeletonOf(die).setAnimation(0, WAITING, false)
    this.#showHints(true)
    this.#time.start(ISN("GuildDataCache").GetGuildDiceTime(), () => this.setActive(false))
  }

  override onBeforeClose(): void {
    this.#time.stop()
    const rewards = this.#rewards
    this.#rewards = []
    if (rewards.length) uiMgr.openView("GoodsGetView", rewards)
  }

  #roll({ point, reward_list }: Messages["guild.guild_dice_point_s2c"]): void {
    for (const die of DICE) {
      const skeleton = this.#skeletonOf(die)
      skeleton.setAnimation(0, ROLLS, false)
      skeleton.addAnimation(0, String(point[die - 1] ?? 1), false)
    }
    this.#time.stop()
    this.after(LINGERS, () => this.setActive(false))
    this.#showHints(false)
    this.#isThrown = true
    this.#rewards = reward_list
  }

  #skeletonOf(die: number): SpineSkeleton {
    return this.need(`shaiz_${die}`, SpineSkeleton)
  }

  #showHints(on: boolean): void {
    this.need("time").active = on
    this.need("bottom").active = on
  }
}
