import { enterViews } from "../../../ui/view/enterViews"
import { IdleControl } from "./IdleControl"
import { IdleRewardView } from "./IdleRewardView"

enterViews("ui/module/idle", { IdleRewardView })

ISInclude.IdleControl = IdleControl
