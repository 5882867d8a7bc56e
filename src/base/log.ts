/** What the program says to its developers. Exceptions also go to whoever listens: reports, the developer's log view. */

type ExceptionListener = (text: string, tag: string) => void

const exceptionListeners: ExceptionListener[] = []

export function printLog(message: unknown, ...values: unknown[]): void {
  console.info(message, ...values)
}

export function printLogDebug(message: unknown, ...values: unknown[]): void {
  console.debug(message, ...values)
}

export function printLogWarn(message: unknown, ...values: unknown[]): void {
  console.warn(message, ...values)
}

export function printLogErr(message: unknown, ...values: unknown[]): void {
  console.error(message, ...values)
}

/** For the guards that let the program go on after a failure. */
export function printLogException(error: unknown, tag = "exception"): void {
  const text = error instanceof Error && error.stack ? `${error}\n${error.stack}` : String(error)
  printLogErr(`${text}\n${tag}`)
  for (const listener of exceptionListeners) listener(text, tag)
}

export function onException(listener: ExceptionListener): void {
  exceptionListeners.push(listener)
}
