import { enterViews } from "../../../ui/view/enterViews"
import { chapterBoard } from "../common/chapters/chapterBoard"
import { gameResult } from "../common/chapters/gameResult"
import { ActivityHalloweenGamePlayView } from "./ActivityHalloweenGamePlayView"
import { beadGame, leaveBeads } from "./games"

export default enterViews("ui/module/halloween", {
  ActivityHalloweenGameMainView: chapterBoard(beadGame),
  ActivityHalloweenGamePlayView,
  ActivityHalloweenGameResultView: gameResult(leaveBeads),
})
