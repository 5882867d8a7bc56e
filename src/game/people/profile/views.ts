/*
 * Hands the seven profile views to `enterViews` under one path. Their keys match the names used to
 * open them: the settings page passes "PlayerLanguageView" to `openView`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FlagSelectView } from "./edits/FlagSelectView"
import { PlayerGenderView } from "./edits/PlayerGenderView"
import { PlayerMbtiView } from "./edits/PlayerMbtiView"
import { PlayerRenameView } from "./edits/PlayerRenameView"
import { PlayerInfoView } from "./info/PlayerInfoView"
import { PlayerLanguageView } from "./move/PlayerLanguageView"
import { PlayerServerView } from "./move/PlayerServerView"

export default enterViews("ui/module/player", {
  PlayerInfoView,
  PlayerRenameView,
  PlayerGenderView,
  PlayerMbtiView,
  FlagSelectView,
  PlayerLanguageView,
  PlayerServerView,
})
