import type { Node } from "../../../../engine/Node"
import { platform } from "../../../../engine/platform"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { distance, GameScene, sortByDepth } from "../scene/GameScene"
import { SceneMonster } from "./SceneMonster"
import { TowerGameDataCache } from "./TowerGameDataCache"
import { AttackRange, BirthPoint, bornTime, CAMERA_Y, HitRange, RoleBirthPoint } from "./TowerGameDefine"
import type { TowerGameMapSceneView } from "./TowerGameMapSceneView"

const SHOT = "prefab/effect/Qx_tx_shulingchanggong"
/** The height of the screen for which `CAMERA_Y` is meant. */
const DESIGN_HEIGHT = 1280
/** The height of the tower's window above its position. */
const WINDOW = 165
/** In units per second. */
const SHOT_SPEED = AttackRange / 0.5
const SHOT_POOL_SIZE = 4

/** A tower shoots at the monsters that walk to it in several rounds. */
export class TowerGameMapScene extends GameScene {
  /** In order of arrival. */
  units: SceneMonster[] = []
  readonly #data = IS(TowerGameDataCache)
  /** Parent nodes of the monsters, of the shots, and of the health bars. */
  #parents!: { unit: Node; shot: Node; life: Node }
  /** Time of the last shot, in milliseconds. */
  #lastShot = 0
  #arrivals: ReturnType<typeof coroutine.start> | null = null
  readonly #shots = new Set<UIEffectAsset>()

  constructor(readonly window: TowerGameMapSceneView) {
    super(window, "ui/module/towerGame/TowerGameMapScene")
  }

  /** Starts a new game. */
  begin(): void {
    this.#data.begin()
    this.#lastShot = 0
    this.#loadRound(1)
  }

  protected override onInit(node: Node): void {
    this.#parents = { unit: need(node, "unit"), shot: need(node, "shot"), life: need(node, "life") }
  }

  protected override onAfterOpen(): void {
    // On tall screens, the upper corners would be behind the bar with the round and the close button.
    this.mapCamera.node.setPosition(0, CAMERA_Y + (this.window.node.height - DESIGN_HEIGHT) / 2.5)
    this.begin()
  }

  protected override onBeforeClose(): void {
    this.#data.gameState = 0
    this.#clear()
    for (const shot of this.#shots) shot.free()
    this.#shots.clear()
  }

  protected override updateGame(dt: number): void {
    if (!this.#data.gameState) return
    this.units = this.units.filter(({ del }) => !del)
    sortByDepth([...this.units])
    for (const unit of this.units) unit.update(dt)
    if (!this.isPassDue()) return
    if (this.units.some(unit => !unit.del && distance(unit.position, RoleBirthPoint) < HitRange)) this.#lose()
    else this.#attack()
  }

  #clear(): void {
    if (this.#arrivals) this.view.stopCoroutine(this.#arrivals)
    this.#arrivals = null
    for (const unit of this.units) unit.destroy()
    this.units = []
  }

  #loadRound(round: number): void {
    this.#clear()
    const row = configTowerlevel.getDataByKey(round)
    if (!row) {
      this.#data.gameState = 0
      this.window.win()
      return
    }
    const types = row.num.flatMap(([type, count]) => Array<number>(count).fill(type))
    this.#data.curRound = round
    this.#data.monsterNum = types.length
    this.#arrivals = this.view.startCoroutine(this.#spawnMonsters(types))
  }

  *#spawnMonsters(types: readonly number[]) {
    for (const [i, type] of types.entries()) {
      const row = configTowermonster.getDataByKey(type)!
      const corner = BirthPoint[i % BirthPoint.length]!
      this.units.push(new SceneMonster(i + 1, type, corner, row.hp, row.point, this.#parents))
      yield coroutine.wait(bornTime)
    }
  }

  #lose(): void {
    this.#data.gameState = 0
    this.#clear()
    this.window.lose()
  }

  #attack(): void {
    if ((platform.date() - this.#lastShot) / 1000 <= 1 / this.#data.role.attackSpeed) return
    const target = this.units.find(unit => !unit.del && distance(unit.position, RoleBirthPoint) < AttackRange)
    if (!target) return
    this.#lastShot = platform.date()
    this.#shoot(target)
  }

  /** Shoots from the tower's window. The shot follows the monster, and has no effect if the monster dies first. */
  #shoot(target: SceneMonster): void {
    const seconds = distance(target.position, RoleBirthPoint) / SHOT_SPEED
    const shot = UIEffectAsset.alloc(SHOT, this.#parents.shot, -1, undefined, SHOT_POOL_SIZE)
    this.#shots.add(shot)
    audioMgr.playSound("common_arrow")
    shot.whenReady(() => {
      shot.lookAt(target.position.x, target.position.y - WINDOW)
      this.view
        .addTween(0, 1, seconds, (_, part) => {
          shot.position = { x: target.position.x * part, y: WINDOW + (target.position.y - WINDOW) * part }
        })
        .call(() => {
          this.#shots.delete(shot)
          shot.free()
          if (!target.isDestroy) this.#hit(target)
        })
        .start()
    })
  }

  #hit(target: SceneMonster): void {
    target.hit(this.#data.role.attackPower)
    if (target.hp > 0) return
    this.#data.addSkillPoint(target.point)
    target.destroy()
    audioMgr.playSound("common_hit")
    this.#data.monsterNum--
    if (!this.#data.monsterNum) this.#loadRound(this.#data.curRound + 1)
  }
}
