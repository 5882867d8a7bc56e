import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Figure } from "../../shared/widgets/Figure"
import type { DropRun, Pickaxe, RunWatcher } from "./DropRun"
import type { Boss, Field, Ore } from "./Field"
import { BOARD_ROWS, COLUMNS, type Place } from "./PickaxeBoard"
import { boardY, ORE_ROWS, oreY } from "./shaft"

const EFFECT = "prefab/ui-effect/Qx_tx_qiaoqiaole_"
const BLASTS = ["zhadan", ...[1, 2, 3, 4, 5].map(part => `baozha0${part}`)]
const OPENED = `${EFFECT}kaibaoxiang`
/** The shaft stops scrolling when the chests are this far above the lower edge of the screen. */
const CHEST_MARGIN = 220

/** The view that counts what a run earns. */
interface Counter {
  /** Updates the coins and gifts that are shown. */
  showCounts(): void
  onGift(ore: Ore): void
}

/** Draws the shaft: the falling pickaxes, the cracking ore, the boss and the chests. */
export class MineShaft implements RunWatcher {
  readonly #boss: Figure
  #field: Field | undefined
  /** How far the shaft has scrolled up. */
  #scrolled = 0
  readonly #cracks = new Map<Ore, { effect: number; stage: number }>()
  /** The effects of opened chests, by column. */
  readonly #opened: number[] = []

  constructor(
    private readonly view: BaseView,
    private readonly counter: Counter,
  ) {
    this.#boss = new Figure(view, this.#at("boss/tx"))
  }

  /** Shows the start of a round. `rows` is the number of rows of the board, `bossSize` the scale of the boss. */
  show(field: Field, rows: number, bossSize: number): void {
    this.clear()
    this.#field = field
    const { ores, boss, endY } = field
    for (let row = 0; row < BOARD_ROWS; row++)
      for (const name of [`row${row}`, String(row)]) this.#at(name).active = row < rows
    this.#scrolled = 0
    this.view.need("map/shaft").y = 0
    const frame = this.#at("bg")
    frame.height = -boardY(rows) + 160
    frame.y = boardY(rows - 1) / 2 - 67
    this.#at("buttons").y = boardY(rows - 0.5) - 91
    for (let row = 0; row < ORE_ROWS; row++) this.#at(`ore${row}`).y = oreY(rows, row)
    for (const ore of ores) {
      const node = this.#oreNode(ore)
      node.active = true
      need(node, "icon").active = true
      need(node, "coinGet").active = false
      this.view.loadIcon(need(node, "icon", Sprite), "icon_mining", ore.image)
    }
    const rock = this.#at("rock")
    const top = boardY(rows - 0.5) - 60
    rock.height = top - endY + 90
    rock.y = (top + endY - 90) / 2
    this.#at("end").y = endY
    for (let column = 0; column < COLUMNS; column++) this.#chest(column).setAnimation(0, "idle", true)
    this.#at("boss").active = !!boss
    this.#boss.show(boss?.model ?? "", bossSize)
    if (!boss) return
    this.#at("boss").y = boss.y
    this.#at("boss/pbBossHp").active = true
    this.#showBossHp(1)
  }

  /** Removes the pickaxes, the ore, the boss and all effects. */
  clear(): void {
    for (const { effect } of this.#cracks.values()) this.view.removeUIEffect(effect)
    this.#cracks.clear()
    for (const effect of this.#opened.splice(0)) this.view.removeUIEffect(effect)
    for (let row = 0; row < ORE_ROWS; row++) for (const cell of this.#at(`ore${row}`).children) cell.active = false
    for (let row = 0; row < BOARD_ROWS; row++)
      for (let column = 0; column < COLUMNS; column++) this.piece({ row, column }).active = false
    this.#boss.show("")
  }

  /** Moves the pickaxes, and scrolls the shaft after the lowest of them until the chests are visible. */
  follow(run: DropRun, dt: number): void {
    for (const { row, column, y, angle } of run.pickaxes) {
      const piece = this.piece({ row, column })
      piece.y = y - boardY(row)
      piece.angle = angle
    }
    const distance = run.depth - this.#scrolled
    if (distance <= 0) return
    const end = CHEST_MARGIN - this.view.node.height / 2 - this.view.need("map").y - this.#field!.endY
    this.#scrolled = Math.min(this.#scrolled + distance * (1 - 0.5 ** (60 * dt)), Math.max(0, end))
    this.view.need("map/shaft").y = this.#scrolled
  }

  /** Opens the chests that were reached if the round is won. Otherwise they close again. */
  showResult(chests: readonly number[], isWon: boolean): void {
    for (const column of chests) {
      const chest = this.#chest(column)
      if (isWon) chest.setAnimation(0, "skill2", false)
      chest.addAnimation(0, isWon ? "idle1" : "idle", true)
    }
  }

  /** The node of the pickaxe or gift that belongs to a cell of the board, also while it falls. */
  piece({ row, column }: Place): Node {
    return this.#at(`${row}/${column}/piece`)
  }

  onTouched(ore: Ore): void {
    if (ore.level <= 10) audioMgr.playSound("msqql_luoxia")
    else if (ore.level <= 20) audioMgr.playSound("msqql_guodong")
    this.#showCracks(ore)
  }

  onBroken(ore: Ore): void {
    this.#showCracks(ore)
    need(this.#oreNode(ore), "icon").active = ore.isWhole
    // Lasting ore stays, and pays coins at each hit.
    if (ore.isWhole) this.counter.showCounts()
    else this.#showGain(ore)
  }

  onBlast(ore: Ore): void {
    this.counter.showCounts()
    if (!ore.isWhole) return
    audioMgr.playSound("skill_dadihuichun")
    const node = this.#oreNode(ore)
    for (const name of BLASTS) this.view.addUIEffect(`${EFFECT}${name}`, node, 0.8, { x: 0, y: 0 }, 1.6)
    need(node, "icon").active = false
  }

  onGift(ore: Ore): void {
    this.counter.onGift(ore)
  }

  onGone(ore: Ore): void {
    this.#showCracks(ore)
    this.#oreNode(ore).active = false
    this.counter.showCounts()
  }

  onBossHit({ hp, maxHp }: Boss): void {
    audioMgr.playSound("msqql_luoxia")
    this.#showBossHp(hp / maxHp)
    if (hp > 0) this.#boss.play("hit")
    else this.#boss.show("")
    this.#at("boss/pbBossHp").active = hp > 0
    this.counter.showCounts()
  }

  onChest(column: number): void {
    for (const sound of ["msqql_luoxia", "msqql_zhongdian"]) audioMgr.playSound(sound)
    this.#chest(column).setAnimation(0, "skill1", true)
    this.view.removeUIEffect(this.#opened[column] ?? 0)
    this.#opened[column] = this.view.addUIEffect(OPENED, this.#at(`end/${column}`), -1)
    this.counter.showCounts()
  }

  onRetired(pickaxe: Pickaxe): void {
    this.piece(pickaxe).active = false
  }

  #showBossHp(share: number): void {
    this.view.need("map/shaft/boss/pbBossHp", ProgressBar).progress = share
  }

  #showCracks(ore: Ore): void {
    // Lasting ore keeps its cracks when its hit points are used up.
    if (ore.isWhole && ore.maxHp && ore.hp <= 0) return
    const share = ore.maxHp ? ore.hp / ore.maxHp : 1
    const stage = !ore.isWhole || share > 0.75 ? 0 : share > 0.25 ? 1 : 2
    const shown = this.#cracks.get(ore)
    if (shown?.stage === stage) return
    if (shown) this.view.removeUIEffect(shown.effect)
    this.#cracks.delete(ore)
    if (!stage) return
    const effect = this.view.addUIEffect(`${EFFECT}liewen0${stage}`, this.#oreNode(ore), -1)
    this.#cracks.set(ore, { effect, stage })
  }

  #showGain(ore: Ore): void {
    const gain = need(this.#oreNode(ore), "coinGet")
    gain.active = true
    need(gain, "count", Label).text = `+${ore.coin}`
    this.counter.showCounts()
  }

  #at(path: string): Node {
    return this.view.need(`map/shaft/${path}`)
  }

  #oreNode({ row, column }: Place): Node {
    return this.#at(`ore${row}/${column}`)
  }

  #chest(column: number): SpineSkeleton {
    return need(this.#at(`end/${column}`), "chest", SpineSkeleton)
  }
}
