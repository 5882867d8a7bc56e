/*
 * Lays out a text dialog with a long field of at most 100.
 */
import { TextWindow } from "../../guild/public/textWindow"

export default <TextWindow title="Before the battle" max={100} action="Pin it up" long />
