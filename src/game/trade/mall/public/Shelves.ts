import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import { StaggeredEntrance } from "../../../shared/StaggeredEntrance"
import type { Offer, OfferGroup } from "./Offer"
import { ShopCard } from "./ShopCard"
import { shareLine } from "./shareLine"

type Line = string | readonly Offer[]

const TITLE_HEIGHT = 52
/** The additional height of a title below a line. */
const LINE_SPACE = 30

/** A line of the list: the title of a group, or offers side by side. */
class Shelf extends ListItem<Line> {
  override adaptiveSize = true
  #cards: ShopCard[] = []
  #height = 0

  override onInit(): void {
    this.#height = this.node.height
    this.#cards = this.need("cards").children.map(card => new ShopCard(this.view, card))
  }

  override onRender(row: Line): void {
    entrances.get(this.list)?.place(this.node)
    const isTitle = typeof row === "string"
    const line = this.node.find("line")
    const hasLine = !!line && isTitle && this.index > 0
    this.node.height = isTitle ? TITLE_HEIGHT + (hasLine ? LINE_SPACE : 0) : this.#height
    if (line) {
      line.active = hasLine
      line.y = this.node.height / 2 - 8
    }
    this.need("txtTitle", Label).text = isTitle ? row : ""
    if (!isTitle) shareLine(this.need("cards").children, row.length)
    for (const [i, card] of this.#cards.entries()) {
      const offer = isTitle ? undefined : row[i]
      card.node.active = !!offer
      if (offer) card.show(offer)
    }
  }
}

const entrances = new WeakMap<UIList, StaggeredEntrance>()

/** Shows groups of offers in a `ShelfList`. */
export class Shelves {
  readonly #list: UIList<Shelf>
  readonly #perShelf: number
  readonly #entrance: StaggeredEntrance

  constructor(view: BaseView, path = "scroll") {
    const scroll = view.need(path, ScrollView)
    this.#perShelf = view.need(`${path}/view/content/shelf/cards`).children.length
    this.#list = view.addList(scroll, Shelf)
    this.#entrance = new StaggeredEntrance(view)
    entrances.set(this.#list as UIList, this.#entrance)
  }

  /** Call this whenever the view opens, before `show`. `header` appears before the first shelf. */
  open(header?: Node): void {
    this.#entrance.begin()
    if (header) this.#entrance.place(header)
  }

  show(groups: readonly OfferGroup[]): void {
    this.#list.datas = groups.flatMap(group => this.#linesOf(group))
  }

  /** Scrolls to the title of a group, by index. Larger indices scroll to the last group. */
  scrollTo(group: number, seconds?: number): void {
    const titles = (this.#list.datas as readonly Line[]).flatMap((line, i) => (typeof line === "string" ? i : []))
    const line = titles[Math.min(group, titles.length - 1)]
    if (line !== undefined) this.#list.scrollTo(line, seconds)
  }

  #linesOf({ title, offers }: OfferGroup): Line[] {
    const shelves: Line[] = title ? [title] : []
    for (let i = 0; i < offers.length; i += this.#perShelf) shelves.push(offers.slice(i, i + this.#perShelf))
    return shelves
  }
}
