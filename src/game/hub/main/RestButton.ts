import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { IdleType } from "../idle/IdleDefine"

/** The button's paper: the longer the hero has rested, the hotter the fire. */
const looks = ["quiet", "go", "gold", "coral"] as const
const GLOW = "prefab/ui-effect/Qx_tx_tongyong_beiguang"

/** The way to what the road gave while the hero rested. It tells by its looks how much has come together. */
export class RestButton {
  #glow = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  /** Once a second. */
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
