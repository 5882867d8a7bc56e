import { enterViews } from "../../../ui/view/enterViews"
import { AdventureTitleControl } from "./AdventureTitleControl"
import { AdventureTitleDataCache } from "./AdventureTitleDataCache"
import { AdventureTitleInfoView } from "./AdventureTitleInfoView"
import { AdventureTitleUpgradeView } from "./AdventureTitleUpgradeView"
import { AdventureTitleView } from "./AdventureTitleView"

enterViews("ui/module/adventuretitle", { AdventureTitleView, AdventureTitleInfoView, AdventureTitleUpgradeView })

ISInclude.AdventureTitleControl = AdventureTitleControl
ISInclude.AdventureTitleDataCache = AdventureTitleDataCache
