/*
 * Lays out the titled panel that frames the farm log.
 */
import { LogPanel } from "../../../shared/logs/logBlocks"

export default <LogPanel title="What happened here" />
