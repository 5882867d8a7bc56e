/*
 * Gathers the four pet views and default-exports what `enterViews` makes of them with the path
 * `ui/module/pet`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PetInfoView } from "./PetInfoView"
import { PetMainView } from "./PetMainView"
import { PetTabShareDetailView } from "./PetTabShareDetailView"
import { PetUpgradeFinishView } from "./PetUpgradeFinishView"

export default enterViews("ui/module/pet", {
  PetMainView,
  PetInfoView,
  PetUpgradeFinishView,
  PetTabShareDetailView,
})
