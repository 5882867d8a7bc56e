/*
 * Hands the chat's views to `enterViews` in two groups: the first holds `ChatView` and its
 * dialogs, the second the parts shown within a view, such as `ChatFriendSubView`. The shorthand
 * keys equal the class names, and `openView` is called with such names, so renaming a class
 * changes its key.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ChatView } from "./ChatView"
import { ChatContentView } from "./content/ChatContentView"
import { checkPicView } from "./content/checkPicView"
import { RedBagListView } from "./envelopes/RedBagListView"
import { RedBagSendView } from "./envelopes/RedBagSendView"
import { RedBagShowView } from "./envelopes/RedBagShowView"
import { ChatFaceSubView } from "./input/ChatFaceSubView"
import { ChatInputSubView } from "./input/ChatInputSubView"
import { ChatFriendSubView } from "./talks/ChatFriendSubView"
import { ChatPrivateChatView } from "./talks/ChatPrivateChatView"
import { ChatSettingView } from "./talks/ChatSettingView"
import { ChatTipsView } from "./talks/ChatTipsView"

export default enterViews(
  "ui/module/Chat",
  { ChatView, ChatSettingView, ChatTipsView, checkPicView, RedBagListView, RedBagSendView, RedBagShowView },
  { ChatContentView, ChatPrivateChatView, ChatFriendSubView, ChatInputSubView, ChatFaceSubView },
)
