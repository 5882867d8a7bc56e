/*
 * Importing this module puts the shared controls, models and views on the global `ISInclude`, each
 * under its own name. The imported values themselves are stored; nothing is constructed here.
 */
import { CommonControl } from "./CommonControl"
import { CommonModel } from "./CommonModel"
import { FightControl } from "./fights/FightControl"
import { GuideModel } from "./guide/GuideModel"
import { GuideView } from "./guide/GuideView"
import { LowModeView } from "./lowMode/LowModeView"
import { MessageView } from "./message/MessageView"
import { GameSetting } from "./settings/GameSetting"

ISInclude.CommonControl = CommonControl
ISInclude.CommonModel = CommonModel
ISInclude.FightControl = FightControl
ISInclude.GameSetting = GameSetting
ISInclude.GuideModel = GuideModel
ISInclude.GuideView = GuideView
ISInclude.MessageView = MessageView
ISInclude.LowModeView = LowModeView
