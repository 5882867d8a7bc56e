import type { RoleFigure } from "../../../../../build/generated/messages"
import { type Point, V2 } from "../../../../base/V2"
import { FigurePart } from "../../../../config/contract/equipment"
import { PolyNavAgent } from "../../../../core/nav/PolyNavAgent"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { UIUnitModelObj } from "../../../../ui/model/UIUnitModelObj"
import { UILabel } from "../../../../ui/text/UILabel"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"

/** A character of a game. */
export interface RoleInfo {
  role_id: number
  /** From 1. */
  role_level: number
  /** Position in the player's queue: 1 is the player, 2 the first follower. 0 is outside the queue. */
  inQuene: number
  figure: RoleFigure
  pos: Point
}

/** Every character carries this weapon. */
const WEAPON = 40100202
const FOOT = "ui/module/games/GameFoot"

interface RoleOptions {
  /** In units per second. */
  speed: number
  /** The number on the disc. */
  strength: number
  scale?: number
  /** The joystick only steers to places that are closer to the centre, horizontally. Default: no limit. */
  sideLimit?: number
  /** The same vertically. */
  heightLimit?: number
  /** Shorter joystick offsets stop the character. */
  deadZone: number
  /** The animation while standing. Default: "idle". */
  idleAnimation?: string
  moveAnimation: string
}

/** Returns the appearance of a character. */
export function figureOf(job_figure: number, hair_figure: number): RoleFigure {
  return {
    job_figure,
    hair_figure,
    equip_list: [{ k: FigurePart.Weapon, v: WEAPON }],
    skin_list: [],
    gender: 0,
    mount_figure: 0,
    artifact_figure: 0,
    current_title: 0,
  }
}

/** A character on a disc that shows its level and strength. It moves without a navigation map. */
export class GameRole extends SceneUnit {
  readonly agent = new PolyNavAgent()
  readonly model: UIUnitModelObj
  readonly #foot: UIEffectAsset
  readonly #velocity = new V2()
  #isSteered = false

  constructor(
    readonly info: RoleInfo,
    parents: { unit: Node; feet: Node },
    private readonly options: RoleOptions,
  ) {
    super(`role:${info.role_id}`, info.role_id)
    this.agent.maxSpeed = options.speed
    this.agent.pos = new V2(info.pos.x, info.pos.y)
    this.model = ISN("CommonModel").createRoleModel(info.figure, parents.unit, info.pos, options.scale)
    this.#stand()
    this.#foot = UIEffectAsset.alloc(
      FOOT,
      parents.feet,
      -1,
      (_, node) => {
        need(node, "disc", Sprite).picture = `games/scene/foot${info.role_level}`
        need(node, "txtStrength", UILabel).text = options.strength
      },
      16,
    )
    this.#foot.position = info.pos
  }

  override get position(): Readonly<Point> {
    return this.agent.pos
  }

  override set position({ x, y }: Readonly<Point>) {
    this.agent.pos = new V2(x, y)
    this.#updateModels()
  }

  override get depth(): number {
    return this.model.depth
  }

  override set depth(value: number) {
    this.model.depth = value
  }

  /** The joystick's last offset. */
  get direction(): Readonly<Point> {
    return this.#velocity
  }

  /** Moves in the joystick's direction until it changes. Offsets within the dead zone stop the character. */
  moveToDir({ x, y }: Readonly<Point>): void {
    this.#velocity.set(x, y)
    this.#isSteered = Math.hypot(x, y) > this.options.deadZone
    if (!this.#isSteered) this.#stand()
  }

  /** Appends a point to the path. Returns false if the character already stands there. */
  moveToTarget({ x, y }: Readonly<Point>): boolean {
    const target = new V2(x, y)
    if (V2.distance(target, this.agent.pos) < 1) return false
    this.agent.activePath.push(target)
    this.agent.isMove = true
    return true
  }

  protected override onUpdate(dt: number): void {
    const { agent, model } = this
    if (this.#isSteered) this.#steer(dt)
    else if (!agent.isMove) return
    else agent.onUpdate(dt)
    if (this.#isSteered || agent.isMove) model.aniName = this.options.moveAnimation
    else this.#stand()
    this.#updateModels()
  }

  #stand(): void {
    this.model.aniName = this.options.idleAnimation ?? "idle"
  }

  /** At a limit, the character still moves along the other axis. */
  #steer(dt: number): void {
    const { agent } = this
    const { x, y } = agent.pos
    const { sideLimit = Number.POSITIVE_INFINITY, heightLimit = Number.POSITIVE_INFINITY } = this.options
    agent.setDirPos(this.#velocity.clone(), dt)
    if (Math.abs(agent.pos.x) >= sideLimit) agent.pos.x = x
    if (Math.abs(agent.pos.y) >= heightLimit) agent.pos.y = y
  }

  #updateModels(): void {
    const { agent, model } = this
    model.direction = agent.dir
    model.position = agent.pos
    this.#foot.position = agent.pos
  }

  protected override onDestroy(): void {
    this.#foot.free()
    this.model.free()
  }
}
