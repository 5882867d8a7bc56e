import { enterViews } from "../../../ui/view/enterViews"
import { ShareView } from "./ShareView"

export default enterViews("ui/module/share", { ShareView })
