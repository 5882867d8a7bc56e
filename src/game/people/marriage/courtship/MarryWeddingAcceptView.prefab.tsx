/*
 * Lays out the window in which a wedding invitation is answered.
 */
import { RequestWindow } from "./requestWindow"

export default <RequestWindow glyph="stairs-cake" />
