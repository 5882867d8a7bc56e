/** The moments feed. */

import { list, num, str, table, text } from "../columns"

/** One profile tag. */
export const Circle_label = table("id", {
  id: num,
  name: text,
})

/** One region. */
export const Circle_location = table("id", {
  id: num,
  belong: list(num),
  type: str,
  name: str,
  rank: num,
})

/** A short list of regions. Not read by the client. */
export const Circle_location_small = table("id", {
  id: num,
  name: text,
})
