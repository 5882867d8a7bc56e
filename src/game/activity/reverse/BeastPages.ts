import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"

/** What a page tells of somebody. */
export interface BeastPage {
  readonly name: string
  readonly about: string
  /** A row of `Unit`. */
  readonly unit: number
  readonly scale: number
  /** Shifts the figure upwards. */
  readonly y?: number
  /** What stands beside health, pace and strength of the blows. */
  readonly more: readonly string[]
}

/** One beast a page, large, with arrows to the next. Its prefab is a `BeastWindow`. */
export abstract class BeastPages<Row> extends BaseView {
  #pages: readonly Row[] = []
  #place = 0

  protected abstract pageOf(row: Row): BeastPage

  override onInit(): void {
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
  }

  protected get shown(): Row | undefined {
    return this.#pages[this.#place]
  }

  /** The pages keep their order until the view is opened again. */
  protected setPages(pages: readonly Row[], place: number): void {
    this.#pages = pages
    this.#place = Math.max(place, 0)
    this.show()
  }

  protected show(): void {
    const row = this.shown
    if (!row) return
    const { name, about, unit, scale, y = 0, more } = this.pageOf(row)
    const { hp = 0, att = 0, att_speed = 0, model = 0 } = configUnit.getDataByKey(unit) ?? {}
    const place = this.need("show/model")
    place.setPosition(0, FOOT + y)
    this.showMonster(model, place, scale)
    this.need("show/arrows/btnLeft").active = this.#place > 0
    this.need("show/arrows/btnRight").active = this.#place < this.#pages.length - 1
    this.need("show/txtName", Label).text = name
    this.need("txtDesc", Label).text = about
    const facts = [String(hp), String(Math.floor(att_speed / 100) / 100), String(att), ...more]
    for (const [i, fact] of facts.entries()) this.need(`fact${i}/txtValue`, Label).text = fact
  }

  #step(by: number): void {
    if (!this.#pages[this.#place + by]) return
    this.#place += by
    this.show()
  }
}

/** Where figures stand, from the middle of their picture. */
const FOOT = -130
