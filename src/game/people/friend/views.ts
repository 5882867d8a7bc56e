/*
 * Hands the views of the friend module to `enterViews`, with `RoleOtherAttrView` in a group of its
 * own. The shorthand properties make each class name its key, so renaming a class also changes the
 * key that is passed on.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FriendAttrCompareView } from "./card/FriendAttrCompareView"
import { RoleNoticeView } from "./card/RoleNoticeView"
import { RoleOtherAttrView } from "./card/RoleOtherAttrView"
import { FriendBlackView } from "./list/FriendBlackView"
import { FriendListView } from "./list/FriendListView"
import { FriendRecommendView } from "./list/FriendRecommendView"
import { FriendRequestView } from "./list/FriendRequestView"
import { FriendView } from "./list/FriendView"
import { FriendWXFriendView } from "./list/FriendWXFriendView"

export default enterViews(
  "ui/module/friend",
  {
    FriendView,
    FriendListView,
    FriendRecommendView,
    FriendRequestView,
    FriendBlackView,
    FriendWXFriendView,
    RoleNoticeView,
    FriendAttrCompareView,
  },
  { RoleOtherAttrView },
)
