/** Levels of mount, wing and artifact looks, which have the same columns. A look at level 0 is not yet owned. */

import { attributes, goodsList, num, ref, skills, table } from "../columns"

const look = {
  skin_level: num,
  /** Cost of the next level. Empty at the highest level. */
  expend: goodsList,
  skin_skill: skills,
  /** Empty at level 0. */
  attr: attributes,
  power: num,
}

/** One level of one mount look. */
export const Mount_skin = table(["mount_id", "skin_level"], { mount_id: ref("Mount"), ...look })

/** One level of one wing look. */
export const Back_skin = table(["back_id", "skin_level"], { back_id: ref("Back_decoration"), ...look })

/** One level of one artifact look. */
export const Artifact_skin = table(["artifact_id", "skin_level"], { artifact_id: ref("Artifact"), ...look })
