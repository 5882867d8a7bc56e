import { enterViews } from "../../../ui/view/enterViews"
import { CrossWarEnterMapView } from "./home/CrossWarEnterMapView"
import { CrossWarMapOverView } from "./home/CrossWarMapOverView"
import { CrossWarOverView } from "./home/CrossWarOverView"
import { CrossWarPreview } from "./home/CrossWarPreview"
import { CrossWarView } from "./home/CrossWarView"
import { CrossWarDeadView } from "./hud/CrossWarDeadView"
import { CrosswarMapSceneView } from "./hud/CrosswarMapSceneView"

export default enterViews("ui/module/crosswar", {
  CrosswarMapSceneView,
  CrossWarView,
  CrossWarOverView,
  CrossWarMapOverView,
  CrossWarEnterMapView,
  CrossWarDeadView,
  CrossWarPreview,
})
