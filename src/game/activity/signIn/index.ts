/*
 * Registers the data cache of the login rewards as a singleton.
 */
import { SignInDataCache } from "./SignInDataCache"

ISInclude.SignInDataCache = SignInDataCache
