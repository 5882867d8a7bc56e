/*
 * Lays out the weekly ranks as a war board with two tabs.
 */
import { WarBoard } from "./WarBoard"

export default <WarBoard tabs={{ guild: "Guilds", role: "Heroes" }} />
