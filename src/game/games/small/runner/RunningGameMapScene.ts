/*
 * Runs the race by moving the world past the squad: each frame shifts the track, the started gates
 * and the free runners down and adds the same amount to `curDistance`. That distance selects the
 * segment, which either releases runners or starts a gate. Both feed `#addStrength`, which
 * rebuilds the whole squad from the new total. `totalRoleLevel` is therefore the lasting state,
 * while the figures, the player's included, are replaced whenever it changes.
 */
import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { figureOf, GameRole, type RoleInfo } from "../scene/GameRole"
import { distance, GameScene, sortByDepth } from "../scene/GameScene"
import { ChooseLevel } from "./ChooseLevel"
import { RunningGameDataCache } from "./RunningGameDataCache"
import {
  ChooseLevelInfo,
  chances,
  DetectRange,
  levelLength,
  levelRoleNum,
  levels,
  maxLevel,
  PLAYER_Y,
  RoleLevel,
  ScrollSpeed,
  TRACK_END,
  TrackEdge,
  TrackSize,
} from "./RunningGameDefine"
import type { RunningGameMapSceneView } from "./RunningGameMapSceneView"

const PLAYER_ID = 1
const SPEED = 300
const SCALE = 1.3
const HIGHEST_SCALE = 1.5
/** Distance between two members of the squad. */
const FOLLOW_DISTANCE = 120
/** Members of the squad that are shown. */
const VISIBLE_MEMBERS = 4
/** The y position at which the finish line appears. */
const FINISH_Y = 1000
const LEVEL_UP_EFFECT = "prefab/ui-effect/Qx_jz_shengji"

/**
 * The squad runs along a track to the finish line. Runners that it picks up make it stronger, gates make it stronger
 * or weaker.
 */
export class RunningGameMapScene extends GameScene {
  owner: GameRole | null = null
  /** The free runners and the followers. */
  units: GameRole[] = []
  /** Strength of the squad. */
  totalRoleLevel = 1
  curDistance = 0
  /**
   * Shared through the cache, so `onInit` clears what an earlier run left in it.
   */
  readonly #roleMap = IS(RunningGameDataCache).roleMap
  /** The player, then the followers. */
  #squad: GameRole[] = []
  #gates: ChooseLevel[] = []
  /**
   * The gate that counted last. It stays near the player for several checks and must not count
   * again.
   */
  #lastGate: ChooseLevel | undefined
  #gatesShown = 0
  #lastSegment = 0
  /**
   * Last id given out. Runners and followers count up from the player's id.
   */
  #lastRole = PLAYER_ID
  /** Runners that still have to appear in this segment. */
  #runnersLeft = 0
  #tracks: Node[] = []
  #start!: Node

  constructor(readonly window: RunningGameMapSceneView) {
    super(window, "ui/module/runningGame/RunningGameMapScene")
  }

  override moveOwner(offset: Readonly<Point>): void {
    this.owner?.moveToDir(offset)
  }

  protected override onInit(node: Node): void {
    this.#start = need(node, "start")
    this.#gates = [0, 1, 2].map(id => new ChooseLevel(need(node, `chooseLevel/chooseLevel_${id}`)))
    this.#tracks = [...need(node, "track").children]
    this.mapCamera.node.setPosition(0, 0)
    this.#roleMap.clear()
    this.#setOwner(this.#createRecord(PLAYER_ID, RoleLevel.Level1, 1, { x: -200, y: PLAYER_Y }))
  }

  protected override onBeforeClose(): void {
    for (const unit of [...this.units, ...this.#squad]) unit.destroy()
    this.units = []
    this.#squad = []
    this.owner = null
  }

  /**
   * Scrolling comes first, because the removal of runners and the choice of segment depend on the
   * new positions and distance.
   */
  protected override updateGame(dt: number): void {
    if (!this.owner) return
    this.#scroll(ScrollSpeed * dt)
    for (const unit of this.units) {
      // Followers from place 5 on are removed from view, but their strength stays in the total.
      // Free runners have place 0 and go once they are below the track.
      const { inQuene } = unit.info
      if (inQuene ? inQuene > VISIBLE_MEMBERS : unit.position.y < TrackEdge.Bottom) this.#remove(unit)
    }
    this.units = this.units.filter(({ del }) => !del)
    sortByDepth(this.units)
    for (const unit of this.units) unit.update(dt)
    this.owner.update(dt)
    const segment = Math.floor(this.curDistance / levelLength)
    if (segment !== this.#lastSegment) this.#startSegment(segment)
    if (!this.completeGame && this.isPassDue()) {
      if (this.#runnersLeft) this.#spawnRunner()
      this.#checkGates()
      this.#checkRunners()
      if (this.totalRoleLevel < 1) this.window.lose()
    }
    this.#follow()
  }

  #scroll(by: number): void {
    this.curDistance += by
    // The run is won after 18 segments of 500, at a distance of 9000.
    if (!this.completeGame && this.curDistance >= (maxLevel + 1) * levelLength) this.window.win()
    for (const track of this.#tracks) track.y -= by
    // A second loop, so that all pieces have moved before the highest one is looked up. Otherwise
    // the moved piece could land off by one step.
    for (const track of this.#tracks)
      if (track.y < TRACK_END) track.y = Math.max(...this.#tracks.map(({ y }) => y)) + TrackSize.y
    for (const gate of this.#gates) gate.scroll(by)
    for (const unit of this.units)
      if (!unit.info.inQuene) unit.position = { x: unit.position.x, y: unit.position.y - by }
    this.#start.y -= by
    if (this.#start.y < TRACK_END) this.#start.active = false
  }

  /** Starts the runners or the gate of a segment. */
  #startSegment(segment: number): void {
    // Segment 0 is never started, as `#lastSegment` begins at 0. A distance of 1250 is segment 2,
    // with two runners.
    this.#lastSegment = segment
    this.#runnersLeft = levelRoleNum[segment] ?? 0
    const numbers = ChooseLevelInfo[this.#gatesShown]
    if (this.#runnersLeft || !numbers) return
    // The three gates take turns. A gate is free again after 1800 units, and its next turn comes
    // at least seven segments, 3500 units, later.
    this.#gates[this.#gatesShown % this.#gates.length]!.start(numbers)
    this.#gatesShown++
    if (this.#gatesShown < ChooseLevelInfo.length) return
    // After the last gate, the start line comes back as the finish line. From 1000 it needs 1300
    // units to reach the player.
    this.#start.active = true
    this.#start.setPosition(0, FINISH_Y)
  }

  #spawnRunner(): void {
    this.#runnersLeft--
    // Draws 1 to 25. A draw of 9 is not below 9 but below 16, so it gives level 2. The last row
    // covers 25, so a row is always found.
    const draw = Math.ceil(25 * Math.random())
    const [level] = chances.find(([, below]) => draw < below)!
    // The sum of a negative and a positive draw makes places near the middle more likely.
    const x = Math.ceil(TrackEdge.Left * Math.random()) + Math.ceil(TrackEdge.Right * Math.random())
    const y = TrackEdge.Top + Math.ceil(200 * Math.random())
    this.units.push(this.#createRole(this.#createRecord(++this.#lastRole, level, 0, { x, y })))
  }

  #checkGates(): void {
    // `crosses` stores the distance for its next call, so it has to run for every gate, including
    // the last one used. Hence `filter` and this order of the conditions.
    const gate = this.#gates.filter(gate => gate.crosses() && gate !== this.#lastGate)[0]
    if (!gate) return
    const choice = this.owner!.position.x < 0 ? gate.leftChoice : gate.rightChoice
    choice.node.active = false
    this.#lastGate = gate
    this.#addStrength(choice.choiceNum)
  }

  /** Picks up runners near the player, unless their level is higher. */
  #checkRunners(): void {
    // `#addStrength` appends followers to `units` during this loop; their place in the squad makes
    // the loop skip them. It also replaces the player, so `owner` is read anew for each unit.
    for (const unit of this.units) {
      const { owner } = this
      const { inQuene, role_level } = unit.info
      if (!owner || unit.del || inQuene || role_level > owner.info.role_level) continue
      if (distance(unit.position, owner.position) >= DetectRange) continue
      this.#remove(unit)
      this.#addStrength(levels[role_level as RoleLevel].strength)
    }
  }

  /**
   * Changes the total and rebuilds the squad from it. A total of 11 gives levels 4, 2 and 1: the
   * player takes level 4, the others follow at places 2 and 3.
   */
  #addStrength(by: number): void {
    this.totalRoleLevel += by
    audioMgr.playSound(by < 0 ? "common_hurt" : "common_collect")
    this.window.showStrength()
    // Below 1 there is no squad to build. The old one stays, and `updateGame` reports the loss.
    if (this.totalRoleLevel < 1) return
    const { info, position } = this.owner!
    const before = info.role_level
    // Copied before the old player is removed, so that the new one appears at the same spot.
    const pos = { x: position.x, y: position.y }
    const [first = RoleLevel.Level1, ...others] = levelsOf(this.totalRoleLevel)
    for (const role of this.#squad) this.#remove(role)
    this.#setOwner(this.#createRecord(info.role_id, first, 1, pos))
    for (const [i, level] of others.entries()) {
      const place = i + 2
      const role = this.#createRole(
        this.#createRecord(++this.#lastRole, level, place, { x: pos.x, y: pos.y - 100 * place }),
      )
      this.units.push(role)
      this.#squad.push(role)
    }
    if (first > before) this.view.addUIEffect(LEVEL_UP_EFFECT, this.owner!.model.parent!, 1, pos)
  }

  #setOwner(info: RoleInfo): void {
    const owner = this.#createRole(info)
    // Hands the steering direction to the new figure, so that a rebuild does not interrupt the
    // player's movement.
    if (this.owner) owner.moveToDir(this.owner.direction)
    this.owner = owner
    this.#squad = [owner]
  }

  /**
   * `inQuene` is 0 for a free runner, 1 for the player and 2 or more for a follower.
   */
  #createRecord(role_id: number, role_level: RoleLevel, inQuene: number, pos: Point): RoleInfo {
    const { job, hair } = levels[role_level]
    const info = { role_id, role_level, inQuene, figure: figureOf(job, hair), pos }
    this.#roleMap.set(role_id, info)
    return info
  }

  #createRole(info: RoleInfo): GameRole {
    const level: RoleLevel = info.role_level
    const place = {
      unit: need(this.node!, info.role_id === PLAYER_ID ? "player" : "unit"),
      feet: need(this.node!, "feet"),
    }
    // Squad members run even when idle, because the track moves beneath them. Free runners stand
    // still on it.
    return new GameRole(info, place, {
      speed: SPEED,
      strength: levels[level].strength,
      scale: level === RoleLevel.Level6 ? HIGHEST_SCALE : SCALE,
      sideLimit: TrackEdge.Right,
      deadZone: 0.1,
      moveAnimation: "run",
      idleAnimation: info.inQuene ? "run" : "idle",
    })
  }

  #remove(role: GameRole): void {
    this.#roleMap.delete(role.uid)
    role.destroy()
  }

  /** Moves each follower to its place behind the previous member of the squad. */
  #follow(): void {
    for (const [i, role] of this.#squad.entries()) {
      const ahead = this.#squad[i - 1]?.position
      // The player has nobody ahead. Members beyond the visible ones stay in the squad list after
      // their removal and are skipped here.
      if (!ahead || role.del) continue
      const { x, y } = role.position
      const target = { x: ahead.x, y: ahead.y - FOLLOW_DISTANCE }
      const gap = distance(target, role.position)
      // Aims one unit short of the place, on the line towards it: a follower 50 to the right is
      // sent to 1 to the right.
      if (gap > 1) role.moveToTarget({ x: target.x - (target.x - x) / gap, y: target.y - (target.y - y) / gap })
    }
  }
}

/** Returns the levels of the smallest squad with a total strength, from the highest level. */
function levelsOf(total: number): RoleLevel[] {
  const found: RoleLevel[] = []
  // Takes the strongest level that still fits. Each strength is twice the one below, so this gives
  // the fewest members: 70 becomes levels 6, 6, 3 and 2. A total below 1 gives an empty list.
  for (let level = RoleLevel.Level6; level >= RoleLevel.Level1; level--)
    for (; total >= levels[level].strength; total -= levels[level].strength) found.push(level)
  return found
}
