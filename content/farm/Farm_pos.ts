/** The fields, the nearest first, with the farm level that unlocks each. */
const levels = [1, 1, 1, 1, 3, 6]

export default levels.map((level, i) => ({
  id: i + 1,
  condition: ["farm_level", level],
  desc: {
    en: level > 1 ? `Cleared at farm level ${level}` : "Open",
    de: level > 1 ? `Ab Hofstufe ${level}` : "Offen",
  },
}))
