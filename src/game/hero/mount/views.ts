/*
 * Registers the mount views together with the path `ui/module/horse`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { EnableResultView } from "./EnableResultView"
import { HorseEnableView } from "./HorseEnableView"
import { HorseGetView } from "./HorseGetView"
import { HorseSkinView } from "./HorseSkinView"
import { HorseUpgradeInfoView } from "./HorseUpgradeInfoView"
import { HorseUpgradeView } from "./HorseUpgradeView"
import { HorseView } from "./HorseView"
import { UpgradeResultView } from "./UpgradeResultView"

/**
 * Class names serve as keys here, and other code opens views by these strings: `HorseControl` does
 * so with `HorseGetView`, `UpgradeResultView` and `EnableResultView`.
 */
export default enterViews("ui/module/horse", {
  HorseView,
  HorseGetView,
  HorseUpgradeView,
  HorseSkinView,
  UpgradeResultView,
  HorseEnableView,
  EnableResultView,
  HorseUpgradeInfoView,
})
