/**
 * A measured value. The run fails above `limit`. Only ratios and sizes have one, because they don't depend on the
 * machine.
 */
export interface Figure {
  name: string
  value: number
  unit: "ms" | "times" | "KB" | "a second" | "%"
  limit?: number
}
