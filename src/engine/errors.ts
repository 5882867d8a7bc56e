import { printLogErr } from "../base/log"

type ErrorHandler = (error: unknown, where: string) => void

let handler: ErrorHandler | null = null

/**
 * Sets the handler of uncaught errors from components, frame listeners and the page. Without a handler they are logged.
 */
export function onUncaught(listener: ErrorHandler | null): void {
  handler = listener
}

export function reportUncaught(error: unknown, where: string): void {
  if (handler) handler(error, where)
  else printLogErr(`${error instanceof Error ? (error.stack ?? error) : error}\n${where}`)
}
