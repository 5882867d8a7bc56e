/*
 * Puts a box into the scene with a label such as "3/10" for its openings and a button that passes
 * the box itself to the callback. The scene handling comes from `SceneEffect`; only the label and
 * the button are set up here.
 */
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { SceneEffect } from "../../../shared/grounds/SceneEffect"
import type { SceneBox } from "../MarryDataCache"

/** A box that somebody has hidden for the guests. */
export class WeddingBox extends SceneEffect {
  protected override readonly reach = ConfigGlobal.treasure_hunt_range / 2

  constructor(
    view: BaseView,
    { n, pos, open_num, open_limit }: SceneBox,
    parent: Node,
    onClick: (box: WeddingBox) => void,
  ) {
    // The callback uses the counts given to the constructor, so a later change of `open_num`
    // doesn't reach this label by itself.
    super(`box:${n}`, n, "ui/module/guild/scene/Box", parent, pos, node => {
      need(node, "info/txtNum", Label).text = `${open_num}/${open_limit}`
      view.onClick(need(node, "btnInfo"), () => onClick(this))
    })
  }
}
