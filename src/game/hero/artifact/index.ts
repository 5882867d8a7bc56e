/*
 * Registers the two artifact classes in `ISInclude` under their names.
 */
import { ArtifactControl } from "./ArtifactControl"
import { ArtifactDataCache } from "./ArtifactDataCache"

ISInclude.ArtifactControl = ArtifactControl
ISInclude.ArtifactDataCache = ArtifactDataCache
