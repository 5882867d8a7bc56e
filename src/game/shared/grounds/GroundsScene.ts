import type { Point } from "../../../base/V2"
import type { Node } from "../../../engine/Node"
import { findInScene } from "../../../engine/scene"
import type { BaseView } from "../../../ui/view/BaseView"
import { RoleUpdateFlag, type Roster } from "./Roster"
import { SceneCamera } from "./SceneCamera"
import { SceneLine } from "./SceneLine"
import { type GroundsNodes, MoveType, SceneRole } from "./SceneRole"
import type { SceneUnit } from "./SceneUnit"
import { spreadNames } from "./spreadNames"

/** Seconds between two points of a steered path. */
const PAUSE = 0.16
/** Number of points in a message. */
const BATCH = 6

/**
 * A map on which players walk and meet. The player's own hero moves at once, and its path is sent to the server.
 * Updates about other players are applied once a frame.
 */
export abstract class GroundsScene {
  /** In drawing order. */
  units: SceneUnit[] = []
  readonly unitMap = new Map<string, SceneUnit>()
  /** The player's own hero. Null until the server has sent the players on the map. */
  owner: SceneRole | null = null
  readonly mapCamera: SceneCamera
  protected readonly root: Node
  protected nodes: GroundsNodes | null = null
  #line: SceneLine | null = null
  /** Points of the steered path that haven't been sent yet. */
  #steered: Point[] = []
  /** Points since the last full message. Releasing the joystick doesn't reset the count. */
  #sampled = 0
  #pause = 0
  #isVisible = false
  #rolesCatchTaps = true

  constructor(
    readonly view: BaseView,
    protected readonly roster: Roster,
  ) {
    this.root = findInScene("SceneRoot")!
    this.mapCamera = new SceneCamera(this.root.find("SceneCamera")!)
  }

  /** Sends the path of the player's own hero to the server. Changes to the points also change the hero's path. */
  protected abstract sendPath(path: Point[]): void

  /** Shows or hides the root of all scenes. Hiding a hidden scene again must not hide the scene that replaced it. */
  protected setVisible(isVisible: boolean): void {
    if (isVisible || this.#isVisible) this.root.active = isVisible
    this.#isVisible = isVisible
  }

  protected setUp(nodes: GroundsNodes, line: Node): void {
    this.nodes = nodes
    this.#line = new SceneLine(line)
  }

  onUpdate(dt: number): void {
    if (!this.nodes) return
    this.#applyUpdates()
    this.#sort()
    for (const unit of this.units) {
      if (unit.del) unit.destroy()
      else unit.update(dt)
    }
    if (this.units.some(({ del }) => del)) this.units = this.units.filter(({ del }) => !del)
    spreadNames(this.units, dt)
    const { owner } = this
    if (!owner) return
    this.mapCamera.onUpdate()
    if (!owner.agent.isMove) this.#line!.closeLine()
    if (owner.moveType === MoveType.Steered) this.#sample(dt)
  }

  /** Walks to a point of the map. Returns false if it can't be reached. */
  moveToTarget(point: Readonly<Point>): boolean {
    if (!this.owner?.moveToTarget(point)) return false
    const path = this.owner.agent.activePath
    this.sendPath(path)
    this.#line!.showLine(path)
    return true
  }

  /** Steers the player's own hero by the joystick's vector. The vector is zero once the joystick is released. */
  moveOwner(direction: Readonly<Point>): void {
    const { owner } = this
    if (!owner) return
    this.#line!.closeLine()
    const before = owner.moveType
    owner.moveToDir(direction)
    if (before !== MoveType.Steered) {
      this.#steered = []
      this.#pause = PAUSE
    }
    if (before !== MoveType.OnPath && owner.moveType !== MoveType.Stands) return
    this.#steered.push(this.#here)
    this.sendPath(this.#steered)
    this.#steered = []
  }

  add(unit: SceneUnit): void {
    this.remove(unit.id)
    this.units.push(unit)
    this.unitMap.set(unit.id, unit)
  }

  /** Removes a unit from the map in the next frame. */
  remove(id: string): void {
    const unit = this.unitMap.get(id)
    if (unit) unit.del = true
    this.unitMap.delete(id)
  }

  removeAll(kind: "role" | "box"): void {
    for (const id of [...this.unitMap.keys()]) if (id.startsWith(`${kind}:`)) this.remove(id)
  }

  /** Whether taps on players open their cards. Otherwise they reach the treasure boxes behind the players. */
  set rolesCatchTaps(value: boolean) {
    this.#rolesCatchTaps = value
    for (const unit of this.units) if (unit instanceof SceneRole) unit.catchesTaps = value
  }

  /** Whether the scene itself moves a player, so that movements from the server are ignored. */
  protected isMovedByScene(_role: number): boolean {
    return false
  }

  protected makeRole(info: SceneRole["info"], nodes: GroundsNodes): SceneRole {
    return new SceneRole(this.view, info, nodes)
  }

  /** Runs after updates were applied. `_areAllNew`: all players were replaced. */
  protected onUpdates(_areAllNew: boolean): void {}

  /** Hides the path of the player's own hero. */
  protected closeLine(): void {
    this.#line?.closeLine()
  }

  /** Removes all units from the map at once. */
  protected clearUnits(): void {
    for (const unit of this.units) unit.destroy()
    this.units = []
    this.unitMap.clear()
    this.owner = null
    this.#rolesCatchTaps = true
    this.mapCamera.followed = null
    this.#line?.closeLine()
  }

  get #here(): Point {
    const { x, y } = this.owner!.position
    return { x, y }
  }

  /** Records the steered path at intervals, and sends it in batches. */
  #sample(dt: number): void {
    if (this.#pause <= 0) {
      this.#steered.push(this.#here)
      this.#pause = PAUSE + dt
      if (++this.#sampled >= BATCH) {
        this.sendPath(this.#steered)
        this.#steered = []
        this.#sampled = 0
      }
    }
    this.#pause -= dt
  }

  #applyUpdates(): void {
    const { roster } = this
    const { roleUpdateFlag: flags, roleMap } = roster
    if (flags === RoleUpdateFlag.Not) return
    const { Add, Del, Move, Break, SetPos } = roster.roleActions
    if (flags & RoleUpdateFlag.All) {
      this.removeAll("role")
      this.owner = null
      for (const role of roleMap.keys()) this.#addRole(role)
    }
    for (const role of Add) if (!(this.isMovedByScene(role) && this.unitMap.has(`role:${role}`))) this.#addRole(role)
    for (const role of Del) this.remove(`role:${role}`)
    for (const role of Move)
      if (!this.isMovedByScene(role)) this.#roleOf(role)?.follow(roleMap.get(role)?.pos_list ?? [])
    for (const role of Break) this.#roleOf(role)?.refreshBreak()
    for (const role of SetPos) {
      const unit = this.unitMap.get(`role:${role}`)
      if (this.isMovedByScene(role) || !(unit instanceof SceneRole)) continue
      if (unit.isOwn) this.#line!.closeLine()
      unit.placeAt(unit.info.pos)
    }
    roster.clearRoleActions()
    roster.roleUpdateFlag = RoleUpdateFlag.Not
    this.onUpdates(!!(flags & RoleUpdateFlag.All))
  }

  #addRole(role: number): void {
    const info = this.roster.roleMap.get(role)
    if (!info) return
    const unit = this.makeRole(info, this.nodes!)
    this.add(unit)
    unit.catchesTaps = this.#rolesCatchTaps
    unit.begin()
    if (!unit.isOwn) return
    this.owner = unit
    this.mapCamera.followed = unit
  }

  /** Returns another player's unit. Undefined while the player's own hero isn't on the map. */
  #roleOf(role: number): SceneRole | undefined {
    const unit = this.unitMap.get(`role:${role}`)
    return this.owner && unit instanceof SceneRole && !unit.isOwn ? unit : undefined
  }

  #sort(): void {
    this.units.sort((a, b) => b.position.y - a.position.y)
    for (const [i, unit] of this.units.entries()) if (unit.depth !== i) unit.depth = i
  }
}
