import { panelSkills } from "./panel"

/** One page of a skill: the first teaches it, more raise it. */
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
