/*
 * Uses the shared text window with a price.
 */
import { TextWindow } from "../public/textWindow"

export default <TextWindow title="The guild's name" max={14} action="Change" priced />
