/*
 * Enters the three invite code views under the module path `ui/module/codeinvite`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { CodeCreateView } from "./CodeCreateView"
import { CodeInputView } from "./CodeInputView"
import { CodeInviteView } from "./CodeInviteView"

export default enterViews("ui/module/codeinvite", { CodeInviteView, CodeInputView, CodeCreateView })
