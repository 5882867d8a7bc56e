import fighting from "../battle/Skill.json"
import { both } from "../both"
import { found } from "./artifacts"

export default [
  { id: 7700, name: { en: "Old Glow", de: "Alter Glanz" }, icon: "glowing-artifact", quality: 5, type: 2 },
  ...found.flatMap(({ skill, like, art, icon, quality }) => {
    const row = { ...fighting.find(({ id }) => id === like)!, name: both(art), icon, quality }
    // The first row is used by hand while the artifact is tried out. The second one is automatic.
    return [
      { ...row, id: skill },
      { ...row, id: skill + 10, type: 3, action: "passive_artiact", releaseTime: 2, releaseInterval: 9 },
    ]
  }),
]
