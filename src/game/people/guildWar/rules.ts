/** How the war goes, in paragraphs for `GvGRuleTips`. */
export const warRules = () => [201643, 2016431, 2016432].map(GetLanguage)
