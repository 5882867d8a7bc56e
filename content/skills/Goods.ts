import { panelSkills } from "./panel"

/** The material of skills. The first piece unlocks the skill, more pieces upgrade it. */
export default panelSkills.map(({ id, goods, name, icon, quality }) => ({
  id: goods,
  name,
  icon,
  quality,
  type: 3,
  effect: [id],
  icon_group: "icon_skill",
  desc: {
    en: `A page on “${name.en}”. Collect more of them to master the skill.`,
    de: `Eine Seite über „${name.de}“. Sammle mehr davon, um die Fertigkeit zu meistern.`,
  },
}))
