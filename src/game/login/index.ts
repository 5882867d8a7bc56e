/*
 * Enters the three login windows with their prefab folder, and registers LoginModel for lookup by
 * name.
 */
import { enterViews } from "../../ui/view/enterViews"
import { LoginModel } from "./LoginModel"
import { LoginView } from "./LoginView"
import { ProtocolDescView } from "./ProtocolDescView"
import { ProtocolView } from "./ProtocolView"

enterViews("ui/module/login", { LoginView, ProtocolView, ProtocolDescView })
ISInclude.LoginModel = LoginModel
