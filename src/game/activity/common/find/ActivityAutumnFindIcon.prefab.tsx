/*
 * Exports `HiddenThing` without props as the prefab's layout.
 */
import { HiddenThing } from "./parts"

export default <HiddenThing />
