import { both } from "../both"
import { found } from "./wings"

const WING = 32

export default found.map(({ id, goods, name, icon, quality }) => ({
  id: goods,
  name: both(name),
  icon,
  quality,
  type: WING,
  effect: [id],
  icon_group: "icon_item",
  price: [2, 100],
  desc: {
    en: "Wings for somebody who has a back for them. More of them make the pair stronger.",
    de: "Flügel für jemanden, der den Rücken dafür hat. Weitere machen das Paar stärker.",
  },
}))
