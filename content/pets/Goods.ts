import { pets } from "./pets"

/** The goods that unlock and upgrade pets. */
export default pets.map(({ id, goods, name, icon, quality }) => ({
  id: goods,
  name,
  icon,
  quality,
  type: 4,
  effect: [id],
  icon_group: "icon_pet",
  desc: {
    en: `${name.en} likes these. The more you bring, the stronger your friend becomes.`,
    de: `${name.de} mag das. Je mehr du mitbringst, desto stärker wird dein Freund.`,
  },
}))
