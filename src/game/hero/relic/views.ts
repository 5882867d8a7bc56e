/*
 * Hands the four relic view classes and the path `ui/module/relic` to `enterViews` and exports its
 * result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RelicBookView } from "./RelicBookView"
import { RelicEditView } from "./RelicEditView"
import { RelicGetView } from "./RelicGetView"
import { RelicMainView } from "./RelicMainView"

export default enterViews("ui/module/relic", { RelicMainView, RelicGetView, RelicEditView, RelicBookView })
