/*
 * Lays out the rename window with the shared name form.
 */
import { NameWindow } from "../../shared/blocks"

export default <NameWindow title="A new name" />
