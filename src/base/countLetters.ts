/** Returns the length of a text for limits of names and messages. Chinese characters count twice. */
export function countLetters(text: string): number {
  return text.length + (text.match(/[\u4e00-\u9fa5]/g)?.length ?? 0)
}
