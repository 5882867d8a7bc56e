import { enterViews } from "../../../ui/view/enterViews"
import { bundleChoice } from "../../trade/payment/public/bundleChoice"
import { eventPacks } from "../common/eventPacks"
import { eventPoster } from "../common/eventPoster"
import { eventTasks } from "../common/eventTasks"
import { ActivityValentineInviteView } from "./ActivityValentineInviteView"
import { ActivityValentineOptionalGiftView } from "./ActivityValentineOptionalGiftView"
import { ActivityValentinePassReceiveView } from "./ActivityValentinePassReceiveView"
import { ActivityValentinePassSendView } from "./ActivityValentinePassSendView"
import { ActivityValentinePassView } from "./ActivityValentinePassView"
import { ActivityValentineRankView } from "./ActivityValentineRankView"
import { ActivityValentineSelectView } from "./ActivityValentineSelectView"
import { ActivityValentineSendSuccessView } from "./ActivityValentineSendSuccessView"
import { ActivityValentineSendTipsView } from "./ActivityValentineSendTipsView"
import { ActivityValentineSendView } from "./ActivityValentineSendView"
import { ActivityValentineView } from "./ActivityValentineView"
import { poster } from "./rows"

export default enterViews("ui/module/valentine", {
  ActivityValentineView,
  ActivityValentinePopView: eventPoster(poster),
  ActivityValentineTaskView: eventTasks(),
  ActivityValentineOptionalGiftView,
  ActivityValentineOptionalDetailView: bundleChoice(),
  ActivityValentinePayView: eventPacks(),
  ActivityValentineRankView,
  ActivityValentineInviteView,
  ActivityValentineSelectView,
  ActivityValentineSendView,
  ActivityValentineSendTipsView,
  ActivityValentineSendSuccessView,
  ActivityValentinePassView,
  ActivityValentinePassSendView,
  ActivityValentinePassReceiveView,
})
