import { type Point, V2 } from "../../../../base/V2"
import { SceneObjState } from "../../../../config/contract/realmWar"
import { PolyNavAgent } from "../../../../core/nav/PolyNavAgent"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showHead } from "../../../shared/widgets/heads"
import type { SceneObjInfo } from "../CrossWarDefine"
import type { WarLayers } from "../map/WarScene"
import { sizeByPower } from "./sizeByPower"
import { WarUnit } from "./WarUnit"

/** Speed until the first movement order, in map units per second. */
const SPEED = 150
/** Colour of the player's own name. */
const OWN = 0xffffff
/** Colour of allies' names. */
const ALLY = 0x279916
/** Colour of enemies' names. */
const ENEMY = 0xff0000
/** Outline colour of other names. */
const LIGHT = 0xffffff
/** Outline colour of the player's own name. */
const DARK = 0x3a2e4d

/** A player on the battle map. */
export class SceneRole extends WarUnit {
  readonly agent = new PolyNavAgent()
  /** The steering direction from the joystick; undefined while it is released. */
  velocity: Readonly<Point> | undefined
  readonly #plate: UIEffectAsset

  constructor(view: BaseView, info: SceneObjInfo, layers: WarLayers) {
    super(view, info, layers, "ui/module/crosswar/scene/Player")
    this.agent.pos = new V2(info.pos.x, info.pos.y)
    this.agent.maxSpeed = SPEED
    this.#plate = UIEffectAsset.alloc("ui/module/crosswar/scene/PlayerInfo", layers.unitHub, -1)
    this.#plate.position = info.pos
    this.#plate.whenReady(plate => this.#showPlate(plate))
    const size = sizeByPower(info.role?.power ?? 0, "big_scale")
    this.body.scale = size
    this.#plate.scale = size
  }

  get isOwn(): boolean {
    return this.uid === ISN("RoleDataCache").GetRoleId()
  }

  /** Whether the unit belongs to the player's own realm. Also true for the player's own unit. */
  get isAlly(): boolean {
    return this.info.role?.serv_id === ISN("RoleDataCache").GetServerId()
  }

  /** Starts to walk straight to a point. Returns false if the unit is there already. */
  moveToTarget({ x, y }: Readonly<Point>): boolean {
    const { agent } = this
    const target = new V2(x, y)
    agent.stop()
    if (V2.distance(target, agent.pos) < 1) return false
    agent.activePath = [target]
    agent.isMove = true
    return true
  }

  moveToDir({ x, y }: Readonly<Point>): void {
    this.velocity = x * x + y * y > 1 ? { x, y } : undefined
  }

  stopMove(): void {
    this.agent.stop()
    this.velocity = undefined
  }

  override updateState(): void {
    super.updateState()
    const { node } = this.body
    if (node) need(node, "head/mask/imgIcon", Sprite).grey = this.info.state === SceneObjState.Dead
  }

  protected override onUpdate(dt: number): void {
    if (!this.agent.isMove) return
    this.agent.onUpdate(dt)
    this.position = this.agent.pos
    this.#plate.position = this.agent.pos
  }

  protected override onDestroy(): void {
    this.#plate.free()
    super.onDestroy()
  }

  protected override showBody(node: Node): void {
    const side = this.isOwn ? "own" : this.isAlly ? "ally" : "enemy"
    for (const disc of need(node, "sides").children) disc.active = disc.name === side
    showHead(this.view, need(node, "head"), this.info.role?.head)
  }

  #showPlate(plate: Node): void {
    const { serv_id = 0, name = "", job = 0 } = this.info.role ?? {}
    const label = need(plate, "txtName", Label)
    label.text = `[s${serv_id}]\n${name}`
    label.color = this.isOwn ? OWN : this.isAlly ? ALLY : ENEMY
    label.outlineColor = this.isOwn ? DARK : LIGHT
    need(plate, "imgArrow").active = this.isOwn
    const icon = configCross_war_job.getDataByKey(job)?.icon
    need(plate, "imgIcon").active = !!icon
    if (icon) this.view.loadIcon(need(plate, "imgIcon", Sprite), "crosswar_scene", icon)
  }
}
