import { ActivityType } from "../../src/config/contract/activities"
import { both } from "../both"

/** The activities of seven days. Each has its own tasks, and all share the icon of the first. */
const days = (first: ActivityType, en: string, de: string) =>
  Array.from({ length: 7 }, (_, i) => ({
    id: first + i,
    type: first + i,
    name: both([`${en}: day ${i + 1}`, `${de}: Tag ${i + 1}`]),
    activity_group: first,
    main_icon: i ? 0 : first,
    countdown: 1,
  }))

export default [
  ...days(ActivityType.Seven, "First week", "Erste Woche"),
  ...days(ActivityType.Seven2, "Seven-day trial", "Sieben-Tage-Prüfung"),
  {
    id: 72,
    type: ActivityType.SevenBoss,
    name: both(["Beasts of the trial", "Bestien der Prüfung"]),
    activity_group: ActivityType.Seven2,
  },
  { id: 73, type: ActivityType.SevenGame, name: both(["Slingshot", "Schleuder"]), activity_group: ActivityType.Seven2 },
]
