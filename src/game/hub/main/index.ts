import { enterViews } from "../../../ui/view/enterViews"
import { MainTaskLine } from "./MainTaskLine"
import { MainView } from "./MainView"
import { MainView_BoxInfo } from "./MainView_BoxInfo"
import { MainView_EquipInfo } from "./MainView_EquipInfo"
import { MainView_PlayerTop } from "./MainView_PlayerTop"
import { MainViewModel } from "./MainViewModel"
import { MenuView } from "./MenuView"

enterViews("ui/module/main", { MainView, MenuView })
// They stand on nodes of the main screen's prefab.
Object.assign(ModuleInclude, { MainView_PlayerTop, MainView_EquipInfo, MainTaskLine, MainView_BoxInfo })

ISInclude.MainViewModel = MainViewModel
