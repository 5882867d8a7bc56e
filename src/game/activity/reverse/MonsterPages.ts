import { decimal } from "../../../base/numbers"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityReverseEvent } from "./ReverseDefine"

/** The content of a page. */
export interface MonsterPage {
  readonly name: string
  readonly description: string
  /** The id of a row of `Unit`. */
  readonly unit: number
  readonly scale: number
  /** Moves the figure up. */
  readonly y?: number
  /** Figures after health, attack speed and attack. */
  readonly more: readonly string[]
}

/** Pages with one monster or boss each, and arrows between them. Its prefab is a `MonsterWindow`. */
export abstract class MonsterPages<Row> extends BaseView {
  #pages: readonly Row[] = []
  #index = 0

  protected abstract pageOf(row: Row): MonsterPage

  override onInit(): void {
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, this.show)
  }

  protected get shown(): Row | undefined {
    return this.#pages[this.#index]
  }

  /** Call this on opening. The pages keep their order until the next opening. */
  protected setPages(pages: readonly Row[], index: number): void {
    this.#pages = pages
    this.#index = Math.max(index, 0)
    this.show()
  }

  protected show(): void {
    const row = this.shown
    if (!row) return
    const { name, description, unit, scale, y = 0, more } = this.pageOf(row)
    const { hp = 0, att = 0, att_speed = 0, model = 0 } = configUnit.getDataByKey(unit) ?? {}
    const holder = this.need("show/model")
    holder.setPosition(0, FLOOR + y)
    this.showMonster(model, holder, scale)
    this.need("show/arrows/btnLeft").active = this.#index > 0
    this.need("show/arrows/btnRight").active = this.#index < this.#pages.length - 1
    this.need("show/txtName", Label).text = name
    this.need("txtDesc", Label).text = description
    const figures = [String(hp), decimal(Math.floor(att_speed / 100) / 100), String(att), ...more]
    for (const [i, figure] of figures.entries()) this.need(`fact${i}/txtValue`, Label).text = figure
  }

  #step(by: number): void {
    if (!this.#pages[this.#index + by]) return
    this.#index += by
    this.show()
  }
}

/** The `y` of a figure's feet, from the middle of the picture. */
const FLOOR = -130
