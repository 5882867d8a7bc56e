import type { Point } from "../../../../base/V2"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { FULL_HP, type SceneObjInfo, SceneObjType } from "../CrossWarDefine"
import { sizeByPower } from "../field/sizeByPower"

/** The map for choosing a place shows the war map so many times smaller. */
export const SMALLER = 8

const prefabs: Readonly<Record<number, string>> = {
  [SceneObjType.Player]: "Role",
  [SceneObjType.Monster]: "Monster",
  [SceneObjType.Holy]: "Boss",
}

/** Somebody or something on the map where a place is chosen. There nobody moves. */
export class LandingUnit extends SceneUnit {
  readonly #body: UIEffectAsset

  constructor(
    readonly view: BaseView,
    readonly info: SceneObjInfo,
    layer: Node,
  ) {
    super(`obj:${info.obj_id}`, info.obj_id)
    this.#body = UIEffectAsset.alloc(`ui/module/crosswar/select-scene/${prefabs[info.obj_type] ?? "Role"}`, layer, -1)
    this.#body.position = { x: info.pos.x / SMALLER, y: info.pos.y / SMALLER }
    if (info.role) this.#body.scale = sizeByPower(info.role.power, "small_scale")
    this.#body.whenReady(({ node }) => this.#show(node!))
  }

  override get position(): Readonly<Point> {
    return this.#body.position
  }

  override set position(to: Readonly<Point>) {
    this.#body.position = to
  }

  override get depth(): number {
    return this.#body.depth
  }

  override set depth(value: number) {
    this.#body.depth = value
  }

  protected override onDestroy(): void {
    this.#body.free()
  }

  #show(node: Node): void {
    const { obj_type, hp, role, monster } = this.info
    if (obj_type === SceneObjType.Holy) {
      need(node, "pbHp", ProgressBar).progress = hp / FULL_HP
      need(node, "txtHp", Label).text = `${Math.floor(hp / 100)}%`
    } else if (role) {
      const isAlly = role.serv_id === ISN("RoleDataCache").GetServerId()
      need(node, "team1").active = !isAlly
      need(node, "team2").active = isAlly
    } else {
      const head = configMonster.getDataByKey(monster?.base_id ?? 0)?.scene_head
      if (head) this.view.loadIcon(need(node, "imgIcon", Sprite), "crosswar_scene", head)
    }
  }
}
