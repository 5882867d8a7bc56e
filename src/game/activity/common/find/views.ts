/*
 * Registers `FindIcon` under two names; its pictures depend on the target's type, not on the name.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { FindIcon } from "./FindIcon"

export default enterViews("ui/module/find", { ActivityFindIcon: FindIcon, ActivityAutumnFindIcon: FindIcon })
