/** What limits of names and messages count: Chinese letters double. */
export function countLetters(text: string): number {
  return text.length + (text.match(/[\u4e00-\u9fa5]/g)?.length ?? 0)
}
