import { enterViews } from "../../../ui/view/enterViews"
import { FertilizeSelectView } from "./crops/FertilizeSelectView"
import { PlantDetailView } from "./crops/PlantDetailView"
import { PlantShopView } from "./crops/PlantShopView"
import { SeedSelectView } from "./crops/SeedSelectView"
import { PlantMainView } from "./PlantMainView"

export default enterViews("ui/module/plant", {
  PlantShopView,
  PlantMainView,
  SeedSelectView,
  PlantDetailView,
  FertilizeSelectView,
})
