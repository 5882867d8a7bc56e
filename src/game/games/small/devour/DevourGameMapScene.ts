/*
 * Runs the contact game: whenever a pass is due, it compares the player's radius with that of each
 * visible fish, and a touch shifts size from the smaller to the larger one. Starting sizes come
 * from the scales of the prefab's nodes, so nothing can be compared before onInit has wrapped
 * them. Joystick offsets go straight to the player, and the window is told of a win or a loss.
 */
import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { distance, GameScene } from "../scene/GameScene"
import { DevourSpeed, food, kings, MaxRadius, MinRadius } from "./DevourGameDefine"
import type { DevourGameMapSceneView } from "./DevourGameMapSceneView"
import { SceneRole } from "./SceneRole"
import { SceneUnit } from "./SceneUnit"

/** The player eats smaller fish to grow, and shrinks when touching larger ones. */
export class DevourGameMapScene extends GameScene {
  protected override readonly passInterval = 3 / 60
  owner: SceneRole | null = null
  /** All fish except the player, from number 1. */
  units: SceneUnit[] = []

  constructor(readonly window: DevourGameMapSceneView) {
    super(window, "ui/module/devourGame/DevourGameMapScene")
  }

  override moveOwner(offset: Readonly<Point>): void {
    this.owner?.moveToDir(offset)
  }

  protected override onInit(node: Node): void {
    this.owner = new SceneRole(need(node, "player"))
    this.units = food.map(({ number }) => new SceneUnit(need(node, `food/food_${number}`)))
    this.mapCamera.followed = { position: this.owner.node }
  }

  protected override onBeforeClose(): void {
    this.owner = null
    this.units = []
  }

  protected override updateGame(dt: number): void {
    const { owner } = this
    if (!owner) return
    if (!this.completeGame) {
      this.mapCamera.onUpdate()
      owner.update(dt)
    }
    if (this.isPassDue()) this.#checkContacts(owner)
  }

  #checkContacts(owner: SceneRole): void {
    // `food` is sorted by number and covers 1 to 18, so index `i` is fish `i + 1`.
    for (const [i, unit] of this.units.entries()) {
      if (this.completeGame) return
      if (unit.radius <= 0) continue
      // Taken before either fish changes size, so that both calls of `grow` use the same
      // comparison.
      const isBigger = unit.radius > owner.radius
      unit.face(owner)
      if (distance(owner.node, unit.node) > owner.radius + unit.radius || unit.radius === owner.radius) continue
      if (!isBigger && owner.radius > MaxRadius && kings.includes(i + 1)) this.window.win()
      // A scale step of 0.013 changes the radius by 0.013 * 321 / 2 * 0.9, about 1.88.
      owner.grow(isBigger ? -DevourSpeed : DevourSpeed)
      unit.grow(isBigger ? DevourSpeed : -DevourSpeed)
      if (unit.radius <= 0) audioMgr.playSound("common_collect")
    }
    if (!this.completeGame && owner.radius <= MinRadius) this.window.lose()
  }
}
