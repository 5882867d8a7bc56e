/*
 * Lays out the fight reports, with a text for none.
 */
import { FightReport } from "../../../shared/fights/fightReport"
import { LogPage } from "../../../shared/logs/logBlocks"

export default <LogPage row={<FightReport />} none="No fights yet" glyph="crossed-swords" />
