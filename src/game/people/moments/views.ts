/*
 * Hands the view classes of the moments window to `enterViews` along with the path of their
 * prefabs, in two groups: views that open by themselves and sub-views.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { CircleOfFriendsAttentionSubView } from "./CircleOfFriendsAttentionSubView"
import { CircleOfFriendsCommentView } from "./CircleOfFriendsCommentView"
import { CircleOfFriendsEditView } from "./CircleOfFriendsEditView"
import { CircleOfFriendsMainSubView } from "./CircleOfFriendsMainSubView"
import { CircleOfFriendsMessageMainSubView } from "./CircleOfFriendsMessageMainSubView"
import { CircleOfFriendsOperateView } from "./CircleOfFriendsOperateView"
import { CircleOfFriendsOtherSubView } from "./CircleOfFriendsOtherSubView"
import { CircleOfFriendsPicCheckView } from "./CircleOfFriendsPicCheckView"
import { CircleOfFriendsPosView } from "./CircleOfFriendsPosView"
import { CircleOfFriendsTagView } from "./CircleOfFriendsTagView"
import { CircleOfFriendsView } from "./CircleOfFriendsView"

/**
 * The shorthand keys make each class name the name of its view. Calls such as
 * `uiMgr.openView("CircleOfFriendsCommentView", ...)` use the same strings, so a class can't be
 * renamed here alone.
 */
export default enterViews(
  "ui/module/CircleOfFriends",
  {
    CircleOfFriendsView,
    CircleOfFriendsCommentView,
    CircleOfFriendsEditView,
    CircleOfFriendsOperateView,
    CircleOfFriendsPicCheckView,
    CircleOfFriendsPosView,
    CircleOfFriendsTagView,
  },
  {
    CircleOfFriendsMainSubView,
    CircleOfFriendsOtherSubView,
    CircleOfFriendsMessageMainSubView,
    CircleOfFriendsAttentionSubView,
  },
)
