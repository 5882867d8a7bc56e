import { pets } from "./kinds"
import { LentMainView } from "./LentMainView"

export class ActivityStrategyPetMainView extends LentMainView {
  readonly kind = pets
}
