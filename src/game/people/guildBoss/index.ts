/*
 * Registers the hunt's control and data cache as singletons.
 */
import { GuildWarControl } from "./GuildWarControl"
import { GuildWarDataCache } from "./GuildWarDataCache"

ISInclude.GuildWarControl = GuildWarControl
ISInclude.GuildWarDataCache = GuildWarDataCache
