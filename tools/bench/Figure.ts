/** One measured figure. Those with a limit fail the run beyond it: only ratios and sizes have one, they mean the same anywhere. */
export interface Figure {
  name: string
  value: number
  unit: "ms" | "times" | "KB" | "a second" | "%"
  limit?: number
}
