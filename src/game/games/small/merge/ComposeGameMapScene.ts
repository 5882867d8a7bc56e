/*
 * Runs the merge game on a map of characters and monsters. The data cache holds plain records by
 * id, `#roles` and `#monsters` hold the figures for the same ids, and `units` lists the figures
 * for updating, sorting by depth and destroying. When a pass is due, monsters near the player
 * vanish and nearby characters of the player's level join the queue, which walks behind the player
 * in a line. A full queue is replaced by a single new player, with whom the next queue starts.
 */
import { update } from "../../../../base/update"
import type { Point } from "../../../../base/V2"
import { NATURAL_HAIR } from "../../../../config/contract/equipment"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { SceneEffect } from "../../../shared/grounds/SceneEffect"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { figureOf, GameRole, type RoleInfo } from "../scene/GameRole"
import { distance, GameScene, sortByDepth } from "../scene/GameScene"
import { ComposeGameDataCache } from "./ComposeGameDataCache"
import {
  AttackRange,
  ComposeGameEventDefine,
  characters,
  DetectRange,
  JobFigureLevel,
  monsters,
  type RoleLevel,
} from "./ComposeGameDefine"
import type { ComposeGameMapSceneView } from "./ComposeGameMapSceneView"

const SPEED = 150
const SCALE = 1.5
/** Horizontal distance from the centre at which the player stops, to stay in the picture. */
const SIDE_LIMIT = 680
/** Vertical distance from the centre at which the player stops. */
const HEIGHT_LIMIT = 760
/** Characters of one level that merge into one of the next level. */
const MERGE_SIZE = 3
/** Merging characters of this level wins the game. */
const WINNING_LEVEL = 2
/** Distance at which a follower stops. */
const NEAR = 70
/** From this distance on, a follower walks. */
const FAR = 80
const MERGE_EFFECT = "prefab/ui-effect/Qx_jz_shengji"

/** Characters of the player's level follow the player. Three merge into one of the next level. Two merges win. */
export class ComposeGameMapScene extends GameScene {
  owner: GameRole | null = null
  units: SceneUnit[] = []
  readonly #data = IS(ComposeGameDataCache)
  #parents!: { unit: Node; feet: Node }
  /** The player, then the followers. */
  #queue: GameRole[] = []
  /**
   * Looked up with ids from the data cache, whose records decide which characters are still in
   * play.
   */
  readonly #roles = new Map<number, GameRole>()
  readonly #monsters = new Map<number, SceneUnit>()

  constructor(readonly window: ComposeGameMapSceneView) {
    super(window, "ui/module/composeGame/ComposeGameMapScene")
  }

  override moveOwner(offset: Readonly<Point>): void {
    this.owner?.moveToDir(offset)
  }

  protected override onInit(node: Node): void {
    this.#parents = { unit: need(node, "unit"), feet: need(node, "feet") }
    const { roleMap, monsterMap } = this.#data
    // Both maps are emptied before they are filled, so that no record of a previous game remains.
    roleMap.clear()
    for (const [i, [level, pos]] of characters.entries()) {
      const figure = figureOf(JobFigureLevel[level], NATURAL_HAIR)
      // Ids count from 1 in table order, so id 1 is the player. The position is copied to keep the
      // table unchanged for the next game.
      roleMap.set(i + 1, { role_id: i + 1, role_level: level, inQuene: 0, figure, pos: { ...pos } })
    }
    monsterMap.clear()
    for (const [i, [, pos]] of monsters.entries())
      monsterMap.set(i + 1, { monster_id: i + 1, monster_type: i + 1, pos: { ...pos } })

    for (const role of roleMap.values()) this.#addRole(role)
    this.#setOwner(this.#roles.get(1)!)
    for (const { monster_id, monster_type, pos } of monsterMap.values()) {
      // Types count from 1, the table from 0.
      const [model] = monsters[monster_type - 1]!
      const monster = new SceneEffect(
        `monster:${monster_id}`,
        monster_id,
        `prefab/model/${model}`,
        this.#parents.unit,
        pos,
      )
      this.#monsters.set(monster_id, monster)
      this.units.push(monster)
    }
  }

  protected override onAfterOpen(): void {
    normalEvent.emit(ComposeGameEventDefine.COMPOSEGAME_SCENE_LOAD_FINISH)
  }

  protected override onBeforeClose(): void {
    for (const unit of this.units) unit.destroy()
    this.units = []
    this.owner = null
  }

  protected override updateGame(dt: number): void {
    sortByDepth(this.units)
    for (const unit of this.units) unit.update(dt)
    this.mapCamera.onUpdate()
    if (this.isPassDue() && this.owner) {
      this.#removeMonsters(this.owner)
      this.#checkRoles()
    }
    if (!this.completeGame) this.#follow()
    // Deleted units are dropped at the end, after the loop over the list and after merges, which
    // both destroy and add figures.
    this.units = this.units.filter(({ del }) => !del)
  }

  #addRole(info: RoleInfo): GameRole {
    const role = new GameRole(info, this.#parents, {
      speed: SPEED,
      strength: info.role_level,
      scale: SCALE,
      sideLimit: SIDE_LIMIT,
      heightLimit: HEIGHT_LIMIT,
      deadZone: 1,
      moveAnimation: "run",
    })
    this.#roles.set(info.role_id, role)
    this.units.push(role)
    return role
  }

  #setOwner(role: GameRole): void {
    // `inQuene` is the place in the queue: 0 for a free character, 1 for the player, 2 and up for
    // followers.
    role.info.inQuene = 1
    // Hands on the direction of the previous figure, so that the player keeps walking through a
    // merge.
    if (this.owner) role.moveToDir(this.owner.direction)
    this.owner = role
    this.#queue = [role]
    this.mapCamera.followed = role
  }

  /** Removes monsters near the player. They don't fight. */
  #removeMonsters({ position }: GameRole): void {
    for (const { monster_id, pos } of this.#data.monsterMap.values()) {
      if (distance(pos, position) >= AttackRange) continue
      this.#monsters.get(monster_id)!.destroy()
      // A Map may lose its current entry during iteration without skipping the others.
      this.#data.monsterMap.delete(monster_id)
    }
  }

  /** Adds characters of the player's level that are near to the queue, and merges a full queue. */
  #checkRoles(): void {
    // Goes through a copy, because `#merge` deletes records in the middle of the loop. Those
    // already merged are skipped, as their `inQuene` isn't 0.
    for (const role of [...this.#data.roleMap.values()]) {
      // Read anew for each character: after a merge, the rest of the loop compares with the new
      // player and its higher level.
      const { owner } = this
      if (!owner || role.inQuene || role.role_level !== owner.info.role_level) continue
      if (distance(role.pos, owner.position) >= DetectRange) continue
      this.#queue.push(this.#roles.get(role.role_id)!)
      // Set after the push, so the first follower gets 2.
      role.inQuene = this.#queue.length
      audioMgr.playSound("common_collect")
      if (this.#queue.length === MERGE_SIZE) this.#merge(owner)
    }
  }

  #merge(owner: GameRole): void {
    const { info } = owner
    // Has to be read before the level goes up. Three of level 1 become level 2, and joined by two
    // more of level 2 they become level 3, which wins.
    const isWon = info.role_level === WINNING_LEVEL
    // Copied before the figures are destroyed, as the new one and the effect appear in the same
    // place.
    const pos = { x: owner.position.x, y: owner.position.y }
    for (const role of this.#queue) {
      // The player's record stays, since the merged character takes it over along with its id.
      if (role !== owner) this.#data.roleMap.delete(role.uid)
      role.destroy()
    }
    const level: RoleLevel = info.role_level + 1
    update(info, { role_level: level, figure: figureOf(JobFigureLevel[level], NATURAL_HAIR), pos })
    // The new figure replaces the destroyed one under the same id in `#roles`.
    this.#setOwner(this.#addRole(info))
    this.view.addUIEffect(MERGE_EFFECT, this.#parents.unit, 1, pos, 1.6)
    if (isWon) this.window.win()
    else audioMgr.playSound("common_levelup")
  }

  #follow(): void {
    for (const [i, role] of this.#queue.entries()) {
      const ahead = this.#queue[i - 1]?.position
      // The player has nobody ahead and is moved by `moveOwner` instead.
      if (!ahead) continue
      const { x, y } = role.position
      const gap = distance(ahead, role.position)
      // The target lies 70 units short of the one ahead: with that one at x = 100 and the follower
      // at 0, the gap is 100 and the target 100 - 70 * 100 / 100 = 30. The span between 70 and 80
      // keeps a follower from starting and stopping all the time, and a gap above 80 rules out a
      // division by zero.
      if (gap > FAR)
        role.moveToTarget({ x: ahead.x - (NEAR * (ahead.x - x)) / gap, y: ahead.y - (NEAR * (ahead.y - y)) / gap })
    }
  }
}
