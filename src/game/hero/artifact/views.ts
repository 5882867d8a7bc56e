/*
 * Gathers the view classes of the artifact and its gems and hands them to `enterViews` together
 * with the path `ui/module/artifact`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ArtifactGetView } from "./ArtifactGetView"
import { ArtifactSkinView } from "./ArtifactSkinView"
import { ArtifactUpgradeInfoView } from "./ArtifactUpgradeInfoView"
import { ArtifactUpgradeResultView } from "./ArtifactUpgradeResultView"
import { ArtifactUpgradeView } from "./ArtifactUpgradeView"
import { ArtifactView } from "./ArtifactView"
import { ArtifactGemResultView } from "./gems/ArtifactGemResultView"
import { ArtifactGemUpgradeView } from "./gems/ArtifactGemUpgradeView"
import { ArtifactGemView } from "./gems/ArtifactGemView"
import { ArtifactInfoTipsView } from "./gems/ArtifactInfoTipsView"
import { ArtifactRefinedView } from "./gems/ArtifactRefinedView"

/**
 * The shorthand keys equal the class names. Views are opened by such names, as in
 * `uiMgr.openView("ArtifactGemView", slot)`, so renaming a class here also changes its key and the
 * calls must follow.
 */
export default enterViews("ui/module/artifact", {
  ArtifactUpgradeView,
  ArtifactSkinView,
  ArtifactGetView,
  ArtifactUpgradeResultView,
  ArtifactView,
  ArtifactUpgradeInfoView,
  ArtifactRefinedView,
  ArtifactGemView,
  ArtifactInfoTipsView,
  ArtifactGemResultView,
  ArtifactGemUpgradeView,
})
