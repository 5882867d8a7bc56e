import { skills } from "./kinds"
import { LentMainView } from "./LentMainView"

export class ActivityStrategySkillMainView extends LentMainView {
  readonly kind = skills
}
