/*
 * Lays out the mount chooser as the common look chooser with its own title.
 */
import { LookChooser } from "./blocks"

export default <LookChooser title="Mount skill" />
