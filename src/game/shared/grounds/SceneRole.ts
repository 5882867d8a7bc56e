import type { GuildAreaMember } from "../../../../build/generated/messages"
import { type Point, V2 } from "../../../base/V2"
import { AWAY } from "../../../config/contract/grounds"
import type { PolyNav2D } from "../../../core/nav/PolyNav2D"
import { PolyNavAgent } from "../../../core/nav/PolyNavAgent"
import { LabelUtil } from "../../../core/util/LabelUtil"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { UIEffectAsset } from "../../../ui/model/UIEffectAsset"
import type { UIUnitModelObj } from "../../../ui/model/UIUnitModelObj"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { RankTitle } from "../../../ui/widgets/RankTitle"
import { SceneUnit } from "./SceneUnit"

export enum MoveType {
  Stands = 0,
  OnPath = 1,
  Steered = 2,
}

/** Nodes of the map's prefab. */
export interface GroundsNodes {
  /** Figures, boxes and effects. */
  unit: Node
  /** Name plates. */
  unitHub: Node
  polyNav: PolyNav2D
}

const SPEED = 150
const PLATE = "ui/module/guild/scene/PlayerInfo"
const ABOVE_HEAD = 50
/** Height of a name. */
const NAME = 36
/** Size of the title above the name. */
const TITLE = { width: 124, height: 36 }
/** Speed at which names move up: the share of the remaining distance per second. */
const RISING = 8
/** Colour of the player's own name plate. */
const OWN = 0xffc53d
/** Colour of other players' name plates. */
const OTHERS = 0xffffff
/** Margin of a name plate around its text. */
const MARGIN = 13

/** A player on a map, with a name plate. */
export class SceneRole extends SceneUnit {
  moveType = MoveType.Stands
  protected override readonly reach = 25
  readonly agent: PolyNavAgent
  readonly model: UIUnitModelObj
  protected readonly plate: UIEffectAsset
  /** Whether name, marker and title are shown. */
  protected isNamed = true
  readonly #velocity = new V2()
  /** Whether players on this map show their titles. */
  protected readonly showsTitles: boolean = true
  /** Progress of opening a box, from 0 to 1. */
  #picked = 0
  #catchesTaps = true
  /** Size of the name and title on the map. The width is 0 while they are hidden. */
  readonly nameRoom = { width: 0, height: 0 }
  /** How far the name should be above its normal position. `#lift` is how far it is. */
  nameLift = 0
  #lift = 0

  constructor(
    readonly view: BaseView,
    readonly info: GuildAreaMember,
    { unit, unitHub, polyNav }: GroundsNodes,
  ) {
    super(`role:${info.role_id}`, info.role_id)
    this.agent = new PolyNavAgent(polyNav)
    this.agent.maxSpeed = SPEED
    this.agent.pos = new V2(info.pos.x, info.pos.y)
    this.model = ISN("CommonModel").createRoleModel(info.figure, unit, info.pos)
    this.plate = UIEffectAsset.alloc(PLATE, unitHub, -1)
    this.plate.position = info.pos
  }

  /** Shows the name plate. Call it after the constructor: reused plates are ready at once. */
  begin(): void {
    this.plate.whenReady(plate => this.showPlate(plate))
  }

  get isOwn(): boolean {
    return this.uid === ISN("RoleDataCache").GetRoleId()
  }

  override get position(): Readonly<Point> {
    return this.agent.pos
  }

  override set position({ x, y }: Readonly<Point>) {
    this.agent.pos = new V2(x, y)
  }

  override get depth(): number {
    return this.model.depth
  }

  override set depth(value: number) {
    this.model.depth = value
    this.plate.depth = value
  }

  /** Moves the player to a position at once. */
  placeAt({ x, y }: Readonly<Point>): void {
    this.agent.stop()
    this.moveType = MoveType.Stands
    this.agent.pos = new V2(x, y)
    this.model.aniName = "idle"
    this.model.position = this.plate.position = this.agent.pos
  }

  /** Starts walking to a point. Returns false if it can't be reached. */
  moveToTarget({ x, y }: Readonly<Point>): boolean {
    if (!this.agent.setDestination(new V2(x, y))) return false
    this.moveType = MoveType.OnPath
    return true
  }

  /** Walks along a path from the server. */
  follow(path: readonly Readonly<Point>[]): void {
    this.agent.activePath = path.map(({ x, y }) => new V2(x, y))
    this.agent.isMove = true
    this.moveType = MoveType.OnPath
  }

  /** Moves in the joystick's direction. A vector of length 1 or less stops. */
  moveToDir({ x, y }: Readonly<Point>): void {
    this.agent.stop()
    this.moveType = x * x + y * y > 1 ? MoveType.Steered : MoveType.Stands
    this.#velocity.x = x
    this.#velocity.y = y
  }

  /** Shows the progress of opening a box, from 0 to 1. 0 hides it. */
  refreshPickingState(part: number): void {
    this.#picked = part
    const plate = this.plate.node
    if (!plate) return
    need(plate, "nodeSelf/node/nodePb").active = part > 0
    need(plate, "nodeSelf/node/nodePb", ProgressBar).progress = part
  }

  /** Updates the marker and title, which are hidden for players who have closed the map. */
  refreshBreak(): void {
    const plate = this.plate.node
    if (!plate) return
    const isHere = this.isNamed && this.info.break !== AWAY
    const hasTitle = this.showsTitles && isHere && this.info.figure.current_title > 0
    need(plate, "nodeSelf/node/nodeActive").active = isHere
    need(plate, "nodeSelf/imgTitle").active = hasTitle
    const { width } = need(plate, "nodeSelf/node/slip")
    this.nameRoom.width = hasTitle ? Math.max(width, TITLE.width) : width
    this.nameRoom.height = hasTitle ? NAME + TITLE.height : NAME
    need(plate, "nodeSelf/imgArrow").y = hasTitle ? 75 : 25
  }

  /** Whether a tap opens the player's card. Otherwise it reaches the nodes behind the player. */
  set catchesTaps(value: boolean) {
    this.#catchesTaps = value
    if (this.plate.node) need(this.plate.node, "rolemodel").active = value
  }

  /** The name's normal y position on the map. */
  get nameHeight(): number {
    return this.position.y + this.model.modelHeight
  }

  /** Moves the name towards `nameLift`. */
  raiseName(dt: number): void {
    const missing = this.nameLift - this.#lift
    if (!missing || !this.plate.node) return
    this.#lift = Math.abs(missing) < 1 ? this.nameLift : this.#lift + missing * Math.min(1, RISING * dt)
    need(this.plate.node, "nodeSelf").y = this.model.modelHeight + ABOVE_HEAD + this.#lift
  }

  protected override onUpdate(dt: number): void {
    const { agent, model } = this
    if (this.moveType === MoveType.Stands && model.aniName === "idle") return
    if (this.moveType === MoveType.Steered) agent.setDirPos(this.#velocity.clone(), dt)
    else if (!agent.onUpdate(dt)) this.moveType = MoveType.Stands
    model.aniName = this.moveType === MoveType.Stands ? "idle" : "run"
    model.direction = agent.dir
    model.position = agent.pos
    this.plate.position = agent.pos
  }

  protected override onDestroy(): void {
    this.plate.free()
    this.model.free()
  }

  protected showPlate(plate: Node): void {
    // A reused plate may have a hidden name or an open speech bubble.
    for (const part of ["nodeSelf", "nodeSelf/node/slip", "nodeSelf/node/txtName"]) need(plate, part).active = true
    need(plate, "nodeChat").active = false
    const name = need(plate, "nodeSelf/node/txtName", Label)
    name.text = this.info.role_name
    const { width } = LabelUtil.measureSize(name)
    const slip = need(plate, "nodeSelf/node/slip", Sprite)
    slip.node.width = width + 2 * MARGIN
    slip.color = this.isOwn ? OWN : OTHERS
    need(plate, "nodeSelf/node/nodeActive").x = width / 2 + MARGIN - 6
    need(plate, "nodeSelf").y = this.model.modelHeight + ABOVE_HEAD + this.#lift
    need(plate, "nodeSelf/imgArrow").active = this.isOwn
    const { current_title } = this.info.figure
    if (this.showsTitles && current_title > 0)
      new RankTitle(this.view, need(plate, "nodeSelf/imgTitle")).SetRankTitle(current_title)
    this.refreshBreak()
    this.refreshPickingState(this.#picked)
    this.catchesTaps = this.#catchesTaps
    this.view.onClick(need(plate, "rolemodel"), () => {
      // The plate may already belong to another player.
      if (!this.isDestroy) ISN("FriendControl").reqOtherRoleNotice(this.uid)
    })
  }
}
