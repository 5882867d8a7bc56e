import { both } from "../both"

/** Seven activities share an icon, and each day's tasks hang on one of them. */
const days = (first: number, en: string, de: string) =>
  Array.from({ length: 7 }, (_, i) => ({
    id: first + i,
    type: first + i,
    name: both([`${en}: day ${i + 1}`, `${de}: Tag ${i + 1}`]),
    activity_group: first,
    // Only the first day's icon is ever shown.
    main_icon: i ? 0 : first,
    countdown: 1,
  }))

export default [
  ...days(56, "First week", "Erste Woche"),
  ...days(84, "Seven-day trial", "Sieben-Tage-Prüfung"),
  { id: 72, type: 72, name: both(["Beasts of the trial", "Bestien der Prüfung"]), activity_group: 84 },
  { id: 73, type: 73, name: both(["Slingshot", "Schleuder"]), activity_group: 84 },
]
