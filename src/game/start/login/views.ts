/*
 * Hands the login views to enterViews with their module path, keyed by the names that `openView`
 * takes.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { LoginView } from "./LoginView"
import { ProtocolDescView } from "./ProtocolDescView"
import { ProtocolView } from "./ProtocolView"
import { ServerListView } from "./ServerListView"

export default enterViews("ui/module/login", { LoginView, ServerListView, ProtocolView, ProtocolDescView })
