/** Returns the scale of a model. Tables contain it in percent; 0 is 100 %. */
export function modelSize(row: { readonly scale: number } | undefined): number {
  return (row?.scale || 100) / 100
}
