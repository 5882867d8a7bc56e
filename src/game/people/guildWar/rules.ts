import { Texts } from "../../../../build/generated/texts"

/** Returns the rules of the guild war, as paragraphs for `GvGRuleTips`. */
export const warRules = () => [Texts.GuildWarRules, Texts.GuildWarPlanRules, Texts.GuildWarFightRules].map(GetLanguage)
