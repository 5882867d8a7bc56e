/*
 * Gathers the wing views and hands them to `enterViews` together with their common path.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { WingBookView } from "./WingBookView"
import { WingDungeonAttrView } from "./WingDungeonAttrView"
import { WingDungeonBossView } from "./WingDungeonBossView"
import { WingDungeonFastView } from "./WingDungeonFastView"
import { WingDungeonTipsView } from "./WingDungeonTipsView"
import { WingDungeonView } from "./WingDungeonView"
import { WingGetView } from "./WingGetView"
import { WingSkinView } from "./WingSkinView"
import { WingTalentUpgradeView } from "./WingTalentUpgradeView"
import { WingTalentView } from "./WingTalentView"
import { WingUpgradeInfoView } from "./WingUpgradeInfoView"
import { WingUpgradeView } from "./WingUpgradeView"
import { WingView } from "./WingView"

/**
 * The shorthand makes each class name a key. Callers of `uiMgr.openView` use the same names as
 * strings, such as "WingBookView", so renaming a class here also means changing those strings.
 */
export default enterViews("ui/module/wing", {
  WingView,
  WingUpgradeView,
  WingTalentView,
  WingTalentUpgradeView,
  WingSkinView,
  WingUpgradeInfoView,
  WingBookView,
  WingGetView,
  WingDungeonView,
  WingDungeonAttrView,
  WingDungeonBossView,
  WingDungeonFastView,
  WingDungeonTipsView,
})
