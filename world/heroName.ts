/** Whether a text is a valid hero name: a letter, then up to 13 letters, digits, blanks, hyphens or apostrophes. */
export function isHeroName(text: string): boolean {
  return /^\p{L}[\p{L}\p{N} '’-]{0,13}$/u.test(text)
}
