import { wings } from "../../shared/looks/looks"
import { NewLookView } from "../../shared/looks/NewLookView"

export class WingGetView extends NewLookView {
  protected override readonly looks = wings
  // The origin of wings is the hinge of the nearer one.
  protected override readonly place = { x: -10, y: 0, scale: 2 }
}
