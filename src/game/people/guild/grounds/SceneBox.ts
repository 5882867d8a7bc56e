/*
 * Turns one box of a server message into an effect on the map: it converts the position, then the
 * callback that receives the prefab's node fills the counter and passes taps on the button to the
 * caller.
 */
import type { GuildTreasureBox } from "../../../../../build/generated/messages"
import type { Point } from "../../../../base/V2"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { SceneEffect } from "../../../shared/grounds/SceneEffect"

/** The server counts from a corner of the map. */
const [CORNER_X, CORNER_Y] = [770, 820]

/** A treasure box on the grounds. */
export class SceneBox extends SceneEffect {
  protected override readonly reach = ConfigGlobal.treasure_hunt_range / 2

  constructor(
    view: BaseView,
    { n, pos, open_num, open_limit }: GuildTreasureBox,
    parent: Node,
    onClick: (box: SceneBox) => void,
  ) {
    // A box that the server puts at 1000, 900 stands at 230, 80 on the map, since 1000 - 770 = 230
    // and 900 - 820 = 80.
    const place: Point = { x: pos.x - CORNER_X, y: pos.y - CORNER_Y }
    super(`box:${n}`, n, "ui/module/guild/scene/Box", parent, place, node => {
      need(node, "info/txtNum", Label).text = `${open_num}/${open_limit}`
      view.onClick(need(node, "btnInfo"), () => onClick(this))
    })
  }
}
