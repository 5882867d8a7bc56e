/*
 * Gives `WarUnit` the monster prefab and fills in its picture, while the base class handles
 * position, hit points and the fight marker.
 */
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import type { SceneObjInfo } from "../CrossWarDefine"
import type { WarLayers } from "../map/WarScene"
import { WarUnit } from "./WarUnit"

/** A monster on the battle map. Monsters don't move. */
export class SceneMonster extends WarUnit {
  constructor(view: BaseView, info: SceneObjInfo, layers: WarLayers) {
    super(view, info, layers, "ui/module/crosswar/scene/Monster")
  }

  protected override showBody(node: Node): void {
    // Missing monster data falls back to id 0; without a row or `head`, the picture node is hidden
    // and nothing is loaded.
    const icon = configMonster.getDataByKey(this.info.monster?.base_id ?? 0)?.head
    const picture = need(node, "imgIcon", Sprite)
    picture.node.active = !!icon
    if (icon) this.view.loadIcon(picture, "crosswar_scene", icon)
  }
}
