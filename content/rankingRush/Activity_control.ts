/*
 * Builds one control row per race, with its activity type as id.
 */
import { races } from "./races"

const GROUP = 4
const ICON = 4

export default races.map(({ type, name }) => ({ id: type, type, name, activity_group: GROUP, main_icon: ICON }))
