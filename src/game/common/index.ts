/*
 * Makes the shared views, controls and models known by name. It exports nothing and works by being
 * imported: the views are entered together under one module path, the others are put on the global
 * `ISInclude` one by one.
 */
import { enterViews } from "../../ui/view/enterViews"
import { CommonControl } from "./CommonControl"
import { CommonModel } from "./CommonModel"
import { CommonGuideView } from "./guide/CommonGuideView"
import { GuideModel } from "./guide/GuideModel"
import { GuideView } from "./guide/GuideView"
import { LowModeView } from "./lowMode/LowModeView"
import { MessageView } from "./message/MessageView"
import { ReconnectView } from "./reconnect/ReconnectView"
import { GoodsGetView } from "./reward/GoodsGetView"
import { GameSetting } from "./settings/GameSetting"
import { CommonPopTipsView } from "./tips/CommonPopTipsView"
import { CommonScrollTipsView } from "./tips/CommonScrollTipsView"
import { CommonTipView } from "./tips/CommonTipView"
import { DesTipsView } from "./tips/DesTipsView"
import { ItemTipsView } from "./tips/ItemTipsView"

// The shorthand keys make each import's name the name of the entry, so renaming a class here also
// changes what it is entered as.
enterViews("ui/module/common", {
  ReconnectView,
  GoodsGetView,
  ItemTipsView,
  CommonTipView,
  CommonPopTipsView,
  CommonScrollTipsView,
  DesTipsView,
  CommonGuideView,
})

ISInclude.CommonControl = CommonControl
ISInclude.CommonModel = CommonModel
ISInclude.GameSetting = GameSetting
ISInclude.GuideModel = GuideModel
ISInclude.GuideView = GuideView
ISInclude.MessageView = MessageView
ISInclude.LowModeView = LowModeView
