import { EGGS } from "./eggs"

const [diamond, feather, shell, chest] = [2, 1084, 1150, 29321]

/** What so many broken eggs bring. */
const steps = [
  [10, shell, 10],
  [25, diamond, 100],
  [50, feather, 50],
  [80, shell, 50],
  [120, diamond, 500],
  [180, chest, 1],
] as const

export default steps.map(([cumulative_times, ...reward], i) => ({
  id: EGGS * 100 + i + 1,
  type: EGGS,
  cumulative_times,
  reward,
}))
