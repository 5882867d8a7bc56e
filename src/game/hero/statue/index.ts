import { enterViews } from "../../../ui/view/enterViews"
import { StatueControl } from "./StatueControl"
import { StatueDataCache } from "./StatueDataCache"
import { StatueDetailView } from "./StatueDetailView"
import { StatueRenameView } from "./StatueRenameView"
import { StatueView } from "./StatueView"

enterViews("ui/module/statue", { StatueView, StatueDetailView, StatueRenameView })

ISInclude.StatueCotrol = StatueControl
ISInclude.StatueControl = StatueControl
ISInclude.StatueDataCache = StatueDataCache
