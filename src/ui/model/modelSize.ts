/** How large a model is drawn; its table tells it in percent. */
export function modelSize(row: { readonly scale: number } | undefined): number {
  return (row?.scale || 100) / 100
}
