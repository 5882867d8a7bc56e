/** The game's script begins here: the shared services first, then every feature enters its names. */
import { setUp } from "./core/setUp"
import "./core/standIns"
import "./art"
import "./core/Launch"
import "./core/config/ConfigMgr"
import "./net/login/LoginControl"
import { NetManager } from "./net/NetManager"
import "./net/sdk/SdkControl"
import { ResourceMgr } from "./ui/res/ResourceMgr"
import { TweenGroup } from "./ui/tween/TweenGroup"
import { UIMgr } from "./ui/view/UIMgr"

ISInclude.UIMgr = UIMgr
setUp({ NetManager, ResourceMgr })
_G("normalTween", new TweenGroup("normal"))
