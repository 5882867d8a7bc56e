import { enterViews } from "../../../ui/view/enterViews"
import { RankJoinServerView } from "./RankJoinServerView"
import { RankView } from "./RankView"

export default enterViews("ui/module/rank", { RankView, RankJoinServerView })
