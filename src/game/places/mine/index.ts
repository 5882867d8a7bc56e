import { enterViews } from "../../../ui/view/enterViews"
import { MineView } from "./MineView"
import { MysteryControl } from "./MysteryControl"

enterViews("ui/module/mine", { MineView })

ISInclude.MysteryControl = MysteryControl
