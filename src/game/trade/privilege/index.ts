/*
 * Puts both classes on `ISInclude` under the names that `ISN` calls use.
 */
import { PrivilegeControl } from "./PrivilegeControl"
import { PrivilegeDataCache } from "./PrivilegeDataCache"

ISInclude.PrivilegeControl = PrivilegeControl
ISInclude.PrivilegeDataCache = PrivilegeDataCache
