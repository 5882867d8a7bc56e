/*
 * Puts the war's two controls and two data caches into `ISInclude`, under the names that the views
 * pass to `ISN`.
 */
import { CrossWarControl } from "./CrossWarControl"
import { CrossWarDataCache } from "./CrossWarDataCache"
import { CrossWarSceneControl } from "./CrossWarSceneControl"
import { CrossWarSceneDataCache } from "./CrossWarSceneDataCache"

ISInclude.CrossWarControl = CrossWarControl
ISInclude.CrossWarSceneControl = CrossWarSceneControl
ISInclude.CrossWarDataCache = CrossWarDataCache
ISInclude.CrossWarSceneDataCache = CrossWarSceneDataCache
