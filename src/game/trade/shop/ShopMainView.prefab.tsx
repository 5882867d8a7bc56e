/*
 * Lays out the shop as a `TabPage` with pictured tabs.
 */
import { TabPage } from "../../../ui/kit"

export default <TabPage tab={128} pictured />
