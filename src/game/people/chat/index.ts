/*
 * Registers the chat's control and data cache on `ISInclude`.
 */
import { ChatControl } from "./ChatControl"
import { ChatDataCache } from "./ChatDataCache"

ISInclude.ChatControl = ChatControl
ISInclude.ChatDataCache = ChatDataCache
