/*
 * Lays out the shared window of upgrade results with pet slots.
 */
import { PetSlot } from "../../shared/blocks"
import { UpgradeResultWindow } from "../../shared/loadouts/UpgradeResultWindow"

export default <UpgradeResultWindow slot={PetSlot} />
