/*
 * Offers the roads other than the opened one and, once the player has confirmed, asks the server
 * to exchange the two. The first choice is selected on opening, so there is always a road to
 * confirm.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGRoads } from "../../../../config/contract/guildWar"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { roadName } from "./roadNames"

/** Lets an officer exchange the line-ups of two roads. */
export class GvGRoadExchangeView extends BaseView {
  declare openArgs: [road: number]
  #chosen = 0

  override onInit(): void {
    // The road is looked up when the choice is pressed, because it depends on the road for which
    // the window was opened.
    for (const i of [0, 1]) this.onClick(`choice${i + 1}`, () => this.#choose(this.#others[i]!))
    this.onClick("btnConfirm", () => this.#confirm())
  }

  override onAfterOpen(): void {
    for (const [i, road] of this.#others.entries()) this.need(`choice${i + 1}/txtName`, Label).text = roadName(road)
    this.#choose(this.#others[0]!)
  }

  get #others(): number[] {
    // With the roads 1, 2 and 3 and the window opened for 2 this is [1, 3], so `choice2` stands
    // for road 3.
    return GvGRoads.filter(road => road !== this.openArgs[0])
  }

  #choose(road: number): void {
    this.#chosen = road
    for (const [i, other] of this.#others.entries()) this.need(`choice${i + 1}/imgChosen`).active = other === road
  }

  #confirm(): void {
    confirm(textWith(Texts.ConfirmRoadExchange, roadName(this.#chosen)), () => {
      ISN("GvGControl").reqGvGRoadChangeAll(this.openArgs[0], this.#chosen)
      this.close()
    })
  }
}
