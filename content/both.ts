/** A text in English and German, where rows keep them side by side. */
export type Both = readonly [en: string, de: string]

/** As columns of texts want it. */
export const both = ([en, de]: Both) => ({ en, de })
