import { DamageRankView } from "../DamageRankView"

/** Who of the guild has done most to the beast in the den this week. */
export class SingleRankView extends DamageRankView {}
