/** The game's script begins here: the shared services first, then every feature enters its names. */
import { setUp } from "./core/setUp"
import "./core/start/Launch"
import "./core/config/ConfigMgr"
import "./engine/skeleton/SpineSkeleton"
import "./game/start/login"
import "./net/login/LoginControl"
import { NetManager } from "./net/NetManager"
import "./net/sdk/SdkControl"
import "./ui"
import { ResourceMgr } from "./ui/res/ResourceMgr"

setUp({ NetManager, ResourceMgr })
