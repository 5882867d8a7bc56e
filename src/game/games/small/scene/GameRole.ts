import type { RoleFigure } from "../../../../../build/generated/messages"
import { type Point, V2 } from "../../../../base/V2"
import { PolyNavAgent } from "../../../../core/nav/PolyNavAgent"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { UIUnitModelObj } from "../../../../ui/model/UIUnitModelObj"
import { UILabel } from "../../../../ui/text/UILabel"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"

/** Somebody in a game, as its roster has them. */
export interface RoleInfo {
  role_id: number
  /** From 1. */
  role_level: number
  /** 1 the player's own, from 2 on those who follow, 0 all others. */
  inQuene: number
  figure: RoleFigure
  pos: Point
}

const WEAPON = 40100202
const FOOT = "ui/module/games/GameFoot"
/** How large a hero is, compared with other screens. */
const SIZE = 1.5

interface Ways {
  /** Units a second. */
  speed: number
  /** The number on its foot. */
  strength: number
  scale?: number
  /** How far from the middle to both sides, and up and down, the stick leads. */
  reach: Readonly<Point>
  /** Shorter joystick offsets stop the character. */
  deadZone: number
  /** The animation while it stands; "idle" when not given. */
  rest?: string
}

export function figureOf(job_figure: number, hair_figure: number): RoleFigure {
  return {
    job_figure,
    hair_figure,
    equip_list: [{ k: 1, v: WEAPON }],
    skin_list: [],
    gender: 0,
    mount_figure: 0,
    artifact_figure: 0,
    current_title: 0,
  }
}

/** Somebody of paper, on a foot whose colour and number tell the level. They walk wherever they like. */
export class GameRole extends SceneUnit {
  readonly agent = new PolyNavAgent()
  readonly model: UIUnitModelObj
  readonly #foot: UIEffectAsset
  readonly #velocity = new V2()
  #isSteered = false

  constructor(
    readonly info: RoleInfo,
    place: { unit: Node; feet: Node },
    private readonly ways: Ways,
  ) {
    super(`role:${info.role_id}`, info.role_id)
    this.agent.maxSpeed = ways.speed
    this.agent.pos = new V2(info.pos.x, info.pos.y)
    this.model = ISN("CommonModel").createRoleModel(info.figure, place.unit, info.pos, SIZE * (ways.scale ?? 1))
    this.#rest()
    this.#foot = UIEffectAsset.alloc(
      FOOT,
      place.feet,
      -1,
      ({ node }) => {
        need(node!, "disc", Sprite).picture = `games/scene/foot${info.role_level}`
        need(node!, "txtStrength", UILabel).text = ways.strength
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
    this.#show()
  }

  override get depth(): number {
    return this.model.depth
  }

  override set depth(value: number) {
    this.model.depth = value
  }

  /** Where the stick leads it. */
  get heading(): Readonly<Point> {
    return this.#velocity
  }

  /** A short vector stops. */
  moveToDir({ x, y }: Readonly<Point>): void {
    this.#velocity.set(x, y)
    this.#isSteered = Math.hypot(x, y) > this.ways.deadZone
    if (!this.#isSteered) this.#rest()
  }

  /** Goes on to this point after all those it was sent to before; false where it stands there. */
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
    if (this.#isSteered || agent.isMove) model.aniName = "run"
    else this.#rest()
    this.#show()
  }

  #rest(): void {
    this.model.aniName = this.ways.rest ?? "idle"
  }

  /** At an edge it slides along. */
  #steer(dt: number): void {
    const { agent } = this
    const { x, y } = agent.pos
    const { reach } = this.ways
    agent.setDirPos(this.#velocity.clone(), dt)
    if (Math.abs(agent.pos.x) >= reach.x) agent.pos.x = x
    if (Math.abs(agent.pos.y) >= reach.y) agent.pos.y = y
  }

  #show(): void {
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
