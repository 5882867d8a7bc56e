/*
 * Puts a tappable box on the map as a `SceneEffect`, whose ready callback writes the count and
 * connects the button. The `box:` prefix of its id is what `removeAll("box")` in `GroundsScene`
 * looks for.
 */
import type { GuildTreasureBox } from "../../../../build/generated/messages"
import type { Point } from "../../../base/V2"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { SceneEffect } from "./SceneEffect"

/** A treasure box on a map, with the number of players who have opened it. */
export class SceneBox extends SceneEffect {
  protected override readonly reach = ConfigGlobal.treasure_hunt_range / 2

  constructor(
    view: BaseView,
    { n, open_num, open_limit }: GuildTreasureBox,
    place: Readonly<Point>,
    parent: Node,
    onClick: (box: SceneBox) => void,
  ) {
    // The callback can run before `super` returns, so it uses `this` only inside the tap handler.
    super(`box:${n}`, n, "ui/module/guild/scene/Box", parent, place, node => {
      need(node, "info/txtNum", Label).text = `${open_num}/${open_limit}`
      view.onClick(need(node, "btnInfo"), () => onClick(this))
    })
  }
}
