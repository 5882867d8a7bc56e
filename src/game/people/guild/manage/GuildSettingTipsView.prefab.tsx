/*
 * Sizes the shared menu for its longest form, four choices.
 */
import { Menu } from "../menu"

export default <Menu rows={4} />
