import { Texts } from "../../../../../build/generated/texts"
import { FixMath } from "../../../../base/FixMath"
import type { Point } from "../../../../base/V2"
import { ChapterType } from "../../../../battle/enums"
import { MoveOrder, SceneObjState, SceneObjType } from "../../../../config/contract/realmWar"
import type { Touch } from "../../../../engine/input"
import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { UIViewState } from "../../../../ui/view/ViewDefine"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { RoleUpdateFlag, type SceneObjInfo } from "../CrossWarDefine"
import { MapMgr } from "../map/MapMgr"
import { WarLand } from "../map/WarLand"
import { WarScene } from "../map/WarScene"
import { SceneBoss } from "./SceneBoss"
import { SceneMiniMap } from "./SceneMiniMap"
import { SceneMonster } from "./SceneMonster"
import { SceneRole } from "./SceneRole"
import { SceneSelect } from "./SceneSelect"
import { WarUnit } from "./WarUnit"

/** Milliseconds between two steering requests. */
const STEER_INTERVAL = 300
/** Milliseconds between two automatic searches for a target. */
const SEARCH_INTERVAL = 500
/** Milliseconds between two updates of the drawing order. */
const SORT_INTERVAL = 250
/** The distance to the target of a steering request, in seconds of walking. */
const STEER_SECONDS = 0.4
/** The distance that players keep from the map's edges, in map units. */
const MARGIN = 60

type Target = WarUnit | SceneBoss

/** The battle map of the war, on which players walk, select targets and start fights. */
export class CrossWarMapScene extends WarScene {
  /** The player's own unit; undefined until the server has sent it. */
  owner: SceneRole | undefined
  /** The units of the holy objects. */
  bossList: SceneBoss[] = []
  /** Whether `bossList` or hit points in it have changed since the HUD showed them. */
  updateBossList = false
  readonly #war = ISN("CrossWarDataCache")
  readonly #lands = IS(MapMgr)
  readonly #miniMap: SceneMiniMap
  #select: { unit: Target; mark: SceneSelect } | undefined
  /** Whether the loading cover still hides the current land. */
  #isCovered = false
  /** The sum of all update intervals, in milliseconds. */
  #now = 0
  #steeredAt = Number.NEGATIVE_INFINITY
  #searchedAt = Number.NEGATIVE_INFINITY
  #sortAt = 0

  constructor(
    view: BaseView,
    miniMap: Node,
    /** Hides the loading cover. */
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
    if (this.scene.autoBattle) this.#searchTarget(owner)
    this.#runActions()
  }

  /** Sets the steering direction. The joystick passes the zero vector when it is released. */
  moveOwner(direction: Readonly<Point>): void {
    if (!this.owner) return
    this.cancelSelect()
    this.owner.moveToDir(direction)
  }

  /** Runs in each frame while the joystick is held. Moves the player's unit and sends steering requests. */
  synMoveToServer(): void {
    const { owner } = this
    if (!owner?.velocity || this.#now - this.#steeredAt < STEER_INTERVAL) return
    const { x, y } = owner.velocity
    const scale = (STEER_SECONDS * owner.info.speed) / Math.hypot(x, y)
    const target = this.#reachable(owner, { x: owner.position.x + x * scale, y: owner.position.y + y * scale })
    this.#steeredAt = this.#now
    owner.moveToTarget(target)
    ISN("CrossWarSceneControl").reqMove(MoveOrder.Steer, target)
  }

  /** Requests a walk to a point. The player's unit starts when the server has answered. */
  moveToTarget(point: Readonly<Point>): void {
    const { owner } = this
    if (owner && Math.hypot(point.x - owner.position.x, point.y - owner.position.y) >= 1)
      ISN("CrossWarSceneControl").reqMove(MoveOrder.Walk, point)
  }

  /** Requests a fight with the selected target. */
  moveToBattle(): void {
    const { owner } = this
    const unit = this.#select?.unit
    if (!owner || !unit || owner.info.state === SceneObjState.Battle) return
    owner.stopMove()
    attack(unit)
  }

  cancelSelect(): void {
    this.#select?.mark.destroy()
    this.#select = undefined
  }

  protected override onOpen(): void {
    const { width, height } = WarLand.box
    this.mapCamera.setMapSize(width, height)
  }

  protected override onTouchEnd(point: Readonly<Point>, touch: Touch): void {
    const isOnStage = Math.abs(touch.x) <= stage.width / 2
    if (!this.owner || !isOnStage) return
    const hit = [...this.unitMap.values()].find(
      (unit): unit is Target =>
        isTarget(unit) && unit !== this.owner && !(unit instanceof SceneRole && unit.isAlly) && unit.isHit(point),
    )
    if (!hit) {
      this.cancelSelect()
      this.moveToTarget(point)
    } else if (hit.info.state === SceneObjState.Dead) tip(Texts.OpponentAlreadyBeaten)
    else if (hit.info.state === SceneObjState.Battle) tip(Texts.OpponentIsFighting)
    else if (hit instanceof WarUnit) this.#selectUnit(hit)
    else if (this.#war.isAtHome) tip(Texts.OwnHolyObject)
    else {
      this.cancelSelect()
      attack(hit)
    }
  }

  protected override updateUnits(dt: number): void {
    if (this.owner) super.updateUnits(dt)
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

  protected override onChanges(changes: number): void {
    const { Move, Update } = this.scene.roleActions
    if (changes & (RoleUpdateFlag.All | RoleUpdateFlag.Add | RoleUpdateFlag.Del)) this.#miniMap.refreshPoint()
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
    // Steering has already moved the player's own unit.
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

  #selectUnit(unit: Target): void {
    this.cancelSelect()
    const mark = new SceneSelect(this.view, this.layers!.unitSelect, unit.size, () => this.moveToBattle())
    mark.position = unit.position
    this.#select = { unit, mark }
  }

  /** Returns the nearest point that is outside the holy objects and within the map's edges. */
  #reachable(owner: SceneRole, { x, y }: Readonly<Point>): Point {
    const boss = this.bossList.find(boss => boss.distanceTo({ x, y }) < boss.radius)
    if (boss) {
      const center = boss.position
      const scale = boss.radius / (boss.distanceTo(owner.position) || 1)
      return {
        x: center.x + (owner.position.x - center.x) * scale,
        y: center.y + (owner.position.y - center.y) * scale,
      }
    }
    const [maxX, maxY] = [WarLand.box.width / 2 - MARGIN, WarLand.box.height / 2 - MARGIN]
    return { x: FixMath.clamp(x, -maxX, maxX), y: FixMath.clamp(y, -maxY, maxY) }
  }

  #sort(): void {
    this.#sortAt = this.#now + SORT_INTERVAL
    const units = [...this.unitMap.values()].filter(unit => unit instanceof WarUnit)
    // Of units at the same position, the player's own is drawn on top.
    const priority = (unit: WarUnit) => (unit === this.owner ? 1 : 0)
    units.sort((a, b) => b.position.y - a.position.y || priority(a) - priority(b))
    for (const [i, unit] of units.entries()) if (unit.depth !== i) unit.depth = i
  }

  #searchTarget(owner: SceneRole): void {
    if (owner.info.state !== SceneObjState.Normal || this.#now - this.#searchedAt <= SEARCH_INTERVAL) return
    this.#searchedAt = this.#now
    const { auto_attack = 0 } = configCross_war_job.getDataByKey(this.#war.job) ?? {}
    const target = this.#select?.unit.info ?? this.scene.getAutoBattleObj(owner.position, auto_attack)
    const unit = target?.state === SceneObjState.Normal ? this.unitMap.get(`obj:${target.obj_id}`) : undefined
    if (!isTarget(unit)) return
    if (unit !== this.#select?.unit) this.#selectUnit(unit)
    this.moveToBattle()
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

  /**
   * Starts an announced fight, after the fight of the player's team if there is one. Otherwise, while the map is
   * visible, shows the player's defeat and the next reward.
   */
  #runActions(): void {
    const { scene } = this
    const fight = chapterDataCache.chapterType === ChapterType.Team3 ? undefined : scene.battleAction
    const wasShown = this.isShown
    if (fight) {
      scene.battleAction = undefined
      fight()
      for (const view of ["CrossWarMapOverView", "CrossWarEnterMapView", "CrossWarWantedView"] as const)
        uiMgr.close(view)
    }
    if (!wasShown || fight) return
    const war = this.#war
    const showDefeat = war.roleDeadAction
    war.roleDeadAction = undefined
    showDefeat?.()
    const window = uiMgr.getView("GoodsGetView")
    if (!window || window.state === UIViewState.Close) war.rewardActions.shift()?.()
  }
}

function isTarget(unit: SceneUnit | undefined): unit is Target {
  return unit instanceof WarUnit || unit instanceof SceneBoss
}

function attack({ info }: Target): void {
  ISN("CrossWarSceneControl").reqMove(MoveOrder.Attack, undefined, info.obj_id, info.obj_type)
}
