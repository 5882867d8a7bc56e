import { NewLookView } from "../growth/looks/NewLookView"

export class WingGetView extends NewLookView {
  protected override pictureOf(id: number) {
    return configBack_decoration.getDataByKey(id)
  }
}
