import { enterViews } from "../../../ui/view/enterViews"
import { RoleAttrCompareTipsView } from "./RoleAttrCompareTipsView"
import { RoleAttrCompareView } from "./RoleAttrCompareView"
import { RoleAttrDataCache } from "./RoleAttrDataCache"
import { RoleAttrDetailView } from "./RoleAttrDetailView"
import { RoleControl } from "./RoleControl"
import { RoleDataCache } from "./RoleDataCache"
import { RoleView } from "./RoleView"

enterViews("ui/module/role", { RoleView, RoleAttrDetailView, RoleAttrCompareView, RoleAttrCompareTipsView })

ISInclude.RoleAttrDataCache = RoleAttrDataCache
ISInclude.RoleControl = RoleControl
ISInclude.RoleDataCache = RoleDataCache
