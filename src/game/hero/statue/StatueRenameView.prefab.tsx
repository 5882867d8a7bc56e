/*
 * Lays out the rename window with a question about the tab.
 */
import { NameWindow } from "../../shared/blocks"

export default <NameWindow title="A new name" about="What does this side of the statue stand for?" />
