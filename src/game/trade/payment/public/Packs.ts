import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import { StaggeredEntrance } from "../../../shared/StaggeredEntrance"
import type { Offer } from "../../mall/public/Offer"
import type { Bundle } from "../PayDefine"
import { type AdOffer, PackRow, type PackRules } from "./PackRow"

/** Bundles that belong together, with a clock of their own. */
export interface PackGroup {
  title?: string
  /** How long they can still be had, as a text. */
  time?(): string
  packs: readonly (AdOffer | Offer | Bundle)[]
}

type Head = Pick<PackGroup, "title" | "time">
type Line = Head | AdOffer | Offer | Bundle

const HEAD_HEIGHT = 52

class PackLine extends ListItem<Line> {
  override adaptiveSize = true
  #pack!: PackRow
  #height = 0

  override onInit(): void {
    this.#height = this.node.height
    this.#pack = new PackRow(this.view, this.need("pack"), packsOf.get(this.list)!.rules)
  }

  override onRender(line: Line): void {
    packsOf.get(this.list)!.layDown.place(this.node)
    const isPack = "cost_level" in line || "ad" in line || "goods" in line
    this.node.height = isPack ? this.#height : HEAD_HEIGHT
    this.need("pack").active = isPack
    this.need("head").active = !isPack
    if (isPack) {
      if ("ad" in line) this.#pack.showAd(line)
      else if ("goods" in line) this.#pack.showOffer(line)
      else this.#pack.show(line)
      return
    }
    this.need("head/txtTitle", Label).text = line.title ?? ""
    this.need("head/txtTime", Label).text = line.time?.() ?? ""
  }
}

const packsOf = new WeakMap<UIList, Packs>()

/** Bundles by group, on the list `PackList`. */
export class Packs {
  readonly #list: UIList<PackLine>
  readonly layDown: StaggeredEntrance
  #hasClock = false

  constructor(
    readonly view: BaseView,
    readonly rules: PackRules = {},
    path = "scroll",
  ) {
    this.#list = view.addUIList(view.need(path, ScrollView), PackLine)
    this.layDown = new StaggeredEntrance(view)
    packsOf.set(this.#list as UIList, this)
  }

  /** At every opening, before `show`: clocks tick once a second. */
  open(): void {
    this.layDown.begin()
    this.view.addTimer(1, -1, () => this.#hasClock && this.#list.updateAll())
  }

  show(groups: readonly PackGroup[]): void {
    this.#hasClock = groups.some(({ time }) => time)
    this.#list.datas = groups.flatMap(({ title, time, packs }): Line[] => [
      ...(title || time ? [{ title, time }] : []),
      ...packs,
    ])
  }
}
