/*
 * Registers the four rank views under their class names, with `ui/module/rank` as the path they
 * share.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RankActView } from "./RankActView"
import { RankJoinServerView } from "./RankJoinServerView"
import { RankTipView } from "./RankTipView"
import { RankView } from "./RankView"

export default enterViews("ui/module/rank", { RankView, RankActView, RankTipView, RankJoinServerView })
