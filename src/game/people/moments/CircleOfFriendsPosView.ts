import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { NodeEvent } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { NEUTRAL } from "../../shared/colours"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** Empty rows above the first place and below the last one, so that these can be scrolled to the middle. */
const EMPTY_ROWS = 4
const ROW_HEIGHT = 51
/** Duration of the scrolling to a place, in seconds. */
const SCROLL_TIME = 0.5
const CHOSEN = 0xffffff

type Place = Row<"Circle_location">

/** A wheel that selects the place on the player's card. The selected place is in the middle. */
export class CircleOfFriendsPosView extends BaseView {
  declare openArgs: [place?: number, within?: number]
  chosen: Place | undefined
  #places: Place[] = []
  #scroll!: ScrollView
  #list!: UIList<PlaceRow>
  /** Id of the timer that runs while the wheel scrolls to a tapped place, otherwise 0. */
  #tapTimer = 0

  override onInit(): void {
    this.#scroll = this.need("wheel/scroll", ScrollView)
    this.#list = this.addList(this.#scroll, PlaceRow)
    this.addComponentCallbackListener(this.#scroll.node, NodeEvent.ScrollEnded, () => this.#snap())
    this.addComponentCallbackListener(this.#scroll.node, NodeEvent.ScrollReleased, () => {
      // The touch has stopped the wheel, possibly between two places.
      if (this.#tapTimer && !this.#scroll.isAutoScrolling) this.#snap()
    })
    this.onClick("btnSend", () => {
      if (this.chosen) IS(CircleOfFriendsControl).sendToSetArea(this.chosen.id, 0)
      this.close()
    })
  }

  override onAfterOpen(): void {
    this.#places = [...configCircle_location.rows].sort((a, b) => a.rank - b.rank)
    const { curlaguage } = GameLoadingView.instance
    const [id] = this.openArgs
    this.chosen = id
      ? (this.#places.find(place => place.id === id) ?? this.#places[0])
      : (this.#places.find(({ type }) => type === curlaguage) ?? this.#places.at(-1))
    this.#draw()
    if (this.chosen) this.choose(this.chosen)
  }

  choose(place: Place): void {
    this.removeTimer(this.#tapTimer)
    this.#tapTimer = this.after(SCROLL_TIME, () => {
      this.#tapTimer = 0
    })
    this.#turnTo(place)
  }

  #turnTo(place: Place): void {
    const isNew = place !== this.chosen
    this.chosen = place
    if (isNew) this.#draw()
    const y = this.#places.indexOf(place) * ROW_HEIGHT
    if (Math.abs(this.#scroll.offsetY - y) > 1) this.#scroll.scrollToOffset({ x: 0, y }, SCROLL_TIME)
  }

  /** Selects the place that is nearest to the middle. */
  #snap(): void {
    this.removeTimer(this.#tapTimer)
    this.#tapTimer = 0
    const nearest = this.#places[Math.round(this.#scroll.offsetY / ROW_HEIGHT)]
    if (nearest) this.#turnTo(nearest)
  }

  #draw(): void {
    const empty = Array<null>(EMPTY_ROWS).fill(null)
    this.#list.datas = [...empty, ...this.#places, ...empty]
  }
}

class PlaceRow extends ListItem<Place | null, CircleOfFriendsPosView> {
  override onRender(place: Place | null): void {
    const label = this.need("txtName", Label)
    label.text = place?.name ?? ""
    label.color = place && place === this.view.chosen ? CHOSEN : NEUTRAL
  }

  override onTap(): void {
    if (this.data && this.data !== this.view.chosen) this.view.choose(this.data)
  }
}
