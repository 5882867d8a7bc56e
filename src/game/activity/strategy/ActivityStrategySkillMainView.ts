/*
 * Binds the shared loadout view to the `skills` kind.
 */
import { EventLoadoutView } from "./EventLoadoutView"
import { skills } from "./kinds"

export class ActivityStrategySkillMainView extends EventLoadoutView {
  readonly kind = skills
}
