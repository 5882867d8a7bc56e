/*
 * Gives each gem slot the main attribute group of the same number.
 */
import { GEM_SLOTS } from "../../src/config/contract/gems"

export default GEM_SLOTS.map(id => ({ id, main_attr_group: id }))
