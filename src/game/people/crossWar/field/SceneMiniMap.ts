import type { Point } from "../../../../base/V2"
import { SceneObjType } from "../../../../config/contract/realmWar"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { SceneObjInfo } from "../CrossWarDefine"

/** Units of the mini-map per map unit. */
const RATIO = 0.1
/** The pictures of lands have a sixteenth of the map's size. */
const PICTURE_SCALE = 16 * RATIO

/** The mini-map of the battle map. It shows all objects as dots around the position of the camera. */
export class SceneMiniMap {
  /** The dots, by object id. */
  readonly #points = new Map<number, UIEffectAsset>()
  #land: UIEffectAsset | undefined

  constructor(readonly nodeMap: Node) {}

  showLand(picture: string): void {
    this.#land?.free()
    this.#land = UIEffectAsset.alloc(picture, this.nodeMap, -1)
    this.#land.scale = PICTURE_SCALE
    this.#land.depth = 0
  }

  setCenter({ x, y }: Readonly<Point>): void {
    this.nodeMap.setPosition(-x * RATIO, -y * RATIO)
  }

  setPointPos({ obj_id, pos }: SceneObjInfo): void {
    const point = this.#points.get(obj_id)
    if (point) point.position = { x: pos.x * RATIO, y: pos.y * RATIO }
  }

  /** Adds and removes dots after objects have been added to the map or removed from it. */
  refreshPoint(): void {
    const { roleMap } = ISN("CrossWarSceneDataCache")
    for (const [id, point] of this.#points)
      if (!roleMap.has(id)) {
        point.free()
        this.#points.delete(id)
      }
    for (const [id, info] of roleMap) {
      if (!this.#points.has(id))
        this.#points.set(
          id,
          UIEffectAsset.alloc(`ui/module/crosswar/scene/MiniMapPoint_${colorOf(info)}`, this.nodeMap, -1),
        )
      this.setPointPos(info)
    }
  }

  clear(): void {
    for (const point of this.#points.values()) point.free()
    this.#points.clear()
    this.#land?.free()
    this.#land = undefined
  }
}

/** Returns the last part of the name of a dot's prefab. */
function colorOf({ obj_id, obj_type, role }: SceneObjInfo): string {
  if (obj_type !== SceneObjType.Player) return "Red"
  const own = ISN("RoleDataCache")
  if (obj_id === own.GetRoleId()) return "Self"
  return role?.serv_id === own.GetServerId() ? "Green" : "Red1"
}
