/*
 * Enters the guild's views in one call, so that they are declared under a single module path. The
 * imports load the class of each view, and the result of `enterViews` is the module's default
 * export. Full views and the two quiz sub views are passed as separate groups. The code holds no
 * state and needs no order among the entries.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { GuildPinEditView } from "./flag/GuildPinEditView"
import { GuildMapSceneView } from "./grounds/GuildMapSceneView"
import { GuildInfoView } from "./hall/GuildInfoView"
import { GuildMemberListView } from "./hall/GuildMemberListView"
import { GuildMemberView } from "./hall/GuildMemberView"
import { GuildView } from "./hall/GuildView"
import { GuildApplyView } from "./join/GuildApplyView"
import { GuildCreateView } from "./join/GuildCreateView"
import { GuildLimitTipsView } from "./join/GuildLimitTipsView"
import { GuildListView } from "./join/GuildListView"
import { GuildMainApplyView } from "./join/GuildMainApplyView"
import { GuildMainView } from "./join/GuildMainView"
import { GuildDissolveView } from "./manage/GuildDissolveView"
import { GuildNoticeView } from "./manage/GuildNoticeView"
import { GuildRenameView } from "./manage/GuildRenameView"
import { GuildSettingTipsView } from "./manage/GuildSettingTipsView"
import { GuildQuesDiceSubView } from "./quiz/GuildQuesDiceSubView"
import { GuildQuestionSubView } from "./quiz/GuildQuestionSubView"
import { GuildDonateView } from "./services/GuildDonateView"
import { GuildHelpView } from "./services/GuildHelpView"
import { GuildLogView } from "./services/GuildLogView"
import { GuildSchduleView } from "./services/GuildSchduleView"
import { GuildStoreView } from "./services/GuildStoreView"

/**
 * The shorthand properties use the class names as keys, so renaming an import here also renames
 * its key. Views are opened elsewhere by such a name, as in `uiMgr.openView("SingleBoxView")`, so
 * a changed key has to be changed at those calls too.
 */
export default enterViews(
  "ui/module/guild",
  {
    GuildMainView,
    GuildMainApplyView,
    GuildMapSceneView,
    GuildCreateView,
    GuildListView,
    GuildApplyView,
    GuildLimitTipsView,
    GuildView,
    GuildInfoView,
    GuildMemberListView,
    GuildMemberView,
    GuildSettingTipsView,
    GuildRenameView,
    GuildNoticeView,
    GuildDissolveView,
    GuildDonateView,
    GuildHelpView,
    GuildLogView,
    GuildStoreView,
    GuildSchduleView,
    GuildPinEditView,
  },
  { GuildQuestionSubView, GuildQuesDiceSubView },
)
