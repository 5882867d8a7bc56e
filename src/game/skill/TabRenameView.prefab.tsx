/*
 * Lays out the renaming window as a plain `NameWindow` with its title.
 */
import { NameWindow } from "../growth/blocks"

export default <NameWindow title="A new name" />
