import { DamageRankView } from "../DamageRankView"

/** Which members of the guild have done most to the beast in the den this week. */
export class SingleRankView extends DamageRankView {}
