/*
 * Sizes the shared menu for up to seven levels.
 */
import { Menu } from "../menu"

export default <Menu rows={7} width={220} />
