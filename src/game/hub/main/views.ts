import { enterViews } from "../../../ui/view/enterViews"
import { ActivityOpenListView } from "./ActivityOpenListView"
import { MainSheetView } from "./MainSheetView"
import { MainTaskLine } from "./MainTaskLine"
import { MainView } from "./MainView"
import { MainView_BoxInfo } from "./MainView_BoxInfo"
import { MainView_EquipInfo } from "./MainView_EquipInfo"
import { MainView_PlayerTop } from "./MainView_PlayerTop"
import { MenuView } from "./MenuView"

// The last four are built on nodes of MainView's prefab.
export default enterViews(
  "ui/module/main",
  { MainView, MainSheetView, MenuView, ActivityOpenListView },
  { MainView_PlayerTop, MainView_EquipInfo, MainTaskLine, MainView_BoxInfo },
)
