/*
 * Lays out the chooser for the wing skill, which is the shared `LookChooser` with its own title.
 */
import { LookChooser } from "./blocks"

export default <LookChooser title="Wing skill" />
