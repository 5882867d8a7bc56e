/*
 * Registers the invite code's control and data cache on `ISInclude`.
 */
import { CodeInviteControl } from "./CodeInviteControl"
import { CodeInviteDataCache } from "./CodeInviteDataCache"

ISInclude.CodeInviteControl = CodeInviteControl
ISInclude.CodeInviteDataCache = CodeInviteDataCache
