import { enterViews } from "../../../ui/view/enterViews"
import { DrawControl } from "./DrawControl"
import { DrawDataCache } from "./DrawDataCache"
import { DrawMainView } from "./DrawMainView"
import { DrawModel } from "./DrawModel"
import { DrawResultView } from "./DrawResultView"
import { PoolInfoView } from "./PoolInfoView"

enterViews("ui/module/draw", { DrawMainView, DrawResultView, PoolInfoView })

ISInclude.DrawControl = DrawControl
ISInclude.DrawDataCache = DrawDataCache
ISInclude.DrawModel = DrawModel
