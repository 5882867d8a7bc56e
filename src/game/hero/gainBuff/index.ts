/*
 * Registers the bonus control and data cache classes on ISInclude.
 */
import { GainBuffDataCache } from "./GainBuffDataCache"
import { GainbuffControl } from "./GainbuffControl"

ISInclude.GainBuffControl = GainbuffControl
ISInclude.GainBuffDataCache = GainBuffDataCache
