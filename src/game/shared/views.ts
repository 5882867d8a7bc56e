/*
 * Gathers the shared view classes into one table and hands it to `enterViews` together with their
 * common path. Other code opens views by name, as `skinKinds.ts` does with "ItemMountPreviewView",
 * so the keys here have to agree with those strings.
 */
import { enterViews } from "../../ui/view/enterViews"
import { ItemBuyView } from "./dialogs/ItemBuyView"
import { ItemGetWayView } from "./dialogs/ItemGetWayView"
import { ItemUseView } from "./dialogs/ItemUseView"
import { FarmPvpResultView } from "./fights/FarmPvpResultView"
import { CommonGuideView } from "./guide/CommonGuideView"
import { CommonRankView } from "./rank/CommonRankView"
import { ReconnectView } from "./reconnect/ReconnectView"
import { ComplainView } from "./report/ComplainView"
import { InformView } from "./report/InformView"
import { GoodsGetView } from "./reward/GoodsGetView"
import { GoodsGetView2 } from "./reward/GoodsGetView2"
import { LampGetView } from "./reward/LampGetView"
import { RewardPreview } from "./reward/RewardPreview"
import { CommonPopTipsView } from "./tips/CommonPopTipsView"
import { CommonScrollTipsView } from "./tips/CommonScrollTipsView"
import { CommonTipView } from "./tips/CommonTipView"
import { DesTipsView } from "./tips/DesTipsView"
import { ItemMountPreviewView } from "./tips/ItemMountPreviewView"
import { ItemMultiTipsView } from "./tips/ItemMultiTipsView"
import { ItemPreviewView } from "./tips/ItemPreviewView"
import { ItemTipsView } from "./tips/ItemTipsView"
import { VideoView } from "./video/VideoView"

/**
 * The keys are shorthand, so renaming an imported class also renames its key, and callers that
 * pass the old name as a string must change with it. The abstract `LevelTrackView` and
 * `TrackResultView` are not entered here.
 */
export default enterViews("ui/module/common", {
  ReconnectView,
  VideoView,
  GoodsGetView,
  GoodsGetView2,
  ItemUseView,
  ItemTipsView,
  ItemGetWayView,
  LampGetView,
  ItemMultiTipsView,
  RewardPreview,
  CommonRankView,
  ItemBuyView,
  InformView,
  ComplainView,
  CommonTipView,
  ItemPreviewView,
  ItemMountPreviewView,
  CommonPopTipsView,
  CommonScrollTipsView,
  CommonGuideView,
  DesTipsView,
  FarmPvpResultView,
})
