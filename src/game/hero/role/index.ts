/*
 * Puts the three role classes on `ISInclude`, each under its own name.
 */
import { RoleAttrDataCache } from "./RoleAttrDataCache"
import { RoleControl } from "./RoleControl"
import { RoleDataCache } from "./RoleDataCache"

ISInclude.RoleAttrDataCache = RoleAttrDataCache
ISInclude.RoleControl = RoleControl
ISInclude.RoleDataCache = RoleDataCache
