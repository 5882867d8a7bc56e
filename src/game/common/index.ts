import { enterViews } from "../../ui/view/enterViews"
import { LowModeView } from "./lowMode/LowModeView"
import { MessageView } from "./message/MessageView"
import { ReconnectView } from "./reconnect/ReconnectView"
import { GameSetting } from "./settings/GameSetting"

enterViews("ui/module/common", { ReconnectView })

ISInclude.GameSetting = GameSetting
ISInclude.MessageView = MessageView
ISInclude.LowModeView = LowModeView
