import { enterViews } from "../../../ui/view/enterViews"
import { ScienceControl } from "./ScienceControl"
import { ScienceDataCache } from "./ScienceDataCache"
import { ScienceModel } from "./ScienceModel"
import { ScienceView } from "./ScienceView"

enterViews("ui/module/science", { ScienceView })

ISInclude.ScienceControl = ScienceControl
ISInclude.ScienceDataCache = ScienceDataCache
ISInclude.ScienceModel = ScienceModel
