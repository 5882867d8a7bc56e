/*
 * Puts all steps of an activity into one group: type 4 gets group 400 with tasks 401 to 404.
 */
import { goals } from "./goals"

export default Object.entries(goals).map(([type, { steps }]) => ({
  id: Number(type) * 100,
  task_list: steps.map(([id]) => id),
}))
