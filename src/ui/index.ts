/** The UI framework: views, lists, models, sounds and localised texts. */
import "../core/globals"
import { AudioMgr } from "./audio/AudioMgr"
import "./list/CellRow"
import "./pool/poolInit"
import "./red/RedPointMgr"
import { LabelUpdate } from "./text/LabelUpdate"
import "./text/UIEditBox"
import "./text/UILabel"
import "./text/UIRichText"
import { TweenGroup } from "./tween/TweenGroup"
import { UIMgr } from "./view/UIMgr"

// Has no audio sources yet: until `init` finds them in the scene, requests for music or sounds
// play nothing and log an error.
_G("audioMgr", new AudioMgr())
_G("labelUpdate", new LabelUpdate())
_G("normalTween", new TweenGroup("normal"))
ISInclude.UIMgr = UIMgr
