import { Texts } from "../../../../build/generated/texts"

/** How the war goes, in paragraphs for `GvGRuleTips`. */
export const warRules = () => [Texts.GuildWarRules, Texts.GuildWarPlanRules, Texts.GuildWarFightRules].map(GetLanguage)
