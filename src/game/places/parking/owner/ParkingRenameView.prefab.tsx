/*
 * Lays out the shared name window with the car park's texts.
 */
import { NameWindow } from "../../../shared/blocks"

export default <NameWindow title="Your yard" about="What will the sign over the door say?" />
