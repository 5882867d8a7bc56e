import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import { Sprite } from "../../../../engine/components/Sprite"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { CrossWarDataCache } from "../CrossWarDataCache"
import { type SceneObjInfo, SceneObjType } from "../CrossWarDefine"
import { WarLand } from "../map/WarLand"
import { WarScene } from "../map/WarScene"
import { LandingUnit, SMALLER } from "./LandingUnit"

/** How large the camera sees the world: it may look a little over the edges. */
const CAMERA_SCALE = 9.75
const PICTURE_SCALE = 2
/** A touch that moves less is a tap. */
const TAP = 20
/** From the middle of a holy object, on this map. */
const HOLY = 188
const AREA = { x: 3112.5 / 2, y: 1237.5 / 2 }
/** A drag moves the camera further than the finger went, and takes its time. */
const [DRAG, GLIDE] = [1.5, 2]

/** All of a war map at once, so that the player can choose where to land. */
export class CrossWarSelectMapScene extends WarScene {
  /** Where the player wants to land. */
  owner: { position: Readonly<Point> } | undefined
  #mark: UIEffectAsset | undefined
  #picture: UIEffectAsset | undefined
  #touch: Readonly<Point> | undefined

  constructor(
    view: BaseView,
    private readonly onReady: () => void,
  ) {
    super(view)
  }

  override close(): void {
    super.close()
    this.cancelSelect()
    this.#picture?.free()
    this.#picture = undefined
  }

  cancelSelect(): void {
    this.#mark?.free()
    this.#mark = undefined
    this.owner = undefined
  }

  protected override onOpen(): void {
    const { width, height } = WarLand.box
    this.mapCamera.setMapSize(width, height, CAMERA_SCALE)
    this.mapCamera.toTargetPos({ x: 0, y: 0 })
    const path = configScene.getDataByKey(IS(CrossWarDataCache).scene_base)?.mini_map_path
    if (path) {
      this.#picture = UIEffectAsset.alloc(path, this.layers!.map, -1)
      this.#picture.scale = PICTURE_SCALE
    }
    this.onReady()
  }

  protected override onTouchStart({ x, y }: Readonly<Point>): void {
    this.#touch = { x, y }
  }

  protected override onTouchEnd(point: Readonly<Point>): void {
    const start = this.#touch
    this.#touch = undefined
    if (!start) return
    if (Math.hypot(point.x - start.x, point.y - start.y) < TAP) this.#choose(point)
    else {
      const target = { x: DRAG * (start.x - point.x) + this.mapCamera.oriPos.x, y: 0 }
      this.mapCamera.toTargetPos(target, GLIDE)
      ISN("CrossWarControl").reqCrossWarSceneTransferSlide(target)
    }
  }

  protected override makeUnit(info: SceneObjInfo): SceneUnit | undefined {
    return info.obj_type in SceneObjType ? new LandingUnit(this.view, info, this.layers!.unit) : undefined
  }

  #choose(point: Readonly<Point>): void {
    const isHoly = [...this.scene.roleMap.values()].some(
      ({ obj_type, pos }) =>
        obj_type === SceneObjType.Holy && Math.hypot(pos.x / SMALLER - point.x, pos.y / SMALLER - point.y) <= HOLY,
    )
    if (isHoly || Math.abs(point.x) > AREA.x || Math.abs(point.y) > AREA.y) {
      tip(Texts.NobodyCanLandHere)
      return
    }
    this.owner = { position: point }
    if (!this.#mark) {
      this.#mark = UIEffectAsset.alloc("ui/module/crosswar/select-scene/Player", this.layers!.unitSelect, -1)
      this.#mark.whenReady(({ node }) =>
        this.view.loadRemoteIcon(ISN("RoleDataCache").GetHeadUrl(), need(node!, "mask/imgIcon", Sprite)),
      )
    }
    this.#mark.position = point
  }
}
