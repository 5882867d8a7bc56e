/*
 * Splits groups of bundles, ads and offers into the lines of a scrolling list. `Packs.show` turns
 * a group into an optional title line and slices of its packs, and a `PackLine` renders either
 * kind by switching its head and its pack nodes on or off. The lines reach the `Packs` of their
 * list through `packsOf`, which gives them the rules and the shared entrance.
 */
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import { StaggeredEntrance } from "../../../shared/StaggeredEntrance"
import type { Offer } from "../../mall/public/Offer"
import { shareLine } from "../../mall/public/shareLine"
import type { Bundle } from "../PayDefine"
import { type AdOffer, PackRow, type PackRules } from "./PackRow"

type Pack = AdOffer | Offer | Bundle

/** Bundles with a common title and countdown. */
export interface PackGroup {
  title?: string
  /** Returns the remaining time as a text. Called every second. */
  time?(): string
  packs: readonly Pack[]
}

type Head = Pick<PackGroup, "title" | "time">
/** A group's title, or the packs of one line. */
type Line = Head | readonly Pack[]

const HEAD_HEIGHT = 52

class PackLine extends ListItem<Line> {
  override adaptiveSize = true
  #rows: PackRow[] = []
  /**
   * The height from the prefab, saved in `onInit` because `onRender` overwrites the node's height
   * for titles.
   */
  #height = 0

  override onInit(): void {
    this.#height = this.node.height
    const { rules } = packsOf.get(this.list)!
    const nodes = this.node.children.filter(({ name }) => name.startsWith("pack"))
    this.#rows = nodes.map(node => new PackRow(this.view, node, rules))
  }

  override onRender(line: Line): void {
    packsOf.get(this.list)!.entrance.place(this.node)
    const packs = isHead(line) ? [] : line
    this.node.height = packs.length ? this.#height : HEAD_HEIGHT
    if (packs.length && this.#rows.length > 1) {
      const cards = this.#rows.map(row => row.node)
      shareLine(cards, packs.length)
    }
    // Sets every row on each render, so that rows without a pack are hidden: all of them under a
    // title, and the second card if one pack is left over.
    for (const [i, row] of this.#rows.entries()) {
      const pack = packs[i]
      row.node.active = !!pack
      if (pack) row.showAny(pack)
    }
    this.need("head").active = isHead(line)
    if (!isHead(line)) return
    this.need("head/txtTitle", Label).text = line.title ?? ""
    this.need("head/txtTime", Label).text = line.time?.() ?? ""
  }
}

function isHead(line: Line): line is Head {
  return !Array.isArray(line)
}

const packsOf = new WeakMap<UIList, Packs>()

/** Shows groups of bundles in a `PackList`. */
export class Packs {
  readonly #list: UIList<PackLine>
  readonly #perLine: number
  readonly entrance: StaggeredEntrance
  #hasClock = false

  constructor(
    readonly view: BaseView,
    readonly rules: PackRules = {},
    path = "scroll",
  ) {
    const line = view.need(`${path}/view/content/line`)
    this.#perLine = line.children.filter(({ name }) => name.startsWith("pack")).length
    this.#list = view.addList(path, PackLine)
    this.entrance = new StaggeredEntrance(view, rules.entranceStep)
    // `PackLine` reads this entry without a check, so it must exist before the first line is
    // created.
    packsOf.set(this.#list as UIList, this)
  }

  /** Call this whenever the view opens, before `show`. */
  open(): void {
    this.entrance.begin()
    // Redraws the lines to refresh the countdowns. The flag is read at each tick, so a later
    // `show` can start or stop this.
    this.view.every(1, () => this.#hasClock && this.#list.updateAll())
  }

  show(groups: readonly PackGroup[]): void {
    this.#hasClock = groups.some(({ time }) => time)
    this.#list.datas = groups.flatMap(group => this.#linesOf(group))
  }

  #linesOf({ title, time, packs }: PackGroup): Line[] {
    const lines: Line[] = title || time ? [{ title, time }] : []
    // With two packs per line, five packs give lines of 2, 2 and 1. The step must be above 0, so
    // the prefab's line needs a child whose name starts with "pack".
    for (let i = 0; i < packs.length; i += this.#perLine) lines.push(packs.slice(i, i + this.#perLine))
    return lines
  }
}
