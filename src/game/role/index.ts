/*
 * Registers the role module: its view under a resource path, and its caches and control as classes
 * in ISInclude.
 */
import { enterViews } from "../../ui/view/enterViews"
import { RoleAttrDataCache } from "./RoleAttrDataCache"
import { RoleAttrDetailView } from "./RoleAttrDetailView"
import { RoleControl } from "./RoleControl"
import { RoleDataCache } from "./RoleDataCache"

enterViews("ui/module/role", { RoleAttrDetailView })

ISInclude.RoleAttrDataCache = RoleAttrDataCache
ISInclude.RoleControl = RoleControl
ISInclude.RoleDataCache = RoleDataCache
