/*
 * Registers the guild's control and data cache on `ISInclude` when imported.
 */
import { GuildControl } from "./GuildControl"
import { GuildDataCache } from "./GuildDataCache"

ISInclude.GuildControl = GuildControl
ISInclude.GuildDataCache = GuildDataCache
