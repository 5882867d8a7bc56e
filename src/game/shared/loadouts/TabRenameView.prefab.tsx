/*
 * Declares the window for entering a new name, and its prefab path.
 */
import { NameWindow } from "../blocks"

export const path = "ui/module/skill/TabRenameView"

export default <NameWindow title="A new name" />
