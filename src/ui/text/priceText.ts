/** A price as rich text: green when the player can pay it, else red. */
export function priceText(price: number, isAffordable: boolean): string {
  return `<b><color=${isAffordable ? "#2dc05a" : "#DB0C0C"}>${price}</color></b>`
}
