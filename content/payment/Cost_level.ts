/** Prices in the currencies of the stores, by price in vouchers. The exchange rates are approximate. */
const prices = [1, 2, 3, 4, 5, 8, 10, 15, 20, 30, 50, 100]

const whole = (price: number, rate: number, step: number) => Math.round((price * rate) / step) * step
const cents = (price: number, rate = 1) => Math.max(Math.round(price * rate) - 0.01, 0.99)

export default prices.map(price => ({
  id: price,
  USD: cents(price),
  EUR: cents(price),
  GBP: cents(price, 0.85),
  HKD: whole(price, 8, 1),
  IDR: whole(price, 16_000, 1000),
  SGD: cents(price, 1.35),
  THB: whole(price, 35, 5),
  PHP: whole(price, 55, 5),
  VND: whole(price, 25_000, 1000),
  MYR: cents(price, 4.5),
  RUB: whole(price, 90, 10) - 1,
}))
