/** Invisible characters, including those that reverse the text after them. */
const MARKS = /[\p{Default_Ignorable_Code_Point}\p{Cc}\u2800]/gu
/** Marks that some scripts and emoji need: the two zero-width joiners, and variants of the character before them. */
const NEEDED = /\u200c|\u200d|\p{Variation_Selector}/u

/** Whether a text is a valid hero name: a letter, then up to 13 letters, digits, blanks, hyphens or apostrophes. */
export function isHeroName(text: string): boolean {
  return /^\p{L}[\p{L}\p{N} '’-]{0,13}$/u.test(text) && withoutMarks(text) === text
}

/** Removes invisible characters that no script needs, and blanks at both ends. */
export function withoutMarks(name: string): string {
  return name.replace(MARKS, mark => (NEEDED.test(mark) ? mark : "")).trim()
}

/** Returns the same text for names that look alike, and "" for an invisible one. */
export function lookOf(name: string): string {
  return name.replace(MARKS, "").normalize("NFKC").trim().toLowerCase()
}
