import { both } from "../both"
import { cards } from "./cards"

export default cards.map(({ id, bundle, name, about, picture, days, function: open_condition = 0 }) => ({
  id,
  privilege_type: both(name),
  gift_id: bundle,
  open_condition,
  card_poster: picture,
  poster_pages: picture,
  time: days,
  name_language_id: both(name),
  desc_language_id: both(about),
}))
