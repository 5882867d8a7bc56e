/*
 * Lays out the invitation to a team with the common `Call` block.
 */
import { Call } from "./papers"

export default <Call card="makeTeamShare" glyph="three-friends" look="go" title="Join my team!" text="Level 4" press />
