/*
 * Enters `GroupBuys` in `ISInclude` under the name that `ISN` callers use.
 */
import { GroupBuys } from "./GroupBuys"

ISInclude.GroupBuys = GroupBuys
