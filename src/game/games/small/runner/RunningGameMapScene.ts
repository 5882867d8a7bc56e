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
  LINE,
  levelLength,
  levelRoleNum,
  levels,
  maxLevel,
  RoleLevel,
  ScrollSpeed,
  TRACK_END,
  TrackEdge,
  TrackSize,
} from "./RunningGameDefine"
import type { RunningGameMapSceneView } from "./RunningGameMapSceneView"

const OWN = 1
const SPEED = 300
const REACH = { x: TrackEdge.Right, y: Number.POSITIVE_INFINITY }
const [SCALE, HIGHEST_SCALE] = [1.3, 1.5]
/** How far each follower keeps behind the one ahead. */
const BEHIND = 120
/** How many of the squad are on the screen. */
const SEEN = 4
const ABOVE = 1000
const PUFF = "prefab/ui-effect/Qx_jz_shengji"

/** A run up an endless track. Whoever joins and whatever the gates give makes the squad stronger, or weaker. */
export class RunningGameMapScene extends GameScene {
  owner: GameRole | null = null
  /** The runners who come along the track, and those who follow. */
  units: GameRole[] = []
  totalRoleLevel = 1
  curDistance = 0
  readonly #roleMap = IS(RunningGameDataCache).roleMap
  /** The player first. */
  #squad: GameRole[] = []
  #gates: ChooseLevel[] = []
  #lastGate: ChooseLevel | undefined
  #gatesShown = 0
  #lastPart = 0
  #lastRole = OWN
  /** Runners that this part of the way still has to bring. */
  #coming = 0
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
    this.#lead(this.#record(OWN, RoleLevel.Level1, 1, { x: -200, y: LINE }))
  }

  protected override onBeforeClose(): void {
    for (const unit of [...this.units, ...this.#squad]) unit.destroy()
    this.units = []
    this.#squad = []
    this.owner = null
  }

  protected override play(dt: number): void {
    if (!this.owner) return
    this.#scroll(ScrollSpeed * dt)
    for (const unit of this.units) {
      const { inQuene } = unit.info
      if (inQuene ? inQuene > SEEN : unit.position.y < TrackEdge.Bottom) this.#remove(unit)
      else unit.update(dt)
    }
    this.units = this.units.filter(({ del }) => !del)
    sortByDepth(this.units)
    this.owner.update(dt)
    const part = Math.floor(this.curDistance / levelLength)
    if (part !== this.#lastPart) this.#begin(part)
    if (!this.completeGame && this.countToPass()) {
      if (this.#coming) this.#bringRunner()
      this.#checkGates()
      this.#checkRunners()
      if (this.totalRoleLevel < 1) this.window.lose()
    }
    this.#follow()
  }

  #scroll(by: number): void {
    this.curDistance += by
    if (!this.completeGame && this.curDistance >= (maxLevel + 1) * levelLength) this.window.win()
    for (const track of this.#tracks) track.y -= by
    for (const track of this.#tracks)
      if (track.y < TRACK_END) track.y = Math.max(...this.#tracks.map(({ y }) => y)) + TrackSize.y
    for (const gate of this.#gates) gate.scroll(by)
    for (const unit of this.units)
      if (!unit.info.inQuene) unit.position = { x: unit.position.x, y: unit.position.y - by }
    this.#start.y -= by
    if (this.#start.y < TRACK_END) this.#start.active = false
  }

  /** Each part of the way brings runners, a gate or nothing. */
  #begin(part: number): void {
    this.#lastPart = part
    this.#coming = levelRoleNum[part] ?? 0
    const numbers = ChooseLevelInfo[this.#gatesShown]
    if (this.#coming || !numbers) return
    this.#gates[this.#gatesShown % this.#gates.length]!.start(numbers)
    this.#gatesShown++
    if (this.#gatesShown < ChooseLevelInfo.length) return
    this.#start.active = true
    this.#start.setPosition(0, ABOVE)
  }

  #bringRunner(): void {
    this.#coming--
    const draw = Math.ceil(25 * Math.random())
    const [level] = chances.find(([, below]) => draw < below)!
    const x = Math.ceil(TrackEdge.Left * Math.random()) + Math.ceil(TrackEdge.Right * Math.random())
    const y = TrackEdge.Top + Math.ceil(200 * Math.random())
    this.units.push(this.#make(this.#record(++this.#lastRole, level, 0, { x, y })))
  }

  #checkGates(): void {
    const gate = this.#gates.filter(gate => gate.crosses() && gate !== this.#lastGate)[0]
    if (!gate) return
    const choice = this.owner!.position.x < 0 ? gate.leftChoice : gate.rightChoice
    choice.node.active = false
    this.#lastGate = gate
    this.#change(choice.choiceNum)
  }

  /** Runners who are no stronger than the player join. */
  #checkRunners(): void {
    for (const unit of this.units) {
      const { owner } = this
      const { inQuene, role_level } = unit.info
      if (!owner || unit.del || inQuene || role_level > owner.info.role_level) continue
      if (distance(unit.position, owner.position) >= DetectRange) continue
      this.#remove(unit)
      this.#change(levels[role_level as RoleLevel].strength)
    }
  }

  #change(by: number): void {
    this.totalRoleLevel += by
    audioMgr.playSound(by < 0 ? "common_hurt" : "common_collect")
    this.window.showStrength()
    if (this.totalRoleLevel < 1) return
    const { info, position } = this.owner!
    const before = info.role_level
    const pos = { x: position.x, y: position.y }
    const [first = RoleLevel.Level1, ...others] = levelsOf(this.totalRoleLevel)
    for (const role of this.#squad) this.#remove(role)
    this.#lead(this.#record(info.role_id, first, 1, pos))
    for (const [i, level] of others.entries()) {
      const place = i + 2
      const role = this.#make(this.#record(++this.#lastRole, level, place, { x: pos.x, y: pos.y - 100 * place }))
      this.units.push(role)
      this.#squad.push(role)
    }
    if (first > before) this.view.addUIEffect(PUFF, this.owner!.model.parent!, 1, pos)
  }

  #lead(info: RoleInfo): void {
    const owner = this.#make(info)
    if (this.owner) owner.moveToDir(this.owner.heading)
    this.owner = owner
    this.#squad = [owner]
  }

  #record(role_id: number, role_level: RoleLevel, inQuene: number, pos: Point): RoleInfo {
    const { job, hair } = levels[role_level]
    const info = { role_id, role_level, inQuene, figure: figureOf(job, hair), pos }
    this.#roleMap.set(role_id, info)
    return info
  }

  #make(info: RoleInfo): GameRole {
    const level: RoleLevel = info.role_level
    const place = { unit: need(this.node!, info.role_id === OWN ? "player" : "unit"), feet: need(this.node!, "feet") }
    return new GameRole(info, place, {
      speed: SPEED,
      strength: levels[level].strength,
      scale: level === RoleLevel.Level6 ? HIGHEST_SCALE : SCALE,
      reach: REACH,
      deadZone: 0.1,
      rest: info.inQuene ? "run" : "idle",
    })
  }

  #remove(role: GameRole): void {
    this.#roleMap.delete(role.uid)
    role.destroy()
  }

  /** Followers who have fallen behind the screen are gone, but still count. */
  #follow(): void {
    for (const [i, role] of this.#squad.entries()) {
      const ahead = this.#squad[i - 1]?.position
      if (!ahead || role.del) continue
      const { x, y } = role.position
      const target = { x: ahead.x, y: ahead.y - BEHIND }
      const gap = distance(target, role.position)
      if (gap > 1) role.moveToTarget({ x: target.x - (target.x - x) / gap, y: target.y - (target.y - y) / gap })
    }
  }
}

/** The fewest characters that are worth so much together, the strongest first. */
function levelsOf(total: number): RoleLevel[] {
  const found: RoleLevel[] = []
  for (let level = RoleLevel.Level6; level >= RoleLevel.Level1; level--)
    for (; total >= levels[level].strength; total -= levels[level].strength) found.push(level)
  return found
}
