/*
 * Enters the four team views under `ui/module/team`; the keys are the names that `uiMgr.openView`
 * takes.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FriendInviteView } from "./FriendInviteView"
import { MakeTeamView } from "./MakeTeamView"
import { PetSelectView } from "./PetSelectView"
import { RewardGetView } from "./RewardGetView"

export default enterViews("ui/module/team", { MakeTeamView, FriendInviteView, PetSelectView, RewardGetView })
