/*
 * Points `NewLookView` at `wings`; the rest of its behaviour is inherited.
 */
import { wings } from "../growth/looks/looks"
import { NewLookView } from "../growth/looks/NewLookView"

export class WingGetView extends NewLookView {
  protected override readonly looks = wings
}
