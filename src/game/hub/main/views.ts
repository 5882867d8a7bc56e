import { enterViews } from "../../../ui/view/enterViews"
import { ActivityOpenListView } from "./ActivityOpenListView"
import { MainSheetView } from "./MainSheetView"
import { MainTaskLine } from "./MainTaskLine"
import { MainView } from "./MainView"
import { MainView_BoxInfo } from "./MainView_BoxInfo"
import { MainView_EquipInfo } from "./MainView_EquipInfo"
import { MainView_PlayerTop } from "./MainView_PlayerTop"
import { MenuView } from "./MenuView"

// They stand on nodes of the main screen's prefab.
export default enterViews(
  "ui/module/main",
  { MainView, MainSheetView, MenuView, ActivityOpenListView },
  { MainView_PlayerTop, MainView_EquipInfo, MainTaskLine, MainView_BoxInfo },
)
