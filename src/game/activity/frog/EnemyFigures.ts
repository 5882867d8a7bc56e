import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Figure } from "../../shared/widgets/Figure"
import { type Enemy, EnemyState } from "./Defence"

const SIZE = 0.8
const BOSS_SIZE = 1.5
/** Below the ground only a small mound can be seen. */
const BURIED = 0.45

/** The enemies on the field as the player sees them. One that has gone lends its node to the next. */
export class EnemyFigures {
  readonly #template: Node
  readonly #spare: { node: Node; figure: Figure }[] = []
  readonly #shown = new Map<Enemy, { node: Node; figure: Figure }>()

  constructor(
    private readonly view: BaseView,
    private readonly field: Node,
  ) {
    this.#template = need(field, "enemy")
    this.#template.active = false
  }

  add(enemy: Enemy): void {
    const shown = this.#spare.pop() ?? this.#make()
    this.#shown.set(enemy, shown)
    shown.node.active = true
    shown.node.opacity = 1
    shown.figure.show(enemy.row.anim, enemy.isBoss ? BOSS_SIZE : SIZE)
    this.#place(enemy)
    this.change(enemy)
  }

  change(enemy: Enemy): void {
    const { node, figure } = this.#shown.get(enemy)!
    const isBuried = enemy.state === EnemyState.UnderGround
    need(node, "figure").setScale(isBuried ? 0.8 : 1)
    node.opacity = isBuried ? BURIED : 1
    need(node, "bar").active = !isBuried && enemy.state !== EnemyState.Dead
    need(node, "bar", ProgressBar).progress = Math.max(0, enemy.hp / enemy.row.hp)
    need(node, "warning").active = enemy.state === EnemyState.Prepare
    if (enemy.state === EnemyState.Hurt || enemy.state === EnemyState.Dead) figure.play("hit")
    else figure.loop(enemy.state === EnemyState.Prepare ? "skill1" : "run")
  }

  remove(enemy: Enemy): void {
    const shown = this.#shown.get(enemy)
    if (!shown) return
    this.#shown.delete(enemy)
    shown.node.active = false
    this.#spare.push(shown)
  }

  update(): void {
    for (const enemy of this.#shown.keys()) this.#place(enemy)
  }

  clear(): void {
    for (const enemy of [...this.#shown.keys()]) this.remove(enemy)
  }

  /** Places an enemy. Enemies look where they go: to the middle, and away from it after their strike. */
  #place(enemy: Enemy): void {
    const { node } = this.#shown.get(enemy)!
    node.setPosition(enemy.x, enemy.y)
    need(node, "figure").flipX = enemy.x > 0 !== (enemy.state === EnemyState.Escape)
    if (enemy.state === EnemyState.Dead) node.opacity = Math.max(0, enemy.left / 0.5)
  }

  #make(): { node: Node; figure: Figure } {
    const node = cloneNode(this.#template)
    this.field.addChild(node, this.#template.siblingIndex)
    return { node, figure: new Figure(this.view, need(node, "figure")) }
  }
}
