import { enterViews } from "../../../ui/view/enterViews"
import { LoginModel } from "./LoginModel"
import { LoginView } from "./LoginView"
import { ProtocolDescView } from "./ProtocolDescView"
import { ProtocolView } from "./ProtocolView"
import { ServerListView } from "./ServerListView"

enterViews("ui/module/login", { LoginView, ServerListView, ProtocolView, ProtocolDescView })
ISInclude.LoginModel = LoginModel
