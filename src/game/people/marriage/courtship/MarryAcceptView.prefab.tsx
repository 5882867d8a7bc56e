/*
 * Lays out the window in which a love letter is answered.
 */
import { RequestWindow } from "./requestWindow"

export default <RequestWindow glyph="love-letter" />
