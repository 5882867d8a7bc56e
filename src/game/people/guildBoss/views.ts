import { enterViews } from "../../../ui/view/enterViews"
import { SingleBoxView } from "./den/SingleBoxView"
import { SingleEnterView } from "./den/SingleEnterView"
import { SingleRankView } from "./den/SingleRankView"
import { SingleRewardView } from "./den/SingleRewardView"

export default enterViews("ui/module/guildwar", { SingleEnterView, SingleRewardView, SingleBoxView, SingleRankView })
