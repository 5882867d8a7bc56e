import { enterViews } from "../../../ui/view/enterViews"
import { RelicBookView } from "./RelicBookView"
import { RelicControl } from "./RelicControl"
import { RelicDataCache } from "./RelicDataCache"
import { RelicEditView } from "./RelicEditView"
import { RelicGetView } from "./RelicGetView"
import { RelicMainView } from "./RelicMainView"
import { RelicModel } from "./RelicModel"

enterViews("ui/module/relic", { RelicMainView, RelicGetView, RelicEditView, RelicBookView })

ISInclude.RelicControl = RelicControl
ISInclude.RelicDataCache = RelicDataCache
ISInclude.RelicModel = RelicModel
