/*
 * Lays out the fight records with the shared `FightRecords` component.
 */
import { FightRecords } from "../../../shared/fights/fightRecord"

export default <FightRecords title="Your fights" />
