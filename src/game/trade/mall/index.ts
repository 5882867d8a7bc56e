import { enterViews } from "../../../ui/view/enterViews"
import { MallControl } from "./MallControl"
import { MallDataCache } from "./MallDataCache"
import { MallTipsView } from "./MallTipsView"

enterViews("ui/module/shop", { MallTipsView })

ISInclude.MallControl = MallControl
ISInclude.MallDataCache = MallDataCache
