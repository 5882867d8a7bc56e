/** A text in English and German. */
export type Both = readonly [en: string, de: string]

/** Converts a text to the form of text columns. */
export const both = ([en, de]: Both) => ({ en, de })
