import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { IdleType } from "../../../config/contract/idle"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** The button's colour for each stage of `online_reward_stagetime`. */
const looks = ["quiet", "go", "gold", "coral"] as const
const GLOW = "prefab/ui-effect/Qx_tx_tongyong_beiguang"

/** The button that opens the idle rewards. Its colour and glow show for how long they have been collected. */
export class IdleRewardButton {
  #glow = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  /** Called once a second, and when the rewards have arrived. */
  update(): void {
    const seconds = ISN("IdleControl").secondsOf(IdleType.Online)
    const stage = ConfigGlobal.online_reward_stagetime.filter(from => seconds >= from).length
    need(this.node, "", Sprite).picture = `kit/token-72/${looks[stage]}/campfire`
    const isFull = seconds >= ConfigGlobal.place_reward_time
    if (isFull && !this.#glow) this.#glow = this.view.addUIEffect(GLOW, this.node, -1, { x: 0, y: 2 }, 0.42)
    else if (!isFull && this.#glow) this.end()
  }

  end(): void {
    this.view.removeUIEffect(this.#glow)
    this.#glow = 0
  }
}
