import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { CrossWarDataCache } from "../CrossWarDataCache"
import { MoveOrder, RoleUpdateFlag, type SceneObjInfo, SceneObjState, SceneObjType } from "../CrossWarDefine"
import { MapMgr } from "../map/MapMgr"
import { WarLand } from "../map/WarLand"
import { WarScene } from "../map/WarScene"
import { SceneBoss } from "./SceneBoss"
import { SceneMiniMap } from "./SceneMiniMap"
import { SceneMonster } from "./SceneMonster"
import { SceneRole } from "./SceneRole"
import { SceneSelect } from "./SceneSelect"
import { WarUnit } from "./WarUnit"

/** Milliseconds between two steps of the stick that the server hears of, and two looks for an opponent. */
const [STEP, LOOK] = [300, 500]
/** Milliseconds between two looks at who stands before whom. */
const SORT = 250
/** Seconds of walking that a step leads ahead. */
const AHEAD = 0.4
/** From the land's edges. */
const MARGIN = 60

/** The map on which realms meet: one walks, chooses opponents, and fights begin and end here. */
export class CrossWarMapScene extends WarScene {
  /** The player's own; nobody until the server has told who is here. */
  owner: SceneRole | undefined
  /** Holy objects on the map. */
  bossList: SceneBoss[] = []
  /** The list has changed since the screen showed it. */
  updateBossList = false
  readonly #war = IS(CrossWarDataCache)
  readonly #lands = IS(MapMgr)
  readonly #miniMap: SceneMiniMap
  #select: { unit: WarUnit; mark: SceneSelect } | undefined
  /** The land that was entered last can't be seen yet. */
  #isCovered = false
  /** The time on the map in milliseconds. */
  #now = 0
  #stepAt = Number.NEGATIVE_INFINITY
  #lookAt = Number.NEGATIVE_INFINITY
  #sortAt = 0

  constructor(
    view: BaseView,
    miniMap: Node,
    /** Hides what the map lies behind while it loads. */
    private readonly onReady: () => void,
  ) {
    super(view)
    this.#miniMap = new SceneMiniMap(miniMap)
  }

  override close(): void {
    this.#lands.exitMap()
    super.close()
    this.scene.battleAction = undefined
    this.#war.clearActions()
    uiMgr.getOpenView("CrossWarWantedView")?.close()
    this.#miniMap.clear()
  }

  override onUpdate(dt: number): void {
    if (!this.layers) return
    this.#now += dt * 1000
    if (this.scene.loadScene === 1) this.#loadLand()
    super.onUpdate(dt)
    this.#lands.curMap?.update()
    if (this.#now >= this.#sortAt) this.#sort()
    const { owner } = this
    if (!owner) return
    this.#lands.curMap?.updateViewCenter(this.mapCamera.oriPos)
    if (this.#isCovered && this.#lands.curMap?.isLoaded) {
      this.#isCovered = false
      this.onReady()
    }
    owner.info.pos = owner.position
    this.#miniMap.setCenter(this.mapCamera.oriPos)
    this.#miniMap.setPointPos(owner.info)
    if (this.#select) this.#select.mark.position = this.#select.unit.position
    if (this.scene.autoBattle) this.#lookForBattle(owner)
    this.#runActions()
  }

  /** The stick: a vector, or the zero point once it is let go. */
  moveOwner(direction: Readonly<Point>): void {
    this.cancelSelect()
    this.owner?.moveToDir(direction)
  }

  /** Each frame while the stick is held: the hero goes at once, the server hears of it now and then. */
  synMoveToServer(): void {
    const { owner } = this
    if (!owner?.velocity || this.#now - this.#stepAt < STEP) return
    const { x, y } = owner.velocity
    const way = (AHEAD * owner.info.speed) / Math.hypot(x, y)
    const target = this.#reachable(owner, { x: owner.position.x + x * way, y: owner.position.y + y * way })
    this.#stepAt = this.#now
    owner.moveToTarget(target)
    ISN("CrossWarSceneControl").reqMove(MoveOrder.Steer, target)
  }

  /** The hero sets out when the server says so. */
  moveToTarget(point: Readonly<Point>): void {
    const { owner } = this
    if (owner && Math.hypot(point.x - owner.position.x, point.y - owner.position.y) >= 1)
      ISN("CrossWarSceneControl").reqMove(MoveOrder.Walk, point)
  }

  moveToBattle(unit: SceneUnit & { readonly info: SceneObjInfo } = this.#select!.unit): void {
    const { owner } = this
    if (!owner || owner.info.state === SceneObjState.Battle) return
    owner.stopMove()
    ISN("CrossWarSceneControl").reqMove(MoveOrder.Attack, undefined, unit.info.obj_id, unit.info.obj_type)
  }

  cancelSelect(): void {
    this.#select?.mark.destroy()
    this.#select = undefined
  }

  protected override onOpen(): void {
    const { width, height } = WarLand.box
    this.mapCamera.setMapSize(width, height)
  }

  protected override onTouchEnd(point: Readonly<Point>): void {
    if (!this.owner) return
    const hit = [...this.unitMap.values()].find(
      (unit): unit is WarUnit | SceneBoss =>
        (unit instanceof WarUnit || unit instanceof SceneBoss) &&
        unit !== this.owner &&
        !(unit instanceof SceneRole && unit.isAlly) &&
        unit.isHit(point),
    )
    if (!hit) {
      this.cancelSelect()
      this.moveToTarget(point)
    } else if (hit.info.state === SceneObjState.Dead) tip(Texts.OpponentAlreadyBeaten)
    else if (hit.info.state === SceneObjState.Battle) tip(Texts.OpponentIsFighting)
    else if (hit instanceof WarUnit) this.#choose(hit)
    else if (this.#war.isAtHome) tip(Texts.OwnHolyObject)
    else {
      this.cancelSelect()
      this.moveToBattle(hit)
    }
  }

  protected override makeUnit(info: SceneObjInfo): SceneUnit | undefined {
    if (info.obj_type === SceneObjType.Player) return new SceneRole(this.view, info, this.layers!)
    if (info.obj_type === SceneObjType.Monster) return new SceneMonster(this.view, info, this.layers!)
    return info.obj_type === SceneObjType.Holy ? new SceneBoss(info) : undefined
  }

  protected override onAdded(unit: SceneUnit): void {
    if (unit instanceof SceneBoss) {
      this.#lands.curMap?.showBoss(unit.place, true)
      this.bossList.push(unit)
      this.updateBossList = true
    } else if (unit instanceof SceneRole && unit.isOwn) {
      this.owner = unit
      this.mapCamera.follow = unit
      this.#showDeath(unit.info)
    }
  }

  protected override onRemoved(unit: SceneUnit): void {
    if (unit === this.#select?.unit) this.cancelSelect()
    if (unit === this.owner) {
      this.owner = undefined
      this.mapCamera.follow = null
    }
    if (!(unit instanceof SceneBoss)) return
    this.#lands.curMap?.showBoss(unit.place, false)
    this.bossList = this.bossList.filter(boss => boss !== unit)
    this.updateBossList = true
  }

  protected override onChanges(news: number): void {
    const { Move, Update } = this.scene.roleActions
    if (news & (RoleUpdateFlag.All | RoleUpdateFlag.Add | RoleUpdateFlag.Del)) this.#miniMap.refreshPoint()
    for (const id of Move) {
      const unit = this.unitMap.get(`obj:${id}`)
      if (unit instanceof SceneRole) this.#move(unit)
    }
    for (const id of Update) {
      const unit = this.unitMap.get(`obj:${id}`)
      if (unit instanceof WarUnit) unit.updateState()
      else if (unit) this.updateBossList = true
      if (unit && unit === this.owner) this.#showDeath(this.owner.info)
    }
  }

  #move(unit: SceneRole): void {
    const { moveInfo, pos, speed } = unit.info
    if (moveInfo) unit.agent.maxSpeed = speed
    // One's own steps of the stick are walked already.
    if (unit === this.owner && moveInfo?.type === MoveOrder.Steer) return
    unit.stopMove()
    unit.moveToTarget(moveInfo?.pos ?? pos)
  }

  #showDeath({ state, role }: SceneObjInfo): void {
    const isDead = state === SceneObjState.Dead
    if (!isDead) uiMgr.close("CrossWarDeadView")
    this.#war.roleDeadAction = isDead
      ? () => uiMgr.openView("CrossWarDeadView", role?.revive_time ?? 0, role?.revive_count ?? 0)
      : undefined
  }

  #choose(unit: WarUnit): void {
    this.cancelSelect()
    const mark = new SceneSelect(this.view, this.layers!.unitSelect, unit.size, () => this.moveToBattle())
    mark.position = unit.position
    this.#select = { unit, mark }
  }

  /** Nobody walks into a holy place or off the land. */
  #reachable(owner: SceneRole, { x, y }: Readonly<Point>): Point {
    const boss = this.bossList.find(boss => boss.distanceTo({ x, y }) < boss.radius)
    if (boss) {
      const { x: left, y: low } = boss.position
      const share = boss.radius / (boss.distanceTo(owner.position) || 1)
      return { x: left + (owner.position.x - left) * share, y: low + (owner.position.y - low) * share }
    }
    const [across, up] = [WarLand.box.width / 2 - MARGIN, WarLand.box.height / 2 - MARGIN]
    return { x: Math.min(Math.max(x, -across), across), y: Math.min(Math.max(y, -up), up) }
  }

  #sort(): void {
    this.#sortAt = this.#now + SORT
    const units = [...this.unitMap.values()].filter(unit => unit instanceof WarUnit)
    // Of two in the same place the player's own is seen.
    const below = (unit: WarUnit) => (unit === this.owner ? 1 : 0)
    units.sort((a, b) => b.position.y - a.position.y || below(a) - below(b))
    for (const [i, unit] of units.entries()) if (unit.depth !== i) unit.depth = i
  }

  #lookForBattle(owner: SceneRole): void {
    if (owner.info.state !== SceneObjState.Normal || this.#now - this.#lookAt <= LOOK) return
    this.#lookAt = this.#now
    const { auto_attack = 0 } = configCross_war_job.getDataByKey(this.#war.job) ?? {}
    const target = this.#select?.unit.info ?? this.scene.getAutoBattleObj(owner.position, auto_attack)
    const unit = target?.state === SceneObjState.Normal ? this.unitMap.get(`obj:${target.obj_id}`) : undefined
    if (unit instanceof WarUnit) {
      if (unit !== this.#select?.unit) this.#choose(unit)
      this.moveToBattle(unit)
    } else if (unit instanceof SceneBoss) this.moveToBattle(unit)
  }

  #loadLand(): void {
    const row = configScene.getDataByKey(this.#war.scene_base)
    if (!row) return
    this.#lands.exitMap()
    const land = this.#lands.enterMap(row.map_path)
    land.parent = this.layers!.map
    if (row.mini_map_path) this.#miniMap.showLand(row.mini_map_path)
    for (const boss of this.bossList) land.showBoss(boss.place, true)
    this.scene.loadScene = 2
    this.#isCovered = true
  }

  /** What waits for the map: an announced fight, then the player's fall and the rewards, one a frame. */
  #runActions(): void {
    const { scene } = this
    const fight = scene.battleAction
    const wasShown = this.isShown
    if (fight) {
      scene.battleAction = undefined
      fight()
      for (const view of ["CrossWarMapOverView", "CrossWarEnterMapView", "CrossWarWantedView"] as const)
        uiMgr.close(view)
    }
    if (!wasShown || fight) return
    const war = this.#war
    const fall = war.roleDeadAction
    war.roleDeadAction = undefined
    fall?.()
    war.rewardActions.shift()?.()
  }
}
