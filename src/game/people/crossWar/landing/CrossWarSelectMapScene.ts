import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import { SceneObjType } from "../../../../config/contract/realmWar"
import { Sprite } from "../../../../engine/components/Sprite"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import type { SceneObjInfo } from "../CrossWarDefine"
import { WarLand } from "../map/WarLand"
import { WarScene } from "../map/WarScene"
import { LandingUnit } from "./LandingUnit"

/** Divides the size of the battle map to get the camera's limits. The camera may show a little beyond the edges. */
const CAMERA_SCALE = 9.75
const PICTURE_SCALE = 2
/** Touches that move less than this are taps. */
const TAP_DISTANCE = 20
/** Players can't land within this distance of a holy object. */
const HOLY_DISTANCE = 188
/** Half the width and height of the area in which players can land. */
const AREA = { x: 3112.5 / 2, y: 1237.5 / 2 }
/** The camera moves by this multiple of a drag. */
const PAN_FACTOR = 1.5
const PAN_SECONDS = 2

/** The landing map: a small picture of the whole battle map, on which the player chooses a landing point. */
export class CrossWarSelectMapScene extends WarScene {
  /** The chosen landing point. */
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
    const path = configScene.getDataByKey(ISN("CrossWarDataCache").scene_base)?.mini_map_path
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
    if (Math.hypot(point.x - start.x, point.y - start.y) < TAP_DISTANCE) this.#choose(point)
    else {
      const target = { x: PAN_FACTOR * (start.x - point.x) + this.mapCamera.oriPos.x, y: 0 }
      this.mapCamera.toTargetPos(target, PAN_SECONDS)
      ISN("CrossWarControl").reqCrossWarSceneTransferSlide(target)
    }
  }

  protected override makeUnit(info: SceneObjInfo): SceneUnit | undefined {
    return info.obj_type in SceneObjType ? new LandingUnit(this.view, info, this.layers!.unit) : undefined
  }

  #choose(point: Readonly<Point>): void {
    if (this.#isNearHoly(point) || Math.abs(point.x) > AREA.x || Math.abs(point.y) > AREA.y) {
      tip(Texts.NobodyCanLandHere)
      return
    }
    this.owner = { position: point }
    if (!this.#mark) {
      this.#mark = UIEffectAsset.alloc("ui/module/crosswar/select-scene/Player", this.layers!.unitSelect, -1)
      this.#mark.whenReady(node =>
        this.view.loadRemoteIcon(ISN("RoleDataCache").GetHeadUrl(), need(node, "mask/imgIcon", Sprite)),
      )
    }
    this.#mark.position = point
  }

  #isNearHoly({ x, y }: Readonly<Point>): boolean {
    return [...this.unitMap.values()].some(
      unit =>
        unit instanceof LandingUnit &&
        unit.info.obj_type === SceneObjType.Holy &&
        Math.hypot(unit.position.x - x, unit.position.y - y) <= HOLY_DISTANCE,
    )
  }
}
