import { DamageRankView } from "../DamageRankView"

/** Ranks the members by their best damage in the den this week. */
export class SingleRankView extends DamageRankView {}
