/*
 * Gives each collectable skill the values of its battle skill. The spread comes first, so that the
 * skill's own id, name, icon and quality replace the copied ones.
 */
import { panelSkills } from "./panel"

export default panelSkills.map(({ fighting, id, name, icon, quality }) => ({ ...fighting, id, name, icon, quality }))
