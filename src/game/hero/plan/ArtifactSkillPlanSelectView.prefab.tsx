/*
 * Lays out the artifact chooser as the common look chooser with its own title.
 */
import { LookChooser } from "./blocks"

export default <LookChooser title="Artifact skill" />
