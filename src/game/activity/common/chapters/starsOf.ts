/** The stars for a win: `steps` has the most moves for three, two and one stars. */
export function starsOf(steps: readonly number[], step: number): number {
  const place = steps.findIndex(most => step <= most)
  return place < 0 ? 0 : 3 - place
}
