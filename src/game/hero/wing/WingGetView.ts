import { wings } from "../../shared/looks/looks"
import { NewLookView } from "../../shared/looks/NewLookView"

export class WingGetView extends NewLookView {
  protected override readonly looks = wings
}
