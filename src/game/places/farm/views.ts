import { enterViews } from "../../../ui/view/enterViews"
import { FertilizeSelectView } from "./crops/FertilizeSelectView"
import { PlantDetailView } from "./crops/PlantDetailView"
import { PlantShopView } from "./crops/PlantShopView"
import { SeedSelectView } from "./crops/SeedSelectView"
import { PlantMainView } from "./PlantMainView"
import { FarmFriendView } from "./visits/FarmFriendView"
import { PlantFriendView } from "./visits/PlantFriendView"
import { PlantStealView } from "./visits/PlantStealView"
import { ThiefGetView } from "./visits/ThiefGetView"

export default enterViews("ui/module/plant", {
  PlantShopView,
  PlantMainView,
  SeedSelectView,
  PlantDetailView,
  PlantStealView,
  FertilizeSelectView,
  PlantFriendView,
  FarmFriendView,
  ThiefGetView,
})
