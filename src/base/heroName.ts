/** Whether heroes may be called like that: up to 14 letters, digits, blanks, hyphens and apostrophes after a letter. */
export function isHeroName(text: string): boolean {
  return /^\p{L}[\p{L}\p{N} '’-]{0,13}$/u.test(text)
}

/** The login centre's answer to newcomers whose account can't be a hero's name. */
export const NO_NAME = 20
