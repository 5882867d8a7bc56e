/*
 * Draws one object of the war on the landing map. The constructor picks a prefab by type and
 * converts the position, and the details are filled in when the prefab is ready.
 * `CrossWarSelectMapScene` creates these units and reads `info` and `position` to keep landings
 * away from holy objects.
 */
import { percent } from "../../../../base/numbers"
import { WHOLE } from "../../../../base/shares"
import { SceneObjType } from "../../../../config/contract/realmWar"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { SceneEffect } from "../../../shared/grounds/SceneEffect"
import { LANDING_SCALE, type SceneObjInfo } from "../CrossWarDefine"
import { sizeByPower } from "../field/sizeByPower"

const prefabs: Readonly<Record<SceneObjType, string>> = {
  [SceneObjType.Player]: "Role",
  [SceneObjType.Monster]: "Monster",
  [SceneObjType.Holy]: "Boss",
}

/** A player, monster or holy object on the landing map. It never moves. */
export class LandingUnit extends SceneEffect {
  constructor(
    readonly view: BaseView,
    readonly info: SceneObjInfo,
    layer: Node,
  ) {
    // The cast relies on the caller: `makeUnit` creates a unit only if `obj_type` is in
    // `SceneObjType`.
    const url = `ui/module/crosswar/select-scene/${prefabs[info.obj_type as SceneObjType]}`
    // Positions arrive in the scale of the battle map and are divided to fit the smaller landing
    // map.
    super(`obj:${info.obj_id}`, info.obj_id, url, layer, {
      x: info.pos.x / LANDING_SCALE,
      y: info.pos.y / LANDING_SCALE,
    })
    // Only objects with a role are sized by power.
    if (info.role) this.scale = sizeByPower(info.role.power, "small_scale")
    this.whenReady(node => this.#show(node))
  }

  #show(node: Node): void {
    const { obj_type, hp, role, monster } = this.info
    if (obj_type === SceneObjType.Holy) {
      need(node, "pbHp", ProgressBar).progress = hp / WHOLE
      // Rounded down to whole percents: 5678 gives 56.
      need(node, "txtHp", Label).text = percent(Math.floor(hp / 100))
    } else if (obj_type === SceneObjType.Player) {
      // A player without role data counts as an opponent, since undefined equals no server id.
      const isAlly = role?.serv_id === ISN("RoleDataCache").GetServerId()
      need(node, "team1").active = !isAlly
      need(node, "team2").active = isAlly
    } else {
      // If the monster or its configured head is missing, the icon is hidden instead of loaded.
      const head = configMonster.getDataByKey(monster?.base_id ?? 0)?.scene_head
      const picture = need(node, "imgIcon", Sprite)
      picture.node.active = !!head
      if (head) this.view.loadIcon(picture, "crosswar_scene", head)
    }
  }
}
